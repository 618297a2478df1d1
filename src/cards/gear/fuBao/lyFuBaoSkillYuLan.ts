import { EXlsName, gutil_char, gxls } from '@/game';
import { createDialog, type ETapButtonGroup, type ETileListView, fill, type Layers, type Node, UIBase } from '@/ui';
import { skillsOfGroup } from './fuBaoRules';
import { jadeSkillLook } from './jadeLooks';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyFuBaoSkillYuLan: { tuJianType?: number };
  }
}

/** Lists the skills that jades can have, by group. */
export class LyFuBaoSkillYuLan extends UIBase {
  content!: Node;
  tabs!: ETapButtonGroup;
  grid!: ETileListView<number>;

  override init({ tuJianType = 1 }: Layers['lyFuBaoSkillYuLan'] = {}): void {
    createDialog({ content: this.content, host: this, tid: 'LYSMCARDGFYULAN_0' });
    const groups = Object.keys(gxls.getter.getTempConfigByName(EXlsName.TEMP_PASSIVE_SKILL_BASE) ?? {}).map(Number);
    this.tabs.setTabs(gutil_char<string[]>('sameless_118').slice(1, groups.length + 1), (index) =>
      this.grid.setRows(skillsOfGroup(groups[index], tuJianType), (cell, skill) => {
        const { icon, name, desc, explain } = jadeSkillLook(skill);
        fill(cell, { '.': explain, icon: { frame: icon }, name, desc });
      }),
    );
  }
}
