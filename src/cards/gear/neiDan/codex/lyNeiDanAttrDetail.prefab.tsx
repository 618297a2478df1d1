/*
 * Lays out a dialog in three blocks: main attributes, set bonuses and the suit's skill. Each block
 * has a note for the case where there is nothing to show, and LyNeiDanAttrDetail switches between
 * the two, which is why "suits" and "suitLock" can share y = 112. Inside "suitSkill", the single
 * "tier" row is the template that showRows copies for each star, and "tiers" hangs from its top
 * edge so that added rows extend downwards.
 */
import { AttrList, Heading, ink, Layout, Note, Panel, Rich, size, Sprite, Text, Title } from '@/ui/kit';
import { LyNeiDanAttrDetail } from './lyNeiDanAttrDetail';

export default (
  <node name="lyNeiDanAttrDetail">
    <LyNeiDanAttrDetail />
    <Panel ground="dialog" width={660} height={1040}>
      <Heading tid="NEI_DAN_MAIN" y={466} />
      <AttrList y={430} width={580} />
      <Note name="noPills" tid="NEI_DAN_NONE_WORN" y={330} />
      <Heading tid="NEI_DAN_SUIT" y={186} />
      <Rich name="suits" y={112} width={580} height={80} lineHeight={38} />
      <Note name="suitLock" tid="NEI_DAN_SUIT_LOCK" y={112} />
      <Heading tid="NEI_DAN_SUIT_SKILL" y={34} />
      <Note name="skillLock" tid="NEI_DAN_SKILL_LOCK" y={-200} />
      <node name="suitSkill">
        <node name="skillIcon" x={-242} y={-56} width={96} height={96}>
          <Sprite />
        </node>
        <Title name="skillName" x={-176} y={-34} align="left" width={460} height={46} size={size.heading} />
        <Note name="lbTips" x={-176} y={-80} align="left" width={470} height={32} />
        <node name="tiers" y={-120} anchorY={1}>
          <Layout type="column" spacingY={4} />
          <Panel name="tier" ground="row" width={616} height={58}>
            <Text name="star" x={-258} width={80} height={32} bold color={ink.gold} />
            <Rich name="desc" x={-208} align="left" width={508} height={52} size={size.small} />
          </Panel>
        </node>
      </node>
    </Panel>
  </node>
);
