import { EMgr, IManager } from '@/game';
import type { JzjxRecord } from '../arenaTypes';

declare module '@/core/registry' {
  interface Managers {
    jzjx: JzjxManager;
  }
}

/** The ladder of places. The arena's manager hands it its record. */
export class JzjxManager extends IManager {
  data: JzjxRecord = {};

  constructor() {
    super(EMgr.JZJX);
  }

  setData(record: JzjxRecord | null | undefined, _isNew: boolean): void {
    this.data = record ?? {};
  }

  notify(_record: JzjxRecord): void {}
}

export const jzjxgr = new JzjxManager();
