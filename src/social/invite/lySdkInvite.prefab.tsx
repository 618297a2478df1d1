import { TaskRow } from '@/items/kit';
import {
  ActivityHeader,
  Backdrop,
  ETileListView,
  full,
  ink,
  List,
  ref,
  Sprite,
  Text,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { LySdkInvite } from './lySdkInvite';

export default (
  <node name="lySdkInvite" {...full}>
    <LySdkInvite list={ref('list', ETileListView)} />
    <Backdrop scene="invite" />
    <ActivityHeader tid="LYSDKINVITE_1" art="invite" color="#ffe7b0" top={TITLE_BAR + 16} safe />
    <node x={-196} top={TITLE_BAR + 190} width={280} height={52} safe>
      <Sprite frame="ui:money" />
      <Text name="numL" color={ink.gold} width={248} height={44} />
    </node>
    <List top={TITLE_BAR + 350} bottom={24} width={672} empty="sameless_33" safe>
      <TaskRow />
    </List>
    <TitleBar tid="BTN_lySdkInvite" />
  </node>
);
