import { EXlsName, goodsOf, receiveStatus, rowsOf } from '@/game';
import { pointMgr } from '@/shell/points/pointMgr';
import type { PointTasks } from '../normal/normalData';
import { getPointTaskProgress } from '../normal/taskLines';
import type { Pack } from './packs';
import type { PointTask } from './pointTasks';

/** The tasks of a fortune or hall turn, with the progress and claims in the player's record. */
export const tasksOfTurn = (turnId: number, record: PointTasks | undefined): PointTask[] =>
  rowsOf(EXlsName.MINI_ACT_POINT_TASK)
    .filter(({ type }) => type === turnId)
    .map(({ id, point, para, itemReward }) => {
      const cur = getPointTaskProgress(record, point);
      return {
        id,
        cur,
        total: para,
        status: receiveStatus(cur, para, !!record?.task?.receivedIds?.includes(id)),
        text: pointMgr.getPointTxtByType(point, para),
        rewards: goodsOf(itemReward),
        link: pointMgr.linkOf(point),
      };
    });

/** The packs of a fortune or hall turn. */
export const packsOfTurn = (turnId: number): Pack[] =>
  rowsOf(EXlsName.MINI_ACT_RECHARGE)
    .filter(({ type }) => type === turnId)
    .map(({ rechargeId }) => ({ pay: rechargeId }));
