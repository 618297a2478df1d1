/*
 * Runs the red-dot checks against a played game instead of hand-made cards. The tests enter with a
 * prepared player, change that player through `arrange` or `cardMgr.notify`, and then read either
 * the rule itself or the dot in the tree. The star-up tests show that items, spare cards and the
 * formation each decide on their own whether a dot appears. The last two cover the level that a
 * resonance slot lends to a card, and the skill that a new talent belongs to.
 */
import { expect, it } from 'vitest';
import { arrange, enter, hasDot } from '#play';
import { addCard } from '../../../realm/cards/ownCards';
import { amountOf, give, pay } from '../../../realm/server/goods';
import { cardMgr } from '../cardMgr';
import { SMMAINSELECTTYPE } from '../cardTypes';
import { smResonance } from '../resonance/smResonance';
import { CardDot } from './cardDots';
import { CardUtilsDetails, ECardTab } from './cardUtilsDetails';
import { hasCardDot } from './hubDots';

const { checkRed, checkCardType } = CardUtilsDetails;

it('lights the star-up once its items and a free card are there, for cards of the formation only', async () => {
  await enter('new');
  const guard = cardMgr.getCardByUuid('first-2301')!;
  await arrange(
    (player) =>
      void give(player, [
        [201, 1e6],
        [3003, 100],
      ]),
  );
  // The healer has two stars as well, but stands in the formation.
  expect([checkRed(guard, ECardTab.UP_STAR), checkRed(guard, ECardTab.UP_STAR, true)]).toEqual([false, true]);

  await arrange((player) => [5301, 5302].forEach((id) => addCard(player, id)));
  const turtle = cardMgr.getCardById(5301)!;
  // The turtle passes the star-up rule and still gets no dot in the list, since `hasCardDot` also
  // asks for a place in the main formation.
  expect([hasCardDot(guard), checkRed(turtle, ECardTab.UP_STAR), hasCardDot(turtle)]).toEqual([true, true, false]);
  expect(cardMgr.redForCamp(SMMAINSELECTTYPE.SHENMO)).toMatchObject({ YANG: true });
});

it.each([201, 3003])('recounts the star-up dot when the item %i is the last thing to arrive', async (last) => {
  await enter('new', {
    arrange(player) {
      for (const id of [5301, 5302]) addCard(player, id);
      give(
        player,
        [201, 3003].map((id) => [id, 1e6]),
      );
      // Takes back the whole amount of one item, so the player starts with the other item and the
      // spare cards, and the later gift is the only thing still lacking.
      pay(player, [[last, amountOf(player, last)]]);
    },
  });
  expect(hasDot(CardDot.UP_STAR)).toBe(false);
  await arrange((player) => void give(player, [[last, 1e6]]));
  expect(hasDot(CardDot.UP_STAR)).toBe(true);
});

it('gives a card in a resonance slot the shared level and no level-up dot, until it leaves', async () => {
  await enter('rich');
  const card = cardMgr.getCardByUuid('spare-5301')!;
  const state = () => [card.lv, checkRed(card, ECardTab.ATTR), smResonance.getSlotIdxByUuid(card.uniqueId)];
  const resonanceSlots = [{ idx: 0, data: { uniqueId: card.uniqueId } }];
  // The slot's `data` puts the card into resonance, so `lv` reads the shared 30 and the ATTR rule
  // stops at `isResonance`. The second message sends the same slot without `data`, which is enough
  // to bring back the card's own level 1.
  cardMgr.notify('', { cardResonance: { resonanceSlots, resonanceData: { lv: 30 } } });
  expect(state()).toEqual([30, false, 0]);
  cardMgr.notify('', { cardResonance: { resonanceSlots: [{ idx: 0 }] } });
  expect(state()).toEqual([1, true, -1]);
});

it('names the skill whose talent a level or a star has unlocked', async () => {
  await enter('new');
  const typeOf = (lv: number, star: number, toLv: number, toStar: number) =>
    checkCardType({ id: 7201, lv, star }, { id: 7201, lv: toLv, star: toStar }).type;
  // The four cases in turn: level 21 adds a level talent, so 2; star 8 adds a star talent while
  // fewer than four were there, so 2; star 10 adds one when at least four were there, so 1; from
  // level 21 to 22 and star 8 to 9 neither list grows, so 0.
  expect([typeOf(20, 5, 21, 5), typeOf(1, 7, 1, 8), typeOf(1, 9, 1, 10), typeOf(21, 8, 22, 9)]).toEqual([2, 2, 1, 0]);
});
