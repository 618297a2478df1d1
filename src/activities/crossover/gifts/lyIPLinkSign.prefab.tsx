import { Figure, FigureView } from '@/cards/kit';
import { GoodsRow, GoodsRowView } from '@/items/kit';
import {
  Backdrop,
  Enter,
  full,
  Glow,
  ink,
  Layout,
  Motes,
  Note,
  Panel,
  ref,
  size,
  Sprite,
  Text,
  TextButton,
  Title,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { LyIPLinkSign } from './lyIPLinkSign';

/** A day's cup, which is full until it is drunk. */
const Cup = () => (
  <node name="cup" width={92} height={124}>
    <Glow name="light" y={10} width={170} color="#ffe0a0" />
    <node name="picture" y={10} width={84} height={67}>
      <Sprite frame="crossover:cup-full" />
    </node>
    <node name="picked" y={-46} width={92} height={6}>
      <Sprite frame="ui:bar-gold" />
    </node>
    <Text name="day" y={-28} size={size.small} outline={2} outlineColor={ink.rim} width={92} height={32} />
    <node name="dot" x={34} y={42} />
  </node>
);

/** A table above the clouds. Each day another guest sits down to drink tea. */
export default (
  <node name="lyIPLinkSign" {...full}>
    <LyIPLinkSign figure={ref('figure', FigureView)} goods={ref('goods', GoodsRowView)} />
    <Backdrop scene="guestTea" />
    <Motes color="#fff4e0" reach={340} />
    <node top={TITLE_BAR} bottom={430} left={0} right={0} safe>
      <Glow color="#fff4e0" width={760} />
      <node name="seat" y={-250} width={620} height={100} opacity={180}>
        <Sprite frame="ui:shadow" />
      </node>
      <Figure y={-236} scale={0.92} />
    </node>
    <Panel bottom={20} width={696} height={410} safe>
      <Enter />
      <node name="cups" top={-62} width={680} height={124}>
        <Layout align="center" spacingX={4} resize={false} />
        <Cup />
      </node>
      <Title name="guest" y={96} size={size.heading} width={640} height={48} />
      <Text name="words" y={42} size={size.small} color={ink.faint} width={620} height={64} />
      <GoodsRow y={-48} width={400} align="center" cell={96} />
      <TextButton name="btnSign" tid="IPLINK_DRINK" y={-148} width={280} />
      <Note name="after" y={-148} color={ink.gold} width={620} height={44} />
    </Panel>
    <TitleBar />
  </node>
);
