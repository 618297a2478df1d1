import { GoodsRow } from '@/items/kit';
import {
  Backdrop,
  Enter,
  Float,
  full,
  Glow,
  Layout,
  Mask,
  Motes,
  ref,
  size,
  Sprite,
  Text,
  Title,
  TitleBar,
} from '@/ui/kit';
import { LyMiniGameMain } from './lyMiniGameMain';

/** A painting on silk between two rods, with its lantern. */
const Scroll = () => (
  <node name="scroll" width={640} height={330}>
    <node {...full}>
      <Mask />
      <node name="picture" y={-215} width={720} height={1440}>
        <Sprite />
      </node>
      <node bottom={0} left={0} right={0} height={130}>
        <Sprite frame="ui:white" color="#0d1512" alpha={170} />
      </node>
    </node>
    <node name="cards" y={70} width={150} height={150}>
      <Sprite frame="ui:icon-card-random" />
    </node>
    <node {...full}>
      <Sprite frame="ui:panel-line" />
    </node>
    {[-1, 1].map((side) => (
      <node x={side * 326} width={16} height={350}>
        <Sprite frame="ui:bar-gold" />
      </node>
    ))}
    <node x={-250} y={92}>
      <Float reach={4} />
      <node name="flame">
        <Glow color="#ffd08a" width={260} />
      </node>
      <node width={84} height={84}>
        <Sprite frame="ui:icon-asian-lantern" />
      </node>
    </node>
    <Title name="title" align="left" x={-296} y={-78} width={300} height={56} size={size.title} />
    <Text name="desc" align="left" x={-296} y={-130} width={320} height={36} />
    <GoodsRow name="goods" x={200} y={-100} width={210} cell={92} />
  </node>
);

export default (
  <node name="lyMiniGameMain" {...full}>
    <LyMiniGameMain scrolls={ref('scrolls')} />
    <Backdrop scene="pastimes" />
    <Motes color="#ffe6b4" />
    <node name="scrolls" y={-50} width={672} height={1090}>
      <Enter />
      <Layout type="column" spacingY={34} />
      <Scroll />
    </node>
    <TitleBar />
  </node>
);
