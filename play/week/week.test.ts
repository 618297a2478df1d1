import '../realmApart';
import { expect, it } from 'vitest';
import { begin, neglected, playDay } from './player';
import { loadDay, saveDay } from './saves';
import { HEADING, rowOf, standing, unseen, wallsOf } from './standing';

/** `npm run week` sets these, and gets the table and the faults as they come. */
const { WEEK_DAYS, WEEK_FROM = 1 } = process.env;
const DAYS = Number(WEEK_DAYS ?? 1);
const FROM = Number(WEEK_FROM);

const print = (line: string) => WEEK_DAYS && process.stdout.write(`${line}\n`);

it(
  'a new player grows every day, and meets no wall, dead button or lasting red dot',
  { timeout: (DAYS + 1) * 900_000 },
  async () => {
    const saved = FROM > 1 ? loadDay(FROM - 1) : undefined;
    await begin(saved?.game);
    const standings = saved?.standings ?? [standing()];
    const faults: string[] = [];
    const report = (fault: string) => {
      faults.push(fault);
      print(`  ${fault}`);
    };
    print(HEADING);
    for (let day = FROM; day <= DAYS; day++) {
      await playDay(day, report);
      standings.push(standing());
      for (const wall of wallsOf(standings)) report(`day ${day}: ${wall}`);
      print(rowOf(day, standings.at(-2)!, standings.at(-1)!));
      if (WEEK_DAYS) saveDay(day, standings);
    }
    if (DAYS >= 7) for (const habit of neglected(DAYS)) report(`the habit ${habit} was never due`);
    print(`Open, but never visited: ${unseen().join(', ')}`);
    expect(faults, faults.join('\n')).toHaveLength(0);
  },
);
