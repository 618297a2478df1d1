/** The state of a task or reward: unfinished, claimable or claimed. */
export enum EReceiveStatus {
  UNFINISHED = 0,
  FINISHED = 1,
  RECEIVED = 2,
}

/** Outcome of a guess. */
export enum EResultStatus {
  WIN = 1,
  FAIL = 2,
}

export enum EStar {
  ONE_STAR = 1,
  TWO_STAR = 2,
  THREE_STAR = 3,
  FOUR_STAR = 4,
  FIVE_STAR = 5,
}

/** Whether an add-on grants attributes or a skill. */
export enum ESkillType {
  PASSIVE = 1,
  ACTIVE = 2,
}

/** Rewards of the spirit veins, and of help within the sect. */
export enum ETempRewardType {
  MOUNTAIN = 0,
  GUILD_HELP = 1,
}

export enum EShenQiAndLingBaoUnlockType {
  SHEN_QI = 1,
  LING_BAO = 2,
}

export enum ETriggerTimerType {
  WORLD_EVENT = 1,
}

/** Features that request their server group. */
export enum EFunId {
  SYMY = 1,
}

/** Cross-server features. */
export enum EKuaFuFunId {
  YFYK = 1,
  WAR = 2,
  LL = 3,
  CHAT = 4,
  XSRQ = 5,
  GUILD_BATTLE = 6,
  SYMY = 7,
  DXJRHD_QXCS_KF = 8,
  XKRQ_KF = 9,
  JZFY_KF = 10,
  WMZB = 11,
  XLDC = 12,
  JZJX = 13,
}

/** Counters behind the daily tasks of the mini-games. */
export enum MiniGameDailyTaskPoint {
  FIGHT_NUM = 9002,
  SCORE = 9003,
}

/** The kinds of rewards that a player can recover after days away. */
export enum EResFindBackType {
  SHEN_YOU = 1,
  XIU_WEI_DAN = 2,
}

/** Where a quiz question comes from. */
export enum QuestionType {
  SHI_JIE = 1,
  DA_YU_ZHI_SHUI = 2,
  SUI_SHEN_KONG_JIAN = 3,
}

/** Modes with rewards for the floors passed. */
export const PassRewardType = {
  XINMOCHALLENG: 'XinMoChallenge',
  LLCLIMBINGTOWER: 'LLClimbingTower',
} as const;
export type PassRewardType = (typeof PassRewardType)[keyof typeof PassRewardType];

export enum EGender {
  SECRET = 0,
  MALE = 1,
  FEMALE = 2,
}
