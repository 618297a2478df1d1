/** Tasks of template activities: those that the player claims, and those that complete by themselves. */
import { ETemplateSubActivity, type TemplatePointTaskRow } from '@/activities/tables/activityRows';
import { pointTasksIn } from '@/activities/template/templateRules';
import { gxls } from '@/config/gxls';
import { goodsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { EStatusCode } from '@/core/constants/statusCode';
import { EPointKey } from '@/shell/points/pointKeys';
import { purchasesOf } from '../../recharge/orders.system';
import { addCount, claimedIds, claimOnce } from '../../server/limits';
import type { Player } from '../../server/player';
import { Refusal, refuse } from '../../server/system';
import { drawsInTurn } from './lottery';
import { boughtOf } from './packs';
import { type Part, partsIn, partTally, raisePoint, templateKinds, turnPoint } from './template';

/** A daily task can be done again every day, a weekly one every seven days. */
const claimsOf = (player: Player, part: Part, { point }: TemplatePointTaskRow) =>
  partTally(
    player,
    part,
    'claims',
    gxls.getter.getByIdAndName(EXlsName.GLOBAL_POINT, gxls.getter.xlxItem2Array(point)[0])?.cycleType,
  );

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

const points = (row: Part['row']) => pointTasksIn(row).flatMap(({ point }) => (point ? [point] : []));

templateKinds[ETemplateSubActivity.POINT_TASK] = {
  points,
  record: (player, part) => ({
    pointTask: { receivedIds: doneIds(player, part) },
    ...(part.row.preCondition && { recharge: boughtOf(player, [part.row.preCondition]) }),
  }),

  /** The pass brings the claimed rewards a second time at once. */
  pack(player, part, { row }) {
    const done = doneIds(player, part);
    const claimed = pointTasksIn(part.row).filter(({ id }) => done.includes(id));
    return gxls.getter.addXlsGoods(goodsOf(row.reward), ...claimed.map(({ itemReward }) => goodsOf(itemReward)));
  },

  claim(player, part, taskId) {
    const done = doneIds(player, part);
    const tasks = pointTasksIn(part.row).filter((task) =>
      taskId ? task.id === taskId : !done.includes(task.id) && isReached(player, part, task),
    );
    if (!tasks.length) return refuse(taskId ? EStatusCode.INVALID_PARAM : EStatusCode.CONDITION_NOT_MET);
    const times = hasPass(player, part) ? 2 : 1;
    const reward = [];
    for (const task of tasks) {
      const claim = claimOnce(player, claimsOf(player, part, task), [task.id], () => ({
        isEarned: isReached(player, part, task),
        goods: gxls.getter.arrayMultiplyByTimes(goodsOf(task.itemReward), times),
      }));
      if (claim instanceof Refusal) return claim;
      if (task.value) raisePoint(player, part, EPointKey.ACTIVITY_VALUE, task.value);
      reward.push(...claim.reward.items);
    }
    return reward;
  },
};

templateKinds[ETemplateSubActivity.AUTO_POINT_TASK] = {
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
