import { gd } from '@/core/data/gd';
import { getTimestampByConfig } from '@/core/time/timeSpans';
import { rowsOf } from './lookups/tableRows';

declare module './tables' {
  interface Tables {
    /** The schedule of rotating activities. */
    activeOpen: ActiveOpenRow;
  }
}

export interface ActiveOpenRow {
  id: number;
  type: number;
  /** "second minute hour day month weekday" */
  finishTime: string;
}

/** Finds the current round of a rotating activity. */
// oxlint-disable-next-line typescript/no-extraneous-class
export class activityPaser {
  static types(type: number): ActiveOpenRow[] {
    return rowsOf('activeOpen').filter((row) => row.type === type);
  }

  /** The first round that has not finished, or the last one if all have. */
  static curXls(type: number): ActiveOpenRow | undefined {
    const rows = this.types(type);
    return rows.find(({ finishTime }) => getTimestampByConfig(finishTime) > gd.sysTs) ?? rows.at(-1);
  }
}
