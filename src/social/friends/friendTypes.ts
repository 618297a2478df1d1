import type { Profile } from '@/player/profile';

export enum EFriendRcvLoveStatus {
  NONE = 0,
  /** A gift waits to be received. */
  RECEIVE = 1,
  RECEIVED = 2,
}

/** The tabs of the two friends screens. */
export enum FriendType {
  MAIN,
  APPLY,
  ADD,
  DEL,
  BLACKLIST,
}

/** How the player stands with somebody. Only a stranger can be asked for friendship. */
export enum EAddState {
  SELF = -1,
  STRANGER = 0,
  APPLIED = 1,
  FRIEND = 2,
  BLACK = 3,
}

export interface FriendEntry {
  userInfo: Profile;
  /** Whether the player has given this friend today's gift. */
  isGiveLove?: boolean;
  rcvStatus?: EFriendRcvLoveStatus;
  /** The time of an application. */
  sqTs?: number;
}

export interface FriendData {
  normalList: FriendEntry[];
  /** Applications to the player, the latest first. */
  sqList: FriendEntry[];
  /** The uids of those who have not answered the player's application. */
  mySqList: string[];
  blackList: FriendEntry[];
  /** Today's gifts. */
  giveLoveNum: number;
  rcvLoveNum: number;
}

/** Lists and counts replace those of the record. */
export interface FriendPush extends Partial<FriendData> {
  /** New friends, and friends whose state has changed. */
  change?: FriendEntry[];
  sq?: FriendEntry[];
  /** The uids whose friendship or application has ended. */
  del?: string[];
  refuse?: { mySqList?: string[] };
}

export const noFriends = (): FriendData => ({
  normalList: [],
  sqList: [],
  mySqList: [],
  blackList: [],
  giveLoveNum: 0,
  rcvLoveNum: 0,
});

declare module '@/net/loginData' {
  interface Changes {
    friend: FriendPush;
  }
}
declare module '@/config/tables' {
  interface GlobalParams {
    friendNumMax: number;
    friendApplyMax: number;
    /** The most gifts that can be given and received on one day. */
    friendSendMax: number;
    friendReceMax: number;
    /** The friendship points in one gift. */
    friendLovePoints: number;
  }
}
