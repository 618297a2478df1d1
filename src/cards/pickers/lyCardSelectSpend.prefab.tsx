import { ref } from '@/ui/kit';
import { CardPicker, CardPickerView } from '../kit';
import { LyCardSelectSpend } from './lyCardSelectSpend';

export default (
  <node name="lyCardSelectSpend">
    <LyCardSelectSpend content={ref('content')} picker={ref('content', CardPickerView)} />
    <CardPicker name="content" />
  </node>
);
