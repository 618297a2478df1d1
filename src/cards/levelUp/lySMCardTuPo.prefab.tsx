/*
 * Lays out the breakthrough dialog, whose cards, levels, skill and cost stay blank until
 * `LySMCardTuPo` fills them by node name.
 */
import { Glow, ink, LittleCard, Panel, ref, Rich, size, Sprite, Text, TextButton } from '@/ui/kit';
import { CostLine } from '@/items/kit';
import { SkillCell } from '../skills/skillRow';
import { LySMCardTuPo } from './lySMCardTuPo';

/**
 * The level texts share the x of their cards, -130 and 130, so each pair must move together.
 * `desc` has a fixed place beside the skill cell and does not shift when that cell is hidden.
 */
export default (
  <node name="lySMCardTuPo">
    <LySMCardTuPo content={ref('content')} />
    <node name="content" width={620} height={600}>
      <LittleCard name="oldCard" x={-130} top={16} />
      <node top={48} width={48} height={48}>
        <Sprite frame="ui:sign-next" color={ink.darkTitle} />
      </node>
      <LittleCard name="newCard" x={130} top={16} />
      <Text name="tNumber1" x={-130} y={144} color={ink.dark} size={size.large} />
      <Text name="tNumber2" x={130} y={144} color={ink.darkGood} size={size.large} bold />
      <Panel name="skillDesc" ground="dialog" y={40} width={590} height={140}>
        <Glow x={-222} width={200} />
        <SkillCell x={-222} />
        <Rich name="desc" x={-150} align="left" width={424} height={116} />
      </Panel>
      <CostLine name="spendNodes" cells onPaper y={-120} />
      <TextButton name="btnReceive" tid="LYSMCARDTUPO_1" bottom={12} width={280} />
    </node>
  </node>
);
