import type { ActivityDetail } from '@/activities/activityTypes';
import { getConfigByFilter } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { ERankingType } from '@/core/constants/rankings';
import { parametersOf, type RewardBand } from '../bossRules';

export interface XkrqParams {
  crossServerDay: number;
  /** The stages. Plundering opens with the last one. */
  integralTime: [seconds: number][];
  /** Fights and plunders in a turn, and how often one player can be plundered. */
  bossLimit: number;
  robLimit: number;
  beRobLimit: number;
  /** The share of the loser's points that a plunder takes. */
  robPercent: number;
  /** The MONSTER_TEAM ids that take turns. */
  bosses: number[];
  /** The GLOBAL_REWARD id of each boss fight. */
  fightReward: number;
}

/** Whose damage a challenge counts. */
export enum EChallengeKind {
  SINGLE = 1,
  SERVER = 2,
}

export interface ChallengeRow {
  id: number;
  type: EChallengeKind;
  /** The damage to reach. */
  para: number;
  reward: number;
  txtGlobalPoint: number;
}

declare module '@/config/tables' {
  interface Tables {
    xkrqPara: { id: string; content: unknown };
    xkrqChallenge: ChallengeRow;
  }
}
declare module '@/activities/activityTypes' {
  interface ActivityDetail {
    /** The first one is the current boss. */
    monsterTeam?: number[];
  }
}

const { XKRQ, XKRQ_JM, XKRQ_KF, XKRQ_JM_KF } = ERankingType;
/** The order matches the `type` of XKRQ_REWARD, which counts from 1. */
export const XKRQ_RANKINGS: readonly ERankingType[] = [XKRQ, XKRQ_JM, XKRQ_KF, XKRQ_JM_KF];
export const isSectRanking = (type: ERankingType): boolean => type === XKRQ_JM || type === XKRQ_JM_KF;

/** The rankings that count, in the order of their tabs. */
export const rankingsOf = (isCrossServer: boolean): ERankingType[] =>
  isCrossServer ? [XKRQ, XKRQ_KF, XKRQ_JM, XKRQ_JM_KF] : [XKRQ, XKRQ_JM];

export const xkrqParams = () => parametersOf<XkrqParams>(EXlsName.XKRQ_PARA);

export const bandsOf = (ranking: ERankingType): RewardBand[] =>
  getConfigByFilter(EXlsName.XKRQ_REWARD, ({ type = 0 }) => XKRQ_RANKINGS[type - 1] === ranking);

export const NO_STAGE = -1;
export const ROB_STAGE = 1;

/** Seconds of the fight, and then of the plundering. */
export function stageLengths(): [number, number] {
  const stages = xkrqParams().integralTime ?? [];
  return [stages.slice(0, -1).reduce((sum, [seconds]) => sum + seconds, 0), stages.at(-1)?.[0] ?? 0];
}

/** 0 the fight, 1 the plundering, 2 when both are over; `NO_STAGE` before the start. */
export function stageAt(elapsedMs: number): number {
  const [fight, plunder] = stageLengths();
  return [0, fight, fight + plunder].findLastIndex((seconds) => elapsedMs >= 1000 * seconds);
}

type Progress = Pick<ActivityDetail, 'maxHarm' | 'serverHarm' | 'receivedIds'>;

export const challengesOf = (kind: EChallengeKind): ChallengeRow[] =>
  getConfigByFilter(EXlsName.XKRQ_CHALLENGE, ({ type }) => type === kind);

export const harmOf = (kind: EChallengeKind, info?: Progress): number =>
  (kind === EChallengeKind.SINGLE ? info?.maxHarm : info?.serverHarm) ?? 0;

/** The challenges that are reached and not claimed yet. */
export const dueChallenges = (kind: EChallengeKind, info?: Progress): ChallengeRow[] =>
  challengesOf(kind).filter(({ id, para }) => para <= harmOf(kind, info) && !info?.receivedIds?.includes(id));
