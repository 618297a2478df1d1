import type { JzfyRewardRow } from '@/activities/tables/activityRows';
import { gxls } from '@/config/gxls';
import { getConfigByFilter } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { parametersOf } from '../bossRules';

export interface JzfyParams {
  crossServerDay: number;
  /** Challenges in a turn. Each boss can be challenged once. */
  bossLimit: number;
}

export interface JzfyBoss {
  id: number;
  monsterTeam: number;
  npc: number;
  /** The world, and the MAP_POS row in it. */
  mapId: number;
  position: number;
  /** The player level. */
  unlock: number;
  cardId: number;
  /** The GLOBAL_REWARD id of a fight. */
  reward: number;
}

/** The player's result on one boss in one turn. */
export interface JzfyRecord {
  activityId: number;
  bossId: number;
  /** The final rank; 0 until the turn has ended. */
  rank: number;
  score: number;
  receivedIds?: number[];
}

export interface JzfyData {
  count?: number;
  record?: JzfyRecord[];
}

/** A reward for reaching the score `para`. `type` is the TXT_GLOBAL_POINT row of its text. */
export interface StageEntry {
  id: number;
  type: number;
  para: number;
  linkId?: number;
  reward: number;
}

declare module '@/config/tables' {
  interface Tables {
    jzfyPara: { id: string; content: unknown };
    jzfyBase: JzfyBoss;
    jzfyChallenge: { id: number; bossId: number; key: number; content: number; link?: number; reward: number };
  }
}

export const jzfyParams = () => parametersOf<JzfyParams>(EXlsName.JZFY_PARA);

export const allBosses = (): JzfyBoss[] => getConfigByFilter(EXlsName.JZFY_BASE, () => true);
export const bossOf = (id: number | undefined): JzfyBoss | undefined =>
  gxls.getter.getByIdAndName(EXlsName.JZFY_BASE, id);

export const bandsOfBoss = (id: number): JzfyRewardRow[] =>
  getConfigByFilter(EXlsName.JZFY_REWARD, ({ bossId }) => bossId === id);

export const stagesOfBoss = (boss: number): StageEntry[] =>
  getConfigByFilter(EXlsName.JZFY_CHALLENGE, ({ bossId }) => bossId === boss).map(
    ({ id, key, content, link, reward }) => ({ id, type: key, para: content, linkId: link, reward }),
  );
