/*
 * Lays out the bounties screen: a backdrop, an emblem that pops in, a title bar and a list of task
 * rows, which the screen's component receives through `ref`.
 */
import { TaskRow } from '@/items/kit';
import { Backdrop, Emblem, Enter, ETileListView, full, List, ref, TitleBar } from '@/ui/kit';
import { LyZCXuanShang } from './lyZCXuanShang';

export default (
  <node name="lyZCXuanShang" {...full}>
    <LyZCXuanShang list={ref('list', ETileListView)} />
    <Backdrop scene="bounties" />
    <Emblem art="bounties" ring={false} top={190} width={380} safe>
      <Enter from="pop" />
    </Emblem>
    <TitleBar />
    <List top={630} bottom={24} left={24} right={24} empty="ZC_NO_BOUNTIES" safe>
      <TaskRow goTid="ZC_DETAILS" />
    </List>
  </node>
);
