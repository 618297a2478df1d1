import { energyRecovery, spinCost } from '@/world/compass/compassRules';
import { calendarEvent } from '../../server/calendar';
import { amountOf, give } from '../../server/goods';
import { system } from '../../server/system';

/** Each interval is a round of its own. At its end every player below the limit gets energy, online or not. */
const recoverJingLi = calendarEvent({
  spanAt(now) {
    const { everyMs } = energyRecovery();
    const round = Math.floor(now / everyMs);
    return { round, phase: 'resting', startTs: round * everyMs, endTs: (round + 1) * everyMs };
  },
  end: {
    resting({ realm, sid }) {
      const [energyId] = spinCost();
      const { amount, limit } = energyRecovery();
      for (const player of realm.playersOf(sid)) {
        const missing = limit - amountOf(player, energyId);
        if (missing > 0) give(player, [[energyId, Math.min(amount, missing)]]);
      }
    },
  },
});

export default system({
  events: { recoverJingLi },

  created({ data: { userInfo } }) {
    userInfo.jingLi ||= energyRecovery().limit;
  },
});
