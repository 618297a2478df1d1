import { gui } from '@/game';
import { createDialog, type ETileListView, fill, type Layers, type Node, part, UIBase } from '@/ui';
import { cardMgr } from '../../cardMgr';
import { EGearRules } from '../gearTypes';
import { tapOrHold } from '../kit';
import { jadeRowOf, LUCKY_PICKS, skillsOfGroup } from './fuBaoRules';
import { jadeSkillLook } from './jadeLooks';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyFuBaoChongZhuSelect: { cardUid: string; _id: string; id: number; locks: number[] };
  }
}

const HOLD_SECONDS = 0.3;

/** Picks the three skills that a lucky recast draws from. */
export class LyFuBaoChongZhuSelect extends UIBase {
  content!: Node;
  grid!: ETileListView<number>;

  /** 0 for an empty place. */
  private readonly _picks: number[] = Array.from({ length: LUCKY_PICKS }, () => 0);
  private _candidates: number[] = [];

  override init({ id, cardUid, _id, locks }: Layers['lyFuBaoChongZhuSelect']): void {
    createDialog({ content: this.content, host: this, tid: 'LYSMCARDGFLINGWUSELECT_0' });
    this._candidates = skillsOfGroup(jadeRowOf(id)?.luckyRecast);
    const done = () => {
      gui.tidTip('LYFUBAOCHONGZHU_12');
      gui.closeLayer(this);
    };
    fill(this, {
      btnRules: () => gui.openLayer('lyHelp', { id: EGearRules.LUCKY }),
      btnOk: () => {
        if (this._picks.includes(0)) gui.tidTip('LYSMCARDGFLINGWUSELECT_3');
        else if (!this.isWaiting)
          this.waitFor(cardMgr.recastJade({ _id, uniqueId: cardUid, locks, skills: this._picks }), done);
      },
    });
    this.draw();
  }

  private draw(): void {
    this._picks.forEach((skill, index) => {
      const { icon = 'items:q_1', name } = jadeSkillLook(skill);
      fill(part(this, `pick${index}`), { icon: { frame: icon }, name, add: !skill });
    });
    this.grid.setRows(
      this._candidates,
      (cell, skill) => {
        const { icon, name, desc, explain } = jadeSkillLook(skill);
        tapOrHold(part(cell, 'nBtn'), () => this.toggle(skill), explain, HOLD_SECONDS);
        fill(cell, {
          icon: { frame: icon },
          name,
          desc,
          select: this._picks.includes(skill),
        });
      },
      { keepPos: true },
    );
  }

  private toggle(skill: number): void {
    const picks = this._picks;
    if (picks.includes(skill)) picks[picks.indexOf(skill)] = 0;
    else if (picks.includes(0)) picks[picks.indexOf(0)] = skill;
    else gui.tidTip('LYFUBAOCHONGZHU_11');
    this.draw();
  }
}
