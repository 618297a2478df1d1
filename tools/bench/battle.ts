import { readFileSync } from 'node:fs';
import { FightManager } from '@/battle/sim/fightManager';
import { seed } from '@/battle/sim/random';
import { battleOptions, randomTeam } from '@/battle/sim/randomTeams';
import { loadArchive } from '@/config/archive';
import type { Figure } from '../bench';
import { buildContent } from '../content';

const TEAMS = 60;
const SLICES = 20;
const BATTLES = 100;

/** Whole battles of two full teams with all their talents, reports and summary included. */
export default async function (): Promise<Figure[]> {
  loadArchive(readFileSync((await buildContent()).archive));
  const draw = seed(1);
  const teams = Array.from({ length: TEAMS }, () => randomTeam(draw, 80, 8));
  let fought = 0;
  const fight = () => {
    const battle = new FightManager(teams[fought % TEAMS]!, teams[(fought * 7 + 1) % TEAMS]!, battleOptions(fought));
    battle.autoRun();
    battle.getReports();
    battle.getCurInfo();
    fought++;
  };
  for (let i = 0; i < BATTLES * 3; i++) fight();

  // Use the best CPU time of several slices, so that other load on the machine doesn't count.
  let least = Infinity;
  for (let slice = 0; slice < SLICES; slice++) {
    const start = process.cpuUsage();
    for (let i = 0; i < BATTLES; i++) fight();
    const { user, system } = process.cpuUsage(start);
    least = Math.min(least, user + system);
  }
  const value = Math.round((BATTLES * 1e6) / least);
  return [{ name: 'Battles of two full teams', value, limit: 1000, unit: 'a second on one core', atLeast: true }];
}
