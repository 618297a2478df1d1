/** The item details of worn equipment, jades and weapons share these helpers. */
import { gui } from '@/game';
import type { LyItemDetail2 } from '@/items/detail/lyItemDetail2';
import { cardMgr } from '../../cardMgr';
import type { CARDEQUIPTYPE } from '../../cardTypes';
import type { SMCard } from '../../store/smCard';
import { isSlot } from './slotRules';

export interface WornPlace {
  card: SMCard;
  slot: CARDEQUIPTYPE;
}

/** The own card and the slot that the details were opened for. */
export function placeOf({ ext: { cUid, eType } }: LyItemDetail2): WornPlace | undefined {
  const card = typeof cUid === 'string' ? cardMgr.getCardByUuid(cUid) : undefined;
  const slot = Number(eType);
  return card && isSlot(slot) ? { card, slot } : undefined;
}

export const takeOffButton = ({ card, slot }: WornPlace) => ({
  btnName: 'btnXX',
  cb: () => cardMgr.unWearCardEquip({ uniqueId: card.uniqueId, type: slot }),
});

export const replaceButton = ({ card, slot }: WornPlace) => ({
  btnName: 'btnGH',
  cb: () => gui.openLayer('lySMCardEquipList', { type: slot, cUid: card.uniqueId }),
});
