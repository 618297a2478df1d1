import { gnet, gui, gutil_char } from '@/game';
import { FriendProto } from '@/social/friends/friendEvents';
import { friendMgr } from '@/social/friends/friendMgr';
import type { FriendEntry } from '@/social/friends/friendTypes';

/** The states of the block button and the friend button for a player, as `fill` takes them. */
export function friendButtons(uid: string) {
  const { normalList = [], blackList = [], mySqList = [] } = friendMgr.getFriendData() ?? {};
  const isListed = (list: readonly FriendEntry[]) => list.some(({ userInfo }) => userInfo.uid === uid);
  const [isFriend, isBlocked, isPending] = [isListed(normalList), isListed(blackList), mySqList.includes(uid)];
  const uids = [uid];

  function toggleBlock(): void {
    if (isBlocked) gnet.send(FriendProto.DELETE_BLACK, { uids });
    else gui.confirm(gutil_char('LYFRIENDSMAIN_33'), () => gnet.send(FriendProto.ADD_TO_BLACK, { uids }));
  }

  function toggleFriend(): void {
    if (isBlocked) gui.tidTip('LYFRIENDSMAIN_29');
    else if (isFriend)
      gui.confirm(gutil_char('LYFRIENDSMAIN_30'), () => gnet.send(FriendProto.DELETE_FRIEND, { uids }));
    else if (isPending) gui.tidTip('LYFRIENDSMAIN_32');
    else gnet.send(FriendProto.APPLY_FOR_FRIEND, { uid });
  }

  return {
    btnBlack: {
      text: isBlocked ? gutil_char('LYFRIENDSMAIN_31') : gutil_char<string[]>('LYSETTINGUSER_9')[1],
      grey: isBlocked,
      click: toggleBlock,
    },
    btnFriend: {
      text: gutil_char<string[]>('LYFRIENDSMAIN_0')[isFriend ? 2 : 1],
      grey: isPending,
      click: toggleFriend,
    },
  };
}
