import { EMgr, IManager } from '@/game';

declare module '@/core/registry' {
  interface Managers {
    ltdj: LtdjManager;
  }
}

export const luoTianDaJiaoProto = {} as const;
export const luoTianDaJiaoEvent = {} as const;

/** The grand rite of all heavens. The realm doesn't hold it yet, so there is nothing to keep; its screens stand empty. */
export class LtdjManager extends IManager {
  constructor() {
    super(EMgr.LTDJ);
  }
}

export const ltdjMgr = new LtdjManager();
