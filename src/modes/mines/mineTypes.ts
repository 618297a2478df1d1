/** The links of the map and of the reports. */
export const MINES_LINK = 1055;
export const MINE_LOG_LINK = 1057;

/** What a kind of mine can carry for a day. */
export enum EYfykEventId {
  /** On Saturdays and Sundays all mines yield more. It is never drawn on a kind. */
  WEEKEND = 1,
  /** The kind's slot `hugeId` is a huge mine. */
  HUGE = 2,
  INCREASE = 3,
  /** The kind favours a sect, which its `ext` names. */
  JM = 4,
}

/** Who holds a slot. */
export enum EYfykMineStatus {
  NONE = 1,
  MONSTER = 2,
  PLAY = 3,
}

/** The player's state in the event. */
export enum YunFuYuKuangState {
  /** Nothing is known yet. */
  None,
  /** The mines are closed for the weekly count. */
  Settlement,
  Occupy,
  /** The own mine has gathered all that it holds. */
  OccupyMax,
  NoOccupy,
}

/** The kinds of log entries. They are rows of TXT_LOG. */
export const yfykLogIds = { GAIN: 60202, REVENGE: 60203 } as const;

/** Names a slot: its kind and its place in there. */
export interface SlotAddress {
  ksId: number;
  kcId: number;
}

/** The favoured sect of a kind, as `ext` of its event has it. */
export interface FavouredSect {
  id: number;
  icon: number;
  name: string;
}
