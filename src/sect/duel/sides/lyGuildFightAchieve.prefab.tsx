import { TaskRow } from '@/items/kit';
import { ETileListView, full, List, ref } from '@/ui/kit';
import { LyGuildFightAchieve } from './lyGuildFightAchieve';

export default (
  <node name="lyGuildFightAchieve" {...full}>
    <LyGuildFightAchieve list={ref('list', ETileListView)} />
    <List top={8} bottom={8} width={580}>
      <TaskRow width={580} />
    </List>
  </node>
);
