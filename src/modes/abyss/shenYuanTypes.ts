import type { main } from '@/net/proto/messages';

export { ESymyEventType } from '@/modes/trials/trialTypes';

/** The phase of the season, as the main screen shows it. */
export enum EShenYuanOpenState {
  /** Between two days of exploration. */
  WAIT = 0,
  /** Teams form. */
  TEAM = 1,
  /** The abyss can be explored. */
  START = 2,
  /** Between two seasons. */
  END = 3,
}

/** The two uses of the team dialog. */
export enum ETeamSettingType {
  CREATETEAM = 1,
  TEAMSETTING = 2,
}

/** The two looks of the explore button. */
export enum EExploreStatus {
  NORMAL = 0,
  EXPLORE = 1,
}

export type SymyTeam = main.symyHandler.SymyTeam;
export type SymyMember = main.symyHandler.SymyMember;
export type SymyApplication = main.symyHandler.SymyApplication;
export type SymyEnemy = main.symyHandler.SymyEnemy;
/** The event that the player has met. */
export type SymyEvent = main.symyHandler.SymyEvent;
/** An event for which a team-mate has asked help. */
export type SymyAssist = main.symyHandler.SymyAssist;

/** The player's state in the abyss. Pushes carry parts of it. */
export interface SymyRecord {
  /** The current or next season. */
  startTs?: number;
  endTs?: number;
  /** From 1. */
  curFloor?: number;
  stamina?: number;
  /** When the next point of stamina regenerates. */
  staminaRefreshTs?: number;
  /** The formation's hit points, which last from fight to fight from floor 3 on. */
  hp?: number;
  maxHp?: number;
  /** Chests held. */
  silverBox?: number;
  goldBox?: number;
  /** The gift offers that are open to the player. */
  liBao?: { expiredTs: number }[];
  /** How many spirits the player has, by SYMY_MO_LING id. */
  attrBag?: Record<number, number>;
  event?: SymyEvent;
  /** Teams founded in this season. */
  createTeam?: number;
  /** How often the player can still help others today. */
  assistCount?: number;
  /** How often each event has been finished in this season, by SYMY_EVENT id. */
  eventCounts?: Record<number, number>;
}

/** What the server pushes on its own route. */
export interface SymyPush {
  symy?: SymyRecord;
  /** An application to the player's team has arrived, or was withdrawn. */
  sq?: boolean;
  revoke?: boolean;
  /** The id of the team that has taken the player in. */
  join?: number;
  /** Somebody has joined the player's team, or has left it. */
  members?: boolean;
  /** The id of the player's former team. */
  dismiss?: number;
  /** A team-mate has asked for help, or somebody has beaten such an enemy. */
  assist?: SymyAssist;
}

declare module '@/modes/trials/trialTypes' {
  interface FuBenData {
    symy?: SymyRecord;
  }
}
