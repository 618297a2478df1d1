import { eventDispatcher, getNumById, type PendingRequest, showRewardsByLY } from '@/game';
import type { Listener } from '@/core/events/eventDispatcher';
import { userMgr } from '@/player/userMgr';
import { AccountEvent } from '@/startup/account/accountEvents';

/**
 * Names the goods that a request has paid although its reply was lost: what the player has gained of the given items by
 * then or, if the connection was lost, by the next login.
 */
export function nameLostGoods(request: PendingRequest, items: Iterable<number>): void {
  const { uid } = userMgr;
  const before = new Map([...items].map((id) => [id, getNumById(id)]));
  const show = (): boolean => {
    const gained = [...before].map(([id, held]) => ({ id, num: getNumById(id) - held })).filter(({ num }) => num > 0);
    if (uid === userMgr.uid) showRewardsByLY(gained);
    return gained.length > 0;
  };
  const afterLogin: Listener = {
    events: [],
    onEvents() {
      eventDispatcher.remove(afterLogin, AccountEvent.LOGIN);
      show();
    },
  };
  request.onEnd(
    () => {},
    (rc) => {
      if (rc === undefined && !show()) eventDispatcher.addListener(AccountEvent.LOGIN, afterLogin);
    },
  );
}
