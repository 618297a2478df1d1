import { gxls } from '@/config/gxls';
import type { CardSpend } from '@/config/rows/cards';
import { bagMgr } from '@/items/bag/bagMgr';
import { CARDTYPE, ECardQuality } from '../cardTypes';
import { cardRowOf } from '../cardValues';
import { smCheckCardInWork } from '../formation/formationMgr';
import { sortByKeys } from '../sortCard';
import { cardStorage } from '../store/cardStorage';
import type { SMCard } from '../store/smCard';
import { fitsSpend, PROTECTING_FORMATIONS } from './spendRules';

export enum ESpendTag {
  FREE = 1,
  PICKED = 2,
}

/** An own card, or one unit of a universal card item, whose `id` is the item's and whose unique id is like "52005_3". */
export interface SpendCandidate {
  id: number;
  lv?: number;
  star: number;
  tag: ESpendTag;
  uniqueId: string;
  cardCamp: number;
  cardType: CARDTYPE;
}

/** One spend of the card `id`. */
export interface SpendRequest {
  id: number;
  spend: CardSpend;
  /** Cards that are never offered, such as the one being raised. */
  ignoreUid?: readonly string[];
}

/** All spends of a star-up or composition of the card `id`. */
export interface SpendTarget {
  id: number;
  spend: readonly CardSpend[];
}

export interface Compound {
  canCompound: boolean;
  /** The picked unique ids of each spend. */
  rcList: string[][];
  compoundId: number;
}

/** The most units of a universal card that are offered at once. Each is a cell of its own, and red dots look at all of them. */
const MOST_UNITS = 200;

/** False for a card that is locked, resonates, or stands in the main or the arena formation. */
export const mayGiveUp = (card: SMCard): boolean =>
  !card.isLock &&
  !card.isResonance &&
  !card.bindResonateCard &&
  !smCheckCardInWork(card.uniqueId, PROTECTING_FORMATIONS);

export const cardOutSpend = ({ id }: { id: number }, spend: readonly CardSpend[]): SpendTarget => ({ id, spend });

const candidateOf = ({ id, lv, star, uniqueId, camp }: SMCard): SpendCandidate => ({
  id,
  lv,
  star,
  tag: ESpendTag.FREE,
  uniqueId,
  cardCamp: camp,
  cardType: CARDTYPE.CARD,
});

/** Own cards in no particular order, which is enough to tell whether a spend can be met. */
export const ownCandidates = (filter: (card: SMCard) => boolean): SpendCandidate[] =>
  cardStorage.getCardMap().filter(filter).map(candidateOf);

/** The materials that one screen can offer, weakest first, and which of them it has picked. */
export class CardFilter<Target = SpendTarget> {
  allCards: SpendCandidate[] = [];
  allTargetCards: Target[] = [];

  constructor({ allTargetCards = [], cards }: { allTargetCards?: Target[]; cards?: SpendCandidate[] } = {}) {
    this.setCardList(cards);
    this.setCardTargetList(allTargetCards);
  }

  /** Without a list, the own cards are read again. */
  setCardList(list?: SpendCandidate[]): void {
    const own = () => cardStorage.getCardMap().filter(() => true);
    this.allCards = list ?? sortByKeys(own(), ({ maxStar, lv, ce, id }) => [maxStar, lv, ce, id]).map(candidateOf);
  }

  setCardTargetList(list: Target[]): void {
    this.allTargetCards = list;
  }

  markTag(uniqueIds: readonly string[], tag = ESpendTag.FREE): void {
    for (const candidate of this.allCards) if (uniqueIds.includes(candidate.uniqueId)) candidate.tag = tag;
  }

  cleanAllTag(): void {
    for (const candidate of this.allCards) candidate.tag = ESpendTag.FREE;
  }

  /** `rcList` holds what may be spent; `rcList2` also holds the protected cards that fit. */
  getCardsInFilter(
    request: SpendRequest,
    skipPicked = true,
    excludeHigh = false,
  ): { rcList: SpendCandidate[]; rcList2: SpendCandidate[] } {
    const rcList2 = this.filter2(request, skipPicked);
    return { rcList: rcList2.filter((candidate) => isFree(candidate, excludeHigh)), rcList2 };
  }

  /** The candidates that fit the spend, protected or not. */
  filter2({ id: target, spend, ignoreUid = [] }: SpendRequest, skipPicked = true): SpendCandidate[] {
    this.addUniversalCards(spend[2]);
    return this.allCards.filter(
      ({ id, star, tag, uniqueId, cardType }) =>
        !(skipPicked && tag === ESpendTag.PICKED) &&
        !ignoreUid.includes(uniqueId) &&
        fitsSpend({ id, star, isUniversal: cardType === CARDTYPE.ALLPOWERFUL }, target, spend),
    );
  }

  /** Picks what it can for every spend and tags the picks. With `isWide` it also picks protected cards. */
  compoundCard({ id, spend: spends }: SpendTarget, ignore: readonly string[] = [], isWide = false): Compound {
    const rcList = spends.map((spend) => {
      const picks: string[] = [];
      for (const candidate of this.filter2({ id, spend, ignoreUid: ignore })) {
        if (picks.length >= spend[1]) break;
        if (!isWide && !isFree(candidate)) continue;
        candidate.tag = ESpendTag.PICKED;
        picks.push(candidate.uniqueId);
      }
      return picks;
    });
    const isComplete = spends.every(([, count], index) => rcList[index].length >= count);
    return { canCompound: isComplete && rcList.flat().length > 0, rcList, compoundId: id };
  }

  /** The same, but the picks stay tagged only if all spends are met. */
  compoundCard2(target: SpendTarget): Compound {
    const compound = this.compoundCard(target);
    if (!compound.canCompound) this.markTag(compound.rcList.flat());
    return compound;
  }

  /** Puts one candidate for each unit in the bag at the front, up to a limit, unless it is there already. */
  private addUniversalCards(star: number): void {
    const { id } = gxls.getter.getUniversalCardFromBag({}, star);
    const known = this.allCards.filter((each) => each.cardType === CARDTYPE.ALLPOWERFUL && each.id === id).length;
    const units: SpendCandidate[] = [];
    for (let unit = Math.min(bagMgr.getItemNumById(id), MOST_UNITS) - 1; unit >= known; unit--)
      units.push({
        id,
        star,
        tag: ESpendTag.FREE,
        uniqueId: `${id}_${unit}`,
        cardCamp: 0,
        cardType: CARDTYPE.ALLPOWERFUL,
      });
    if (units.length) this.allCards = units.concat(this.allCards);
  }
}

function isFree({ id, uniqueId, cardType }: SpendCandidate, excludeHigh = false): boolean {
  if (cardType === CARDTYPE.ALLPOWERFUL) return true;
  const card = cardStorage.getCardByUid(uniqueId);
  return !!card && mayGiveUp(card) && !(excludeHigh && (cardRowOf(id)?.quality ?? 0) >= ECardQuality.SHEN);
}
