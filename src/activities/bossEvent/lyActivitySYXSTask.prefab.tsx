import { TaskRow } from '@/items/kit';
import { ETileListView, full, List, ref } from '@/ui/kit';
import { LyActivitySYXSTask } from './lyActivitySYXSTask';

export default (
  <node name="lyActivitySYXSTask">
    <LyActivitySYXSTask content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={610} height={860}>
      <List {...full} gap={10} empty="sameless_33">
        <TaskRow width={590} />
      </List>
    </node>
  </node>
);
