/*
 * Supplies the shared `PoolSheet` as the body of a view that computes the chances.
 */
import { ETileListView, ref } from '@/ui/kit';
import { LyRewardsPreview } from './lyRewardsPreview';
import { PoolSheet } from './poolSheet';

export default (
  <node name="lyRewardsPreview">
    <LyRewardsPreview content={ref('content')} grid={ref('grid', ETileListView)} />
    <PoolSheet />
  </node>
);
