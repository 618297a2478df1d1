/** Where the stand-ins have come to a halt in the trials that are climbed floor by floor. */
import type { MonsterTeam } from '@/battle/attributes/monsterAccessor';
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { enduranceOf, powerOfStandIn } from '../../player/brief';
import type { StandIn } from '../../server/standIns';

interface Trial {
  /** The monsters on a floor, counted from 1. */
  teamAt(floor: number): MonsterTeam | undefined;
  /** The power of monsters that a daily player doesn't beat any more, as a share of the player's own. */
  toughness: number | ((floor: number) => number);
  /** Whether the floors are fought in one go, so that endurance counts. */
  isRun?: boolean;
  /** The level at which the trial opens. */
  from?: number;
}

/** More floors than any trial has. */
const MOST_FLOORS = 1024;

/** By the loaded table, which is another one after a change of the content. */
const known = new WeakMap<object, Map<string, number>>();

export function powerOfMonsters(team: MonsterTeam): number {
  const table = gxls.getter.getConfigByName(EXlsName.MONSTER_TEAM)!;
  const powers = known.get(table) ?? new Map<string, number>();
  known.set(table, powers);
  const key = String(team);
  const power = powers.get(key) ?? gxls.getter.calcMonsterTeamCE(team);
  powers.set(key, power);
  return power;
}

/** The floor that a stand-in fights next. It has climbed as high as a daily player of its power would. */
export function floorOfStandIn(standIn: StandIn, { teamAt, toughness, isRun, from = 1 }: Trial): number {
  if (standIn.lv < from) return 1;
  const power = powerOfStandIn(standIn);
  const strength = power * (isRun ? enduranceOf(power) : 1);
  const toughnessAt = typeof toughness === 'number' ? () => toughness : toughness;
  let [floor, above] = [1, MOST_FLOORS];
  while (floor < above) {
    const middle = Math.floor((floor + above) / 2);
    const team = teamAt(middle);
    if (team && powerOfMonsters(team) <= toughnessAt(middle) * strength) floor = middle + 1;
    else above = middle;
  }
  return floor;
}
