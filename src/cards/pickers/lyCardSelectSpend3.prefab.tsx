import { ref } from '@/ui/kit';
import { CardPicker, CardPickerView } from '../kit';
import { LyCardSelectSpend3 } from './lyCardSelectSpend3';

export default (
  <node name="lyCardSelectSpend3">
    <LyCardSelectSpend3 content={ref('content')} picker={ref('content', CardPickerView)} />
    <CardPicker name="content" />
  </node>
);
