/*
 * Lays out the speed-up dialog: the item, the time it saves, the count picker and the answer
 * buttons, with node names that `LySTRongLianAddSpeed` uses as keys.
 */
import { CountSliderView, ink, ItemCell, ref, Text } from '@/ui/kit';
import { LySTRongLianAddSpeed } from './lySTRongLianAddSpeed';
import { Answers, CountPicker } from './pieces';

export default (
  <node name="lySTRongLianAddSpeed">
    <LySTRongLianAddSpeed content={ref('content')} picker={ref('picker', CountSliderView)} />
    <node name="content" width={600} height={440}>
      <Text tid="LYSTRONGLIANADDSPEED_0" y={190} width={560} height={40} color={ink.dark} />
      <ItemCell y={98} />
      <Text name="saved" y={10} bold color={ink.darkGood} />
      <CountPicker onPaper y={-60} />
      <Answers />
    </node>
  </node>
);
