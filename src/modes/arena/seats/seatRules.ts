// The client and the realm share these rules of the seats on Mount Mei.
import type { ResolvedTeam } from '@/battle/attributes/monsterAccessor';
import { gxls } from '@/config/gxls';
import type { SeatRow } from '../arenaRows';

/** The guardian of a seat at its level, which each new holder raises by a step of his choice. */
export const guardianTeam = ({ monster, attrAdd }: SeatRow, lv: number, step: number): ResolvedTeam =>
  gxls.getter.getMonsterTeamById(monster, true, (lv + step) * attrAdd);
