/** Tasks of template activities: those that the player claims, and those that complete by themselves. */
import { ETemplateSubActivity, type TemplatePointTaskRow } from '@/activities/tables/activityRows';
import { turnRowOf } from '@/activities/tables/activityTurns';
import type { TemplateParts } from '@/activities/template/templateTypes';
import { pointTasksIn } from '@/activities/template/templateRules';
import { gxls } from '@/config/gxls';
import { goodsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import type { ETemplateActivityId } from '@/core/constants/activities';
import { EStatusCode } from '@/core/constants/statusCode';
import type { RewardItem } from '@/net/proto/messages';
import { EPointCycleType, EPointKey } from '@/shell/points/pointKeys';
import { purchasesOf } from '../../recharge/orders.system';
import { addCount, claimedIds } from '../../server/limits';
import type { Player } from '../../server/player';
import { Refusal, refuse } from '../../server/system';
import { claimPrizes, type Prizes } from '../../social/prizes';
import { drawsInTurn } from './lottery';
import { boughtOf } from './packs';
import {
  keyOfTemplate,
  type Part,
  partsIn,
  partTally,
  raisePoint,
  templateIds,
  templateKinds,
  turnPoint,
} from './template';

const { DAILY, MONTHLY } = EPointCycleType;

const cycleOf = ({ point }: TemplatePointTaskRow): EPointCycleType =>
  gxls.getter.getByIdAndName(EXlsName.GLOBAL_POINT, gxls.getter.xlxItem2Array(point)[0])?.cycleType ?? MONTHLY;

/** A daily task can be done again every day, a weekly one every seven days. */
const claimsOf = (player: Player, part: Part, task: TemplatePointTaskRow) =>
  partTally(player, part, 'claims', cycleOf(task));

/** The claimed or completed tasks of a part. */
const doneIds = (player: Player, part: Part): number[] =>
  pointTasksIn(part.row)
    .filter((task) => claimedIds(player, claimsOf(player, part, task)).includes(task.id))
    .map(({ id }) => id);

/** A task without a point counts the draws from the activity's pool. */
const isReached = (player: Player, part: Part, { point, para }: TemplatePointTaskRow): boolean =>
  (point ? turnPoint(player, part, point) : drawsInTurn(player, partsIn(player, part.activityId))) >= para;

/** The pass that doubles the tasks of a part, also those that were claimed before. */
const hasPass = (player: Player, { row }: Part): boolean =>
  !!row.preCondition && !!purchasesOf(player)[row.preCondition]?.num;

const { POINT_TASK, PAID_TASK, AUTO_POINT_TASK } = ETemplateSubActivity;

/** Tasks of the paid half need their pass. That of other tasks doubles them. */
const timesPaid = (player: Player, part: Part): number =>
  part.row.type === PAID_TASK ? Number(hasPass(player, part)) : hasPass(player, part) ? 2 : 1;

/** The tasks of an activity that end with the day, or with the turn. */
function tasksOf(activityId: ETemplateActivityId, isDaily: boolean): Prizes {
  const tasksIn = (player: Player) =>
    partsIn(player, activityId)
      .filter(({ row }) => row.type === POINT_TASK || row.type === PAID_TASK)
      .flatMap((part) => pointTasksIn(part.row).map((task) => ({ part, task })))
      .filter(({ task }) => (cycleOf(task) === DAILY) === isDaily);
  const find = (player: Player, id: number) => tasksIn(player).find(({ task }) => task.id === id)!;
  return {
    get layer() {
      return turnRowOf(keyOfTemplate(activityId)!)!.layer!;
    },
    get until() {
      return isDaily ? 'day' : { activity: keyOfTemplate(activityId)! };
    },
    tally(player, id = 0) {
      const { part, task } = find(player, id);
      return claimsOf(player, part, task);
    },
    all: (player) =>
      tasksIn(player).map(({ part, task }) => ({
        id: task.id,
        isEarned: timesPaid(player, part) > 0 && isReached(player, part, task),
        goods: gxls.getter.arrayMultiplyByTimes(goodsOf(task.itemReward), timesPaid(player, part)),
      })),
    taken(player, ids) {
      for (const { part, task } of ids.map((id) => find(player, id)))
        if (task.value) raisePoint(player, part, EPointKey.ACTIVITY_VALUE, task.value);
    },
    unclaimed: 'mailed',
  };
}

const prizes = new Map<number, { daily: Prizes; others: Prizes }>();

/** The tasks of all template activities that the realm runs. */
export function templateTasks(): Prizes[] {
  for (const id of templateIds())
    if (!prizes.has(id)) prizes.set(id, { daily: tasksOf(id, true), others: tasksOf(id, false) });
  return [...prizes.values()].flatMap(({ daily, others }) => [daily, others]);
}

const points = (row: Part['row']) => pointTasksIn(row).flatMap(({ point }) => (point ? [point] : []));

/** Claims a task, or all that are due. */
function claim(player: Player, part: Part, taskId: number): RewardItem[] | Refusal {
  const done = doneIds(player, part);
  const tasks = pointTasksIn(part.row).filter((task) =>
    taskId ? task.id === taskId : !done.includes(task.id) && isReached(player, part, task),
  );
  if (!tasks.length) return refuse(taskId ? EStatusCode.INVALID_PARAM : EStatusCode.CONDITION_NOT_MET);
  const { daily, others } = prizes.get(part.activityId)!;
  const reward = [];
  for (const task of tasks) {
    const claimed = claimPrizes(player, cycleOf(task) === DAILY ? daily : others, [task.id]);
    if (claimed instanceof Refusal) return claimed;
    reward.push(...claimed.reward.items);
  }
  return reward;
}

const record = (player: Player, part: Part): TemplateParts => ({
  pointTask: { receivedIds: doneIds(player, part) },
  ...(part.row.preCondition && { recharge: boughtOf(player, [part.row.preCondition]) }),
});

templateKinds[PAID_TASK] = { points, record, claim };
templateKinds[POINT_TASK] = {
  points,
  record,
  claim,
  /** The pass brings the claimed rewards a second time at once. */
  pack(player, part, { row }) {
    const done = doneIds(player, part);
    const claimed = pointTasksIn(part.row).filter(({ id }) => done.includes(id));
    return gxls.getter.addXlsGoods(goodsOf(row.reward), ...claimed.map(({ itemReward }) => goodsOf(itemReward)));
  },
};

templateKinds[AUTO_POINT_TASK] = {
  points,
  record: (player, part) => ({ autoPointTask: { receivedIds: doneIds(player, part) } }),

  counted(player, part) {
    const done = doneIds(player, part);
    for (const task of pointTasksIn(part.row)) {
      if (done.includes(task.id) || !isReached(player, part, task)) continue;
      addCount(player, claimsOf(player, part, task), task.id, 1);
      raisePoint(player, part, EPointKey.ACTIVITY_VALUE, task.value ?? 0);
    }
  },
};
