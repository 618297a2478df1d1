import { expect, it } from 'vitest';
import { playAtRandom } from './drift';

/** Set by `npm run drift`. `npm test` leaves it out, since any change to the game leads it elsewhere. */
const games = Number(process.env.DRIFT_GAMES ?? 0);

it.skipIf(!games).each(Array.from({ length: games || 1 }, (_, index) => index + 1))(
  'finds the same red dots after a reconnection in game %i',
  { timeout: 600_000 },
  async () => expect(await playAtRandom()).toEqual([]),
);
