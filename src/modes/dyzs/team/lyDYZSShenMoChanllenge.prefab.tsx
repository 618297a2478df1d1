import { Figure } from '@/cards/kit';
import { Bar, Glow, Mask, outlined, ref, size, Sprite, Text, TextButton, Title } from '@/ui/kit';
import { LyDYZSShenMoChanllenge } from './lyDYZSShenMoChanllenge';
import { RunCards } from './runCards';

const SCENE = { width: 612, height: 380 };

/** One side of the duel. They face each other. */
const Duellist = ({ name, side, color }: { name: string; side: -1 | 1; color: string }) => (
  <node name={name} x={side * 158}>
    <Glow color={color} y={20} width={420} />
    <Figure y={-72} scaleX={-side * 0.34} scaleY={0.34} />
    <Title name="name" y={-94} width={260} height={44} size={size.heading} {...outlined} />
    <Bar name="pgBar" look={side < 0 ? 'jade' : 'red'} text="" y={-128} width={200} />
    <Text name="tPower" y={-162} width={270} height={30} size={size.small} bold {...outlined} />
  </node>
);

export default (
  <node name="lyDYZSShenMoChanllenge">
    <LyDYZSShenMoChanllenge content={ref('content')} />
    <node name="content" width={624} height={660}>
      <node name="duel" top={8} {...SCENE}>
        <Mask />
        <node y={-120} width={720} height={1440}>
          <Sprite frame="sprite/landscape/flood" />
        </node>
        <Duellist name="myCard" side={-1} color="#8ff0c0" />
        <Duellist name="enemyCard" side={1} color="#ff8a6a" />
        <node y={30} width={420} height={76} angle={72}>
          <Sprite frame="ui:ink-stroke-red" />
        </node>
        <Title tid="DYZS_VERSUS" y={30} size={size.title} />
      </node>
      <node top={2} width={SCENE.width + 12} height={SCENE.height + 12}>
        <Sprite frame="ui:panel-line" />
      </node>
      <RunCards bottom={126} />
      <TextButton name="btnFight" tid="sameless_20" bottom={8} width={240} height={76} />
    </node>
  </node>
);
