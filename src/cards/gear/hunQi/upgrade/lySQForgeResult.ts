import { qualityColorHex } from '@/game';
import { AttrListView, fill, type Layers, part, UIBase } from '@/ui';
import { getItemNameByID } from '@/items/cells/itemLooks';
import type { Worn } from '../../equipment/slotRules';
import { changeLines, qualityOf } from '../../kit';
import { getShenBinForgeTimeByLv, talentAt } from '../hunQiRules';
import { talentDesc, weaponAttrs, weaponPicture } from '../weaponLooks';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lySQForgeResult: { ext: { oldWeaponInfo: Worn; curWeaponInfo: Worn } };
  }
}

/** Celebrates the first step of a round of forging. */
export class LySQForgeResult extends UIBase {
  override init({ ext: { oldWeaponInfo: old, curWeaponInfo: now } }: Layers['lySQForgeResult']): void {
    const talent = talentAt(now.id, now.lv ?? 0);
    part(this, 'attrs', AttrListView).show(changeLines(weaponAttrs(old), weaponAttrs(now)));
    fill(this, {
      'ribbon/title': { tid: 'GEAR_FORGED' },
      weapon: { frame: weaponPicture(now.id) },
      tName: { text: getItemNameByID(now.id), color: qualityColorHex[qualityOf(now.id)] },
      oldCount: `+${getShenBinForgeTimeByLv(old.lv ?? 0)}`,
      newCount: `+${getShenBinForgeTimeByLv(now.lv ?? 0)}`,
      talent: { show: !!talent, text: talent ? talentDesc(talent) : '' },
    });
  }
}
