import {
  colorStr,
  convertNum,
  EXlsName,
  gd,
  getDayStartTime,
  getTxt,
  goodsOf,
  gnet,
  receiveStatus,
  rowsOf,
  sortByStatus,
  sprintf,
} from '@/game';
import { createDialog, type ETileListView, type Node, part, UIBase } from '@/ui';
import type { EReceiveStatus } from '@/core/constants/gameCodes';
import { TaskRowView } from '@/items/kit';
import { ActivityEvent, NormalActivityEvent } from '../activityEvents';
import { NormalActivityProto } from '../activityProto';
import { activityNormal } from '../normal/activityNormal';
import type { SyxsTaskRow } from '../tables/activityRows';
import { ESyxsTaskType } from './bossEventRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyActivitySYXSTask: void;
  }
}

interface DamageTask extends SyxsTaskRow {
  cur: number;
  status: EReceiveStatus;
}

function damageTasks(): DamageTask[] {
  const { dailyMaxHarm, maxHarm, fightTs, receivedIds } = activityNormal.getSYXSData();
  const today = getDayStartTime(fightTs) === getDayStartTime(gd.sysTs) ? dailyMaxHarm : 0;
  return rowsOf(EXlsName.SYXS_TASK).map((row) => {
    const cur = row.type === ESyxsTaskType.DAILY ? today : maxHarm;
    return { ...row, cur, status: receiveStatus(cur, row.para, receivedIds.includes(row.id)) };
  });
}

/** Rewards for the damage of one fight, on this day or in the whole event. */
export class LyActivitySYXSTask extends UIBase {
  content!: Node;
  list!: ETileListView<DamageTask>;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'SYXS_TASKS' });
    const { CHANGE, DATA, GET_SYXS_RECEIVETASK } = NormalActivityEvent;
    this.on([ActivityEvent.GET_ACTIVITY, DATA, CHANGE, GET_SYXS_RECEIVETASK], () => this.refresh(true));
    this.refresh(false);
  }

  private refresh(keepPos: boolean): void {
    this.list.setRows(
      sortByStatus(damageTasks()),
      (cell, task) =>
        part(cell, '.', TaskRowView).show({
          text: sprintf(getTxt(EXlsName.TXT_DESC, task.txtDesc, 'desc'), colorStr(convertNum(task.para), '#93eba3')),
          rewards: goodsOf(task.reward),
          cur: task.cur,
          total: task.para,
          status: task.status,
          onClaim: () => this.claim(task.id),
        }),
      { keepPos },
    );
  }

  private claim(id: number): void {
    if (!this.isWaiting) this.waitFor(gnet.request(NormalActivityProto.GET_SYXS_RECEIVETASK, { id }));
  }
}
