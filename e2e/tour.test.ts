import { expect, it } from 'vitest';
import { Game } from './game';

// A smoke test of drawing. Texts, tabs and buttons are checked by the tour under Node.js, in play/tour/.
it('every layer opens and closes without an error', async () => {
  const game = await Game.open('lyBag');
  expect(await game.run('tour')).toEqual({});
}, 600_000);
