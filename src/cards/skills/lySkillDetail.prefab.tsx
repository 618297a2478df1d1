/*
 * Lays out the skill pop-up as one column: a header, then up to four paragraphs with dividers,
 * then a row of buttons. The texts start without content here; `LySkillDetail` finds the nodes by
 * name, fills them and hides those it has no text for. Renaming a node therefore means changing
 * the matching key in its `fill` calls.
 */
import { Divider, Glow, ink, Layout, Note, Panel, Rich, size, Text, TextButton, Title } from '@/ui/kit';
import { LySkillDetail } from './lySkillDetail';
import { SkillCell } from './skillRow';

/**
 * The column's rows share this width. The 650 wide panel leaves 35 on either side of it.
 */
const WIDTH = 580;

/**
 * The text is left-aligned, so its x is the left edge of the column: -580 / 2 = -290.
 */
const Paragraph = ({ name, color = ink.text }: { name: string; color?: string }) => (
  <Rich name={name} x={-WIDTH / 2} width={WIDTH} align="left" size={24} lineHeight={34} color={color} imageAtlas="ui" />
);

/**
 * `simpleBase` and `skillItem` are alternative headers, and the component shows just one of them.
 * The three tags are named `tag0` to `tag2`, matching the three entries of a skill's `tags`.
 */
export default (
  <node name="lySkillDetail">
    <LySkillDetail />
    <Panel name="contentBg" ground="dialog" width={650}>
      <Layout type="column" spacingY={16} paddingTop={30} paddingBottom={36} />
      <node name="simpleBase" width={WIDTH} height={56}>
        <Title name="tName" width={WIDTH} height={56} />
      </node>
      <node name="skillItem" width={WIDTH} height={112}>
        <Glow x={-238} width={220} />
        <SkillCell x={-238} />
        <Title name="tSkillName" x={-164} y={26} align="left" width={450} height={52} />
        <node name="tagLayout" x={-164} y={-30} anchorX={0} height={36}>
          <Layout spacingX={10} />
          <Note name="tSkillType" />
          {[0, 1, 2].map((index) => (
            <Panel name={`tag${index}`} ground="row" width={112} height={36}>
              <Text name="txt" size={size.note} width={104} height={30} />
            </Panel>
          ))}
        </node>
      </node>
      <Divider width={WIDTH} />
      <Paragraph name="tContent" />
      <Divider name="sLine2" width={WIDTH} />
      <Paragraph name="tContent2" color={ink.faint} />
      <Divider name="sLine3" width={WIDTH} />
      <Paragraph name="eTxt0" color={ink.gold} />
      <Paragraph name="eTxt1" color={ink.faint} />
      <node name="btns" width={WIDTH} height={76}>
        <TextButton name="btnXX" tid="CARD_TOOL_FORGET" metal="red" x={-200} width={180} />
        <TextButton name="btnCZ" tid="CARD_TOOL_RESET" metal="jade" width={180} />
        <TextButton name="btnUp" tid="sameless_53" x={200} width={180} />
      </node>
    </Panel>
  </node>
);
