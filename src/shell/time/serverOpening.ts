import { EMgr, getServerOpenDay, gmgr, gui } from '@/game';

/** When the player's server opened. */
export const serverOpenTs = (): number => gmgr.get(EMgr.ACCOUNT)?.openTs ?? 0;

/** Whether the player's server has reached a day, its first being day 1. `showTip` tells the player if it hasn't. */
export function isOpenDayEnough(day: number, showTip = false): boolean {
  if (getServerOpenDay(serverOpenTs()) >= day) return true;
  if (showTip) gui.tidTip('sameless_132', day);
  return false;
}
