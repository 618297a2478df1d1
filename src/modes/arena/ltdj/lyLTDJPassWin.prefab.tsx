import { PlayerFigure, PlayerHead } from '@/player/head';
import { Backdrop, EmptyNote, full, Glow, ink, Panel, SignButton, size, Text, TitleBar } from '@/ui/kit';
import { LyLTDJPassWin } from './lyLTDJPassWin';

export default (
  <node name="lyLTDJPassWin" {...full}>
    <LyLTDJPassWin />
    <Backdrop scene="ninthHeaven" />
    <node name="winner">
      <Glow width={620} color="#ffe2a0" />
      <PlayerFigure y={-260} scale={0.8} />
      <Panel ground="framed" y={-380} width={480} height={150}>
        <PlayerHead x={-170} scale={0.9} />
        <Text name="userName" x={-96} y={38} align="left" bold width={310} height={40} />
        <Text name="lv" x={-96} align="left" size={size.small} width={130} height={32} />
        <Text name="jingjie" x={214} align="right" size={size.small} width={176} height={32} />
        <Text
          name="serverName"
          x={-96}
          y={-38}
          align="left"
          size={size.small}
          color={ink.gold}
          width={310}
          height={32}
        />
      </Panel>
    </node>
    <EmptyNote tid="LTDJ_NO_WINNERS" icon="ui:icon-laurel-crown" />
    <SignButton name="btnl" sign="left" x={-310} />
    <SignButton name="btnr" sign="right" x={310} />
    <TitleBar tid="LTDJ_WINNERS" />
  </node>
);
