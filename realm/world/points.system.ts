import { EPointCycleType, EPointKey } from '@/shell/points/pointKeys';
import { count, forget, pointsOf } from '../server/points';
import { system } from '../server/system';

declare module '../server/system' {
  interface PlayerRecord {
    /** The month of the last daily reset, counted from the year 0. */
    month: number;
  }
}

const monthOf = (ts: number): number => 12 * new Date(ts).getFullYear() + new Date(ts).getMonth();

export default system({
  start: ({ createTs }) => ({ point: {}, month: monthOf(createTs) }),

  newDay(player, isNewWeek) {
    const { DAILY, WEEKLY, MONTHLY } = EPointCycleType;
    const month = monthOf(player.realm.now());
    const isNewMonth = month !== player.data.month;
    player.data.month = month;
    const over = [DAILY, ...(isNewWeek ? [WEEKLY] : []), ...(isNewMonth ? [MONTHLY] : [])];
    forget(player, over);
    return { refreshPoint: pointsOf(player, over) };
  },

  dailyVisit: (player) => count(player, EPointKey.LOGIN_DAY),
});
