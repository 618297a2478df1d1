/** Measures how hard the tower's line-ups are, and lets late teams climb for weeks. See `USAGE`. */
import { readOptions } from './lib/options';
import { run } from './lib/run';

const USAGE = `Usage: npm run ladders -- [options]

  --teams=12   how many teams of different cards; default 6`;

const { teams } = readOptions(USAGE, { teams: { type: 'string', default: '6' } });
process.env.LADDER_TEAMS = teams;
process.exit(run('tools/run.mjs', 'unit', 'play/ladders'));
