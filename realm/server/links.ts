import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { type LinkId, linkIdOf } from '@/shell/links/linkNames';
import type { Player } from './player';
import { isReached } from './points';

/** Whether the player meets a link's condition, and the server has reached the link's day. */
export function isLinkOpen(player: Player, link: LinkId | undefined): boolean {
  const { getter } = gxls;
  const id =
    typeof link === 'string' ? linkIdOf(link, (name) => getter.getByIdAndName(EXlsName.GLOBAL_LAYER, name)) : link;
  const { point = 0, para = 0, openDay = 0 } = getter.getByIdAndName(EXlsName.LINK_TABLE, id) ?? {};
  return isReached(player, point, para) && player.realm.openDay(player.sid) >= openDay;
}
