import {
  Countdown,
  CountdownView,
  Enter,
  full,
  Glow,
  ItemCell,
  Layout,
  Motes,
  Note,
  ref,
  SignButton,
  size,
  Sprite,
  Stamp,
  Text,
  TextButton,
  Title,
} from '@/ui/kit';
import { LyFestivalActivityHYSH } from './lyFestivalActivityHYSH';
import { Sway } from './sway';

/** A pack on its board, below a lantern that hangs from the beam. */
const Pack = () => (
  <node name="pack" width={232} height={760}>
    <node name="board" width={232} height={760}>
      <node name="lantern" top={0} anchorY={1} width={176} height={220}>
        <Sway reach={2} />
        <Sprite frame="festival:gifts" />
      </node>
      <node name="sign" bottom={0} width={228} height={530}>
        <Sprite frame="festival:sign" />
        <Title name="title" top={18} size={size.heading} width={200} height={46} />
        <node name="tag" top={66} width={170} height={38}>
          <Sprite frame="ui:ink-stroke-red" />
        </node>
        <Text name="rebate" top={66} size={size.small} bold width={190} height={38} />
        <node name="goods" y={10}>
          <ItemCell scale={0.84} />
        </node>
        <Note name="limit" bottom={92} width={200} height={30} />
        <TextButton small name="btnBuy" bottom={22} width={180} />
        <Stamp name="soldOut" tid="sameless_96" bottom={24} />
      </node>
    </node>
  </node>
);

export default (
  <node name="lyFestivalActivityHYSH" {...full}>
    <LyFestivalActivityHYSH countdown={ref('countdown', CountdownView)} />
    <Glow color="#ffb060" width={1000} />
    <Motes color="#ffcf8a" reach={340} />
    <node name="beam" y={424} width={720} height={26}>
      <Sprite frame="festival:beam" />
    </node>
    <node name="packs" y={36} width={716} height={760}>
      <Enter from="above" />
      <Layout align="center" spacingX={6} resize={false} />
      <Pack />
    </node>
    <Title tid="FESTIVAL_STAND" y={490} size={size.title} width={420} height={70} />
    <Countdown y={-400} />
    <SignButton name="btnClose" sign="close" x={300} y={490} />
  </node>
);
