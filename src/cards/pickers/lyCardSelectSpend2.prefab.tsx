import { ref } from '@/ui/kit';
import { CardPicker, CardPickerView } from '../kit';
import { LyCardSelectSpend2 } from './lyCardSelectSpend2';

export default (
  <node name="lyCardSelectSpend2">
    <LyCardSelectSpend2 content={ref('content')} picker={ref('content', CardPickerView)} />
    <CardPicker name="content" />
  </node>
);
