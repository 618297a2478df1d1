import { gxls } from '@/config/gxls';
import type { MonsterTeam } from '../../attributes/monsterAccessor';

/** Whether the team has a level and a star of its own; others have to be fitted to a player's level first. */
export function isValidMonsterTeam(team: MonsterTeam): boolean {
  const [, level, star] = typeof team === 'number' ? gxls.getter.getMonsterTeamById(team, false) : team;
  return [level, star].every((value) => value && value !== -1);
}
