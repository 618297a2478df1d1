/*
 * Plays through the bag in a running game: using a stack, choosing from a casket, and opening an
 * empty tab. The steps share one game, so each window has to be closed before the next tap on the
 * bag.
 */
import { expect, it } from 'vitest';
import { Game } from './game';

it('shows what the player has, and uses it', async () => {
  const game = await Game.open('lyBag', { lang: 'en' });
  expect(await game.run('textOf', 'lyBag', 'title')).toBe('Bag');
  const held = await game.run('textOf', 'lyBag', 'grid num');

  await game.tap('lyBag', 'pfItem');
  expect(await game.until('its name', () => game.run('textOf', 'lyItemDetail2', 'name'))).toBe('Golden elixir');
  await game.until('its buttons', () => game.run('placeOf', 'lyItemDetail2', 'useBtn'));
  // The dialog starts with the whole stack selected. Taking one off leaves exactly one: of 5 held,
  // 4 are used.
  await game.tap('lyItemDetail2', 'sub');
  await game.tap('lyItemDetail2', 'useBtn');
  await game.until('one left', async () => (await game.run('textOf', 'lyBag', 'grid num')) === '1');
  // With only one held from the start, the wait above would have passed without any use.
  expect(Number(held)).toBeGreaterThan(1);
  expect(await game.run('isOpen', 'lyItemDetail2')).toBe(false);

  // A casket of choice: nothing comes out of it before something is chosen.
  await game.tap('lyBag', 'pfItem', 2);
  // Nothing is chosen yet, so this tap must leave the window open.
  await game.tap('lyItemDetailBox', 'useBtn');
  expect(await game.run('isOpen', 'lyItemDetailBox')).toBe(true);
  await game.tap('lyItemDetailBox', 'pfItem', 1);
  await game.tap('lyItemDetailBox', 'useBtn');
  await game.until('the reward', () => game.run('textOf', 'lyShowReward', 'name'));
  expect(await game.run('textOf', 'lyShowReward', 'name')).toBe('Star soul');
  await game.tap('lyShowReward', 'ribbon');
  await game.until('closed', async () => !(await game.run('isOpen', 'lyShowReward')));

  await game.tap('lyBag', 'tab', 1);
  expect(await game.until('the note', () => game.run('textOf', 'lyBag', 'lb_tip'))).toBe('No Gear here yet');
  await game.tap('lyBag', 'btnClose');
  await game.until('closed', async () => !(await game.run('isOpen', 'lyBag')));
});
