import { CountSlider, CountSliderView, ink, Note, ref, Rich, size, TextButton } from '@/ui/kit';
import { LyJZJXBuy } from './lyJZJXBuy';

export default (
  <node name="lyJZJXBuy">
    <LyJZJXBuy content={ref('content')} slider={ref('slider', CountSliderView)} />
    <node name="content" width={600} height={360}>
      <Rich name="count" y={128} size={size.name} />
      <CountSlider ends y={50} />
      <Rich name="cost" imageAtlas="items" y={-28} size={size.body} color={ink.dark} width={580} />
      <Note tid="LYJZJXBUY_5" y={-72} color={ink.darkFaint} width={560} height={32} />
      <TextButton name="btnOk" tid="OK" width={240} bottom={16} />
    </node>
  </node>
);
