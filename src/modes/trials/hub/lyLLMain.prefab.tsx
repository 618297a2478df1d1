/*
 * Lays out the trials tab: a wide sky behind a horizontal scroll view whose isles are added at run
 * time. LyLLMain copies the isle, fills the copies by name and moves the sky as they scroll.
 */
import { GoodsRow } from '@/items/kit';
import { Backdrop, Enter, Float, full, Glow, Motes, Panel, ref, ScrollView, size, Sprite, Text, Title } from '@/ui/kit';
import { FightTag } from '../kit/pieces';
import { LyLLMain } from './lyLLMain';

/**
 * A template that stays inactive; addIsle shows its copies. The art has no picture here, as each
 * mode supplies its own.
 */
const Isle = () => (
  <node name="isle" width={320} height={280} active={false}>
    <node y={-66} width={330} height={165}>
      <Sprite frame="sprite/trials/isle" />
    </node>
    <Glow y={60} width={340} />
    <node name="art" y={64} width={180} height={180}>
      <Sprite />
      <Float reach={5} />
    </node>
    <Panel name="kuang" y={-70} width={300} height={96}>
      <Title name="title" y={14} size={size.large} width={228} height={42} wrap={false} />
      <Text name="desc" y={-22} size={size.note} width={266} height={28} wrap={false} />
    </Panel>
    <GoodsRow name="reward" x={120} y={16} width={60} cell={60} />
    <node name="lock" y={30} width={56} height={56}>
      <Sprite frame="ui:sign-lock" />
    </node>
    <FightTag x={-80} y={4} />
  </node>
);

/**
 * The content is anchored at its left edge, so it grows to the right as arrange widens it, and
 * isle positions count from that edge.
 */
export default (
  <node name="lyLLMain" {...full}>
    <LyLLMain SV={ref('SV', ScrollView)} sky={ref('sky')} />
    <Backdrop scene="still" />
    <node name="sky" width={900} height={1800}>
      <Sprite frame="sprite/landscape/trials" />
    </node>
    <Motes reach={420} color="#ffd2a0" />
    <node name="SV" top={170} bottom={150} left={0} right={0} safe>
      <ScrollView horizontal vertical={false} content={ref('./panelBtns')} />
      <Enter />
      <node name="panelBtns" anchorX={0} x={-360} top={0} bottom={0}>
        <Isle />
      </node>
    </node>
  </node>
);
