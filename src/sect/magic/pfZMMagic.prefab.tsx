/*
 * Lays out the page of the magics: a scene with title, description, pool and tabs above, and a
 * panel with heading, attribute lines, costs and buttons below. PfZMMagic receives the pool, the
 * cost line and the shengJi effect as refs; other nodes are known by name, and the magic test
 * relies on heading, line0, btnUp and btnReset. Positions follow from the index: the tabs stand at
 * (index - 1.5) * 168, from -252 to 252, and the six lines fill two columns, even ones on the
 * left, in rows at 74, 118 and 162.
 */
import { CostLine, CostLineView } from '@/items/kit';
import { PfShengJi } from '@/ui/controls/effects/pfShengJi';
import {
  CheckButton,
  Enter,
  full,
  ink,
  Motes,
  Panel,
  ref,
  Rich,
  size,
  Skeleton,
  Sprite,
  Text,
  TextButton,
  Title,
} from '@/ui/kit';
import { MagicPool, MagicPoolView } from './magicPool';
import { PfZMMagic } from './pfZMMagic';

/**
 * Height of the lower panel, shared by both halves of the page. The panel stands 24 above the
 * bottom edge, so the scene has to end at 404 + 24 = 428; with a separate number there, a taller
 * panel would cover the tabs.
 */
const PANEL = 404;

/** One of the four spirits at the water's edge. */
const SpiritTab = ({ index }: { index: number }) => (
  <node name={`tab${index}`} x={(index - 1.5) * 168} width={150} height={112}>
    <node name="on" y={14} width={112} height={112}>
      <Sprite frame="ui:ring-gold" />
    </node>
    <node y={14} width={80} height={80}>
      <Sprite frame="ui:round" />
    </node>
    <node name="icon" y={14} width={56} height={56}>
      <Sprite />
    </node>
    <Text name="name" y={-46} size={size.note} width={160} height={28} outline={2} outlineColor={ink.rim} />
  </node>
);

/** An attribute with its present value and what the next step adds. */
const AttributeLine = ({ index }: { index: number }) => (
  <node name={`line${index}`} x={index % 2 ? 158 : -158} top={74 + 44 * Math.floor(index / 2)} width={304} height={38}>
    <Sprite frame="ui:panel-soft" />
    <node name="icon" x={-132} width={26} height={26}>
      <Sprite />
    </node>
    <Rich name="text" x={-112} align="left" size={size.small} width={252} height={32} />
  </node>
);

/** The four magics of a sect: a pool with a spirit, and the costs of its next step. */
export default (
  <node name="pfZMMagic" {...full}>
    <PfZMMagic pool={ref('pool', MagicPoolView)} cost={ref('cost', CostLineView)} shengJi={ref('shengJi', PfShengJi)} />
    <node name="scene" top={0} bottom={PANEL + 24} left={0} right={0}>
      <Enter from="pop" />
      <Motes color="#e8d4ff" reach={300} />
      <Title name="title" top={12} width={460} height={52} />
      <Text name="desc" top={66} size={size.small} width={620} height={62} outline={2} outlineColor={ink.rim} />
      <node name="shengJi" opacity={150}>
        <PfShengJi />
        <node scale={0.8}>
          <Skeleton path="spine/fx/burst.gold" />
        </node>
      </node>
      <MagicPool y={-2} />
      <node name="tabs" bottom={8} width={680} height={112}>
        {[0, 1, 2, 3].map((index) => (
          <SpiritTab index={index} />
        ))}
      </node>
    </node>
    <Panel bottom={24} width={672} height={PANEL}>
      <Enter delay={0.1} />
      <Title name="heading" top={16} size={size.heading} color={ink.gold} width={420} height={46} />
      <TextButton name="btnReset" tid="LYZMMAGIC_2" metal="plain" small top={14} right={16} />
      {[0, 1, 2, 3, 4, 5].map((index) => (
        <AttributeLine index={index} />
      ))}
      <CostLine bottom={142} />
      <TextButton name="btnUp" tid="LYZMMAGIC_1" bottom={66} width={300} />
      <Title name="top" tid="LYZMMAGIC_3" bottom={92} size={size.name} color={ink.gold} />
      <CheckButton name="btnMute" bottom={10} width={560} height={48} />
    </Panel>
  </node>
);
