/** The player's soils, and the red dots that they light. */
import { gxls, isItemsEnough } from '@/game';
import { EBagType } from '@/core/constants/bagTypes';
import { smCardXiRangPageNum } from '../../cardTypes';
import type { XiRangEntry } from '../gearTypes';
import { bagPieces } from '../kit/bagPieces';
import {
  checkXiRangUnlock,
  fitsCard,
  slotPrice,
  type SoilWearer,
  xiRangMaxSlots,
  xiRangRowOf,
  xiRangTypes,
} from './xiRangRules';

/** The card and the slot that hold a soil. */
export interface SoilPlace {
  cUid: string;
  idx: number;
}

export const bagSoils = () => bagPieces<XiRangEntry>(EBagType.XI_RANG).filter(({ id }) => xiRangRowOf(id));

/** Whether the bag holds a soil for the card that is of none of these kinds. */
export const xiRangHasOne = (cardId: number, kinds: readonly string[]): boolean =>
  bagSoils().some(({ id }) => fitsCard(id, cardId) && !kinds.includes(gxls.getter.getXiRangIdSign(id)));

const slotsFrom = (first: number, { star }: SoilWearer) =>
  Array.from({ length: Math.max(0, xiRangMaxSlots(star) - first) }, (_, index) => first + index);

/** Whether the slot, or any slot, can be filled or bought now. */
export function xiRangCanWear(card: SoilWearer, slot?: number): boolean {
  if (slot === undefined) return slotsFrom(0, card).some((each) => xiRangCanWear(card, each));
  if (!checkXiRangUnlock(card, slot)) return slot >= smCardXiRangPageNum && isItemsEnough([slotPrice()]);
  return !card.xiRang?.[slot]?.id && xiRangHasOne(card.id, xiRangTypes(card));
}

export const xiRangCanWearPage2 = (card: SoilWearer): boolean =>
  slotsFrom(smCardXiRangPageNum, card).some((slot) => xiRangCanWear(card, slot));
