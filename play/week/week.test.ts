import '../realmApart';
import { expect, it } from 'vitest';
import { begin, neglected, playDay } from './player';
import { HEADING, rowOf, standing, wallsOf } from './standing';

/** `npm run week` sets the number of days, and gets the table. */
const { WEEK_DAYS } = process.env;
const DAYS = Number(WEEK_DAYS ?? 1);

const print = (line: string) => WEEK_DAYS && process.stdout.write(`${line}\n`);

it(
  'a new player grows every day, and meets no wall, dead button or lasting red dot',
  { timeout: (DAYS + 1) * 300_000 },
  async () => {
    await begin();
    const faults: string[] = [];
    print(HEADING);
    for (let day = 1; day <= DAYS; day++) {
      const before = standing();
      faults.push(...(await playDay(day)));
      const after = standing();
      faults.push(...wallsOf(before, after).map((wall) => `day ${day}: ${wall}`));
      print(rowOf(day, before, after));
    }
    if (DAYS >= 7) faults.push(...neglected().map((habit) => `the habit ${habit} was never due`));
    expect(faults, faults.join('\n')).toHaveLength(0);
  },
);
