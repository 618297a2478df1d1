import type { MagicEntry, MagicRecord } from '@/battle/attributes/growthOptions';
import type { jm } from '@/net/proto/messages';
import type { WarPush } from './war/warTypes';

declare module '@/net/loginData' {
  interface Changes {
    jm: SectPush;
  }
}

/** Who may join a sect. */
export enum EJmSqStatus {
  FREE = 0,
  SHEN_HE = 1,
  FORBID = 2,
}

/** A member's position: a lower number is a higher rank, and 0 means that the player is in no sect. */
export enum EJmZhiWeiId {
  MENG_ZHU = 1,
  FU_MENG_ZHU = 2,
  HU_FA = 3,
  MEMBER = 4,
}

export enum EHongBaoStatus {
  /** Earned, and waiting for its owner to hand it out. */
  WAIT = 1,
  /** Handed out, and this player can take a share. */
  RECEIVED = 2,
  FINISH = 3,
}

/** The line in the sect's system channel that calls the members to the boss. */
export const ZMDCMusterChatId = 50009;
/** The sect war's last round. */
export const ZMWarLastRound = 7;

/** A sect, as lists and cards show it. */
export type SectDetail = jm.jmHandler.JmDetail;
export type SectMember = jm.jmHandler.JmMemberInfo;
export type SectApplication = jm.jmHandler.JmSqInfo;
export type SectPoints = jm.jmHandler.JmPoint;
export type SectAssist = jm.jmHandler.JmAssist;
export type SectWar = jm.jmHandler.JmWar;
export type SectBargain = jm.bargainHandler.Bargain;
export type HongBao = jm.hongBaoHandler.HongBao;

/** A sect magic: the level that it works towards, the steps done in that level, and its resets. */
export interface SectMagicEntry extends MagicEntry {
  resetNum?: number;
}
export type SectMagic = Partial<Record<keyof MagicRecord, SectMagicEntry>>;

/** The player's own standing in the sect. */
export type SectSelf = Omit<jm.jmHandler.JmSelfInfo, 'magic'> & { magic?: SectMagic };

/** The data set of a login or a founding. */
export type SectData = jm.jmHandler.getInfoRsp;

/** What the server pushes when something in the sect has changed: any part of these. */
export interface SectPush {
  selfDetail?: Partial<Omit<SectSelf, 'hongBao'>> & { hongBao?: HongBaoPush };
  jmDetail?: SectDetail;
  /** New applications only. */
  sqList?: SectApplication[];
  /** The applicants who no longer wait: somebody has answered them, or they have gone elsewhere. */
  answered?: string[];
  jmPoint?: SectPoints;
  war?: Omit<Partial<SectWar>, 'warns'> & WarPush;
  /** One member's bargain. */
  bargain?: SectBargain;
}

/** `list` holds the packets that have changed. */
export type HongBaoPush = jm.jmHandler.JmHongBao & { list?: HongBao[] };
