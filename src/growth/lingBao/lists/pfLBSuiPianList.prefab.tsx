/*
 * Lays out the fragments page, where `PfLBSuiPianList` gets the list of `ShelfList` by reference
 * and fills it.
 */
import { ETileListView, full, ref } from '@/ui/kit';
import { ShelfList } from '../../treasures/shelfList';
import { PfLBSuiPianList } from './pfLBSuiPianList';

export default (
  <node name="pfLBSuiPianList" {...full}>
    <PfLBSuiPianList list={ref('list', ETileListView)} />
    <ShelfList top={16} bottom={8} empty="sameless_33" />
  </node>
);
