import { EMgr, EXlsName, gmgr, gxls, rowsOf } from '@/game';
import type { PointCell } from '@/config/lookups/pointText';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { commonMgr } from '@/shell/common/commonMgr';
import { pointMgr } from '@/shell/points/pointMgr';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import type { PointTasks } from './normalData';
import { getPointTaskProgress } from './taskLines';

const currentRows = () => {
  const { id } = gmgr.get(EMgr.ACTIVITY).getLunHuiDianRotateInfo();
  return rowsOf(EXlsName.MINI_ACT_POINT_TASK).filter(({ type }) => type === id);
};

/** The point that all tasks of the current rotation count. */
export const getLunHuiDianPointId = (): PointCell => currentRows()[0]?.point ?? 0;

/** The tasks of the current rotation that a progress value reaches. */
export const getLunHuiDianTask = (progress: number, record: PointTasks | undefined) =>
  currentRows()
    .filter(({ para }) => para <= progress)
    .map(({ id, type, point, para, itemReward }) => ({
      id,
      type,
      point,
      status: EReceiveStatus.UNFINISHED,
      detail: pointMgr.getPointTxtByType(point, para),
      itemReward: gxls.getter.getRewardGoodsItemById(itemReward),
      cur: getPointTaskProgress(record, point),
      total: para,
      linkId: pointMgr.linkOf(point),
    }));

/** Shows a top notice once for each newly reached task of the hall of return. */
export class LunHuiNotices {
  private announced = 0;

  /** Starts from what a record has reached already, as at login or in a new rotation. */
  reset(record?: PointTasks): void {
    this.announced = record ? reachedBy(record).length : 0;
  }

  check(pushed: PointTasks, claimed: readonly number[] = []): void {
    const reached = reachedBy(pushed);
    // Fewer than before means that the list has started over.
    this.announced = Math.min(this.announced, reached.length);
    const last = reached.at(-1);
    if (!last || reached.length <= this.announced || claimed.includes(last.id)) return;
    this.announced = reached.length;
    commonMgr.noticeLunHui(last);
    redPointMgr.refresh('lyLunHuiDianMain_gift');
  }
}

const reachedBy = (record: PointTasks) =>
  getLunHuiDianTask(getPointTaskProgress(record, getLunHuiDianPointId()), record);
