/*
 * Lays out the dialog of win rewards: a single scrolling list of task rows, with a text for when
 * it is empty.
 */
import { TaskRow } from '@/items/kit';
import { ETileListView, List, ref } from '@/ui/kit';
import { LyXLDCTask } from './lyXLDCTask';

export default (
  <node name="lyXLDCTask">
    <LyXLDCTask content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={620} height={900}>
      <List top={8} bottom={8} width={612} gap={10} empty="sameless_33">
        <TaskRow width={604} />
      </List>
    </node>
  </node>
);
