/** The player's inner pills, and the red dots that they light. */
import { getNumById, isItemsEnough } from '@/game';
import { EBagType } from '@/core/constants/bagTypes';
import { cardMgr } from '../../cardMgr';
import type { SMCard } from '../../store/smCard';
import type { ENeiDanType, NeiDanEntry } from '../gearTypes';
import { bagPieces, type Stored } from '../kit/bagPieces';
import {
  AWAKEN_STAR,
  expOfPill,
  getNeiDanStrengthToLevelNeedExp,
  isAtCap,
  mayCompound,
  mayFeed,
  mayWearNeiDan,
  neiDanParam,
  POSITIONS,
  totalExp,
} from './neiDanRules';

export type BagPill = Stored<NeiDanEntry>;

/** A pill as screens hand it on. Without `cardUid` it is in the bag. */
export interface PillRef {
  cardUid?: string;
  ndData: NeiDanEntry;
}

export const bagPills = (): BagPill[] => bagPieces<NeiDanEntry>(EBagType.NEI_DAN);

/** The pills that a card wears; none without a card. */
export const wornPills = (cardUid: string | undefined): NeiDanEntry[] =>
  cardMgr.getCardByUuid(cardUid ?? '')?.neiDan ?? [];

/** The pill as it is now. */
export const livePill = ({ cardUid, ndData }: PillRef): NeiDanEntry | undefined =>
  (cardUid ? wornPills(cardUid) : bagPills()).find(({ _id }) => _id === ndData._id);

export const cheapestFirst = (one: NeiDanEntry, other: NeiDanEntry): number =>
  one.star - other.star || (one.lv ?? 0) - (other.lv ?? 0) || one.type - other.type;

export const compoundCandidates = (): BagPill[] => bagPills().filter(mayCompound).sort(cheapestFirst);

/** The chosen pills as they are now, without those that have been locked or used up meanwhile. */
export const stillCandidates = (chosen: readonly BagPill[], pills = compoundCandidates()): BagPill[] =>
  chosen.flatMap(({ _id }) => pills.find((pill) => pill._id === _id) ?? []);

/** Pills that would complete a choice for compounding. With nothing chosen they are of the lowest id that has enough. */
export function completeChoice(chosen: readonly BagPill[]): BagPill[] | undefined {
  const need = neiDanParam('compound') - chosen.length;
  const free = compoundCandidates().filter((pill) => !chosen.some(({ _id }) => _id === pill._id));
  const ids = chosen.length ? [chosen[0].id] : [...new Set(free.map(({ id }) => id))].sort((one, other) => one - other);
  return ids.map((id) => free.filter((pill) => pill.id === id).slice(0, need)).find(({ length }) => length === need);
}

export const neiDanCanCompose = (): boolean => !!completeChoice([]);

export function isNeiDanHaveEnoughExp(need: number): boolean {
  const ofStones = neiDanParam('expStone').reduce((sum, [id, exp]) => sum + exp * getNumById(id), 0);
  return (
    ofStones >= need ||
    bagPills()
      .filter(mayFeed)
      .reduce((sum, pill) => sum + expOfPill(pill), ofStones) >= need
  );
}

export const neiDanCanStrength = (pill: NeiDanEntry): boolean =>
  !isAtCap(pill) && isNeiDanHaveEnoughExp(getNeiDanStrengthToLevelNeedExp(pill, (pill.lv ?? 0) + 1) - totalExp(pill));

export const neiDanCanAwake = ({ star }: NeiDanEntry): boolean =>
  star === AWAKEN_STAR && isItemsEnough(neiDanParam('awakeSpend'));

/** Whether the position can be filled, or its pill strengthened or awakened. */
export function hasPositionDot({ neiDan }: SMCard, position: ENeiDanType): boolean {
  const pill = neiDan.find(({ type }) => type === position);
  return pill ? neiDanCanStrength(pill) || neiDanCanAwake(pill) : bagPills().some(({ type }) => type === position);
}

export const neiDanRed = (card: SMCard): boolean =>
  mayWearNeiDan(card) && (POSITIONS.some((position) => hasPositionDot(card, position)) || neiDanCanCompose());
