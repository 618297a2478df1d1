import { AttrListView, createDialog, ETileListView, fill, part, UIBase } from '@/ui';
import { AttrList, ink, List, Panel, ref, Text } from '@/ui/kit';
import { EPassiveSkillType } from '@/config/accessors/passiveSkillAccessor';
import { gainLines } from '../../treasures/treasureLooks';
import { type TalentLine, talentLineText } from '../talentTexts';
import { xianShuMgr } from '../xianShuMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyXianShuOverview: void;
  }
}

/** Shows the combined attributes and talents of all learned spells. */
class LyXianShuOverview extends UIBase {
  list!: ETileListView<TalentLine>;

  override init(): void {
    createDialog({ content: part(this, 'content'), host: this, tid: 'LYXSOVERVIEW_0' });
    part(this, 'attrs', AttrListView).show(gainLines(xianShuMgr.getAllXianShuBaseAttr()));
    // Talents that raise a spell's own attributes are counted in the sums above.
    const lines = xianShuMgr.getXianShuAllUnlockTalents([EPassiveSkillType.SELF_ALL_BASE_ATTR]);
    this.list.setRows(lines, (cell, line) => fill(cell, { txt: talentLineText(line) }));
  }
}

export default (
  <node name="lyXianShuOverview">
    <LyXianShuOverview list={ref('list', ETileListView)} />
    <node name="content" width={620} height={640}>
      <AttrList top={0} width={600} onPaper />
      <Text tid="LYXSDETAILS_1" x={-292} y={82} align="left" bold color={ink.darkTitle} />
      <List top={266} bottom={0} width={600} gap={6} empty="LYXSOVERVIEW_1">
        <Panel ground="inset" width={600} height={46}>
          <Text name="txt" x={-284} align="left" size={24} color={ink.darkGood} width={568} height={36} />
        </Panel>
      </List>
    </node>
  </node>
);
