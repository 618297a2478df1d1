import { Figure, FigureView } from '@/cards/kit/figure';
import { OfferSheet } from '@/recharge/kit/offerSheet';
import { Countdown, ItemCell, Layout, Note, ref, size, Text, TextButton } from '@/ui/kit';
import { LyShenYuanShop } from './lyShenYuanShop';

export default (
  <node name="lyShenYuanShop">
    <LyShenYuanShop figure={ref('showcase/figure', FigureView)} />
    <OfferSheet tid="ABYSS_TRADER" color="#8ff0e4" hero={<Figure y={-190} scale={0.62} />}>
      <Text tid="ABYSS_TRADER_SAYS" top={56} width={600} height={60} size={size.small} />
      <node name="goods" y={50}>
        <Layout spacingX={22} />
        <node name="good" width={124} height={160}>
          <ItemCell width={110} y={16} />
          <Note name="name" y={-62} size={size.note} width={140} height={30} />
        </node>
      </node>
      <Note name="left" bottom={136} width={300} height={32} />
      <TextButton name="btnBuy" bottom={54} width={280} height={76} />
      <Countdown bottom={14} anchorX={0.5} />
    </OfferSheet>
  </node>
);
