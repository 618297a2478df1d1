/*
 * Plays the resonance page from the first purchase to the end of a cooldown, with the realm's
 * player as the measure for what was spent. The first test is one long story in which each step
 * builds on the slots, jade and levels left by the step before. The others check that the page
 * follows a purchase it didn't make, and how the prices grow.
 */
import { expect, it } from 'vitest';
import { alert, arrange, enter, layer, me, open, skip, takeTips, wait, startAtLevel } from '#play';
import { addCard, changeCard, ownCard } from '#realm/cards/ownCards';
import { amountOf, give } from '#realm/server/goods';
import { ask } from '#realm/server/testing';
import { cardMgr } from '../cardMgr';
import { SMCARD_PROTO } from '../cardProto';
import { formationMgr } from '../formation/formationMgr';
import { EFormationType } from '../formation/formationTypes';
import { otherSlotPrice, resonanceSlotPrice } from './slotPrice';
import { smResonance } from './smResonance';
import { hasResonanceNews } from './resonanceDot';

const [STONES, JADE] = [215, 202];

it('buys slots, shares the sixth level on both sides, and cools a slot down', async () => {
  await enter('new', {
    arrange(player) {
      startAtLevel(player, 30);
      for (const lv of [30, 29, 28, 27, 26, 20]) addCard(player, 4201, { lv });
      // The stones pay for the first slot. The jade covers 50 for the second and 30 to end a
      // cooldown.
      give(player, [[STONES, 100], [JADE, 80]]); // prettier-ignore
    },
  });
  const jade = amountOf(me(), JADE);
  expect(hasResonanceNews()).toBe(true);
  const page = await open('lyDFGongMing');
  // Opening the page is what marks the news as seen.
  expect(hasResonanceNews()).toBe(false);
  expect(page.textOf('tNum')).toMatch(/The first one opens for .*100 or .*50/);
  // No slot is open yet, so index 0 is the next one for sale and index 1 only gives a tip.
  await page.tap('pfItem', 1);
  expect(takeTips()).toEqual(['Open the slots before this one first']);
  for (const slot of [0, 1]) {
    await page.tap('pfItem', slot);
    await alert.confirm();
  }
  expect([amountOf(me(), STONES), jade - amountOf(me(), JADE), page.textOf('tNum')]).toEqual([0, 50, '0/2']);

  const wear = async () => {
    await page.tap('pfItem', 0);
    // The six base cards are kept out of the picker, which leaves three to choose from.
    expect(layer('lyCardSelectSpend2').parts('pfItem')).toHaveLength(3);
    await layer('lyCardSelectSpend2').tap('pfItem', 0);
    await layer('lyCardSelectSpend2').tap('btnSure');
  };
  const takeOut = async () => {
    await page.tap('pfItem', 0);
    await layer('lyDFGongMingUn').tap('btnSure');
  };
  await wear();
  const card = cardMgr.getCardByUuid(smResonance.getCards()[0])!;
  expect(card.lv).toBe(20);
  // The card at index 5 is the one with level 20. Raised to 40, it makes the six 40, 30, 29, 28,
  // 27 and 26, so the shared level becomes 26.
  await arrange((player) => changeCard(player, ownCard(player, smResonance.baseCards[5].uniqueId)!, { lv: 40 }));
  expect([card.lv, formationMgr.ce(EFormationType.DEFAULT)]).toEqual([26, me().data.userInfo.ce]);

  await takeOut();
  expect([card.lv, page.has('cooling')]).toEqual([1, true]);
  await page.tap('pfItem', 0);
  await alert.confirm();
  expect([jade - amountOf(me(), JADE), page.has('cooling')]).toEqual([80, false]);

  await wear();
  await takeOut();
  // This second cooldown runs out by itself; the short wait gives the page's timer time to redraw
  // the slot.
  await skip({ hours: 12 });
  await wait(1.5);
  expect(page.has('cooling')).toBe(false);
});

it('shows at once that the first slot was opened on another device', async () => {
  await enter('new', { arrange: (player) => startAtLevel(player, 30) });
  const page = await open('lyDFGongMing');
  await arrange((player) => {
    give(player, [[JADE, 50]]);
    // The request goes straight to the realm, so the page learns of the slot from the event alone.
    ask(player, SMCARD_PROTO.GM_ADDRESONANCECARDSLOT, {});
  });
  expect(page.textOf('tNum')).toBe('0/1');
});

it('raises both prices after the fifth slot, up to the limit', async () => {
  await enter('new');
  // The argument is the number of slots already open: 4 gives the price of the fifth, 5 that of
  // the sixth. At 30 there is no price any more.
  expect([4, 5, 10, 30].map((slots) => [resonanceSlotPrice(slots)?.[1], otherSlotPrice(slots)?.[1]])).toEqual([
    [100, 50],
    [200, 70],
    [700, 290],
    [undefined, undefined],
  ]);
});
