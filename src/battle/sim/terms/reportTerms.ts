/** The kinds of report record. */
export enum EFightDetailType {
  ATTACK = 'attack',
  TREAT = 'treat',
  BUFF_INIT = 'buff_init',
  BUFF_OFF = 'buff_off',
  COUNT_DECR = 'count_decr',
  MP = 'mp',
  HP = 'hp',
  NONE_ACT = 'none_act',
  REVIVAL = 'revival',
  DUEL = 'duel',
  NONE_TARGET = 'none_target',
}

/** Outcomes that stand in `value` where a change of hit points would; real damage is negative. */
export enum EAttackValue {
  NON_TREAT = -1, // cannot be healed
  NONE = 0,
  MISSED = 1,
  NON_HARM = 2, // immune
  KILL = 3,
  CRITICAL = 4, // in `extType` only
  REVIVAL = 5, // in `extType` only
}

export interface ReportTarget {
  id: number;
  isSelf: boolean;
  value: number;
  /** Hit points after the change. */
  finalValue?: number;
  isCritical?: boolean;
  extType: EAttackValue[];
  /** Rage entries: shown as a floating text. */
  performance?: boolean;
}

/** One event of the battle, with the events that it caused. */
export interface ReportRecord {
  /** Row id of the skill or buff; -1 without one. */
  id: number;
  /** The skill or buff itself, unique in the battle; -1 without one. */
  uniqueId: number;
  /** The unit that wrote it; -1 is the role. */
  selfId: number;
  isSelf: boolean;
  type: EFightDetailType;
  targets: ReportTarget[];
  subDetails: ReportRecord[];
  /** The record's chronological index, which the nesting would otherwise hide. */
  order?: number;
}
