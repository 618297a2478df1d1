import { gui } from '@/game';
import { createDialog, type ETileListView, fill, type Layers, type Node, part, UIBase } from '@/ui';
import { jadeSkillLook } from '@/cards/gear/fuBao/jadeLooks';
import { tapOrHold } from '@/cards/gear/kit';
import { customizeMgr, treeInfo } from './customizeMgr';
import { CustomizeChoice } from './everTreeProto';
import { candidatesOf, clashes, FIRST_SKILL } from './yuFuRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `index` is the slot, 0 or 1. */
    lyFestivalActivitySkillCustomize: { index: number };
  }
}

/** Chooses one skill of the ever tree's jade. A card can't use the same kind of skill twice, so the other slot's is taken. */
export class LyFestivalActivitySkillCustomize extends UIBase {
  content!: Node;
  grid!: ETileListView<number>;

  private _slot = FIRST_SKILL;
  private _marked = 0;

  override init({ index }: Layers['lyFestivalActivitySkillCustomize']): void {
    createDialog({ content: this.content, host: this, tid: 'LYFESTIVALACTIVITY_19' });
    this._slot = FIRST_SKILL + index;
    this._marked = this.chosen[this._slot] ?? 0;
    fill(this, {
      btnChoose: { tid: this._marked ? 'sameless_182' : 'sameless_181', click: () => this.choose() },
    });
    this.draw();
  }

  private get chosen(): number[] {
    return (treeInfo().yuFu?.attrSkills ?? []).map(({ id }) => id);
  }

  private draw(): void {
    const { chosen, _slot: slot } = this;
    this.grid.setRows(
      candidatesOf(slot).map(({ id }) => id),
      (cell, skill) => {
        const { icon, name, desc, explain } = jadeSkillLook(skill);
        const isTaken = clashes(slot, skill, chosen);
        fill(cell, { icon: { frame: icon }, name, desc, select: skill === this._marked, taken: isTaken });
        const mark = () => {
          if (isTaken) return gui.tidTip('EVER_TAKEN');
          this._marked = skill;
          this.draw();
        };
        tapOrHold(part(cell, 'nBtn'), mark, explain, 0.3);
      },
      { keepPos: true },
    );
  }

  private choose(): void {
    const { _marked: id, _slot: slot } = this;
    if (this.isWaiting) return;
    if (!id) return gui.tidTip('LYFESTIVALACTIVITY_19');
    this.waitFor(customizeMgr.select(slot, id), () => {
      const skillList = this.chosen.slice(FIRST_SKILL).map((each) => ({ id: each }));
      this.emit(CustomizeChoice.FESTIVAL_ACTIVITY_SELECT_SKILL, { skillList, index: slot });
      gui.closeLayer(this);
    });
  }
}
