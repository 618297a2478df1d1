import { EXlsName, gutil_char, gxls } from '@/game';
import { createDialog, type ETapButtonGroup, type ETileListView, type Node, part, UIBase } from '@/ui';
import { gouYuSkillKeys } from '../gouYuRules';
import { type PairSkillId, PairSkillView } from './pairSkill';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lySMCardGouYuTuJian: void;
  }
}

/** The skills of all pairs of the highest star, by category: yang first, then yin, then the plain ones. */
export class LySMCardGouYuTuJian extends UIBase {
  content!: Node;
  tabs!: ETapButtonGroup;
  list!: ETileListView<PairSkillId>;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'LYSMCARDGOUYUTUJIAN_0' });
    const rows = gxls.getter.getTempByIdAndName(EXlsName.TEMP_GOU_YU_SKILL, gxls.getter.getGouYuParam().starMax) ?? [];
    const entries = gouYuSkillKeys
      .toReversed()
      .flatMap((key) => rows.map((row) => ({ xlsId: row.id, id: row[key], show: row.show })));
    this.tabs.setTabs(gutil_char<string[]>('GOU_YU_CATEGORIES'), (tab) =>
      this.list.setRows(
        entries.filter(({ show }) => !tab || show === tab),
        (cell, skill) => part(cell, 'skill', PairSkillView).show(skill),
      ),
    );
  }
}
