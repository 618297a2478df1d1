/*
 * Lays out a dialog for choosing an amount: the good with two lines of details, a slider for the
 * count, a row for the total price and an OK button.
 */
import { CountSlider, CountSliderView, ink, Label, Layout, ref, Rich, size, Sprite, Text, TextButton } from '@/ui/kit';
import { LyShangHuiSelect } from './lyShangHuiSelect';
import { SoldGood } from './soldGood';

/**
 * A 40 by 40 picture without a frame of its own. The name is a parameter because two rows use it
 * and each must be found separately.
 */
const Coin = ({ name }: { name: string }) => (
  <node name={name} width={40} height={40}>
    <Sprite />
  </node>
);

/**
 * The detail rows are anchored at their left edge, so both start at x -120 however long their
 * texts get. The slider's label is `./num`, the text nested inside the slider itself.
 */
export default (
  <node name="lyShangHuiSelect">
    <LyShangHuiSelect content={ref('content')} slider={ref('slider', CountSliderView)} />
    <node name="content" width={600} height={500}>
      <SoldGood>
        <node x={-120} y={-4} anchorX={0} height={40}>
          <Layout spacingX={6} />
          <Text tid="LYSHANGHUISELECT_0" color={ink.darkFaint} />
          <Coin name="tDanjiaIcon" />
          <Text name="tDanjia" bold color={ink.dark} />
        </node>
        <node x={-120} y={-48} anchorX={0} height={40}>
          <Layout spacingX={6} />
          <Text tid="LYSHANGHUISELECT_1" color={ink.darkFaint} />
          <Text name="tKuCun" bold color={ink.dark} />
        </node>
      </SoldGood>
      <CountSlider ends y={-36} label={ref('./num', Label)}>
        <Text name="num" y={54} size={size.name} bold color={ink.darkTitle} />
      </CountSlider>
      <node name="total" y={-112} height={40}>
        <Layout spacingX={6} />
        <Text name="priceHasNum" color={ink.darkFaint} />
        <Coin name="pricIcon" />
        <Rich name="tTotalPrice" color="#644e3d" />
      </node>
      <TextButton name="btnGo" tid="OK" width={240} bottom={20} />
    </node>
  </node>
);
