import { PoolSheet } from '@/items/previews/poolSheet';
import { ETileListView, ref } from '@/ui/kit';
import { LyBlessingTips } from './lyBlessingTips';

export default (
  <node name="lyBlessingTips">
    <LyBlessingTips content={ref('content')} grid={ref('grid', ETileListView)} />
    <PoolSheet />
  </node>
);
