import { ref } from '@/ui/kit';
import { CardPicker, CardPickerView } from '../kit';
import { LyCardSelect } from './lyCardSelect';

export default (
  <node name="lyCardSelect">
    <LyCardSelect content={ref('content')} picker={ref('content', CardPickerView)} />
    <CardPicker name="content" named />
  </node>
);
