/*
 * Plays the magatama screens from the outside and checks the outcome in the player's own data.
 * Each test enters the `rich` state anew, taps through the layers, then compares texts, tips, worn
 * pieces or bag contents. The first test is one long sequence in which each step starts from the
 * state that the step before left.
 */
import { expect, it } from 'vitest';
import { enter, isOpen, layer, open, relogin, takeTips, tapOutside, wait } from '#play';
import { gxls } from '@/game';
import { agreedPower, leader } from '../kit/testing';
import { starOf } from './gouYuRules';
import { bagMagatama, candidatesFor, wornAt } from './ownMagatama';

it('takes a piece off, wears another, and raises the level', async () => {
  await enter('rich');
  const power = agreedPower();
  const panel = await open('lyGouYuMain');
  await panel.tap('position1');
  await layer('lyItemDetail2').tap('btnXX');
  expect(panel.textOf('lockText')).toBe('Two magatama in one slot grant a skill');
  const bare = agreedPower();
  expect(bare).toBeLessThan(power);

  await panel.tap('position1');
  await layer('lySMCardGouYuList').tap('btnWear', 1);
  expect(isOpen('lySMCardUpStarResultNew')).toBe(true);
  expect(wornAt(leader(), 1, 1)?.attr).toBeUndefined();
  const worn = agreedPower();
  expect(worn).toBeGreaterThan(bare);

  await tapOutside();
  await panel.tap('costButton button');
  expect(panel.textOf('level')).toBe('Magatama level 11');
  expect(agreedPower()).toBeGreaterThan(worn);

  // Slot 3 stands on the left while slot 1 is in front, so the tap turns the carousel by 1 and
  // slot becomes 3.
  await panel.tap('slot3');
  expect(panel.textOf('lockText')).toBe('At magatama level 15');
  // A drag of -120 exceeds the swipe limit of 30 and turns by -1, which leads from slot 3 round to
  // slot 1, where a pair is worn.
  await panel.part('slot3').drag({ x: -120 });
  expect(panel.has('message skill')).toBe(true);
});

it('offers no piece that would repeat the pair of another slot', async () => {
  await enter('rich');
  const { gouYu } = leader();
  // Slots 1 and 2 now share their first piece, so a second piece could repeat the pair of slot 1.
  gouYu.slot2.item1 = gouYu.slot1.item1;
  const pairs = candidatesFor(leader(), 2, 2).map(
    (piece) => gxls.getter.getGouYuSkill(gouYu.slot2.item1, piece)?.active,
  );
  // Several pieces can form the same pair, so the set keeps one of each before the comparison.
  // `1,2` is absent.
  expect([...new Set(pairs)].sort()).toEqual(['1,1', '1,3', '1,4']);
});

it.each([
  { idx: 0, spent: 5, star: 2 },
  { idx: 1, spent: 2, star: 1 },
])('makes one piece of star $star from $spent of the first', async ({ idx, spent, star }) => {
  await enter('rich');
  // The ids from before let the last check pick out the new piece as the one that is not among
  // them.
  const before = bagMagatama().map(({ _id }) => _id);
  const page = await open('lyGouYuDevelop', { idx });
  await page.tap('btnSure');
  // With nothing added yet, confirming gives a tip.
  expect(takeTips()).toHaveLength(1);
  await page.tap('btnAdd');
  await page.tap('btnSure');
  await wait(1);
  // Five spent and one made leave the bag four smaller; two spent leave it one smaller.
  expect(bagMagatama()).toHaveLength(before.length - spent + 1);
  expect(
    bagMagatama()
      .filter(({ _id }) => !before.includes(_id))
      .map(starOf),
  ).toEqual([star]);
});

it('keeps the result of a quenching over a login, until it is saved', async () => {
  await enter('rich');
  const page = await open('lyGouYuDevelop', { idx: 2 });
  await page.tap('btnChoose', 0);
  await page.tap('btnYin');
  await page.tap('costButton button');
  // The unsaved result blocks the choice of another piece, which yields the second tip.
  await page.tap('btnChoose', 1);
  expect(takeTips()).toEqual(['Quenched!', 'Save the new attribute first']);

  await relogin();
  // The attribute is copied before the save, because saving moves it to `attr` and sets `nextAttr`
  // to null.
  const attr = { ...wornAt(leader(), 1, 1)!.nextAttr };
  const again = await open('lyGouYuDevelop', { idx: 2 });
  await again.tap('btnChoose', 0);
  await again.tap('btnSave');
  expect(wornAt(leader(), 1, 1)).toMatchObject({ type: 1, attr, nextAttr: null });
  agreedPower();
});
