/*
 * Joins `LyItemDetailBox` to the `DetailSheet` and hands it the layout of the node `kuang`.
 */
import { Layout, ref } from '@/ui/kit';
import { DetailSheet } from '../detailSheet';
import { LyItemDetailBox } from './lyItemDetailBox';

export default (
  <node name="lyItemDetailBox">
    <LyItemDetailBox kuangLY={ref('kuang', Layout)} />
    <DetailSheet />
  </node>
);
