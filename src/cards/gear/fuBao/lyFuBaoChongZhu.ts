import { type Goods, gui, hasEnoughSpends, qualityLightColorHex, sprintf_g } from '@/game';
import { fill, part } from '@/ui';
import { input } from '@/engine/input/input';
import { getItemNameByID } from '@/items/cells/itemLooks';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { CostLineView } from '@/items/kit';
import { cardMgr } from '../../cardMgr';
import type { Worn } from '../equipment/slotRules';
import { EGearRules } from '../gearTypes';
import { asBagItem, EntryListView, qualityOf, UNKNOWN_ENTRY } from '../kit';
import { toggleLock } from '../locks';
import { isLucky, jadeRowOf, recastCost } from './fuBaoRules';
import { JadeDialog, type WornJade } from './jadeDialog';
import { jadeEntry } from './jadeLooks';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyFuBaoChongZhu: WornJade;
  }
}

/** Rolls new entries for a jade and shows them beside its own until the player saves them. */
export class LyFuBaoChongZhu extends JadeDialog {
  protected override readonly tid = 'LYFUBAOCHONGZHU_3';
  private _locks: number[] = [];

  protected override draw(jade: Worn): void {
    const row = jadeRowOf(jade.id);
    if (!row) return;
    const { attrSkills = [], nextAttrSkills = [], recastNum = 0 } = jade;
    const { luckyTime = 0 } = row;
    const locked = this._locks;
    const onToggle = (position: number) => {
      this._locks = toggleLock(locked, position);
      this.redraw();
    };
    // A pending result is shown as it would be saved, whatever the player has locked since.
    const next = nextAttrSkills.length
      ? nextAttrSkills.map(jadeEntry)
      : attrSkills.map((entry, position) => (locked.includes(position) ? jadeEntry(entry) : UNKNOWN_ENTRY));
    part(this, 'current', EntryListView).show(attrSkills.map(jadeEntry), row.lockRecastSpend && { locked, onToggle });
    part(this, 'next', EntryListView).show(next);
    part(this, 'cost', CostLineView).show(recastCost(row, locked.length));
    setItemInfo({ item: part(this, 'jade'), id: jade.id, bagInfo: asBagItem(jade) });
    fill(this, {
      tName: { text: getItemNameByID(jade.id), color: qualityLightColorHex[qualityOf(jade.id)] },
      lucky: luckyTime > 0,
      luckyTip: sprintf_g('LYFUBAOCHONGZHU_7', luckyTime),
      bar: { progress: Math.min(recastNum / (luckyTime || 1), 1), text: `${recastNum}/${luckyTime}` },
      btnRecast: {
        tid: isLucky(jade, locked) ? 'LYFUBAOCHONGZHU_5' : 'LYFUBAOCHONGZHU_4',
        click: () => this.recast(jade, recastCost(row, locked.length)),
      },
      btnSave: { grey: !nextAttrSkills.length, click: () => this.save(jade) },
      btnPreview: () => gui.openLayer('lyFuBaoSkillYuLan', { tuJianType: 1 }),
      btnRules: () => gui.openLayer('lyHelp', { id: EGearRules.RECAST }),
    });
  }

  private recast(jade: Worn, cost: Goods[]): void {
    const {
      _locks: locks,
      place: { cardUid },
    } = this;
    const { id, _id = '' } = jade;
    if (isLucky(jade, locks)) gui.openLayer('lyFuBaoChongZhuSelect', { cardUid, _id, id, locks });
    else if (locks.length === jade.attrSkills?.length) gui.tidTip('LYFUBAOCHONGZHU_14');
    else if (!this.isWaiting && hasEnoughSpends(cost))
      // The second click of a double click would roll again over a result that nobody has seen.
      this.waitFor(cardMgr.recastJade({ _id, uniqueId: cardUid, locks }), () => input.cover());
  }

  private save({ _id, nextAttrSkills }: Worn): void {
    if (!nextAttrSkills?.length) gui.tidTip('LYFUBAOCHONGZHU_10');
    else if (!this.isWaiting) this.waitFor(cardMgr.saveJadeAttrSkills({ _id, uniqueId: this.place.cardUid }));
  }
}
