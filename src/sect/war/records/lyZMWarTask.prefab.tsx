import { TaskRow } from '@/items/kit';
import { ETileListView, List, ref } from '@/ui/kit';
import { LyZMWarTask } from './lyZMWarTask';

export default (
  <node name="lyZMWarTask">
    <LyZMWarTask content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={620} height={880}>
      <List top={8} bottom={8} width={612} gap={12} empty="sameless_33" layout={{ padding_begin: 4, padding_end: 4 }}>
        <TaskRow width={604} />
      </List>
    </node>
  </node>
);
