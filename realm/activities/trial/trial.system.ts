import { NormalActivityProto } from '@/activities/activityProto';
import { ESXSLTaskType } from '@/activities/normal/normalData';
import { type Turn, turnRowOf } from '@/activities/tables/activityTurns';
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
import { inRotation, type Schedule } from '@/core/time/rounds';
import { EPointCycleType } from '@/shell/points/pointKeys';
import type { TrialTaskRow } from '@/social/tasks/taskRows';
import { pointOf, taskRowsOf } from '@/social/tasks/taskRules';
import { ETaskType } from '@/social/tasks/taskTypes';
import { calendarEvent } from '../../server/calendar';
import { give, isCount, itemGivers, pay } from '../../server/goods';
import { addTo, claimedIds, claimReply, type Tally, totalOf } from '../../server/limits';
import type { Player } from '../../server/player';
import { refuse, system } from '../../server/system';
import { claimPrizes, claimTiers, type Prizes, settlePrizes } from '../../social/prizes';
import { taskKinds } from '../../social/tasks/tasks.system';
import { activity, isOpenTo, notifyNormal, turnOf } from '../activities';
import { countInTurns, turnCounts } from '../turnCounts';
import { turnTally } from '../turnTallies';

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
const total = (player: Player, what: 'points' | 'bought' | 'pact'): number => totalOf(player, tally(player, what));
const add = (player: Player, what: 'points' | 'bought' | 'pact', num: number) =>
  addTo(player, tally(player, what), num);

const trialTasks = () => taskRowsOf(ETaskType.SXSL) as TrialTaskRow[];
const tasksEndTs = ({ startTs }: Turn) => addDays(startTs, TASK_DAYS);
const isTaskTime = (player: Player) => player.realm.now() < tasksEndTs(turn(player));

/** The player's level when the present day, week or turn began. */
const levelAt = (player: Player, cycle: EPointCycleType) =>
  totalOf(player, tally(player, 'lv', cycle)) || player.view.userInfo.lv;

function noteLevels(player: Player): void {
  for (const { cycle } of cycles) {
    const levels = tally(player, 'lv', cycle);
    if (!totalOf(player, levels)) addTo(player, levels, player.view.userInfo.lv);
  }
}

/** The tasks of a cycle. What they pay is added without a letter, so that its points still count for the turn. */
const tasksOf = (type: ESXSLTaskType, until: Prizes['until']): Prizes => {
  const { cycle } = cycles.find((each) => each.type === type)!;
  return {
    layer: 'lyActivitySXSL',
    until,
    tally: (player) => tally(player, 'tasks', cycle),
    all(player) {
      const rows = isTaskTime(player) ? trialTasks().filter(({ taskType }) => taskType === type) : [];
      const [counts, lv] = [turnCounts(player, KEY, cycle), levelAt(player, cycle)];
      return rows.map((row) => ({
        id: row.id,
        isEarned: isInBand(row, lv) && (counts[pointOf(row)] ?? 0) >= row.para,
        goods: rewardOfTask(row),
      }));
    },
    unclaimed: 'given',
  };
};
const { DAILY, WEEKLY, MONTHLY } = ESXSLTaskType;
const daily = tasksOf(DAILY, 'day');
const weekly = tasksOf(WEEKLY, 'round');
const monthly = tasksOf(MONTHLY, 'round');
const tasks = new Map<number | undefined, Prizes>([
  [DAILY, daily],
  [WEEKLY, weekly],
  [MONTHLY, monthly],
]);

/** The weeks of a turn. The last one ends with the tasks. */
const weeks: Schedule<'first' | 'second' | 'third' | 'last' | 'rest'> = (now, openTs) => {
  const { every, firstDay } = turnRowOf(KEY)!;
  const phases = { first: [1], second: [8], third: [15], last: [22], rest: [TASK_DAYS + 1] } as const;
  return inRotation({ days: Number(every), firstDay }, phases)(now, openTs);
};

/** A level's reward for everybody, and for those who have made the pact. */
const trackOf = (what: 'free' | 'paid'): Prizes => ({
  layer: 'lyActivitySXSL',
  until: { activity: KEY },
  tally: (player) => tally(player, what),
  all(player) {
    const level = trialLevel(total(player, 'points'));
    const isOpen = what === 'free' || total(player, 'pact') > 0;
    return rowsOf(EXlsName.SXSL_REWARD).map(({ id, para, commonReward, payReward }) => ({
      id,
      isEarned: isOpen && level >= trialLevel(para),
      goods: goodsOf(what === 'free' ? commonReward : payReward),
    }));
  },
  unclaimed: 'mailed',
});
const tracks = [trackOf('free'), trackOf('paid')];

countInTurns(KEY, () => trialTasks().map(pointOf));
// They are claimed on the trial's own route.
taskKinds[ETaskType.SXSL] = { isEarned: () => false };

itemGivers[TRIAL_POINT] = (player, id, num) => {
  add(player, 'points', num);
  notifyNormal(player, KEY);
  return { items: [{ id, num }] };
};

export default system({
  created(player) {
    noteLevels(player);
    if (player.view.rich) add(player, 'points', 1240);
  },
  newDay: noteLevels,
  prizes: [daily, weekly, monthly, ...tracks],

  events: {
    sxslWeeks: calendarEvent({
      spanAt: weeks,
      end: {
        first: (on) => settlePrizes(on, weekly),
        second: (on) => settlePrizes(on, weekly),
        third: (on) => settlePrizes(on, weekly),
        last: (on) => settlePrizes(on, weekly, monthly),
      },
    }),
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

  normalRecords: {
    sxsl: (player) => ({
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
    }),
  },

  products: {
    [ERechargeType.SXSL]: {
      offer: (player, { row }) => (isOpenTo(player, KEY) ? goodsOf(row.reward) : refuse(EStatusCode.SALE_CLOSED)),
      deliver(player) {
        add(player, 'pact', 1);
        notifyNormal(player, KEY);
      },
      roundOf: (player) => turn(player).round,
    },
  },

  routes: {
    [NormalActivityProto.SXSL_RECEIVE_TASK](player, { ids = [] }) {
      if (!isOpenTo(player, KEY) || !isTaskTime(player)) return refuse(EStatusCode.NOT_OPEN);
      // Each cycle has its own claims, so a request names tasks of one.
      const due = tasks.get(trialTasks().find(({ id }) => ids.includes(id))?.taskType);
      if (!due) return refuse(EStatusCode.INVALID_PARAM);
      return claimReply(claimPrizes(player, due, ids), () => notifyNormal(player, KEY));
    },

    [NormalActivityProto.SXSL_RECEIVE_REWARD](player, { ids = [] }) {
      if (!isOpenTo(player, KEY)) return refuse(EStatusCode.NOT_OPEN);
      return claimReply(claimTiers(player, tracks, ids), () => notifyNormal(player, KEY));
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
