import { TaskRow } from '@/items/kit';
import {
  ActivityHeader,
  Backdrop,
  ETileListView,
  full,
  ink,
  List,
  ref,
  size,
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
    <Text
      name="numL"
      align="left"
      size={size.large}
      color={ink.gold}
      outline={2}
      outlineColor={ink.rim}
      x={-324}
      top={TITLE_BAR + 270}
      width={360}
      height={44}
      safe
    />
    <List top={TITLE_BAR + 350} bottom={24} width={672} empty="sameless_33" safe>
      <TaskRow />
    </List>
    <TitleBar tid="BTN_lySdkInvite" />
  </node>
);
