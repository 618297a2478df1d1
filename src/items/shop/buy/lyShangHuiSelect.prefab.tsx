import {
  ink,
  ItemCell,
  Layout,
  NumberSlider,
  Panel,
  PfSlider,
  ref,
  Rich,
  size,
  Sprite,
  Text,
  TextButton,
  Title,
} from '@/ui/kit';
import { LyShangHuiSelect } from './lyShangHuiSelect';

const Coin = ({ name }: { name: string }) => (
  <node name={name} width={40} height={40}>
    <Sprite />
  </node>
);

const Step = ({ name, text, x }: { name: string; text: string; x: number }) => (
  <TextButton name={name} text={text} small metal="jade" width={64} x={x} />
);

export default (
  <node name="lyShangHuiSelect">
    <LyShangHuiSelect content={ref('content')} slider={ref('pfSlider', PfSlider)} />
    <node name="content" width={600} height={500}>
      <Panel ground="inset" top={8} width={580} height={176}>
        <ItemCell name="showItem" x={-206} scale={1.15} />
        <Title
          name="showItemName"
          x={-120}
          y={48}
          align="left"
          size={size.heading}
          color={ink.darkTitle}
          shadow="#00000000"
          width={390}
          height={46}
        />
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
      </Panel>
      <node name="slider" y={-36}>
        <Text name="num" y={54} size={size.name} bold color={ink.darkTitle} />
        <TextButton name="min" tid="LYSHANGHUISELECT_23" small metal="plain" width={84} x={-248} />
        <Step name="sub" text="−" x={-168} />
        <NumberSlider width={250} />
        <Step name="add" text="+" x={168} />
        <TextButton name="max" tid="LYSHANGHUISELECT_24" small metal="plain" width={84} x={248} />
      </node>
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
