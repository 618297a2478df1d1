import type { EventsOf } from '@/core/events/gameEvents';
import type { ResponseOf } from '@/core/events/reply';
import { replyEvents, type ReplyEventsOf } from '@/core/events/replyEvents';

export const GuildFightProto = {
  GET_INTO: 'activity.guildBattleHandler.getInfo',
  MATCH: 'activity.guildBattleHandler.match',
  BUY_BUFF: 'activity.guildBattleHandler.buyBuff',
  RECEIVE_TASK: 'activity.guildBattleHandler.receiveTask',
  CHALLENGE: 'activity.guildBattleHandler.challenge',
  SWEEP: 'activity.guildBattleHandler.sweep',
} as const;

const ownEvents = {
  /** The server has changed the player's record. */
  REFRESH_BATTLE: 'guild-battle-refresh-battle',
  /** A battle or the result screen has closed. */
  REFRESH_BATTLE_FIGHT: 'guild-battle-refresh-battle-fight',
  /** No opponent is left. */
  FIGHT_FINSH_TIP: 'guild-battle-fight-finish-tip',
} as const;

export const GuildFightEvent = { ...replyEvents(GuildFightProto), ...ownEvents };

/** What a battle, a sweep or a whole run has brought. */
export interface DuelOutcome {
  /** The score of this battle, and that of the run after it. */
  jf?: number;
  getScore?: number;
  enemies?: DuelEnemy[];
  killCount?: number;
  rewards?: { id?: number; num?: number }[];
  /** What the other sect has lost. */
  loseScore?: number;
}

export type DuelInfo = ResponseOf<typeof GuildFightProto.GET_INTO>;
export type DuelSect = NonNullable<DuelInfo['info']>;
export type DuelEnemy = NonNullable<DuelInfo['enemies']>[number];
export type DuelNotice = NonNullable<DuelInfo['notices']>[number];
export type DuelLog = NonNullable<DuelInfo['logs']>[number];

declare module '@/core/events/gameEvents' {
  interface GameEvents
    extends EventsOf<typeof ownEvents>, ReplyEventsOf<Omit<typeof GuildFightProto, 'MATCH' | 'BUY_BUFF' | 'SWEEP'>> {
    /** The index of the buff. */
    [GuildFightEvent.BUY_BUFF]: number;
    [GuildFightEvent.SWEEP]: DuelOutcome;
    /** Refusals too, with their result code. */
    [GuildFightEvent.MATCH]:
      | { type: true; data: ResponseOf<typeof GuildFightProto.MATCH> }
      | { type: false; data: number };
    [ownEvents.FIGHT_FINSH_TIP]: { over: boolean; data: DuelOutcome };
  }
}

/** The folders of skeletons that more than one system looks up. */
export const ESpineUrl = {
  EVIL: 'spine/evil/',
  MONSTER: 'spine/monster/',
  FAXIANG: 'spine/faxiang/',
  PET: 'spine/monster/',
} as const;

export const QILING_COLORS = ['', '', 'img92b', 'img92c', 'img92d', 'img92e', 'img92f'] as const;
export const colors1 = [
  '#ebeee6', '#63e172', '#78bbff', '#d37fff', '#ff985e', '#ff7858', '#f4d051', '#67eef3', '#c0fbff',
] as const; // prettier-ignore
