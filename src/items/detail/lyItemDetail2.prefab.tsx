/*
 * Joins the dialog's component to the shared sheet, whose node "kuang" carries the Layout that
 * stacks the sections.
 */
import { Layout, ref } from '@/ui/kit';
import { DetailSheet } from './detailSheet';
import { LyItemDetail2 } from './lyItemDetail2';

export default (
  <node name="lyItemDetail2">
    <LyItemDetail2 kuangLY={ref('kuang', Layout)} />
    <DetailSheet />
  </node>
);
