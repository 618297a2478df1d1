import { expect, it } from 'vitest';
import { Game } from './game';

it('every layer opens and closes without an error', async () => {
  const game = await Game.open('lyBag');
  expect(await game.run('tour')).toEqual({});
}, 600_000);
