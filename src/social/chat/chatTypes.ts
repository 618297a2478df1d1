import type { Profile } from '@/net/proto/messages';
import type { PointCell } from '@/config/lookups/pointText';

/** The chat channels. Each system channel is shown inside the channel whose name it carries. */
export enum EChatType {
  ALL = 1,
  /** The sect. */
  JM = 2,
  SERVER = 3,
  /** Private messages. */
  USER = 4,
  SYS = 5,
  JM_SYS = 6,
  /** The cross-server group. */
  KF_SERVER = 7,
  /** The team in the abyss. */
  SYMY = 8,
  SERVER_SYS = 9,
  KF_SERVER_SYS = 10,
  /** The tournament. */
  XDZD = 11,
  /** The alliance war. */
  WMZB = 12,
}

/** A chat line that the server writes. */
export interface SystemLine {
  type: EChatType;
  /** The TXT_LOG row of its template. */
  id: number;
  params: string[];
  ts: number;
}

/** A line of a channel: a player's message if it has `userInfo`, and otherwise a system line. */
export interface ChatRecord extends Partial<SystemLine> {
  userInfo?: Profile;
  content?: string;
  /** The JSON list of the attached item ids, in the order of their markers in `content`. */
  ext?: string;
}

/** The system channel that is shown inside a channel. */
export const systemChannelOf: Partial<Record<EChatType, EChatType>> = {
  [EChatType.JM]: EChatType.JM_SYS,
  [EChatType.SERVER]: EChatType.SERVER_SYS,
  [EChatType.KF_SERVER]: EChatType.KF_SERVER_SYS,
};

/** The kinds of attachment. Only items and equipment can be picked. */
export enum EmojiType {
  EMOJI = 1,
  PROP = 2,
  EQUIP = 3,
  CARD = 4,
  FIGHTRECORD = 5,
}

/** Whether each tab's unread count adds to the red dot, until the player chooses otherwise. */
export const CHATSETTINGCHECKS: readonly boolean[] = [true, true, true, true, true];

declare module '@/config/tables' {
  interface GlobalParams {
    /** The level from which a channel can be read. */
    chatShowLvLimit: [chatType: number, level: number][];
    /** The seconds between two messages in the server channel. */
    chatCd: number;
    kuaFuChatUnlock: [cell: PointCell, target: number];
    /** The most private conversations. */
    friendChatMax: number;
  }
}
