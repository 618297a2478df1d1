/** Plays a new player's first week and prints each day. See `USAGE`. */
import { rmSync } from 'node:fs';
import { readOptions } from './lib/options';
import { run } from './lib/run';

const USAGE = `Usage: npm run week -- [options]

  --days=28           the last day to play; default 7
  --from=9            goes on after the eighth day of an earlier run with the same seed, weekday and opening
  --seed=2            other luck; default 1
  --weekday=6         the server opens on a Saturday; default 1, a Monday
  --opened=15         the player joins on the server's fifteenth day; default 1
  --diary=diary.txt   writes a line for each habit played`;

const values = readOptions(USAGE, {
  from: { type: 'string', default: '1' },
  days: { type: 'string', default: '7' },
  seed: { type: 'string', default: '1' },
  weekday: { type: 'string', default: '1' },
  opened: { type: 'string', default: '1' },
  diary: { type: 'string' },
});
for (const [name, value] of Object.entries(values)) process.env[`WEEK_${name.toUpperCase()}`] = value;
if (values.diary) rmSync(values.diary, { force: true });
process.exit(run('tools/run.mjs', 'unit', 'play/week/week.test.ts'));
