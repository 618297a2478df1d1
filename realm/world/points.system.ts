import { EPointCycleType, EPointKey } from '@/shell/points/pointKeys';
import { count, forget, pointsOf } from '../server/points';
import { system } from '../server/system';

declare module '../server/system' {
  interface PlayerRecord {
    /** The month of the last daily reset; 0 is January. */
    month: number;
  }
}

export default system({
  start: ({ createTs }) => ({ point: {}, month: new Date(createTs).getMonth() }),

  newDay(player, isNewWeek) {
    const { DAILY, WEEKLY, MONTHLY } = EPointCycleType;
    const month = new Date(player.realm.now()).getMonth();
    const isNewMonth = month !== player.data.month;
    player.data.month = month;
    const over = [DAILY, ...(isNewWeek ? [WEEKLY] : []), ...(isNewMonth ? [MONTHLY] : [])];
    forget(player, over);
    return { refreshPoint: pointsOf(player, over) };
  },

  dailyVisit: (player) => count(player, EPointKey.LOGIN_DAY),
});
