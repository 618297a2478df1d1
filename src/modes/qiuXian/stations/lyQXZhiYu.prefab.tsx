/*
 * Pairs the LyZhiYu component with a healing sheet set up for the QX_HEAL action.
 */
import { ETileListView, ref } from '@/ui/kit';
import { HealingSheet } from './healingStation';
import { LyZhiYu } from './lyQXZhiYu';

export default (
  <node name="lyQXZhiYu">
    <LyZhiYu grid={ref('grid', ETileListView)} />
    <HealingSheet tip="LYQXZHIYU_2" action="QX_HEAL" light="#a0f0c0" />
  </node>
);
