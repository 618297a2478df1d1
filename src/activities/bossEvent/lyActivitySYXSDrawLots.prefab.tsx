/*
 * Lays out the oracle: two rows of hanging sticks, the jar with its counters and the draw button,
 * and an overlay that shows the drawn stick. `Slip` is a hidden template that
 * `LyActivitySYXSDrawLots` copies for each stick, while the three `Result` nodes stay in place and
 * are switched by kind. The names of the skeletons and labels are the ones in that screen's
 * `results` table and must match it.
 */
import {
  Backdrop,
  BlockInput,
  full,
  Glow,
  ink,
  Motes,
  outlined,
  Panel,
  type Place,
  ref,
  size,
  Skeleton,
  Sprite,
  Text,
  TextButton,
  Title,
  TITLE_BAR,
  TitleBar,
  Veil,
} from '@/ui/kit';
import { LyActivitySYXSDrawLots } from './lyActivitySYXSDrawLots';

/** It swings from the upper end of its cord. */
const Slip = () => (
  <node name="item" anchorY={1} width={112} height={318} active={false}>
    <node name="bgs" {...full}>
      <Sprite />
    </node>
    <Title name="name" top={94} size={size.body} color="#4a2a12" shadow={undefined} width={94} height={36} />
    <node name="special" top={128} width={104} height={104}>
      <Sprite frame="ui:glow-gold" />
    </node>
    <node name="icon" top={140} width={78} height={78}>
      <Sprite />
    </node>
    <Text name="num" top={232} size={size.body} bold color="#4a2a12" width={90} height={36} />
  </node>
);

/** A drawn stick, whose kind appears on it. */
const Result = ({ spine, label }: { spine: string; label: string }) => (
  <node name={spine} y={40}>
    <Skeleton path="spine/bossEvent/sticks" />
    <Title
      name={label}
      y={96}
      size={size.name}
      color="#4a2a12"
      shadow={undefined}
      width={140}
      height={60}
      active={false}
    />
  </node>
);

/** A number with its caption, on an ink stroke. */
const Counter = ({ name, tid, ...place }: Place & { name: string; tid: string }) => (
  <node width={230} height={110} {...place}>
    <Title name={name} y={24} size={size.name} width={120} height={52} {...outlined} />
    <Text tid={tid} y={-26} size={size.small} width={216} height={60} {...outlined} />
  </node>
);

/**
 * `content` has no size. It is the origin from which the slips' positions are measured, and its
 * first child serves as the template behind `item`. `bg3` and `doubble` share one place: the first
 * counts down the draws until the guarantee, and the second replaces it at zero. `spend` likewise
 * holds either the cost or the word for a free draw. `result` comes last so that it covers even
 * the title bar, and `BlockInput` keeps taps from the buttons under it.
 */
export default (
  <node name="lyActivitySYXSDrawLots" {...full}>
    <LyActivitySYXSDrawLots content={ref('content')} item={ref('content/item')} />
    <Backdrop scene="changyangCave" />
    <Motes color="#ffd79a" reach={340} />
    <node name="content" top={TITLE_BAR + 562} width={0} height={0} safe>
      <Slip />
    </node>
    <Panel ground="soft" bottom={16} width={696} height={400} safe>
      <Glow y={40} width={420} color="#ff9a5a" />
      <node name="jar" y={66} width={187} height={204}>
        <Sprite frame="sprite/bossEvent/jar" />
      </node>
      <Counter name="specialNum" tid="SYXS_STICKS_LEFT" x={-222} y={70} />
      <node name="bg3" x={222} y={70}>
        <Counter name="doubbleNum" tid="SYXS_GUARANTEE" />
      </node>
      <Text
        name="doubble"
        tid="SYXS_GUARANTEED"
        x={222}
        y={70}
        size={size.small}
        color={ink.gold}
        width={216}
        height={80}
        {...outlined}
      />
      <node name="spend" y={-66} height={40}>
        <node name="icon" x={-40} width={40} height={40}>
          <Sprite />
        </node>
        <Text name="num" x={-12} align="left" bold {...outlined} />
        <Text name="free" tid="MINIACTIVITYTEMPLATE_10" color={ink.good} bold {...outlined} />
      </node>
      <TextButton name="btnDrawLots" tid="SYXS_DRAW" y={-140} width={300} height={88} />
    </Panel>
    <TitleBar />
    <node name="result" {...full} active={false}>
      <BlockInput />
      <Veil />
      <Result spine="shangSpine" label="lb102a" />
      <Result spine="zhongSpine" label="lb1022c" />
      <Result spine="xiaSpine" label="lb102b" />
    </node>
  </node>
);
