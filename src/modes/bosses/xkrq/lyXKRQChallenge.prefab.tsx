import { TaskRow } from '@/items/kit';
import { ETapButtonGroup, ETileListView, List, ref, TabRow } from '@/ui/kit';
import { LyXKRQChallenge } from './lyXKRQChallenge';

export default (
  <node name="lyXKRQChallenge">
    <LyXKRQChallenge content={ref('content')} tabs={ref('tabs', ETapButtonGroup)} sv={ref('list', ETileListView)} />
    <node name="content" width={600} height={900}>
      <TabRow y={416} left={10} right={10} tabWidth={240} />
      <List top={72} bottom={8} width={580} empty="sameless_33">
        <TaskRow width={580} />
      </List>
    </node>
  </node>
);
