import { gui, gutil_char } from '@/game';
import { createDialog, type ETapButtonGroup, type ETileListView, fill, type Layers, type Node, UIBase } from '@/ui';
import { cardMgr } from '../cardMgr';
import { extSkillText } from '../cardValues';
import { potentialChoices, potentialStars } from './potentialRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyPotentialChange: { cardUid: string };
  }
}

/** Swaps the potential of an unlocked star for another of that star's choices. */
export class LyPotentialChange extends UIBase {
  content!: Node;
  tabs!: ETapButtonGroup;
  list!: ETileListView<number>;

  private _cardUid = '';

  override init({ cardUid }: Layers['lyPotentialChange']): void {
    createDialog({ content: this.content, host: this, tid: 'LYPOTENTIALCHANGE_1' });
    this._cardUid = cardUid;
    const stars = cardMgr.getCardByUuid(cardUid)?.qianNeng?.stars ?? [];
    fill(this, { btnSure: stars.length > 0 });
    if (!stars.length) return;
    this.tabs.setTabs(
      stars.map((star) => star + gutil_char('sameless_117')),
      (index) => this.select(stars[index]),
    );
  }

  private select(star: number, picked?: number): void {
    const inUse = cardMgr.getCardByUuid(this._cardUid)?.qianNeng?.ids?.[potentialStars().indexOf(star)];
    const id = picked ?? inUse ?? 0;
    this.list.setRows(potentialChoices(star), (cell, skill) => {
      const text = extSkillText(skill);
      fill(cell, {
        '.': () => this.select(star, skill),
        icon: { frame: `skill:${text?.icon}` },
        tName: text?.name ?? '',
        desc: text?._desc ?? '',
        inUse: skill === inUse,
        picked: skill === id,
      });
    });
    fill(this, { btnSure: { disabled: id === inUse, click: () => this.change(star, id) } });
  }

  private change(star: number, id: number): void {
    if (this.isWaiting) return;
    this.waitFor(cardMgr.changeQn({ uniqueId: this._cardUid, star, id }), () => {
      gui.tidTip('LYPOTENTIALCHANGE_3');
      this.select(star);
    });
  }
}
