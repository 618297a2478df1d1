/*
 * Stacks the winner's card, the empty note and both arrows on one screen; LyLTDJPassWin decides by
 * name which of them can be seen.
 */
import { Backdrop, EmptyNote, full, SignButton, TitleBar } from '@/ui/kit';
import { Champion } from './champion';
import { LyLTDJPassWin } from './lyLTDJPassWin';

export default (
  <node name="lyLTDJPassWin" {...full}>
    <LyLTDJPassWin />
    <Backdrop scene="ninthHeaven" />
    <Champion />
    <EmptyNote tid="LTDJ_NO_WINNERS" icon="ui:icon-laurel-crown" />
    <SignButton name="btnl" sign="left" x={-310} />
    <SignButton name="btnr" sign="right" x={310} />
    <TitleBar tid="LTDJ_WINNERS" />
  </node>
);
