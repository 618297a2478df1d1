/*
 * Works out which camps and cards show a red dot, and registers the rules for the dots of the
 * detail pages. The camp functions return a record that holds `true` for camps with something to
 * do and has no entry for the others. Dots about raising cards start from `teamCards`, so cards
 * outside the main formation don't light them. The rules are added when the module loads and look
 * up the formation anew at each call.
 */
import { EXlsName, gxls } from '@/game';
import { EBagType } from '@/core/constants/bagTypes';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { bagMgr } from '@/items/bag/bagMgr';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import type { Biography } from '../cardData';
import { CAMPTYPE } from '../cardTypes';
import { cardRowOf } from '../cardValues';
import { formationMgr } from '../formation/formationMgr';
import { EFormationType } from '../formation/formationTypes';
import { cardStorage } from '../store/cardStorage';
import type { SMCard } from '../store/smCard';
import { PAGE_DOTS } from './cardDots';
import { CardUtilsDetails } from './cardUtilsDetails';

/** The red dots, keyed by the camp's name in `CAMPTYPE`. */
export type CampDots = Record<string, boolean>;

/**
 * Camps may repeat in the list: two entries for one camp end up under the same key.
 */
const dotsOf = (camps: readonly number[]): CampDots => Object.fromEntries(camps.map((camp) => [CAMPTYPE[camp], true]));

/** Only the own cards of the main formation get red dots. */
export const teamCards = (): SMCard[] =>
  formationMgr.get(EFormationType.DEFAULT).flatMap(({ uniqueId }) => cardStorage.getCardByUid(uniqueId) ?? []);

export function campsWithFragments(): CampDots {
  return dotsOf(
    bagMgr.getBagList(EBagType.FRAGMENT, false).flatMap(({ id, num }) => {
      // An item without a row is dropped by the empty array. With an `effectSpend` of 30, 29
      // pieces give nothing and 30 light the camp; without an `effectSpend` the need is 0.
      const row = gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id);
      return row && num >= (row.effectSpend ?? 0) ? (row.campType ?? CAMPTYPE.NONE) : [];
    }),
  );
}

/**
 * One finished entry among the statuses is enough, but the card's row must also name a reward.
 */
export const hasBiographyReward = (biography: Biography | undefined): boolean =>
  !!biography?.receiveStatus.includes(EReceiveStatus.FINISHED) && !!cardRowOf(biography.id)?.cardReward;

export const campsWithRewards = (biographies: readonly Biography[]): CampDots =>
  dotsOf(biographies.filter(hasBiographyReward).flatMap(({ id }) => cardRowOf(id)?.cardCamp ?? []));

/**
 * `checkRed2` writes into the record passed to it, so one record gathers the camps of the whole
 * team.
 */
export function campsWithCardsToRaise(): CampDots {
  const dots: CampDots = {};
  for (const card of teamCards()) CardUtilsDetails.checkRed2(card, dots);
  return dots;
}

/** The dot on a card in the card list. */
export const hasCardDot = (card: SMCard): boolean =>
  !card.resonateCard &&
  formationMgr.exist_formations_line(card.uniqueId, EFormationType.DEFAULT) &&
  PAGE_DOTS.some((_dot, tab) => CardUtilsDetails.checkRed(card, tab));

// The position in `PAGE_DOTS` is passed on as the tab number, so that list must keep the order of
// `ECardTab`: position 2 is `UP_STAR` in both.
PAGE_DOTS.forEach((dot, tab) =>
  addRedPointRules({ [dot]: () => teamCards().some((card) => CardUtilsDetails.checkRed(card, tab)) }),
);
