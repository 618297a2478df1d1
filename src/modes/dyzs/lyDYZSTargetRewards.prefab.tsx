import { TaskRow } from '@/items/kit';
import { ETileListView, List, ref } from '@/ui/kit';
import { LyDYZSTargetRewards } from './lyDYZSTargetRewards';

export default (
  <node name="lyDYZSTargetRewards">
    <LyDYZSTargetRewards content={ref('content')} tabSV={ref('list', ETileListView)} />
    <node name="content" width={612} height={860}>
      <List width={612} height={850} gap={8} empty="sameless_33">
        <TaskRow width={604} />
      </List>
    </node>
  </node>
);
