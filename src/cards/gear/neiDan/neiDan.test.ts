/*
 * Plays the inner pill screens from the player's side and checks what they leave in the card, the
 * bag and the battle attributes. Tests that use a player call `enter` first, open a layer, tap its
 * nodes by name and then read the pill again. Because `pillAt` searches the leader's pills at
 * every call, expectations after a tap see the current state and not an earlier object. Tips are
 * collected with `takeTips` after the taps that should cause them.
 */
import { expect, it } from 'vitest';
import { arrange, enter, layer, me, open, takeTips } from '#play';
import { pillOf } from '#content/cards/gear/neiDan/pills';
import { giveUpCards } from '#realm/cards/ownCards';
import { amountOf, give } from '#realm/server/goods';
import { NeiDan } from '@/battle/attributes/sources/neiDan';
import { type Goods, gxls } from '@/game';
import { clone } from '@/core/data/objects';
import { getItemNameByID } from '@/items/cells/itemLooks';
import { agreedPower, leader } from '../kit/testing';
import { strengthPreview } from './growth/strengthPreview';
import { getNeiDanBaseAttr } from './neiDanRules';
import { bagPills } from './ownPills';

const pillAt = (position: number) => leader().neiDan.find(({ type }) => type === position)!;

// The target is the level being worked towards, and progress is counted within its step. With 50
// experience, 40 pay for level 1 and the other 10 count towards the 60 of level 2. Exactly 40
// still shows level 1 with a full bar, and 900 stops at level 4 with a full bar.
it.each([
  [0, { target: 1, progress: 0, step: 40, reachesCap: false }],
  [40, { target: 1, progress: 40, step: 40, reachesCap: false }],
  [50, { target: 2, progress: 10, step: 60, reachesCap: false }],
  [900, { target: 4, progress: 100, step: 100, reachesCap: true }],
])('previews %i experience for a new pill of one star', async (exp, preview) => {
  await enter('new');
  expect(strengthPreview({ id: 1371111, star: 1, type: 1, suitType: 1 }, exp)).toMatchObject(preview);
});

it('takes a pill off, wears one, and strengthens it by what battles count', async () => {
  await enter('rich');
  const power = agreedPower();
  const page = await open('lySMCardDetail', { idx: 6, card: leader() });
  await page.tap('position1');
  await layer('lyItemDetail2').tap('btnUnequip');
  expect(agreedPower()).toBeLessThan(power);
  await page.tap('position1');
  await layer('lyNeiDanSelect').tap('btnWear', 0);
  // Taking off and wearing the first pill offered must restore exactly the power from the start,
  // so the comparison is for equality.
  expect(agreedPower()).toBe(power);

  await page.tap('position1');
  await layer('lyItemDetail2').tap('btnLock');
  expect(pillAt(1).isLock).toBe(true);
  await layer('lyItemDetail2').tap('btnStrength');
  const dialog = layer('lyNeiDanStrength');
  // Six different cells are tapped, one more than `MAX_MATERIALS`, so the last tap brings the tip
  // and five materials stay chosen.
  for (const index of [5, 6, 7, 8, 9, 0]) await dialog.tap('grid pfItem', index);
  expect(takeTips()).toContain('You can use 5 materials at a time');
  await dialog.tap('btnQH');
  // `record` holds one entry for each milestone reached, naming the random attribute that it
  // raised; level 12 has passed three.
  expect([pillAt(1).lv, pillAt(1).record?.length]).toEqual([12, 3]);
  // The battle source writes its sums into the object it is given. They must match the value that
  // the rules compute for the same pill, so that screens and battles agree.
  const inBattle = {};
  new NeiDan(gxls.getter, {}).getBaseAttrs([pillAt(1)], inBattle);
  expect(inBattle).toEqual({ attack: getNeiDanBaseAttr(pillAt(1))[0][1] });
  expect(agreedPower()).toBeGreaterThan(power);
});

it('compounds three pills into one of the next star', async () => {
  await enter('rich');
  // The ids are kept because the new pill can only be told from the others by an id that was not
  // there before.
  const before = bagPills().map(({ _id }) => _id);
  const screen = await open('lyNeiDanCompose');
  await screen.tap('btnAdd');
  await screen.tap('costButton button');
  // Three pills are used up and one is added, which makes two fewer.
  expect(bagPills()).toHaveLength(before.length - 2);
  expect(bagPills().filter(({ _id }) => !before.includes(_id))).toMatchObject([{ star: 2, lv: 0, attrs: [{}] }]);
});

it('awakens a pill and baptizes what is not locked', async () => {
  await enter('rich');
  const screen = await open('lyNeiDanAwaken', { cardUid: leader().uniqueId, ndData: pillAt(2) });
  await screen.tap('costButton button');
  // The copy is taken after awakening and before the baptism, so the last comparison shows the
  // baptism's effect alone.
  const before = clone(pillAt(2));
  expect(before).toMatchObject({ star: 6, lv: 9, skill: expect.any(Number) });

  // The pill has three random values and a skill, and at most three of these four may be locked.
  // The tap on index 2 comes last and is refused, which leaves the third value as the only one to
  // be rolled.
  for (const index of [0, 1, 3, 2]) await screen.tap('current btnLock', index);
  await screen.tap('costButton button');
  // A roll is now pending, so even a change of locks is refused until it is saved or dropped.
  await screen.tap('current btnLock', 0);
  expect(takeTips()).toEqual(
    expect.arrayContaining(['Leave at least one entry unlocked', 'Save or drop the result first']),
  );
  // The pending values have to be read before the save, since saving moves them into `attrs`.
  const { tempAttrs = [] } = pillAt(2);
  const rolled = screen.part('pending').texts.slice(4, 6);
  await screen.tap('btnSave');
  expect(screen.part('current').texts.slice(4, 6)).toEqual(rolled);
  expect(pillAt(2)).toEqual({ ...before, attrs: [...before.attrs!.slice(0, 2), tempAttrs[2]] });
  agreedPower();
});

it('brings the pill of the bag for which it is opened into view', async () => {
  // Four positions in two suits give eight different pills of star 5.
  const pills = [1, 2, 3, 4].flatMap((position): Goods[] => [1, 2].map((suit) => [pillOf(5, suit, position), 1]));
  await enter('rich', { arrange: (player) => void give(player, pills) });
  const ndData = bagPills().findLast(({ star }) => star === 5)!;
  const screen = await open('lyNeiDanAwaken', { ndData });
  await screen.tap('pills select');
  expect(screen.textOf('pillName')).toBe(getItemNameByID(ndData.id));
});

it("returns each of a card's pills, soils and magatama once, with its state, when the card is given up", async () => {
  await enter('rich');
  const { uniqueId, neiDan, xiRang, gouYu } = leader().originData;
  // A soil place can be empty; `flatMap` drops it because an empty array adds nothing.
  const pieces = [...neiDan, ...xiRang.flatMap((soil) => (soil?.id ? soil : [])), ...gxls.getter.getEquipGouYus(gouYu)];
  const held = pieces.map(({ id = 0 }) => amountOf(me(), id));
  await arrange((player) => {
    // Formations are emptied first so that the card stands in none of them when it is given up.
    player.data.formations = {};
    giveUpCards(player, [uniqueId]);
  });
  // Each amount must have grown by exactly one. This relies on the pieces having different ids,
  // since two of the same id would raise their shared amount by two.
  expect(pieces.map(({ id = 0 }) => amountOf(me(), id) - 1)).toEqual(held);
  expect(Object.values(me().data.bag).flat()).toEqual(
    expect.arrayContaining(pieces.map((piece) => ({ ...piece, num: 1 }))),
  );
});
