/*
 * Joins the shared `PoolSheet` to a view that finds `content` and `grid` in it.
 */
import { ETileListView, ref } from '@/ui/kit';
import { LyRewardGeneralShow } from './lyRewardGeneralShow';
import { PoolSheet } from './poolSheet';

export default (
  <node name="lyRewardGeneralShow">
    <LyRewardGeneralShow content={ref('content')} grid={ref('grid', ETileListView)} />
    <PoolSheet />
  </node>
);
