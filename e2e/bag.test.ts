import { expect, it } from 'vitest';
import { Game } from './game';

it('shows what the player has, and uses it', async () => {
  const game = await Game.open('lyBag', { lang: 'en' });
  expect(await game.run('textOf', 'lyBag', 'title')).toBe('Bag');
  const held = await game.run('textOf', 'lyBag', 'num');

  await game.tap('lyBag', 'pfItem');
  expect(await game.until('its name', () => game.run('textOf', 'lyItemDetail2', 'name'))).toBe('Golden elixir');
  await game.until('its buttons', () => game.run('placeOf', 'lyItemDetail2', 'useBtn'));
  await game.tap('lyItemDetail2', 'sub');
  await game.tap('lyItemDetail2', 'useBtn');
  await game.until('one left', async () => (await game.run('textOf', 'lyBag', 'num')) === '1');
  expect(Number(held)).toBeGreaterThan(1);
  expect(await game.run('isOpen', 'lyItemDetail2')).toBe(false);

  await game.tap('lyBag', 'tab', 1);
  expect(await game.until('the note', () => game.run('textOf', 'lyBag', 'lb_tip'))).toBe('No Gear here yet');
  await game.tap('lyBag', 'btnClose');
  await game.until('closed', async () => !(await game.run('isOpen', 'lyBag')));
});
