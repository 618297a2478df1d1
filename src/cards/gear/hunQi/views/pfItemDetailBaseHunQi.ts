import { qualityColorHex } from '@/game';
import { Component, fill } from '@/ui';
import { getItemNameByID } from '@/items/cells/itemLooks';
import type { Worn } from '../../equipment/slotRules';
import { qualityOf } from '../../kit';
import { getShenBinForgeTimeByLv, minForgeLv } from '../hunQiRules';
import { getLimitName, tierText, weaponPicture } from '../weaponLooks';

/** The head of a weapon's details. */
export class PfItemDetailBaseHunQi extends Component {
  show({ id, lv = 0 }: Worn): void {
    const color = qualityColorHex[qualityOf(id)];
    fill(this, {
      name: { text: getItemNameByID(id), color },
      glow: { color },
      icon: { frame: weaponPicture(id) },
      tip2: getLimitName(id),
      level: tierText(Math.min(lv, minForgeLv)),
      forgeNum: lv > minForgeLv ? `+${getShenBinForgeTimeByLv(lv)}` : '',
    });
  }
}
