import { expect, it } from 'vitest';
import { Game } from './game';

// A smoke test of drawing. Texts, tabs and buttons are checked by the tour under Node.js, in play/tour/.
it('every layer opens and closes without an error', async () => {
  const game = await Game.open('lyBag');
  const { drawn, faults } = await game.run('tour');
  expect(faults).toEqual({});
  // A layer may close itself when the account is not in the state for it; the tour under Node.js arranges those states.
  expect(drawn).toEqual(expect.arrayContaining(['lyBag', 'lyRWMain', 'lyWJMain']));
}, 600_000);
