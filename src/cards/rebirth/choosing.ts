/** How the pages that give up a chosen card list it and ask about it. */
import { gui, gutil_char, gxls, sprintf_g } from '@/game';
import { fill, type TileNode } from '@/ui';
import { input } from '@/engine/input/input';
import { cardMgr } from '../cardMgr';
import { SMLITTLECARDTYPE } from '../cardTypes';
import { cardNameOf, cardRowOf } from '../cardValues';
import { setInfoLittleCard } from '../cells';
import { formationShowName } from '../formation/formationKinds';
import { formationMgr, smCheckCardInWork } from '../formation/formationMgr';
import { teamCards } from '../redPoints/hubDots';
import { sortByKeys } from '../sortCard';
import { PROTECTING_FORMATIONS, turnTheCamp } from '../spend/spendRules';
import { cardUnLockHandler } from '../spend/unlockCard';
import { classesOfStar } from '../starUp/starRules';
import type { SMCard } from '../store/smCard';

/** Own cards of a camp or of all camps, the most expendable first. */
export function cardsToGiveUp(camp: number, filter?: (card: SMCard) => boolean): SMCard[] {
  const cards = cardMgr.getCardUids(camp, filter).flatMap((uniqueId) => cardMgr.getCardByUuid(uniqueId) ?? []);
  return sortByKeys(cards, ({ uniqueId, isResonance, star, lv, id, camp: own }) => {
    return [Number(smCheckCardInWork(uniqueId)), Number(isResonance), star, lv, cardRowOf(id)?.quality ?? 0, -own, id];
  });
}

/**
 * The spare cards that the next stars of the team ask for by name, the best copies first and as many as are needed. They
 * may still lack stars themselves.
 */
export function cardsForTheTeam(): SMCard[] {
  const needed = new Map<number, number>();
  for (const { id, star, maxStar, starClass } of teamCards()) {
    const open = star < maxStar ? classesOfStar(star).filter((each) => !starClass[each]) : [];
    for (const [rule, count] of open.flatMap((each) => gxls.getter.getStarInfoByStarAndClass(star, each).cardSpends)) {
      const wanted = turnTheCamp({ id }, rule)?.id;
      if (wanted) needed.set(wanted, (needed.get(wanted) ?? 0) + count);
    }
  }
  const spare = cardsToGiveUp(0, ({ uniqueId }) => !smCheckCardInWork(uniqueId)).reverse();
  return [...needed].flatMap(([wanted, count]) => spare.filter(({ id }) => id === wanted).slice(0, count));
}

/** Fills a `ChoiceCell`. A tap on a locked card offers to unlock it, and then chooses it. */
export function drawChoice(cell: TileNode, card: SMCard, isChosen: boolean, choose: () => void): void {
  setInfoLittleCard(cell, card, { showType: SMLITTLECARDTYPE.CANSELECT });
  fill(cell, {
    iconSelect: isChosen,
    mask: isChosen || card.isLock,
    nLock: card.isLock,
    '.': () => {
      // A double click doesn't take its choice back.
      input.cover();
      if (card.isLock) cardUnLockHandler(card.uniqueId, choose);
      else choose();
    },
  });
}

/**
 * Runs `onAgreed` unless a card on trial mirrors the card, or the card, together with those `chosen` before it, would
 * empty the main or the arena formation. It asks first about a card that is placed or resonates, and with `question`
 * about any other. `warning` replaces them all.
 */
export function askToGiveUp(
  card: SMCard,
  onAgreed: () => void,
  { chosen = [], question, warning }: { chosen?: readonly SMCard[]; question?: string; warning?: string } = {},
): void {
  const mirror = cardMgr.getCardByUuid(card.bindResonateCard);
  if (mirror) {
    gui.showTips(sprintf_g('REBIRTH_MIRRORED', cardNameOf(mirror.id)));
    return;
  }
  const kinds = PROTECTING_FORMATIONS.filter((type) => smCheckCardInWork(card.uniqueId, type));
  const leaving = [card, ...chosen].map(({ uniqueId }) => uniqueId);
  const emptied = kinds.find((type) => formationMgr.get(type).every(({ uniqueId }) => leaving.includes(uniqueId)));
  if (emptied) {
    gui.showTips(sprintf_g('LYCARDSELECTSPEND_8', formationShowName(emptied)));
    return;
  }
  const names = kinds.map(formationShowName).join(gutil_char('REBIRTH_AND'));
  const placed = names && sprintf_g(card.isResonance ? 'LYCARDSELECTSPEND_7' : 'LYCARDSELECTSPEND_6', names);
  const content = warning || placed || (card.isResonance ? gutil_char('LYCARDSELECTSPEND_5') : question);
  if (!content) onAgreed();
  else gui.confirm(content, onAgreed);
}
