import { ETileListView, Grid, ref } from '@/ui/kit';
import { LyWMZBTLZHRewardPreview } from './lyWMZBTLZHRewardPreview';

export default (
  <node name="lyWMZBTLZHRewardPreview">
    <LyWMZBTLZHRewardPreview content={ref('content')} grid={ref('grid', ETileListView)} />
    <node name="content" width={600} height={420}>
      <Grid cell="prefab/node/pfItem" gap={20} top={0} bottom={0} left={0} right={0} />
    </node>
  </node>
);
