// The free gifts: the daily sign-in, the level rewards and the daily coins.
import { ActivityProto } from '@/activities/activityProto';
import { gxls } from '@/config/gxls';
import { getConfigByFilter, rowsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { EStatusCode } from '@/core/constants/statusCode';
import { type DailySign, FuLiProto } from '@/recharge/welfare/fuLiTypes';
import { doubleSignPoint, signedDays, signRewardsOf } from '@/recharge/welfare/welfareRules';
import { notifyNormal } from '../../activities/activities';
import { give } from '../../server/goods';
import {
  buyWithinLimit,
  claimedIds,
  claimOnce,
  claimReply,
  type LastingTally,
  type Tally,
  type Tries,
  triesOf,
  useTries,
} from '../../server/limits';
import type { Player } from '../../server/player';
import { isReached } from '../../server/points';
import { Refusal, refuse, system } from '../../server/system';
import { claimPrizes, type Prizes } from '../../social/prizes';

declare module '../../server/system' {
  interface PlayerRecord {
    /** The days signed in all cycles together, today included. */
    signedDays: number;
  }
}

const CYCLE_DAYS = 30;
const signs: Tries = { key: 'welfare.signs', per: 'day', free: 2 };
const levels: LastingTally = { key: 'welfare.levels', per: 'ever' };
const freeCoins: Tally = { key: 'welfare.freeCoins', per: 'day' };

const daysBeforeToday = (player: Player) => player.view.signedDays - Math.min(triesOf(player, signs).used, 1);
const cycleOf = (player: Player) => Math.floor(daysBeforeToday(player) / CYCLE_DAYS);
/** The boxes of so many signed days. The day after the last one begins a new cycle with boxes of its own. */
const boxes: Prizes = {
  layer: 'lyFLMain',
  until: (player) => signedDays(dailySignOf(player)) === CYCLE_DAYS,
  tally: (player) => ({ key: 'welfare.boxes', per: { round: cycleOf(player) } }),
  all: (player) =>
    rowsOf(EXlsName.ACC_SIGN).map(({ id, reward }) => ({
      id,
      isEarned: signedDays(dailySignOf(player)) >= id,
      goods: reward,
    })),
  unclaimed: 'mailed',
};

function dailySignOf(player: Player): DailySign {
  const cycles = getConfigByFilter(EXlsName.DAILY_SIGN, () => true);
  return {
    id: cycles[cycleOf(player) % cycles.length]?.id ?? 0,
    day: daysBeforeToday(player) % CYCLE_DAYS,
    signNum: triesOf(player, signs).used,
    accReceivedIds: claimedIds(player, boxes.tally(player)),
  };
}

export default system({
  start: ({ rich }) => ({ signedDays: rich ? 8 : 0 }),
  prizes: [boxes],

  normalRecords: {
    dailySign: dailySignOf,
    lvReward: (player) => claimedIds(player, levels),
    freeCoins: (player) => claimedIds(player, freeCoins),
  },

  routes: {
    [FuLiProto.DAILY_SIGN](player) {
      const sign = dailySignOf(player);
      if (sign.signNum === 1 && !isReached(player, doubleSignPoint(), 1)) return refuse(EStatusCode.CONDITION_NOT_MET);
      const refusal = useTries(player, signs);
      if (refusal) return refusal;
      if (!sign.signNum) player.data.signedDays++;
      give(player, signRewardsOf(sign).slice(sign.day, sign.day + 1));
      notifyNormal(player, 'dailySign');
      return {};
    },

    [FuLiProto.DAILY_SIGN_ACC_REWARD](player, { id = 0 }) {
      const claim = claimPrizes(player, boxes, [id]);
      if (claim instanceof Refusal) return claim;
      notifyNormal(player, 'dailySign');
      return {};
    },

    [FuLiProto.LV_REWARD](player) {
      const claimed = claimedIds(player, levels);
      const due = getConfigByFilter(
        EXlsName.LEVEL_REWARD,
        ({ id }) => id <= player.view.userInfo.lv && !claimed.includes(id),
      );
      if (!due.length) return refuse(EStatusCode.CONDITION_NOT_MET);
      const goods = new Map(due.map(({ id, reward }) => [id, reward]));
      return claimReply(
        claimOnce(player, levels, [...goods.keys()], (id) => ({ isEarned: true, goods: goods.get(id)! })),
        () => notifyNormal(player, 'lvReward'),
      );
    },

    [ActivityProto.GET_MIANFEI]: (player) => ({ status: claimedIds(player, freeCoins).length }),

    [ActivityProto.GET_MIANFEI_REWARD](player) {
      const goods = gxls.getter.getGlobalParamById('mianFeiReward') ?? [];
      const claim = buyWithinLimit(player, freeCoins, { id: 1, goods, price: [], limit: 1 });
      if (claim instanceof Refusal) return claim;
      notifyNormal(player, 'freeCoins');
      return { status: 1, reward: claim.reward.items };
    },
  },
});
