/*
 * Lays out a caption with a row of goods below it.
 */
import { Note, ref, size } from '@/ui/kit';
import { GoodsRow, GoodsRowView } from '../kit';
import { PfItemDetailRandomBox } from './pfItemDetailRandomBox';

/**
 * PfItemDetailRandomBox fills "chance" in each cell by name and replaces the height of 180 once
 * the goods are shown.
 */
export default (
  <node name="pfItemDetailRandomBox" width={560} height={180}>
    <PfItemDetailRandomBox goods={ref('./goods', GoodsRowView)} />
    <Note tid="PFITEMDETAILBOX_0" top={0} left={12} align="left" />
    <GoodsRow top={44} width={560} cell={112} gap={32} align="center" wrap caption={34}>
      <Note name="chance" y={-74} size={size.small} />
    </GoodsRow>
  </node>
);
