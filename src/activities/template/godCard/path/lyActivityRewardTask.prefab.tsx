import { TaskRow } from '@/items/kit';
import { ETileListView, List, ref } from '@/ui/kit';
import { LyActivityRewardTask } from './lyActivityRewardTask';

export default (
  <node name="lyActivityRewardTask">
    <LyActivityRewardTask content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={620} height={940}>
      <List top={8} bottom={8} width={612} gap={12}>
        <TaskRow width={604} />
      </List>
    </node>
  </node>
);
