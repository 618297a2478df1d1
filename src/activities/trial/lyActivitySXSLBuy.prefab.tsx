import { CountSlider, CountSliderView, ink, Layout, ref, size, Sprite, Text, TextButton } from '@/ui/kit';
import { SoldGood } from '@/items/shop/buy/soldGood';
import { LyActivitySXSLBuy } from './lyActivitySXSLBuy';

const Line = ({ name, tid, ...place }: { name: string; tid: string; x: number; y: number }) => (
  <node name={name} anchorX={0} height={40} {...place}>
    <Layout spacingX={8} />
    <Text tid={tid} color={ink.darkFaint} />
    <node name="icon" width={38} height={38}>
      <Sprite />
    </node>
    <Text name="num" bold color={ink.dark} />
  </node>
);

export default (
  <node name="lyActivitySXSLBuy">
    <LyActivitySXSLBuy content={ref('content')} slider={ref('slider', CountSliderView)} />
    <node name="content" width={600} height={480}>
      <SoldGood>
        <Line name="price" tid="SXSL_PRICE" x={-120} y={-4} />
        <node x={-120} y={-48} anchorX={0} height={40}>
          <Layout spacingX={8} />
          <Text tid="SXSL_LEFT" color={ink.darkFaint} />
          <Text name="limitNum" bold color={ink.dark} />
        </node>
      </SoldGood>
      <CountSlider width={340} y={-36}>
        <Text name="num" y={54} size={size.name} bold color={ink.darkTitle} />
      </CountSlider>
      <Line name="totalSpend" tid="SXSL_TOTAL" x={-84} y={-112} />
      <TextButton name="btnCancel" tid="CANCLE" metal="jade" width={220} x={-130} bottom={16} />
      <TextButton name="btnSure" tid="LYSHANGHUISELECT_3" width={220} x={130} bottom={16} />
    </node>
  </node>
);
