import { EMgr, EXlsName, gmgr, gxls } from '@/game';
import type { PointCell } from '@/config/lookups/pointText';
import type { ServerPoints } from '@/shell/points/pointData';
import { EPointCycleType, POINT_KEY } from '@/shell/points/pointKeys';
import { pointMgr } from '@/shell/points/pointMgr';
import { ETaskType } from '@/social/tasks/taskTypes';
import type { ExchangeLine, NormalActivityData } from './normalData';

export const EXCHANGE_LINES: readonly { line: ExchangeLine; group: POINT_KEY; taskType: ETaskType }[] = [
  { line: 'dispatch', group: POINT_KEY.XSHD_DISPATCH, taskType: ETaskType.XSHD_DISPATCH },
  { line: 'huanJing', group: POINT_KEY.XSHD_HUAN_JING, taskType: ETaskType.XSHD_HUAN_JING },
  { line: 'lxys', group: POINT_KEY.XSHD_LXYS, taskType: ETaskType.XSHD_LXYS },
  { line: 'shenYou', group: POINT_KEY.XSHD_SHEN_YOU, taskType: ETaskType.XSHD_SHEN_YOU },
];

/**
 * Hands the counts and claimed tasks of the activities in `changed` to the point and task managers. They get the merged
 * records from `kept`, because a push may carry only a part of one.
 */
export function feedTaskLines(changed: NormalActivityData, kept: NormalActivityData, isFull: boolean): void {
  const feed = (points: ServerPoints | undefined, group: POINT_KEY) =>
    isFull ? pointMgr.initInfo(points, group) : pointMgr.setInfo(points, group);
  const tasks = gmgr.get(EMgr.REN_WU);

  const pinTu = changed.xinYuan?.pinTu && kept.xinYuan?.pinTu;
  if (pinTu) {
    feed({ monthly: pinTu }, POINT_KEY.XIN_YUAN);
    tasks?.updateReceiveIds(ETaskType.XIN_YUAN, pinTu, isFull);
  }
  if (changed.sxsl && kept.sxsl) {
    const { daily, weekly, monthly } = kept.sxsl;
    feed({ daily, weekly, monthly }, POINT_KEY.SXSL);
    tasks?.updateReceiveIds(ETaskType.SXSL, kept.sxsl, isFull);
  }
  for (const { line, group, taskType } of EXCHANGE_LINES) {
    const record = changed.xshd?.[line] && kept.xshd?.[line];
    if (!record) continue;
    feed({ monthly: record }, group);
    tasks?.updateReceiveIds(taskType, record, isFull);
  }
  if (isFull || changed.guildBattle?.point) feed(kept.guildBattle?.point, POINT_KEY.GUILD_BATTLE_PERSONAL);
}

/** The value of a point in an activity's own counts. */
export function getPointTaskProgress(record: { point?: ServerPoints } | undefined, point: PointCell): number {
  const row = gxls.getter.getByIdAndName(EXlsName.GLOBAL_POINT, gxls.getter.xlxItem2Array(point)[0]);
  if (!row) return 0;
  const cycle = EPointCycleType[row.cycleType]?.toLowerCase() ?? 'forever';
  return record?.point?.[cycle]?.keyValue?.[row.key] ?? 0;
}
