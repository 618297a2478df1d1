/*
 * Fills a dialog body with an inset ground and a five-column list whose cells are the `pfItem`
 * prefab itself, so the view passes each cell straight on as the item.
 */
import { ETileListView, full, List, Panel, ref } from '@/ui/kit';
import { LyShowReward1 } from './lyShowReward1';

export default (
  <node name="lyShowReward1">
    <LyShowReward1 content={ref('content')} grid={ref('grid', ETileListView)} />
    <node name="content" width={620} height={500}>
      <Panel ground="inset" {...full} />
      <List
        name="grid"
        cell="prefab/node/pfItem"
        top={4}
        bottom={4}
        width={600}
        gap={8}
        layout={{ column: 5, padding_begin: 8 }}
      />
    </node>
  </node>
);
