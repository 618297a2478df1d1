/** These functions find the gear that the player could put in a card's slots. */
import { bagMgr } from '@/items/bag/bagMgr';
import type { CARDEQUIPTYPE } from '../../cardTypes';
import { cardStorage } from '../../store/cardStorage';
import type { SMCard } from '../../store/smCard';
import { EBagType } from '@/core/constants/bagTypes';
import { cardMgr } from '../../cardMgr';
import { canRaiseWeapon } from '../hunQi/weaponStock';
import { qualityOf } from '../kit/pieceCell';
import { gearRowOf, isEquipmentSlot, mayWear, slotKinds, slotStar, sourceSlots, type Worn, wornIn } from './slotRules';

export interface Offer {
  piece: Worn;
  /** The count in the bag; 0 for a worn piece. */
  num: number;
  wearer?: SMCard;
}

export const scoreIn = (slot: CARDEQUIPTYPE, piece: Worn): number =>
  gearRowOf(slot, piece.id)?.score ?? piece.score ?? 0;

/** Whether a slot can be filled, has a better piece of equipment in the bag, or holds a weapon that can be raised. */
export function equipCanWearOne(card: SMCard, slot: CARDEQUIPTYPE, ignoresBetter = false): boolean {
  if (card.star < slotStar(slot) || (card.isResonance && isEquipmentSlot(slot))) return false;
  const { bag } = slotKinds[slot];
  const worn = wornIn(card.equipment, slot);
  if (worn && (ignoresBetter || bag === EBagType.JADE)) return false;
  if (worn && bag === EBagType.WEAPON) return canRaiseWeapon(worn);
  const least = worn ? (gearRowOf(slot, worn.id)?.score ?? Infinity) : -1;
  return bagMgr
    .getListByType(bag)
    .some((item) => !!item?.num && (gearRowOf(slot, item.id)?.score ?? 0) > least && mayWear(card.id, slot, item.id));
}

/** The card's own piece, then those in the bag and on other cards, best first. */
export function offersFor(card: SMCard, slot: CARDEQUIPTYPE): Offer[] {
  const inBag = bagMgr.getBagList(slotKinds[slot].bag).map((item): Offer => ({ piece: item, num: item.num }));
  const others = cardMgr
    .getCardUids()
    .flatMap((uniqueId) => (uniqueId !== card.uniqueId && cardStorage.getCardByUid(uniqueId)) || []);
  const onCards = others.flatMap((wearer) =>
    sourceSlots(slot)
      .flatMap((source) => wornIn(wearer.realEquipment, source) ?? [])
      .map((piece): Offer => ({ piece, num: 0, wearer })),
  );
  const offers = [...inBag, ...onCards].filter(({ piece }) => mayWear(card.id, slot, piece.id));
  offers.sort(
    ({ piece: a }, { piece: b }) =>
      (b.lv ?? 0) - (a.lv ?? 0) || scoreIn(slot, b) - scoreIn(slot, a) || qualityOf(b.id) - qualityOf(a.id),
  );
  const own = wornIn(card.realEquipment, slot);
  return own ? [{ piece: own, num: 0, wearer: card }, ...offers] : offers;
}
