import { EMgr, gd, gmgr, gutil_char, sprintf_g } from '@/game';
import { isCrossServerAt } from '../bossRules';

/** A time on the local clock, as "HH:mm". */
export const clockOf = (ts: number): string => new Date(ts).toTimeString().slice(0, 5);

export const isCrossServerNow = (day: number | undefined): boolean =>
  isCrossServerAt(gd.sysTs, gmgr.get(EMgr.ACCOUNT).openTs, day);

export const crossServerNote = (isCrossServer: boolean, day: number | undefined): string =>
  isCrossServer ? gutil_char('LYACTIVITYXKRQ_1') : sprintf_g('LYACTIVITYXKRQ_0', day);
