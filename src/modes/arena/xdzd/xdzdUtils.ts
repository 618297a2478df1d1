import { EXlsName, gd, gutil_char, gxls, sprintf } from '@/game';
import { contestTimes, lastStart, nextStart, NO_PERIOD, periodOf } from './xdzdRules';

/** What the tournament's screens read from its table. */
export const XdzdUtils = {
  getGuessParam: () => ({ odds: gxls.getter.getXdzdPara().xdzdGuessingNumber }),

  /** The coin's item id. */
  getGuessSpend: (): number => gxls.getter.getXdzdPara().xdzdGuessingRedPacketItem,

  getGueessSpendIcon: () => gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, XdzdUtils.getGuessSpend())?.icon ?? 0,

  /** For how many seconds of the bets the red packet lies there. */
  getRedPacketTime: (): number => gxls.getter.getXdzdPara().xdzdGuessingRedPacketTime,

  getXDZDTimes: (now = gd.sysTs) => contestTimes(now),
  getLastTime: (now = gd.sysTs): number => lastStart(now),
  getNextTime: (now = gd.sysTs): number => nextStart(now),

  getRoundDesc(finalNum?: number, round?: number): string {
    const period = periodOf(finalNum, round);
    if (period === NO_PERIOD) return gutil_char('PFXDZDDATING_10');
    if (!period) return sprintf(gutil_char<string[]>('PFXDZDDATING_9')[0] ?? '', round || 1);
    return gutil_char<string[]>('PFXDZDDATING_12')[period] ?? '';
  },
};
