import { EPointCycleType, EPointKey } from '@/shell/points/pointKeys';
import { count, forget, pointsOf } from '../server/points';
import { system } from '../server/system';

export default system({
  start: () => ({ point: {} }),

  newDay(player, isNewWeek, isNewMonth) {
    const { DAILY, WEEKLY, MONTHLY } = EPointCycleType;
    const over = [DAILY, ...(isNewWeek ? [WEEKLY] : []), ...(isNewMonth ? [MONTHLY] : [])];
    forget(player, over);
    return { refreshPoint: pointsOf(player, over) };
  },

  dailyVisit: (player) => count(player, EPointKey.LOGIN_DAY),
});
