import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { daysBetween } from '@/core/time/days';
import type { Player } from './player';
import { isReached } from './points';

/** Whether the player meets a link's condition, and the server has reached the link's day, now or at another time. */
export function isLinkOpen(player: Player, link: number | undefined, ts = player.realm.now()): boolean {
  const { realm, sid } = player;
  const { point = 0, para = 0, openDay = 0 } = gxls.getter.getByIdAndName(EXlsName.LINK_TABLE, link) ?? {};
  return isReached(player, point, para) && daysBetween(realm.openTs(sid), ts) + 1 >= openDay;
}
