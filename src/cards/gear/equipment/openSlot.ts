import { gui, gutil_char } from '@/game';
import { EBagType } from '@/core/constants/bagTypes';
import { ITEM_DETAIL_TYPE } from '@/items/itemTypes';
import type { CARDEQUIPTYPE } from '../../cardTypes';
import type { SMCard } from '../../store/smCard';
import { asBagItem } from '../kit/pieceCell';
import { isEquipmentSlot, slotKinds, slotStar, wornIn } from './slotRules';

const detailTypes = {
  [EBagType.EQUIPMENT]: ITEM_DETAIL_TYPE.SMEQUIP,
  [EBagType.JADE]: ITEM_DETAIL_TYPE.SMFUBAO,
  [EBagType.WEAPON]: ITEM_DETAIL_TYPE.HUNQI,
};

export const slotTitle = (slot: CARDEQUIPTYPE): string => gutil_char<string[]>('LYSMCARDEQUIPLIST_2')[slot];

/** A tap on a slot of an own card opens the worn piece or the wear list, or tells why the slot is closed. */
export function openSlot(card: SMCard, slot: CARDEQUIPTYPE): void {
  const piece = wornIn(card.equipment, slot);
  const cUid = card.uniqueId;
  const detailType = detailTypes[slotKinds[slot].bag];
  if (piece)
    gui.openLayer('lyItemDetail2', { id: piece.id, bagInfo: asBagItem(piece), detailType, ext: { eType: slot, cUid } });
  else if (card.star < slotStar(slot)) gui.tidTip('PFSMCARDDETAILEQUIPMENT_2', slotStar(slot), slotTitle(slot));
  else if (card.isResonance && isEquipmentSlot(slot)) gui.tidTip('GEAR_SHARED');
  else gui.openLayer('lySMCardEquipList', { type: slot, cUid });
}
