import { EXlsName, gd, rowsOf } from '@/game';
import { activityNormal } from '@/activities/normal/activityNormal';
import { ERechargeType } from '@/core/constants/recharge';
import { chongZhiMgr } from '@/recharge/chongZhiMgr';
import type { RechargeRow } from '@/recharge/rechargeRows';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { zongMenMgr } from '../zongMenMgr';
import { EGuildFightState } from './duelRules';
import type { GuildFightManager } from './guildFightMgr';

declare module '@/shell/redPoints/redPointTreePlan' {
  interface MoreRedPoints {
    /** Shows at home what waits in the duels, whose own dot belongs to no tab. */
    lyDFMain_lyZMMain_lyGuildFight: true;
  }
}

export const DuelDot = {
  ALL: 'lyGuildFight',
  MATCH: 'lyGuildFight_match',
  GIFT: 'lyGuildFight_gift',
  ACHIEVE: 'lyGuildFight_achieve',
  LOG: 'lyGuildFight_log',
  HOME: 'lyDFMain_lyZMMain_lyGuildFight',
} as const;

/** The key under which the player's device keeps when the log was last opened. */
export const LOG_SEEN = 'GuildFightLog';

export function refreshDuelDots(...dots: (typeof DuelDot)[keyof typeof DuelDot][]): void {
  redPointMgr.refresh([...dots, DuelDot.HOME]);
}

function canMatch(duels: GuildFightManager): boolean {
  const state = duels.getCurrentState();
  if (state < EGuildFightState.Fight || state > EGuildFightState.Matched) return false;
  return duels.isMatched || (activityNormal.battle?.count ?? 0) > 0;
}

function hasAchievement(duels: GuildFightManager): boolean {
  const { receivedIds = [] } = activityNormal.battle?.task ?? {};
  return rowsOf(EXlsName.BATTLE_TASK).some(
    (task) => !receivedIds.includes(task.id) && duels.progressOf(task) >= task.para,
  );
}

/** Whether a free pack is left. Whoever saves the duels' goods for something else must not be reminded all week. */
function hasGift(): boolean {
  const isFree = ({ id, money, xianYu, limit = Infinity }: RechargeRow) =>
    !money && !xianYu?.length && chongZhiMgr.getCZItemNum(id) < limit;
  return chongZhiMgr.getRechargeDataByType(ERechargeType.DOU_FA).some(isFree);
}

/** Whether another sect has attacked since the log was last opened. */
function hasNews(duels: GuildFightManager): boolean {
  const { notices = [] } = duels.getGetInfo() ?? {};
  const seenTs = gd.user.get<number>(LOG_SEEN, 0);
  return notices.some(({ fromGuildId, ts = 0 }) => fromGuildId !== zongMenMgr.id && ts > seenTs);
}

export function duelDots(duels: GuildFightManager) {
  const due = {
    [DuelDot.MATCH]: () => duels.isActivityShow(false) && canMatch(duels),
    [DuelDot.GIFT]: () => duels.isActivityShow(false) && hasGift(),
    [DuelDot.ACHIEVE]: () => duels.isActivityShow(false) && hasAchievement(duels),
  };
  return {
    ...due,
    [DuelDot.LOG]: () => duels.isActivityShow(false) && hasNews(duels),
    // Mere news light the log's own button, but not the way to it.
    [DuelDot.HOME]: () => Object.values(due).some((isLit) => isLit()),
  };
}
