import { ref } from '@/engine/prefab/element';
import { Layout } from '@/engine/widgets/layout';
import { DetailSheet } from './detailSheet';
import { LyItemDetail2 } from './lyItemDetail2';

export default (
  <node name="lyItemDetail2">
    <LyItemDetail2 kuangLY={ref('kuang', Layout)} />
    <DetailSheet />
  </node>
);
