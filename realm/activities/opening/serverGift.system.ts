import { NormalActivityProto } from '@/activities/activityProto';
import { GIFT_ACTIVITY, stageOn } from '@/activities/opening/serverGiftRules';
import { gxls } from '@/config/gxls';
import { rowsOf } from '@/config/lookups/tableRows';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';
import { EStatusCode } from '@/core/constants/statusCode';
import { daysBetween } from '@/core/time/days';
import { EPointCycleType, EPointKey } from '@/shell/points/pointKeys';
import { give } from '../../server/goods';
import { addCount, claimedIds, type Tally } from '../../server/limits';
import type { Player } from '../../server/player';
import { pointListeners } from '../../server/points';
import { refuse, system } from '../../server/system';
import { sendMail } from '../../social/mail.system';
import { normalRecords, notifyNormal } from '../activities';

/** A gift's id is ten times its stage, plus 0 or 1. */
const claims: Tally = { key: 'serverGift', per: 'ever' };
/** The stages in which the player has been active enough for the second gift. */
const active: Tally = { key: 'serverGift.active', per: 'ever' };

const isOver = ({ realm, sid }: Player) =>
  realm.openDay(sid) > (gxls.getter.getActivityParam().serverGiftContinue ?? 0);
const stageOf = ({ realm, sid }: Player) => stageOn(realm.openDay(sid));

function goodsOfGift(id: number): Goods | undefined {
  const row = gxls.getter.getByIdAndName(EXlsName.SERVER_GIFT, Math.floor(id / 10));
  return (id % 10 ? row?.reward2 : row?.reward1)?.[0];
}

const isEarned = (player: Player, id: number) =>
  id % 10 === 0 || claimedIds(player, active).includes(Math.floor(id / 10));

/** The gifts of earlier stages, after the last day of all stages, that the player has earned and not claimed. */
function leftovers(player: Player): number[] {
  const { realm, sid, view } = player;
  const firstDay = daysBetween(realm.openTs(sid), view.createTs) + 1;
  if (firstDay > (gxls.getter.getActivityParam().serverGiftContinue ?? 0)) return [];
  const joined = stageOn(firstDay);
  const claimed = claimedIds(player, claims);
  return rowsOf(EXlsName.SERVER_GIFT)
    .filter(({ id }) => id >= joined && (id < stageOf(player) || isOver(player)))
    .flatMap(({ id }) => [10 * id, 10 * id + 1])
    .filter((id) => goodsOfGift(id) && isEarned(player, id) && !claimed.includes(id));
}

normalRecords.serverGift = (player) => {
  const stage = stageOf(player);
  const claimed = claimedIds(player, claims);
  return {
    id: stage,
    rewards: [claimed.includes(10 * stage), claimed.includes(10 * stage + 1)],
    remainingRewards: isOver(player)
      ? []
      : leftovers(player).map((id) => {
          const [item, num] = goodsOfGift(id)!;
          return { id: item, num };
        }),
  };
};

pointListeners.push((player, key) => {
  if (key !== EPointKey.DAILY_TASK_ACTIVITY || isOver(player)) return;
  const value = player.view.point[gxls.getter.getPointType(key, EPointCycleType.DAILY)] ?? 0;
  const stage = stageOf(player);
  if (value >= GIFT_ACTIVITY && !claimedIds(player, active).includes(stage)) addCount(player, active, stage, 1);
});

function claim(player: Player, ids: readonly number[]) {
  for (const id of ids) addCount(player, claims, id, 1);
  const { items } = give(player, gxls.getter.addXlsGoods(ids.map((id) => goodsOfGift(id)!)));
  notifyNormal(player, 'serverGift');
  return { reward: items };
}

/** What was earned and never claimed follows by mail when the gifts end. */
function sendLeftovers(player: Player): void {
  const ids = isOver(player) ? leftovers(player) : [];
  if (!ids.length) return;
  for (const id of ids) addCount(player, claims, id, 1);
  sendMail(player, ELogId.MAIL_SERVER_GIFT, [], gxls.getter.addXlsGoods(ids.map((id) => goodsOfGift(id)!)));
}

export default system({
  newDay: sendLeftovers,

  routes: {
    [NormalActivityProto.GET_SERVER_GIFT_REWARD](player, { idx = 0 }) {
      if (isOver(player)) return refuse(EStatusCode.NOT_OPEN);
      const id = 10 * stageOf(player) + idx;
      if ((idx !== 0 && idx !== 1) || !goodsOfGift(id)) return refuse(EStatusCode.INVALID_PARAM);
      if (claimedIds(player, claims).includes(id)) return refuse(EStatusCode.ALREADY_RECEIVED);
      return isEarned(player, id) ? claim(player, [id]) : refuse(EStatusCode.CONDITION_NOT_MET);
    },

    [NormalActivityProto.GET_SERVER_GIFT_REMAINING](player) {
      if (isOver(player)) return refuse(EStatusCode.NOT_OPEN);
      const ids = leftovers(player);
      return ids.length ? claim(player, ids) : refuse(EStatusCode.ALREADY_RECEIVED);
    },
  },
});
