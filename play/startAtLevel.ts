import type { Player } from '#realm/server/player';
import { gxls } from '@/config/gxls';
import { rowsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';

/** Sets a player's level before the login, without the notices and guides of all that it opens. */
export function startAtLevel({ data }: Player, lv: number): void {
  data.userInfo.lv = lv;
  data.userGlobal.funcOpen = Object.keys(gxls.getter.getConfigByName(EXlsName.FUNCTION_OPEN) ?? {}).map(Number);
  data.guide.trigger = rowsOf(EXlsName.TRIGGER_NODE).map(({ guide }) => guide);
}
