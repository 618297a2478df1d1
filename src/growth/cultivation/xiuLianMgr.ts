import { EMgr, IManager } from '@/game';

declare module '@/core/registry' {
  interface Managers {
    xiuLian: XiuLianManager;
  }
}

/** Holds the registry key of cultivation. The player's real state is in `userMgr` and `additionalMgr`. */
export class XiuLianManager extends IManager {
  constructor() {
    super(EMgr.XIU_LIAN);
  }

  getActorData(): { lv: number } {
    return { lv: 12 };
  }
}

export const xlManager = new XiuLianManager();
