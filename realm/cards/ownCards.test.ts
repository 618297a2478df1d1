/*
 * Checks which materials spendCards accepts for a star-up and what it takes away. Every case
 * starts from a new player made by collector, with the same few cards and one item that stands for
 * a card, so no case depends on what another has spent. The table covers refusals by their status
 * code, and the last test follows one success through cards, bag and formations. All players share
 * one realm, opened before the tests and stopped after them.
 */
import { afterAll, beforeAll, expect, it } from 'vitest';
import { SMUPSTARSPENDCAP } from '@/cards/cardTypes';
import { EFormationType } from '@/cards/formation/formationTypes';
import type { CardSpend } from '@/config/rows/cards';
import { EStatusCode } from '@/core/constants/statusCode';
import { amountOf, give } from '../server/goods';
import { newPlayer, openTestRealm } from '../server/testing';
import { spendCards } from './ownCards';

const { SELF, SAMECAMP, ANY } = SMUPSTARSPENDCAP;
const { INVALID_PARAM, CARD_PROTECTED, NOT_ENOUGH_ITEM } = EStatusCode;
const PAPER_FIGURE = 52002;

let test: Awaited<ReturnType<typeof openTestRealm>>;
beforeAll(async () => void (test = await openTestRealm()));
afterAll(() => test.stop());

/** A player with a turtle to raise, copies of it, a crab of its camp and one paper figure; all have two stars. */
function collector() {
  const player = newPlayer(test.realm);
  const card = (uniqueId: string, id = 5301, isLock = false) => ({ uniqueId, id, lv: 1, star: 2, isLock });
  // The order matters, as the last test skips the first three cards, which the player had from the
  // start, and compares the rest.
  player.data.cards.push(card('target'), card('copy'), card('locked', 5301, true), card('crab', 5302));
  // This formation doesn't protect its cards, so the copy can be spent and its entry has to
  // disappear with it.
  player.data.formations[EFormationType.XIN_MO] = [{ position: 1, uniqueId: 'copy' }];
  give(player, [[PAPER_FIGURE, 1]]);
  return player;
}
const target = { id: 5301, uniqueId: 'target' };

// A spend lists who qualifies, how many are needed and their star: [SELF, 2, 2] asks for two
// copies with two stars.
it.each<[string, CardSpend[], string[], EStatusCode]>([
  ['the card being raised', [[SELF, 1, 2]], ['target'], INVALID_PARAM],
  ['one card in two places', [[SELF, 2, 2]], ['copy', 'copy'], INVALID_PARAM],
  ['a locked card', [[SELF, 1, 2]], ['locked'], CARD_PROTECTED],
  ['a card of the main formation', [[ANY, 1, 2]], ['first-2301'], CARD_PROTECTED],
  ['another star', [[SELF, 1, 3]], ['copy'], INVALID_PARAM],
  ['a card too many', [[ANY, 1, 2]], ['copy', 'crab'], INVALID_PARAM],
  ['an unknown card beside enough others', [[ANY, 1, 2]], ['copy', 'nobody'], INVALID_PARAM],
  ['a paper figure for a copy', [[SELF, 1, 2]], ['52002_0'], INVALID_PARAM],
  ['more paper figures than the bag holds', [[ANY, 2, 2]], ['52002_0', '52002_1'], NOT_ENOUGH_ITEM],
])('refuses %s as material', (_case, spends, uniqueIds, code) => {
  expect(spendCards(collector(), target, spends, uniqueIds)).toMatchObject({ code });
});

it('takes fitting materials in any order, also out of other formations', () => {
  const player = collector();
  const spends: CardSpend[] = [
    [SAMECAMP, 2, 2],
    [SELF, 1, 2],
  ];
  // Only the copy can fill the SELF spend, which leaves the paper figure and the crab for the two
  // of the camp. Three materials go, but only the two own cards are returned.
  expect(spendCards(player, target, spends, ['copy', '52002_0', 'crab'])).toHaveLength(2);
  expect(player.data.cards.slice(3).map(({ uniqueId }) => uniqueId)).toEqual(['target', 'locked']);
  expect([amountOf(player, PAPER_FIGURE), player.data.formations[EFormationType.XIN_MO]]).toEqual([0, []]);
});
