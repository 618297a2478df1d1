import { PoolSheet } from '@/items/previews/poolSheet';
import { ETileListView, ref } from '@/ui/kit';
import { LyActivityXiRangYuLan } from './lyActivityXiRangYuLan';

export default (
  <node name="lyActivityXiRangYuLan">
    <LyActivityXiRangYuLan content={ref('content')} grid={ref('grid', ETileListView)} />
    <PoolSheet hasText={false} />
  </node>
);
