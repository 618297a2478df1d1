/*
 * Sums up what the learned spells give together: attribute totals in the upper panel and a list of
 * talent lines below. init asks xianShuMgr for both, draws the attribute rows, sets up the dialog
 * and then fills the list. It listens to no events, so the figures are those from the moment of
 * opening.
 */
import { createDialog, ETileListView, fill, part, showRows, UIBase } from '@/ui';
import { attrLook, Divider, Emblem, ink, Layout, List, Panel, ref, size, Sprite, Text, Title } from '@/ui/kit';
import { EPassiveSkillType } from '@/config/accessors/passiveSkillAccessor';
import { gainLines } from '../../treasures/treasureLooks';
import { type TalentLine, talentLineText } from '../talentTexts';
import { xianShuMgr } from '../xianShuMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyXianShuOverview: void;
  }
}

/**
 * Height of a talent row. With the gap below, three rows take 3 * 60 + 2 * 8 = 196.
 */
const ROW = 60;
const GAP = 8;

/** Shows the combined attributes and talents of all learned spells. */
class LyXianShuOverview extends UIBase {
  list!: ETileListView<TalentLine>;

  override init(): void {
    // gainLines supplies only attribute and value; the name and icon of a row come from attrLook.
    showRows(part(this, 'attrs'), gainLines(xianShuMgr.getAllXianShuBaseAttr()), (row, { attr, value }) => {
      const { name, icon } = attrLook(attr);
      fill(row, { icon: { frame: icon }, title: name, value });
    });
    // Talents that raise a spell's own attributes are counted in the sums above.
    const lines = xianShuMgr.getXianShuAllUnlockTalents([EPassiveSkillType.SELF_ALL_BASE_ATTR]);
    createDialog({ content: part(this, 'content'), host: this, tid: 'LYXSOVERVIEW_0', rows: this.list });
    this.list.setRows(lines, (cell, line) => fill(cell, { txt: talentLineText(line) }));
  }
}

/**
 * Only one attribute row stands in the tree; it is the pattern for the rows that showRows draws,
 * and the column layout stacks them. The list starts at 352, below the divider at 328, and reaches
 * down to the bottom of the content.
 */
export default (
  <node name="lyXianShuOverview">
    <LyXianShuOverview list={ref('list', ETileListView)} />
    <node name="content" width={620} height={860}>
      <Panel ground="dialog" top={0} width={600} height={270}>
        <Emblem art="spells" color="#aab6ff" x={-186} width={170} />
        <node name="attrs" x={98}>
          <Layout type="column" spacingY={8} />
          <Panel ground="soft" width={360} height={48}>
            <node name="icon" left={14} width={30} height={30}>
              <Sprite />
            </node>
            <Text name="title" left={54} align="left" width={180} height={36} color={ink.faint} />
            <Text name="value" right={14} align="right" width={108} height={36} bold color={ink.gold} />
          </Panel>
        </node>
      </Panel>
      <Title
        tid="LYXSDETAILS_1"
        top={284}
        height={44}
        width={400}
        size={size.heading}
        color={ink.darkTitle}
        shadow=""
      />
      <Divider top={328} />
      <List top={352} bottom={0} width={600} gap={GAP} empty="LYXSOVERVIEW_1">
        <Panel ground="rowPaper" width={600} height={ROW}>
          <node left={18} width={30} height={30}>
            <Sprite frame="ui:star-1" />
          </node>
          <Text name="txt" left={62} align="left" color={ink.darkGood} width={520} height={40} />
        </Panel>
      </List>
    </node>
  </node>
);
