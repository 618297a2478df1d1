/*
 * Lays out the feature notices: an emblem 320 units high below the title bar, the list from
 * exactly there, and the button that claims everything in the 124 units left free at the bottom.
 * `LyFuncNotice` fills list and button.
 */
import {
  Backdrop,
  Emblem,
  Enter,
  ETileListView,
  full,
  List,
  Motes,
  ref,
  TextButton,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { TaskRow } from '@/items/kit';
import { LyFuncNotice } from './lyFuncNotice';

export default (
  <node name="lyFuncNotice" {...full}>
    <LyFuncNotice list={ref('list', ETileListView)} />
    <Backdrop scene="funcNotice" />
    <node top={TITLE_BAR} height={320} safe>
      <Motes color="#c8ffe0" />
      <Emblem art="funcNotice" color="#8ff0c0" width={290}>
        <Enter from="pop" />
      </Emblem>
    </node>
    <List top={TITLE_BAR + 320} bottom={124} width={672} empty="sameless_33" safe>
      <TaskRow />
    </List>
    <TextButton name="btnAll" tid="LYSJRANKINGREWARD_4" width={280} bottom={28} safe />
    <TitleBar />
  </node>
);
