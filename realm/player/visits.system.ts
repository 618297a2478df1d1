import { HOUR_MS, MINUTE_MS } from '@/core/time/days';
import type { Player } from '../server/player';
import { system } from '../server/system';

declare module '../server/system' {
  interface PlayerRecord {
    visits: {
      /** Time spent online up to `lastTs`. */
      onlineMs: number;
      /** When the player was last known to be online: now, to a minute, or else the logout. */
      lastTs: number;
    };
  }
}

/** Time spent online, including the visit under way. */
export function onlineMsOf({ uid, realm, view: { visits } }: Player): number {
  return visits.onlineMs + (realm.isOnline(uid) ? realm.now() - visits.lastTs : 0);
}

/** Adds the time since `lastTs` to the time online. */
function addOnlineTime({ data, realm }: Player): void {
  const { onlineMs, lastTs } = data.visits;
  data.visits = { onlineMs: onlineMs + realm.now() - lastTs, lastTs: realm.now() };
}

export default system({
  start: ({ rich, createTs }) => ({ visits: { onlineMs: rich ? HOUR_MS : 0, lastTs: createTs } }),

  login(player) {
    // The player is online already if this login takes the place of another connection.
    const onlineMs = onlineMsOf(player);
    player.data.visits = { onlineMs, lastTs: player.realm.now() };
    return { userInfo: { ...player.view.userInfo, onlineMs } };
  },

  // A realm that is stopped while somebody plays sees no logout.
  visit(player) {
    const { realm, uid, view } = player;
    if (realm.isOnline(uid) && realm.now() - view.visits.lastTs >= MINUTE_MS) addOnlineTime(player);
  },

  logout: addOnlineTime,
});
