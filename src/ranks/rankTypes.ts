import type { Goods } from '@/config/tables';
import { ERankingType as Type } from '@/core/constants/rankings';
import type { Success } from '@/core/events/reply';
import type { RedPointName } from '@/shell/redPoints/redPointTreePlan';
import type { RankBlock } from '@/social/ranking/rankData';

export const SJRankingProto = {
  GET_RANKING: 'main.rankingHandler.getRanking',
  GET_JM_RANKING: 'main.rankingHandler.getJmRanking',
  GIVE_LIKE_RANKING: 'main.rankingHandler.giveLikeToRanking',
  GET_ACHIEVEMENTS: 'main.rankingHandler.getAchievements',
  RECEIVE_ACHIEVEMENT: 'main.rankingHandler.receiveAchievement',
  GET_JM_ALL_RANKING: 'jm.warHandler.getJmRankingData',
} as const;

export const SJRankingEvent = {
  GET_RANKING: 'main-rankingHandler-getRanking',
  GIVE_LIKE_RANKING: 'main-rankingHandler-giveLikeToRanking',
  GET_ACHIEVEMENTS: 'main-rankingHandler-getAchievements',
  RECEIVE_ACHIEVEMENT: 'main-rankingHandler-receiveAchievement',
  GET_JM_ALL_RANKING: 'jm.warHandler.getJmRankingData',
} as const;

/** A page of one or more rankings. A mode with a route of its own raises `GET_RANKING` with this shape too. */
export interface RankReply {
  body: { types?: number[]; start?: number; stop?: number };
  data: { data?: RankBlock[] };
}

/** A threshold of a ranking. Once somebody has reached it, every player of the server can claim its reward. */
export interface RankAchievementRow {
  id: number;
  type: Type;
  /** The score to reach. */
  para: number;
  txtDesc: number;
  reward: Goods[];
}

declare module '@/core/events/gameEvents' {
  interface GameEvents {
    [SJRankingEvent.GET_RANKING]: RankReply;
    [SJRankingEvent.GIVE_LIKE_RANKING]: Success<typeof SJRankingProto.GIVE_LIKE_RANKING>;
    [SJRankingEvent.GET_ACHIEVEMENTS]: void;
    [SJRankingEvent.RECEIVE_ACHIEVEMENT]: Success<typeof SJRankingProto.RECEIVE_ACHIEVEMENT>;
    [SJRankingEvent.GET_JM_ALL_RANKING]: Success<typeof SJRankingProto.GET_JM_ALL_RANKING>;
  }
}
declare module '@/config/tables' {
  interface Tables {
    rankAchievement: RankAchievementRow;
    /** The palaces of the display hall; `type` is the slot, from 1 to 5. */
    rankDisplay: { id: number; txtDesc: number; type: number };
  }
}

/** The two styles of the arena's podium. */
export enum ERankType {
  LLDC,
  PYRANK,
}

/** The rankings that list sects. A system adds its own. */
export const sectRankings = new Set([Type.XKRQ_JM, Type.XKRQ_JM_KF]);

export const campRankingTypes: readonly Type[] = [Type.WIND, Type.FIRE, Type.WATER, Type.SOIL];

/** The hall's progress rankings; -1 is an empty slot. */
export const rankingTypes: readonly (Type | -1)[] = [
  Type.MAIN_TASK,
  Type.CE,
  Type.LV,
  -1,
  Type.LL,
  Type.XIN_MO,
  Type.CAMP_TOWER,
  Type.BU_ZHOU_SHAN,
  Type.DYZS,
];
export const progressRankingTypes = rankingTypes.filter((type): type is Type => type > 0);

/** The rankings that have achievements. */
export const rewardRankingTypes: readonly Type[] = [
  ...progressRankingTypes.filter((type) => type !== Type.LL),
  ...campRankingTypes,
];

export const SJRankingRedPointName: Partial<Record<Type, RedPointName>> = {
  [Type.WIND]: 'lyDFMain_lySJRankingMain_cultivate_wind',
  [Type.FIRE]: 'lyDFMain_lySJRankingMain_cultivate_fire',
  [Type.WATER]: 'lyDFMain_lySJRankingMain_cultivate_water',
  [Type.SOIL]: 'lyDFMain_lySJRankingMain_cultivate_soil',
  [Type.MAIN_TASK]: 'lyDFMain_lySJRankingMain_progress_mainTask',
  [Type.CE]: 'lyDFMain_lySJRankingMain_progress_ce',
  [Type.CAMP_TOWER]: 'lyDFMain_lySJRankingMain_progress_campTower',
  [Type.XIN_MO]: 'lyDFMain_lySJRankingMain_progress_xinMo',
  [Type.LV]: 'lyDFMain_lySJRankingMain_progress_lv',
  [Type.BU_ZHOU_SHAN]: 'lyDFMain_lySJRankingMain_progress_buzhoushan',
  [Type.DYZS]: 'lyDFMain_lySJRankingMain_progress_dyzs',
};
