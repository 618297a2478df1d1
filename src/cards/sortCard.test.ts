/*
 * Checks the card orders against six copies of one card that differ in star, level, formation and
 * resonance. The setup stores them once, and each case then sorts the same ids and compares the
 * joined result.
 */
import '#content/testing';
import { beforeAll, expect, it } from 'vitest';
import { EFormationAssistType, ESMSORTTYPE } from './cardTypes';
import { formationMgr } from './formation/formationMgr';
import { EFormationType } from './formation/formationTypes';
import { sortCard } from './sortCard';
import { cardStorage } from './store/cardStorage';

/**
 * Each pair is star and level. All share one id, so camp and id tie and cannot decide an order.
 */
const cards = { main: [3, 1], arena: [4, 1], resonating: [3, 1], best: [6, 1], raised: [3, 9], plain: [3, 2] };

beforeAll(() => {
  for (const [uniqueId, [star, lv]] of Object.entries(cards))
    cardStorage.add(EFormationAssistType.SELF, { uniqueId, id: 1101, star, lv });
  cardStorage.getCardByUid('resonating')!.isResonance = true;
  formationMgr.setOneFormationData(EFormationType.DEFAULT, [{ position: 1, uniqueId: 'main' }]);
  formationMgr.setOneFormationData(EFormationType.PVP, [{ position: 1, uniqueId: 'arena' }]);
});

// "nobody" is not in the list, so pinning it adds nothing. `DESCBAG` counts only the default
// formation, so "arena" with 4 stars falls behind "best" with 6.
it.each<[keyof typeof ESMSORTTYPE, string[], string]>([
  ['ASC', [], 'plain raised best resonating main arena'],
  ['ASC', ['plain', 'nobody'], 'raised best resonating main arena plain'],
  ['DESC', [], 'arena main resonating best raised plain'],
  ['DESCAFTERWORK', ['best'], 'best plain raised resonating main arena'],
  ['DESCAFTERWORK2', [], 'raised plain best resonating main arena'],
  ['DESCBAG', [], 'main resonating best arena raised plain'],
])('sorts by %s with %j pinned', (kind, pinned, expected) => {
  expect(sortCard(Object.keys(cards), ESMSORTTYPE[kind], pinned).join(' ')).toBe(expected);
});
