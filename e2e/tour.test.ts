import { expect, it } from 'vitest';
import { Game } from './game';

// A layer that can't be opened without parameters needs an example beside it: see src/items/items.examples.ts.
it('every layer opens and closes without an error', async () => {
  const game = await Game.open('lyBag');
  expect(await game.run('tour')).toEqual({});
}, 600_000);
