import { ActivityHeader, Backdrop, ETileListView, full, List, ref, TextButton } from '@/ui/kit';
import { TaskRow } from '@/items/kit';
import { PfDailyCharge } from './pfDailyCharge';

export default (
  <node name="pfDailyCharge" {...full}>
    <PfDailyCharge list={ref('list', ETileListView)} />
    <node name="dailyScene" {...full}>
      <Backdrop scene="czEmbers" />
    </node>
    <node name="daysScene" {...full}>
      <Backdrop scene="czMoonLake" />
    </node>
    <ActivityHeader top={20} art="czPack5" />
    <node top={296} width={672} height={56}>
      <TextButton small name="btnShop" tid="PFDAILYCHARGE_SHOP" metal="jade" right={36} width={220} />
    </node>
    <List top={366} bottom={12} width={672} empty="sameless_33">
      <TaskRow />
    </List>
  </node>
);
