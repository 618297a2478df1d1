import { Figure } from '@/cards/kit';
import {
  Bar,
  Enter,
  Float,
  full,
  Glow,
  ink,
  Motes,
  Note,
  Panel,
  ref,
  size,
  Sprite,
  Text,
  TextButton,
  Title,
} from '@/ui/kit';
import { BAR_WIDTH, PfActivitySXSLMain } from './pfActivitySXSLMain';

const TABS = 92;

const TabButton = ({ name, tid, x }: { name: string; tid: string; x: number }) => (
  <node name={name} x={x} width={360} height={TABS}>
    <node name="btnSelected" width={330} height={78}>
      <Sprite />
      <Title name="txt" tid={tid} size={size.heading} width={260} height={50} shadow="#00000000" />
    </node>
    <node name="selected" y={-42} width={230} height={10}>
      <Sprite frame="ui:bar-gold" />
    </node>
  </node>
);

/** The moon waxes with the player's level. Before it stands the blade that only moonless nights set free. */
export default (
  <node name="pfActivitySXSLMain" {...full}>
    <PfActivitySXSLMain content={ref('content')} />
    <Motes color="#f6ecc8" top={200} reach={330} />
    <node name="jiFen" x={172} top={6} width={300} height={300}>
      <Enter from="pop" />
      <Glow color="#f6ecc8" width={460} opacity={120} />
      <node name="moon" width={300} height={300}>
        <Sprite />
        <Float reach={5} />
      </node>
      <node name="bg" y={-112} width={240} height={76}>
        <Sprite frame="ui:ink-stroke" />
        <Note tid="SXSL_STEP" x={-52} size={size.body} color={ink.text} width={84} height={40} />
        <Title name="num" size={size.title} x={34} y={2} width={90} height={64} />
      </node>
    </node>
    <node x={-24} top={318}>
      <Enter from="left" />
      <Figure name="art" scale={0.43} />
    </node>
    <node name="topNode" left={16} top={4} width={330} height={80}>
      <Text name="tip1" align="left" left={10} top={0} width={280} height={40} outline={2} outlineColor={ink.rim} />
      <Text
        name="tip2"
        align="left"
        size={size.small}
        color={ink.gold}
        left={10}
        top={40}
        width={330}
        height={32}
        outline={2}
        outlineColor={ink.rim}
      />
    </node>
    <node name="jifenProgress" top={316} width={688} height={56}>
      <Panel ground="soft" {...full} />
      <Bar name="bar" look="gold" text="" left={24} width={BAR_WIDTH} />
      <node name="light" left={24} width={60} height={60}>
        <Sprite frame="ui:glow-gold" blend="add" />
      </node>
      <TextButton small name="btnGetJifen" tid="SXSL_GET" metal="jade" right={10} width={190} />
    </node>
    <node name="content" top={384} bottom={TABS + 8} left={0} right={0} />
    <node name="btnParents" bottom={0} width={720} height={TABS}>
      <Sprite frame="ui:foot-bar" />
      <TabButton name="btnReward" x={-180} tid="SXSL_REWARDS" />
      <TabButton name="btnJiFen" x={180} tid="SXSL_TASKS" />
    </node>
  </node>
);
