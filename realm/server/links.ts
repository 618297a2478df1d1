import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import type { Player } from './player';
import { isReached } from './points';

/** Whether the player meets a link's condition, and the server has reached the link's day. */
export function isLinkOpen(player: Player, link: number | undefined): boolean {
  const { point = 0, para = 0, openDay = 0 } = gxls.getter.getByIdAndName(EXlsName.LINK_TABLE, link) ?? {};
  return isReached(player, point, para) && player.realm.openDay(player.sid) >= openDay;
}
