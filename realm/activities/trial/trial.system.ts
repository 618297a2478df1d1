import { NormalActivityProto } from '@/activities/activityProto';
import { ESXSLTaskType } from '@/activities/normal/normalData';
import type { Turn } from '@/activities/tables/activityTurns';
import {
  isInBand,
  MOST_POINTS_AT_ONCE,
  pointsToGo,
  rewardOfTask,
  TRIAL_POINT,
  trialLevel,
} from '@/activities/trial/trialRules';
import { gxls } from '@/config/gxls';
import { goodsOf, rowsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { ERechargeType } from '@/core/constants/recharge';
import { EStatusCode } from '@/core/constants/statusCode';
import { addDays, daysBetween } from '@/core/time/days';
import { EPointCycleType } from '@/shell/points/pointKeys';
import type { TrialTaskRow } from '@/social/tasks/taskRows';
import { pointOf, taskRowsOf } from '@/social/tasks/taskRules';
import { ETaskType } from '@/social/tasks/taskTypes';
import { sell } from '../../recharge/products';
import { give, isCount, itemGivers, pay } from '../../server/goods';
import { addCount, claimedIds, claimOnce, countsOf, type Tally } from '../../server/limits';
import type { Player } from '../../server/player';
import { Refusal, refuse, system } from '../../server/system';
import { taskKinds } from '../../social/tasks/tasks.system';
import { activity, isOpenTo, normalRecords, notifyNormal, turnOf } from '../activities';
import { countInTurns, turnCounts, turnTally } from '../turnCounts';

const KEY = 'sxsl';
/** The tasks close two days before the turn ends, so that nobody has to claim the last level at midnight. */
const TASK_DAYS = 26;

const cycles = [
  { name: 'daily', type: ESXSLTaskType.DAILY, cycle: EPointCycleType.DAILY },
  { name: 'weekly', type: ESXSLTaskType.WEEKLY, cycle: EPointCycleType.WEEKLY },
  { name: 'monthly', type: ESXSLTaskType.MONTHLY, cycle: EPointCycleType.MONTHLY },
] as const;

const turn = (player: Player) => turnOf(player, KEY)!;
const tally = (player: Player, what: string, cycle = EPointCycleType.MONTHLY): Tally =>
  turnTally(`${KEY}.${what}`, turn(player), cycle, player.realm.now());

/** The single counts of a turn: the points, those bought among them, and whether the paid track is open. */
const total = (player: Player, what: 'points' | 'bought' | 'pact'): number =>
  countsOf(player, tally(player, what))[0] ?? 0;
const add = (player: Player, what: 'points' | 'bought' | 'pact', num: number) =>
  addCount(player, tally(player, what), 0, num);

const trialTasks = () => taskRowsOf(ETaskType.SXSL) as TrialTaskRow[];
const tasksEndTs = ({ startTs }: Turn) => addDays(startTs, TASK_DAYS);

/** The player's level when the present day, week or turn began. */
const levelAt = (player: Player, cycle: EPointCycleType) =>
  countsOf(player, tally(player, 'lv', cycle))[0] ?? player.view.userInfo.lv;

function noteLevels(player: Player): void {
  for (const { cycle } of cycles) {
    const levels = tally(player, 'lv', cycle);
    if (!countsOf(player, levels)[0]) addCount(player, levels, 0, player.view.userInfo.lv);
  }
}

normalRecords.sxsl = (player) => ({
  ...Object.fromEntries(
    cycles.map(({ name, cycle }) => [
      name,
      {
        keyValue: {
          ...Object.fromEntries(trialTasks().map((task) => [pointOf(task), 0])),
          ...turnCounts(player, KEY, cycle),
        },
        receivedIds: claimedIds(player, tally(player, 'tasks', cycle)),
        curLv: levelAt(player, cycle),
      },
    ]),
  ),
  jf: total(player, 'points'),
  buyCount: total(player, 'bought'),
  payed: total(player, 'pact') > 0,
  freeIds: claimedIds(player, tally(player, 'free')),
  payedIds: claimedIds(player, tally(player, 'paid')),
});

countInTurns(KEY, () => trialTasks().map(pointOf));
// They are claimed on the trial's own route.
taskKinds[ETaskType.SXSL] = { isEarned: () => false };

itemGivers[TRIAL_POINT] = (player, id, num) => {
  add(player, 'points', num);
  notifyNormal(player, KEY);
  return { items: [{ id, num }] };
};

sell({
  type: ERechargeType.SXSL,
  offer: (player, { row }) => (isOpenTo(player, KEY) ? goodsOf(row.reward) : refuse(EStatusCode.SALE_CLOSED)),
  deliver(player) {
    add(player, 'pact', 1);
    notifyNormal(player, KEY);
  },
  roundOf: (player) => turn(player).round,
});

export default system({
  created(player) {
    noteLevels(player);
    if (player.view.rich) add(player, 'points', 1240);
  },
  newDay: noteLevels,

  events: {
    [KEY]: activity(KEY, {
      rotateInfo(player, { id, startTs, endTs }) {
        const today = daysBetween(startTs, player.realm.now());
        const monthlyEndTs = tasksEndTs(turn(player));
        const until = (days: number) => Math.min(monthlyEndTs, addDays(startTs, days));
        return {
          sxsl: {
            id,
            startTs,
            endTs,
            monthlyEndTs,
            dailyEndTs: until(today + 1),
            weeklyEndTs: until(7 * Math.floor(today / 7) + 7),
          },
        };
      },
    }),
  },

  routes: {
    [NormalActivityProto.SXSL_RECEIVE_TASK](player, { ids = [] }) {
      if (!isOpenTo(player, KEY) || player.realm.now() >= tasksEndTs(turn(player))) return refuse(EStatusCode.NOT_OPEN);
      const rows = trialTasks().filter(({ id }) => ids.includes(id));
      const cycle = cycles.find(({ type }) => rows[0]?.taskType === type);
      // Each cycle has its own claims, so a request names tasks of one.
      if (!cycle || rows.some(({ taskType }) => taskType !== cycle.type)) return refuse(EStatusCode.INVALID_PARAM);
      const counts = turnCounts(player, KEY, cycle.cycle);
      const lv = levelAt(player, cycle.cycle);
      const result = claimOnce(player, tally(player, 'tasks', cycle.cycle), ids, (id) => {
        const row = rows.find((each) => each.id === id);
        return (
          row && {
            isEarned: isInBand(row, lv) && (counts[pointOf(row)] ?? 0) >= row.para,
            goods: rewardOfTask(row),
          }
        );
      });
      return result instanceof Refusal ? result : { reward: result.reward.items };
    },

    [NormalActivityProto.SXSL_RECEIVE_REWARD](player, { ids = [] }) {
      if (!isOpenTo(player, KEY)) return refuse(EStatusCode.NOT_OPEN);
      const rows = rowsOf(EXlsName.SXSL_REWARD).filter(({ id }) => ids.includes(id));
      if (!rows.length || rows.length < ids.length) return refuse(EStatusCode.INVALID_PARAM);
      const level = trialLevel(total(player, 'points'));
      if (rows.some(({ para }) => level < trialLevel(para))) return refuse(EStatusCode.CONDITION_NOT_MET);
      const open = (what: 'free' | 'paid') => {
        const claimed = claimedIds(player, tally(player, what));
        return rows.filter(({ id }) => !claimed.includes(id));
      };
      const free = open('free');
      const paid = total(player, 'pact') ? open('paid') : [];
      if (!free.length && !paid.length) return refuse(EStatusCode.ALREADY_RECEIVED);
      for (const { id } of free) addCount(player, tally(player, 'free'), id, 1);
      for (const { id } of paid) addCount(player, tally(player, 'paid'), id, 1);
      const goods = [
        ...free.flatMap(({ commonReward }) => goodsOf(commonReward)),
        ...paid.flatMap(({ payReward }) => goodsOf(payReward)),
      ];
      const { items } = give(player, gxls.getter.addXlsGoods(goods));
      notifyNormal(player, KEY);
      return { reward: items };
    },

    [NormalActivityProto.SXSL_BUY_JF](player, { num }) {
      if (!isOpenTo(player, KEY)) return refuse(EStatusCode.NOT_OPEN);
      const { sxslBuyItem, sxslBuyItemLimit } = gxls.getter.getSxslPara();
      if (!isCount(num, MOST_POINTS_AT_ONCE)) return refuse(EStatusCode.INVALID_PARAM);
      if (num > Math.min(pointsToGo(total(player, 'points')), sxslBuyItemLimit - total(player, 'bought')))
        return refuse(EStatusCode.NO_TIMES_LEFT);
      const refusal = pay(player, gxls.getter.arrayMultiplyByTimes(sxslBuyItem, num));
      if (refusal) return refusal;
      add(player, 'bought', num);
      give(player, [[TRIAL_POINT, num]]);
    },
  },
});
