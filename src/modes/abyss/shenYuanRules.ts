// Rules of the abyss that the client and the realm share.
import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import type { Growth } from '@/core/time/regeneration';
import { weekly } from '@/core/time/rounds';
import '@/activities/tables/parameterAccessor';
import './shenYuanRows';
import { EShenYuanOpenState, type SymyRecord } from './shenYuanTypes';

/** The link of the abyss in the hub. */
export const LINK = 1063;

/** From this floor on, the team's hit points last from fight to fight. */
export const WOUNDS_FROM_FLOOR = 3;

/** A season a week. The times come from the table, which isn't loaded yet when this module is. */
export function abyssSchedule(now: number, openTs: number) {
  const { symyBeginTime: begin, symyEndTime: end } = gxls.getter.getYyzcBaseConfig();
  return weekly({ season: [begin![0][0], ...begin![1]], rest: [end![0][0], ...end![1]] })(now, openTs);
}

/** The season's times, and the running or next hours of exploration, in milliseconds since 1970. */
export interface AbyssTimes {
  startTs: number;
  endTs: number;
  startTeamTs: number;
  endTeamTs: number;
  startExploreTs: number;
  endExploreTs: number;
}

export function phaseAt(times: AbyssTimes, now: number): EShenYuanOpenState {
  if (now < times.startTs || now >= times.endTs) return EShenYuanOpenState.END;
  if (now < times.endTeamTs) return EShenYuanOpenState.TEAM;
  const isOpen = times.startExploreTs <= now && now < times.endExploreTs;
  return isOpen ? EShenYuanOpenState.START : EShenYuanOpenState.WAIT;
}

/** How stamina grows back. */
export function staminaGrowth(): Growth {
  const { symyStamina = 0, symyStaminaTime = 1 } = gxls.getter.getYyzcBaseConfig();
  return { limit: symyStamina, everyMs: 1000 * symyStaminaTime };
}

export const floorOf = ({ curFloor }: Pick<SymyRecord, 'curFloor'>): number => curFloor || 1;

/** What the `creation`-th founding of a team in a season costs. */
export function foundingCost(creation: number): { id: number; num: number } {
  const steps = gxls.getter.getYyzcBaseConfig().symyTeamExpend ?? [];
  const [, id = 0, num = 0] = steps.find(([each]) => each === creation) ?? steps.at(-1) ?? [];
  return { id, num };
}

/** How many members a team can have. */
export const teamLimit = (): number => gxls.getter.getYyzcBaseConfig().symyTeamLimit ?? 4;

/** The floor whose first visit is rewarded. */
export const REWARDED_FLOOR = 3;

/**
 * How a floor can be entered now, if at all: for goods or, if enough of its guardians have been beaten, for nothing. The
 * free way takes precedence.
 */
export function wayInto(
  floor: number,
  own: { held(id: number): number; counted(event: number): number },
): { price: Goods[] } | undefined {
  const { condition1, condition2 } = gxls.getter.getByIdAndName(EXlsName.SYMY_MAP, floor) ?? {};
  if (!condition1 || !condition2) return undefined;
  const [event, count] = condition2[0]!;
  if (own.counted(event) >= count) return { price: [] };
  const price = gxls.getter.accIdNumByXlsGoods(condition1);
  return price.every(({ id, num }) => own.held(id) >= num) ? { price: condition1 } : undefined;
}
