import { gxls } from '@/config/gxls';
import { EFriendRcvLoveStatus, type FriendEntry } from './friendTypes';

export const friendLimit = (name: 'friendNumMax' | 'friendApplyMax' | 'friendSendMax' | 'friendReceMax'): number =>
  gxls.getter.getGlobalParamById(name) ?? 0;

export const hasLoveWaiting = ({ rcvStatus }: FriendEntry): boolean => rcvStatus === EFriendRcvLoveStatus.RECEIVE;

/** Online friends come first, by power. The others follow by when they were last seen. */
export const inFriendOrder = (friends: readonly FriendEntry[]): FriendEntry[] =>
  friends.toSorted(
    ({ userInfo: a }, { userInfo: b }) =>
      Number(b.isOnline) - Number(a.isOnline) || (a.isOnline ? b.ce - a.ce : b.logoutTs - a.logoutTs),
  );
