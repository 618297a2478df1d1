/** The player's magatama, and the red dots that they light. Slots and positions count from 1. */
import { EBtnShow, gxls, isItemsEnough, isShowActiv } from '@/game';
import { EBagType } from '@/core/constants/bagTypes';
import { uiLink } from '@/shell/links/uiLink';
import type { SMCard } from '../../store/smCard';
import { GOU_YU_ITEMS, GOU_YU_SLOTS, type GouYuItem } from '../gearTypes';
import { bagPieces } from '../kit/bagPieces';
import { gouYuLevelCost, gouYuRowOf, gouYuSlotUnlock, mayWearGouYu, starOf } from './gouYuRules';

export const bagMagatama = () => bagPieces<GouYuItem>(EBagType.GOU_YU).filter(({ id }) => gouYuRowOf(id));

/** A position as requests name it. */
export const keysOf = (slot: number, item: number) => ({
  slotIdx: GOU_YU_SLOTS[slot - 1],
  itemIdx: GOU_YU_ITEMS[item - 1],
});

export const wornAt = ({ gouYu }: SMCard, slot: number, item: number): GouYuItem | undefined =>
  gouYu[GOU_YU_SLOTS[slot - 1]]?.[GOU_YU_ITEMS[item - 1]] ?? undefined;

export const pairAt = (card: SMCard, slot: number) =>
  gxls.getter.getGouYuSkill(wornAt(card, slot, 1), wornAt(card, slot, 2));

/** The pieces in the bag that may be worn at a position. */
export function candidatesFor({ gouYu }: SMCard, slot: number, item: number) {
  const { slotIdx, itemIdx } = keysOf(slot, item);
  return bagMagatama().filter((piece) => gxls.getter.canWearNewGouYu(gouYu, piece, slotIdx, itemIdx));
}

/** Whether an empty position can be filled, or a worn piece replaced by a better one of its kind. */
export function gouYuCanWearOne(card: SMCard, slot: number, item: number): boolean {
  const worn = wornAt(card, slot, item);
  if (!worn) return gouYuSlotUnlock(card.gouYu, slot, item) && candidatesFor(card, slot, item).length > 0;
  return bagMagatama().some(
    (piece) => gouYuRowOf(piece.id)?.type === gouYuRowOf(worn.id)?.type && starOf(piece) > starOf(worn),
  );
}

export function canRaiseLevel({ gouYu }: SMCard): boolean {
  const cost = gouYuLevelCost(gouYu.lv);
  return !!cost && isItemsEnough(cost);
}

export function gouYuOneRed(card: SMCard): boolean {
  if (!mayWearGouYu(card) || !isShowActiv(EBtnShow.LYGOUYUMAIN) || !uiLink.check('lyGouYuMain')) return false;
  return (
    canRaiseLevel(card) ||
    GOU_YU_SLOTS.some((_slot, slot) => GOU_YU_ITEMS.some((_item, item) => gouYuCanWearOne(card, slot + 1, item + 1)))
  );
}
