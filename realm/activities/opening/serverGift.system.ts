import { NormalActivityProto } from '@/activities/activityProto';
import { GIFT_ACTIVITY, stageOn } from '@/activities/opening/serverGift/serverGiftRules';
import { gxls } from '@/config/gxls';
import { rowsOf } from '@/config/lookups/tableRows';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EStatusCode } from '@/core/constants/statusCode';
import { daysBetween } from '@/core/time/days';
import { byServerDays } from '@/core/time/rounds';
import { EPointCycleType, EPointKey } from '@/shell/points/pointKeys';
import { calendarEvent } from '../../server/calendar';
import { addCount, claimedIds, claimReply, type Tally } from '../../server/limits';
import type { Player } from '../../server/player';
import { refuse, system } from '../../server/system';
import { claimPrizes, openPrizes, type Prizes, settlePrizes } from '../../social/prizes';
import { notifyNormal } from '../activities';

/** A gift's id is ten times its stage, plus 0 or 1. */
const claims: Tally = { key: 'serverGift', per: 'ever' };
/** The stages in which the player has been active enough for the second gift. */
const active: Tally = { key: 'serverGift.active', per: 'ever' };

const lastDay = () => gxls.getter.getActivityParam().serverGiftContinue ?? 0;
const isOver = ({ realm, sid }: Player) => realm.openDay(sid) > lastDay();
const stageOf = ({ realm, sid }: Player) => stageOn(realm.openDay(sid));

function goodsOfGift(id: number): Goods | undefined {
  const row = gxls.getter.getByIdAndName(EXlsName.SERVER_GIFT, Math.floor(id / 10));
  return (id % 10 ? row?.reward2 : row?.reward1)?.[0];
}

const isEarned = (player: Player, id: number) =>
  id % 10 === 0 || claimedIds(player, active).includes(Math.floor(id / 10));

/** The gifts since the player joined, up to the present stage. */
const gifts: Prizes = {
  layer: 'lyActivityNewServerGift',
  until: 'round',
  tally: () => claims,
  all(player) {
    const { realm, sid, view } = player;
    const firstDay = daysBetween(realm.openTs(sid), view.createTs) + 1;
    const stages = rowsOf(EXlsName.SERVER_GIFT).filter(
      ({ id }) => firstDay <= lastDay() && id >= stageOn(firstDay) && id <= stageOf(player),
    );
    return stages
      .flatMap(({ id }) => [10 * id, 10 * id + 1])
      .flatMap((id) => {
        const goods = goodsOfGift(id);
        return goods ? [{ id, isEarned: isEarned(player, id), goods: [goods] }] : [];
      });
  },
  unclaimed: 'mailed',
};

/** What was earned in earlier stages and not claimed. */
const leftovers = (player: Player) => openPrizes(player, gifts).filter(({ id }) => id < 10 * stageOf(player));

function claim(player: Player, ids: readonly number[]) {
  return claimReply(claimPrizes(player, gifts, ids), () => notifyNormal(player, 'serverGift'));
}

export default system({
  prizes: [gifts],
  events: {
    serverGift: calendarEvent({
      spanAt: (now, openTs) => byServerDays({ open: [1], over: [lastDay() + 1] })(now, openTs),
      end: { open: (on) => settlePrizes(on, gifts) },
    }),
  },

  normalRecords: {
    serverGift: (player) => {
      const stage = stageOf(player);
      const claimed = claimedIds(player, claims);
      return {
        id: stage,
        rewards: [claimed.includes(10 * stage), claimed.includes(10 * stage + 1)],
        remainingRewards: isOver(player)
          ? []
          : leftovers(player).flatMap(({ goods }) => goods.map(([id, num]) => ({ id, num }))),
      };
    },
  },

  onPoint(player, key) {
    if (key !== EPointKey.DAILY_TASK_ACTIVITY || isOver(player)) return;
    const value = player.view.point[gxls.getter.getPointType(key, EPointCycleType.DAILY)] ?? 0;
    const stage = stageOf(player);
    if (value >= GIFT_ACTIVITY && !claimedIds(player, active).includes(stage)) addCount(player, active, stage, 1);
  },

  routes: {
    [NormalActivityProto.GET_SERVER_GIFT_REWARD](player, { idx = 0 }) {
      if (isOver(player)) return refuse(EStatusCode.NOT_OPEN);
      return idx === 0 || idx === 1 ? claim(player, [10 * stageOf(player) + idx]) : refuse(EStatusCode.INVALID_PARAM);
    },

    [NormalActivityProto.GET_SERVER_GIFT_REMAINING](player) {
      if (isOver(player)) return refuse(EStatusCode.NOT_OPEN);
      const ids = leftovers(player).map(({ id }) => id);
      return ids.length ? claim(player, ids) : refuse(EStatusCode.ALREADY_RECEIVED);
    },
  },
});
