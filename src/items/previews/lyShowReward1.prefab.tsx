import { ETileListView, full, List, ref } from '@/ui/kit';
import { LyShowReward1 } from './lyShowReward1';

export default (
  <node name="lyShowReward1">
    <LyShowReward1 content={ref('content')} grid={ref('grid', ETileListView)} />
    <node name="content" width={600} height={380}>
      <List name="grid" cell="prefab/node/pfItem" {...full} gap={8} layout={{ column: 5, padding_begin: 8 }} />
    </node>
  </node>
);
