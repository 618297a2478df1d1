/*
 * Puts LyItemDetailBox on the same sheet, again bound to the Layout on the node "kuang".
 */
import { ref } from '@/engine/prefab/element';
import { Layout } from '@/engine/widgets/layout';
import { DetailSheet } from './detailSheet';
import { LyItemDetailBox } from './lyItemDetailBox';

export default (
  <node name="lyItemDetailMix">
    <LyItemDetailBox kuangLY={ref('kuang', Layout)} />
    <DetailSheet />
  </node>
);
