/*
 * Lays out the level-reward page: a header above a scrolling list whose TaskRow is the template
 * that PfFLJingJie draws into.
 */
import { ActivityHeader, Backdrop, ETileListView, full, List, ref } from '@/ui/kit';
import { TaskRow } from '@/items/kit';
import { PfFLJingJie } from './pfFLJingJie';

export default (
  <node name="pfFLJingJie" {...full}>
    <PfFLJingJie list={ref('list', ETileListView)} />
    <Backdrop scene="czLaurels" />
    <ActivityHeader top={50} art="flLotus" color="#8ff0c0" />
    <List top={380} bottom={12} width={672} empty="sameless_33">
      <TaskRow />
    </List>
  </node>
);
