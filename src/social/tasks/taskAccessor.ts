/*
 * Adds task lookups to the shared table accessor: registering the class and merging its type into
 * `Accessors` let callers use them as `gxls.getter` methods. They read the configuration tables
 * and keep no state; the speed-up price also depends on the current time and the growth options
 * passed in.
 */
import type { GrowthOptions } from '@/battle/attributes/growthOptions';
import { getDispatchDiscount } from '@/battle/attributes/perks';
import { registerAccessor, TableAccessor } from '@/config/accessor';
import type { GoodsItem } from '@/config/accessors/goodsAccessor';
import { EXlsName } from '@/config/xlsName';
import { BASE_VALUE } from '@/core/constants/numbers';
import { gd } from '@/core/data/gd';
import { HOUR_MS } from '@/core/time/days';
import type { DispatchPara, TaskRow } from './taskRows';
import { EGlobalTaskFinishMode, type ETaskType } from './taskTypes';

export class Task extends TableAccessor {
  getNextTaskId(id: number): number | undefined {
    return this.xlsMethod.getByIdAndName(EXlsName.GLOBAL_TASK, id)?.nextTask;
  }

  /** The tasks of a kind, or of one of its series, by ascending target. */
  getTasksByTypeSubType(type: ETaskType, subType?: number): TaskRow[] {
    const rows = subType
      ? this.xlsMethod.getTempByIdAndName(EXlsName.TEMP_TASK_TABLE_SUB_TYPE, type)?.[subType]
      : this.xlsMethod.getTempByIdAndName(EXlsName.TEMP_TASK_TABLE_TYPE, type);
    return rows ?? [];
  }

  /** The skills that a building's main-line step grants. The steps' ids rise with their buildings. */
  getMainTaskSkillsByBuildingId(buildingId: number): number[] {
    for (const { skills, point, mode } of Object.values(this.xlsMethod.getConfigByName(EXlsName.GLOBAL_TASK) ?? {})) {
      if (!skills || !point || mode !== EGlobalTaskFinishMode.MAINLINE) continue;
      const [, building] = this.xlsMethod.xlxItem2Array(point);
      // Needs the rows in ascending building order: for building 3, rows for 2 and 4 end the
      // search at 4 with an empty result. A main-line row whose point names no building ends it
      // too.
      if (!building || building > buildingId) break;
      if (building === buildingId) return this.xlsMethod.xlxItem2Array(skills);
    }
    return [];
  }

  /**
   * Turns the rows into one object keyed by their ids: a row with id `taskNum` and content 5
   * becomes `taskNum: 5`.
   */
  getDispatchPara(): DispatchPara {
    const rows = Object.values(this.xlsMethod.getConfigByName(EXlsName.DISPATCH_PARA) ?? {});
    return Object.fromEntries(rows.map(({ id, content }) => [id, content])) as unknown as DispatchPara;
  }

  /** The price of finishing a running dispatch at once. Every hour that has begun counts. */
  getDispatchSpeedUpSpend(finishTs: number, options: GrowthOptions): GoodsItem[] {
    const xls = this.xlsMethod;
    const share = BASE_VALUE - getDispatchDiscount(xls, options);
    if (share <= 0) return [];
    // With 61 minutes left this gives 2 hours; past the finish time it gives 0, which leaves the
    // fixed part alone.
    const hours = Math.max(0, Math.ceil((finishTs - gd.sysTs) / HOUR_MS));
    const { speedUpInit = [], speedUpInc } = this.getDispatchPara();
    const full = xls.accIdNumByXlsGoods([...speedUpInit, ...xls.arrayMultiplyByTimes(speedUpInc, hours)]);
    // Rounded up for each good: with a quarter off, 10 becomes 7.5 and costs 8.
    return full.map(({ id, num }) => ({ id, num: Math.ceil((num * share) / BASE_VALUE) }));
  }
}

registerAccessor('Task', Task);

declare module '@/config/accessor' {
  interface Accessors extends Task {}
}
