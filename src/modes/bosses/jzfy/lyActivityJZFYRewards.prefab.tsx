/*
 * Builds the stage reward dialog: the content node that the controller hands to `createDialog`,
 * and the list of task rows that it fills.
 */
import { TaskRow } from '@/items/kit';
import { ETileListView, List, ref } from '@/ui/kit';
import { LyActivityJZFYRewards } from './lyActivityJZFYRewards';

export default (
  <node name="lyActivityJZFYRewards">
    <LyActivityJZFYRewards content={ref('content')} sv={ref('list', ETileListView)} />
    <node name="content" width={600} height={924}>
      <List top={8} bottom={8} width={580} empty="sameless_33">
        <TaskRow width={580} />
      </List>
    </node>
  </node>
);
