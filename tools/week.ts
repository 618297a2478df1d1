/** Plays a new player's first week and prints each day: `npm run week -- --days=3 --seed=2 --diary=diary.txt`. */
import { rmSync } from 'node:fs';
import { parseArgs } from 'node:util';
import { run } from './lib/run';

const { values } = parseArgs({
  options: {
    days: { type: 'string', default: '7' },
    seed: { type: 'string', default: '1' },
    diary: { type: 'string' },
  },
});
Object.assign(process.env, { WEEK_DAYS: values.days, WEEK_SEED: values.seed, WEEK_DIARY: values.diary ?? '' });
if (values.diary) rmSync(values.diary, { force: true });
process.exit(run('node', ['tools/run.mjs', 'unit', 'play/week/week.test.ts']));
