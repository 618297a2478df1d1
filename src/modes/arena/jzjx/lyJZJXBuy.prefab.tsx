import { ink, NumberSlider, PfSlider, ref, Rich, size, TextButton } from '@/ui/kit';
import { LyJZJXBuy } from './lyJZJXBuy';

export default (
  <node name="lyJZJXBuy">
    <LyJZJXBuy content={ref('content')} slider={ref('pfSlider', PfSlider)} />
    <node name="content" width={600} height={360}>
      <Rich name="count" y={128} size={size.name} />
      <TextButton name="min" tid="LYSHANGHUISELECT_23" small metal="plain" width={84} x={-248} y={50} />
      <TextButton name="sub" text="−" small metal="jade" width={64} x={-168} y={50} />
      <NumberSlider width={250} y={50} />
      <TextButton name="add" text="+" small metal="jade" width={64} x={168} y={50} />
      <TextButton name="max" tid="LYSHANGHUISELECT_24" small metal="plain" width={84} x={248} y={50} />
      <Rich name="cost" imageAtlas="items" y={-28} size={size.body} color={ink.dark} width={580} />
      <TextButton name="btnOk" tid="OK" width={240} bottom={16} />
    </node>
  </node>
);
