/** Plays at random under Node.js, and compares the red dots with those after a reconnection. See `USAGE`. */
import { readOptions } from './lib/options';
import { run } from './lib/run';

const USAGE = `Usage: npm run drift -- [options]

  --games=20   how many games to play; default 8
  --seed=2     other games; default 1`;

const { games, seed } = readOptions(USAGE, {
  games: { type: 'string', default: '8' },
  seed: { type: 'string', default: '1' },
});
Object.assign(process.env, { DRIFT_GAMES: games, LUCK: seed });
process.exit(run('tools/run.mjs', 'unit', 'play/drift'));
