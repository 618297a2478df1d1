import { EMgr, IManager } from '@/game';
import type { XldcRecord } from '../arenaTypes';

declare module '@/core/registry' {
  interface Managers {
    xionglidouchang: XLDCManager;
  }
}

/** The ladder of three teams. Its counts are in the arena's record. */
export class XLDCManager extends IManager {
  constructor() {
    super(EMgr.XLDC);
  }

  open(_isNew: boolean): void {}
  getXldcOpen(): void {}
  notify(_route: string, _change: XldcRecord | null | undefined): void {}
}

export const xldcMgr = new XLDCManager();
