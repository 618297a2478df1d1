/*
 * Plays the treasure screens against a test realm, from composing through levels and stars to
 * sorting, and compares what the screens show with the player's goods and the manager's records.
 * Each test first enters as a new player through `withTreasures`. Taps go through the real layers,
 * while `ask` puts a request to the realm without them, to show that the realm itself refuses what
 * the screens wouldn't send.
 */
import { expect, it } from 'vitest';
import { arrange, enter, hasDot, isOpen, layer, loseNextReply, me, open, takeTips } from '#play';
import { amountOf, give } from '#realm/server/goods';
import { ask } from '#realm/server/testing';
import type { Goods } from '@/config/tables';
import { BagProto } from '@/items/bag/bagData';
import { getJiaChengData } from '../cultivation/ownCultivation';
import type { Treasure } from '../treasures/treasureRules';
import { lingBaoMgr } from './lingBaoMgr';
import { lbHasEnoughSpends } from './lingBaoRules';
import { LingBaoProto } from './lingBaoTypes';

/** Fragments: the bell's quality is 3, that of the other two 4. */
const [BELL, SEAL, GOURD] = [7101, 7103, 7104];

/**
 * Sets the whole list of treasures and adds the goods to a million of item 201. The level of 24
 * matters, because it fixes the level cap that the tests run into.
 */
const withTreasures = (treasures: Treasure[], goods: Goods[] = []) =>
  enter('new', {
    arrange(player) {
      player.data.userInfo.lv = 24;
      player.data.treasures = treasures;
      give(player, [[201, 1_000_000], ...goods]);
    },
  });

it.each(['arrives', 'is lost'])('composes a treasure, whose skill works at once, when the reply %s', async (fate) => {
  await withTreasures([]);
  const speed = getJiaChengData().allJc;
  const main = await open('lyLBMain');
  expect(main.text).toContain('You own no treasure yet');
  await main.tapText('Fragments');
  await arrange((player) => give(player, [[BELL, 70]]));
  expect(hasDot('lyXLMain_lyLBMain_unlock')).toBe(true);
  await main.tap('pfItem');
  // Has to come before the tap on `joinBtn`, whose request it concerns. The expectations below are
  // the same for both fates, since the manager takes treasures from pushes and not from replies.
  if (fate === 'is lost') loseNextReply(BagProto.ITEM_USE);
  // The bonus is stored as 300 and shown divided by 100. The last line of this test finds the same
  // 300 in the total.
  expect(layer('lyItemDetail2').text).toContain('Cultivation speed +3%');
  await layer('lyItemDetail2').tap('joinBtn');

  expect(layer('lyLBNew').textOf('name')).toBe('Bell of the clear mind');
  // Composing the bell takes 30 of the 70 fragments.
  expect(amountOf(me(), BELL)).toBe(40);
  expect(hasDot('lyXLMain_lyLBMain_unlock')).toBe(false);
  expect(getJiaChengData().allJc).toBe(speed + 300);
});

it('levels up to the cap of the realm, and other treasures grow with it', async () => {
  await withTreasures([
    { id: 4, lv: 0, star: 1 },
    { id: 3, lv: 28, star: 1 },
  ]);
  await (await open('lyLBMain')).tap('pfItem');
  await layer('lyItemDetail2').tapText('Level up');
  await layer('lyLBUpLv').part('btnUp').hold(3);
  expect(isOpen('lySQLBUpLvResult')).toBe(true);
  expect(lingBaoMgr.getOneData(3)?.lv).toBe(30);
  expect(lingBaoMgr.getOneData(4)?.pointParaValue).toEqual({ value: 30 });
  // Treasure 3 is at the cap now, but treasure 4 is still at level 0, so the dot stays.
  expect(hasDot('lyXLMain_lyLBMain_uplvStar_upLv')).toBe(true);
  expect(ask(me(), LingBaoProto.LVUP, { id: 3 }).rc).toBeTruthy();
});

it('raises a star with its own fragments and picked ones', async () => {
  // The fourth star takes 50 of its own and 20 of its quality.
  await withTreasures(
    [{ id: 3, lv: 0, star: 3 }],
    [
      [SEAL, 55],
      [GOURD, 30],
      [BELL, 20],
    ],
  );
  // In turn: nothing, the right number in the wrong quality, more seals than the 5 left beside the
  // treasure's own 50, and one gourd too many.
  const wrongPicks = [[], [{ id: BELL, num: 20 }], [{ id: SEAL, num: 20 }], [{ id: GOURD, num: 21 }]];
  for (const spends of wrongPicks) expect(ask(me(), LingBaoProto.STARUP, { id: 3, spends }).rc).toBeTruthy();

  const page = await open('lyLBUpStar', { idx: 0, data: { id: 3 } });
  await page.tap('btnUp');
  expect(takeTips()).toEqual(['Pick the fragments to spend first']);
  await page.tap('spend', 1);
  const picker = layer('lyLBSpend');
  await picker.tap('btnMost', 0);
  // The first row gave its 5 spare seals, so this one adds only 15 of the 30 gourds to reach 20.
  await picker.tap('btnMost', 1);
  await picker.tap('btnOK');
  await page.tap('btnUp');
  expect(isOpen('lySQLBUpStarResult')).toBe(true);
  expect([lingBaoMgr.getOneData(3)?.star, amountOf(me(), SEAL), amountOf(me(), GOURD)]).toEqual([4, 0, 15]);
});

it('counts no fragment for two costs', async () => {
  await withTreasures([]);
  const held = [
    { id: SEAL, num: 8 },
    { id: GOURD, num: 6 },
    { id: BELL, num: 50 },
  ];
  const covers = (own: number, any: number) =>
    lbHasEnoughSpends(
      [
        [1, own],
        [4, any],
      ],
      SEAL,
      held,
    );
  // With 5 of the 8 seals set aside, 3 seals and 6 gourds make 9 of quality 4, so 9 is covered and
  // 10 isn't. The third case fails at once, as 9 is more than the 8 seals held. The bells never
  // help, being of quality 3.
  expect([covers(5, 9), covers(5, 10), covers(9, 0)]).toEqual([true, false, false]);
});

it('shares the chosen sort between the two lists', async () => {
  await withTreasures([
    { id: 1, lv: 3, star: 1 },
    { id: 6, lv: 1, star: 1 },
  ]);
  const main = await open('lyLBMain');
  expect([main.textOf('banner'), main.textOf('scoreL')]).toEqual(['Divine', 'Power 1.44K']);
  await main.tap('btnSort');
  await main.tapText('By level');
  await main.tapText('Collection');
  expect(main.textOf('banner')).toBe('Level 3');
});
