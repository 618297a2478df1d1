import { TaskRow } from '@/items/kit';
import { ETileListView, List, ref } from '@/ui/kit';
import { LyqxBoxReward } from './lyqxBoxReward';

export default (
  <node name="lyqxBoxReward">
    <LyqxBoxReward content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={648} height={860}>
      <List top={4} bottom={4} width={648} gap={8}>
        <TaskRow width={640} goTid="sameless_46" claimTid="sameless_2" />
      </List>
    </node>
  </node>
);
