import type { Player } from '#realm/server/player';
import { gxls } from '@/config/gxls';
import { rowsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';

/** Marks every feature as announced, before the login. */
export function skipNotices({ data }: Player): void {
  data.userGlobal.funcOpen = Object.keys(gxls.getter.getConfigByName(EXlsName.FUNCTION_OPEN) ?? {}).map(Number);
}

/** Sets a player's level before the login, without the notices and guides of all that it opens. */
export function startAtLevel(player: Player, lv: number): void {
  skipNotices(player);
  player.data.userInfo.lv = lv;
  player.data.guide.trigger = rowsOf(EXlsName.TRIGGER_NODE).map(({ guide }) => guide);
}
