import type { ResponseOf } from '@/core/events/reply';

declare module '@/activities/activityTypes' {
  interface ActivityData {
    wmzb?: { infos?: WmzbPush };
  }
}

/** What a phase of the war is for. The three preparations share one state. */
export enum EWMZBState {
  NotOpen = 1,
  Review = 2,
  Prepare = 3,
  Fight1 = 4,
  Fight2 = 5,
  Fight3 = 6,
  Award = 7,
}

export enum EWMZBCityWarStage {
  Low = 1,
  Medium = 2,
  High = 3,
}

/** The rounds as `GROUP_DETAILS` counts them. */
export enum EWarGroupStatus {
  LOW_GROUP_Id = 0,
  MEDIUM_GROUP_Id = 1,
  HIGH_GROUP_Id = 2,
  GAME_OVER = 3,
}

/** The field of a city that holds its group in a stage. */
export enum EWarGroup {
  LOW_GROUP_Id = 'lowGroupId',
  MEDIUM_GROUP_Id = 'mediumGroupId',
  HIGH_GROUP_Id = 'highGroupId',
}

export enum EIsUpgrade {
  NO = 0,
  YES = 1,
}

/** The field of a city that tells whether it has risen to a stage. */
export enum EUpgrade {
  MEDIUM_STATE = 'mediumWar',
  HIGH_STATE = 'advancedWar',
}

/** The settlements: one after each of the first two rounds, and the final one. */
export enum EIsWindowStatus {
  LOW = 1,
  MEDIUM = 2,
  HIGH = 3,
}

/** What a push announces. */
export enum EPhaseStatus {
  REVIEW_OVER = 1,
  LOW_FIGHT_OVER = 2,
  MEDIUM_FIGHT_OVER = 3,
  /** The sects have their points for a round. */
  ADD_JF_OVER = 4,
}

/** The kinds of donations. */
export enum EPrepareWarType {
  LOWER = 101,
  HIGHER = 102,
}

export enum EWMZBSkillType {
  SingleSkill = 1,
  MultipleSkill = 2,
}

export enum EWMZBRecordType {
  Attack = 1,
  Defend = 2,
}

/** The id that stands for the beast in place of a city's. */
export const BEAST = -1;

export type WmzbData = ResponseOf<'activity.wmzbHandler.getCurrentInfo'>;
export type CityInfo = NonNullable<WmzbData['jmCityList']>[number];
export type Defender = NonNullable<CityInfo['list']>[number];

/** An attack that everybody in the group sees. */
export interface FightNotice {
  uid: string;
  name?: string;
  clothes?: number;
  gender?: number;
  sid?: number;
  /** The cities that were hit. */
  guardIds: number[];
  specialFight?: EWMZBSkillType;
}

/** The pushed part of the war's record. Cities and cells are merged by id; an empty list clears them. */
export interface WmzbPush extends Partial<WmzbData> {
  specialFight?: FightNotice;
}
