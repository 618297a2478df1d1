// The beast of a sect's training ground: its hit points are shared by all members, and so is the ranking by damage.
import { gxls } from '@/config/gxls';
import { getConfigByFilter, rowsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';
import { ERankingType } from '@/core/constants/rankings';
import { assign } from '@/core/data/objects';
import { addDays, getWeekStartTime, HOUR_MS } from '@/core/time/days';
import '@/sect/jmAccessor';
import type { SectBossRow } from '@/sect/sectRows';
import { ZMDCMusterChatId } from '@/sect/sectTypes';
import { dayNumber } from '../../server/days';
import type { Player } from '../../server/player';
import type { Realm } from '../../server/realm';
import { type Board, clearRanking, payByRank, setScore } from '../../social/rankings';
import type { Sect } from '../sectRecords';
import { nameOf, standInsIn, tellMembers, writeSectLog } from '../sects';

export interface SectBoss {
  /** The present beast, a row of JIE_MENG_DC. */
  id: number;
  hp: number;
  /** When the members can be called again. */
  gatherEndTs: number;
  /** The Monday on which the last beast rose. */
  weekTs: number;
  /** The best fight of each member against the present beast, by uid. */
  best: Record<string, number>;
}

declare module '../../server/system' {
  interface SharedRecords {
    [name: `sectBoss-${number}`]: SectBoss;
  }
}

export const bossRowOf = (id: number): SectBossRow | undefined => gxls.getter.getByIdAndName(EXlsName.JIE_MENG_DC, id);
export const fullHpOf = (id: number): number => gxls.getter.getMonsterTeamHp(bossRowOf(id)!.monsterTeam);
const levelOf = ({ monsterTeam }: SectBossRow): number => gxls.getter.getMonsterTeamById(monsterTeam)[1];
export const bossLevelOf = (id: number): number => levelOf(bossRowOf(id)!);
export const lastWeekOf = ({ weekTs }: Pick<SectBoss, 'weekTs'>): number => addDays(weekTs, -7);

/** The last beast rises again every Monday, and has a ranking for each week. */
export function boardOf({ id: sect }: Pick<Sect, 'id'>, boss: number, weekTs: number): Board {
  const week = gxls.getter.isJmDcLastBoss(boss) ? `/${weekTs}` : '';
  return { type: ERankingType.JM_DC, part: `${sect}/${boss}${week}` };
}

/** A sect of stand-ins has already felled the beasts that are weaker than its members. */
function firstBoss(realm: Realm, sect: Readonly<Sect>): number {
  const levels = standInsIn(realm, sect).map(({ standIn }) => standIn!.lv);
  const average = levels.reduce((sum, lv) => sum + lv, 0) / levels.length;
  return rowsOf(EXlsName.JIE_MENG_DC).findLast((row) => levelOf(row) <= average)?.id ?? 1;
}

function newBoss(realm: Realm, sect: Readonly<Sect>): SectBoss {
  const id = firstBoss(realm, sect);
  return { id, hp: fullHpOf(id), gatherEndTs: 0, weekTs: getWeekStartTime(realm.now()), best: {} };
}

/** The sect's beast, for reading. */
export const bossOf = (realm: Realm, sect: Readonly<Sect>): Readonly<SectBoss> =>
  (realm.view(`sectBoss-${sect.id}`) as SectBoss | undefined) ?? newBoss(realm, sect);

/** The sect's beast, for changing. */
export const changingBoss = (realm: Realm, sect: Readonly<Sect>): SectBoss =>
  realm.record(`sectBoss-${sect.id}`, newBoss(realm, sect));

/** What the client's record holds of the beast itself. */
export const stateOf = ({ id, hp, gatherEndTs }: Readonly<SectBoss>) => ({ id, hp, gatherEndTs });

function payRanks(realm: Realm, sect: Readonly<Sect>, { id, weekTs }: SectBoss): void {
  const bands = getConfigByFilter(EXlsName.JIE_MENG_DC_REWARD, ({ dcMin, dcMax }) => dcMin <= id && id <= dcMax);
  payByRank(
    { realm, sid: sect.sid },
    boardOf(sect, id, weekTs),
    ELogId.MAIL_SECT_BOSS,
    bands.map(({ reward, rankMax }) => [reward, rankMax]),
  );
}

/**
 * Takes hit points from the sect's beast and counts them for the attacker. When it falls, its ranking is paid and the
 * next beast comes. Returns whether it fell.
 */
export function strike(sect: Readonly<Sect>, attacker: Player, harm: number): boolean {
  const { realm, uid } = attacker;
  const boss = changingBoss(realm, sect);
  // A sweep may repeat more than the beast has left.
  const dealt = Math.min(harm, boss.hp);
  boss.hp -= dealt;
  boss.best[uid] = Math.max(boss.best[uid] ?? 0, dealt);
  setScore(attacker, boardOf(sect, boss.id, boss.weekTs), (before) => before + dealt);
  const isFelled = boss.hp === 0;
  if (isFelled) {
    const { monsterTeam } = bossRowOf(boss.id)!;
    writeSectLog(realm, sect, ELogId.SECT_BOSS_FELLED, [nameOf(attacker), gxls.getter.getBossId(monsterTeam)]);
    // The last one's ranking goes on until Monday.
    if (!gxls.getter.isJmDcLastBoss(boss.id)) {
      payRanks(realm, sect, boss);
      assign(boss, { id: boss.id + 1, hp: fullHpOf(boss.id + 1), best: {} });
    }
  }
  tellMembers(realm, sect, { selfDetail: { daoChang: stateOf(boss) } });
  return isFelled;
}

/** On Mondays the last beast's ranking is paid, and it rises again. */
export function beginWeek(realm: Realm, sect: Readonly<Sect>): void {
  const [weekTs, before] = [getWeekStartTime(realm.now()), bossOf(realm, sect)];
  if (dayNumber(before.weekTs) >= dayNumber(weekTs)) return;
  const boss = changingBoss(realm, sect);
  if (gxls.getter.isJmDcLastBoss(boss.id)) {
    payRanks(realm, sect, boss);
    clearRanking({ realm, sid: sect.sid }, boardOf(sect, boss.id, lastWeekOf(boss)));
    assign(boss, { hp: fullHpOf(boss.id), best: {} });
  }
  boss.weekTs = weekTs;
  tellMembers(realm, sect, { selfDetail: { daoChang: stateOf(boss) } });
}

/** Calls all members to the beast. The time comes first: the line in the sect's channel makes home look at it. */
export function muster(sect: Readonly<Sect>, caller: Player): void {
  const { realm, uid } = caller;
  const boss = changingBoss(realm, sect);
  boss.gatherEndTs = realm.now() + gxls.getter.getJmConfig().dcColdTime * HOUR_MS;
  tellMembers(realm, sect, { selfDetail: { daoChang: stateOf(boss) } });
  writeSectLog(realm, sect, ZMDCMusterChatId, [sect.members[uid]!.zhiWeiId, nameOf(caller)]);
}
