import { Countdown, ETapButtonGroup, ink, ref, SignButton, Stamp, TabRow, TextButton } from '@/ui/kit';
import { GoodsRow } from '@/items/kit';
import { OfferSheet } from '../../kit/offerSheet';
import { Ribbon } from '../../screens/ribbon';
import { LyXSTH } from './lyXSTH';

export default (
  <node name="lyXSTH">
    <LyXSTH pays={ref('sheet/tabs', ETapButtonGroup)} />
    <OfferSheet color="#ffb070">
      <TabRow left={20} right={20} tabWidth={180} />
      <Ribbon name="discount" top={40} width={260} scale={1.3} />
      <GoodsRow top={136} width={620} cell={112} gap={24} align="center" />
      <Countdown top={300} color={ink.gold} />
      <TextButton name="btn_buy" bottom={36} width={320} />
      <Stamp name="img_out" tid="sameless_96" bottom={44} />
    </OfferSheet>
    <SignButton sign="left" x={-290} y={330} />
    <SignButton sign="right" x={290} y={330} />
  </node>
);
