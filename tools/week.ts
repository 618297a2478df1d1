/**
 * Plays a new player's first week and prints each day. Weekdays count from 1 for Monday:
 * `npm run week -- --days=3 --seed=2 --weekday=5 --diary=diary.txt`. With `--opened=15` the player joins on the server's
 * fifteenth day. `--from=9 --days=28` goes on after the eighth day of an earlier run with the same options.
 */
import { rmSync } from 'node:fs';
import { parseArgs } from 'node:util';
import { run } from './lib/run';

const { values } = parseArgs({
  options: {
    from: { type: 'string', default: '1' },
    days: { type: 'string', default: '7' },
    seed: { type: 'string', default: '1' },
    weekday: { type: 'string', default: '1' },
    opened: { type: 'string', default: '1' },
    diary: { type: 'string' },
  },
});
for (const [name, value] of Object.entries(values)) process.env[`WEEK_${name.toUpperCase()}`] = value;
if (values.diary) rmSync(values.diary, { force: true });
process.exit(run('node', ['tools/run.mjs', 'unit', 'play/week/week.test.ts']));
