import { gui, hasEnoughSpends } from '@/game';
import { cardMgr } from '../../cardMgr';
import type { EquipmentEntry } from '../gearTypes';
import { recycleFee, recycleReturn } from './hunQiRules';

/** Asks whether to recycle a weapon of the bag, or the one that the card `uniqueId` wears. */
export function offerRecycling(weapon: EquipmentEntry, uniqueId?: string): void {
  const fee = recycleFee(weapon);
  gui.openLayer('lyHunQiRecycle', {
    title: 'LYHUNQIRECYCLE_0',
    des: 'LYHUNQIRECYCLE_1',
    spendDes: 'LYHUNQIRECYCLE_2',
    rewards: recycleReturn(weapon),
    spend: fee[0],
    ok: { cb: () => hasEnoughSpends(fee) && cardMgr.recycleWeapon({ _id: weapon._id, uniqueId }) },
  });
}
