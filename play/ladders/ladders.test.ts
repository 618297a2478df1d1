import { expect, it } from 'vitest';
import { ECampTowerType } from '@/battle/sim/kinds/fightTypes';
import { rowsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { mountainFloors } from '@/modes/trials/runs/runFloors';
import { climb, type Ladder, paceOf, strengthNeeded } from './climb';
import { lateTeams } from './teams';

/** Set by `npm run ladders`. */
const TEAMS = Number(process.env.LADDER_TEAMS ?? 0);

/** Floors of the tower that have each late line-up once, and each boss. */
const LINE_UPS = [201, 202, 203, 204, 205];
const BOSSES = [210, 220, 230, 240, 250, 260];
/** A floor with the line-up of the last of them. */
const SAME = 255;

/** A team may need two days more than three, since its luck is drawn anew with each change. */
const LONGEST = 5;

const print = (line: string) => process.stdout.write(`${line}\n`);
const percent = (value: number) => `${value > 0 ? '+' : ''}${(100 * value).toFixed(0)} %`;
const mean = (values: readonly number[]) => values.reduce((sum, value) => sum + value, 0) / values.length;

it.skipIf(!TEAMS)('late teams climb every few days', { timeout: 3_600_000 }, async () => {
  const teams = await lateTeams(TEAMS);
  const tower = rowsOf(EXlsName.CAMP_TOWER).filter(({ type }) => type === ECampTowerType.NORMAL);
  const teamAt = (floor: number) => tower[floor - 1]?.monsterTeam;

  const needed = (floor: number) => mean(teams.map((own) => Math.log(strengthNeeded(own, teamAt(floor)!))));
  const last = LINE_UPS.at(-1)!;
  const rise = (needed(SAME) - needed(last)) / (SAME - last);
  print(
    `Each floor of the tower is ${(100 * rise).toFixed(2)} % harder than the one below. Beyond that, these differ by:`,
  );
  const excess = [...LINE_UPS, ...BOSSES].map((floor) => needed(floor) - rise * floor);
  const usual = mean(excess.slice(0, LINE_UPS.length));
  print([...LINE_UPS, ...BOSSES].map((floor, index) => `${floor}: ${percent(excess[index]! - usual)}`).join(', '));

  const ladders: Record<string, Ladder> = {
    'Tower to heaven': { teamAt, tries: 5 },
    'Mount Buzhou': { teamAt: (floor) => mountainFloors.at(floor)?.monsterTeam, tries: 8, round: 12 },
  };
  for (const [name, ladder] of Object.entries(ladders)) {
    const days = Array.from({ length: ladder.round ?? 0 }, () => 0);
    for (const [index, own] of teams.entries()) {
      const floors = climb(own, ladder);
      if (ladder.round) for (const floor of floors) days[floor % ladder.round]!++;
      const { still, most } = paceOf(floors);
      print(
        `${name}, team ${index + 1}: stands still for ${still} days at most, climbs up to ${most} floors a day (${floors.join(' ')})`,
      );
      if (!ladder.round) expect.soft(still).toBeLessThanOrEqual(LONGEST);
    }
    if (ladder.round)
      print(`Days that ended before each bout of a round, which should be about as many: ${days.join(' ')}`);
  }
});
