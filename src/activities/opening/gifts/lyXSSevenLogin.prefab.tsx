import { Figure } from '@/cards/kit';
import {
  Backdrop,
  Badge,
  Enter,
  Float,
  full,
  Glow,
  ink,
  ItemCell,
  Motes,
  Note,
  outlined,
  type Place,
  size,
  Sprite,
  Stamp,
  Text,
  TextButton,
  Title,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { LyXSSevenLogin } from './lyXSSevenLogin';

/** A day's lantern with its reward. It is lit once the day has been reached. */
const Lantern = ({ day, ...place }: Place & { day: number }) => (
  <node name={`day${day}`} width={200} height={270} {...place}>
    <Float reach={3} seconds={3 + (day % 3) * 0.7} />
    <node name="light" y={20} width={300} height={300}>
      <Sprite frame="ui:glow" color="#ffb860" blend="add" alpha={120} />
    </node>
    <node name="default" y={24} width={160} height={220}>
      <Sprite />
    </node>
    <ItemCell name="item" y={32} scale={0.86} />
    <Text name="title" y={112} size={size.body} bold width={150} height={36} {...outlined} />
    <TextButton small name="btn" tid="sameless_2" y={-96} width={132}>
      <Badge name="red" right={-2} top={-6} />
    </TextButton>
    <Stamp name="tag1" tid="sameless_1" y={-94} />
  </node>
);

const COLUMNS = [-224, 0, 224];

export default (
  <node name="lyXSSevenLogin" {...full}>
    <LyXSSevenLogin />
    <Backdrop scene="sevenNights" />
    <Motes color="#ffd9a0" top={300} reach={340} />
    <node name="content" top={TITLE_BAR} bottom={0} width={720} safe>
      <node name="panelLiHui" top={0} width={720} height={470}>
        <Glow color="#c8d8ff" x={-150} width={480} />
        <node x={-150} y={-226}>
          <Enter from="pop" />
          <Figure name="art" scale={0.65} />
        </node>
        <node x={176} y={150}>
          <Enter from="right" />
          <node y={-88} width={344} height={104} opacity={200}>
            <Sprite frame="ui:tip" />
          </node>
          <node width={330} height={96} opacity={215}>
            <Sprite frame="ui:ink-stroke" />
          </node>
          <Title name="lbName" size={size.name} y={4} width={290} height={60} />
          <Note name="lbDesc" y={-74} width={320} height={46} color={ink.text} />
          <Text tid="SEVEN_LOGIN_TEXT" y={-116} size={size.small} color={ink.gold} width={320} height={34} />
        </node>
        <Lantern day={7} x={176} y={-134} />
      </node>
      <node name="nights" top={470} bottom={10} width={720}>
        <Enter delay={0.1} />
        {[1, 2, 3, 4, 5, 6].map((day) => (
          <Lantern day={day} x={COLUMNS[(day - 1) % 3]} y={day > 3 ? -140 : 140} />
        ))}
      </node>
    </node>
    <TitleBar />
  </node>
);
