import { EMgr, gnet, IManager } from '@/game';
import { type Exchange, MAIN_EVENT, MAIN_PROTO } from './xunBaoTypes';

declare module '@/core/registry' {
  interface Managers {
    variety: VarietyManager;
  }
}

/** Sends exchanges of the treasure pavilion for other screens, which hear of refusals too. */
export class VarietyManager extends IManager {
  constructor() {
    super(EMgr.VARIETY);
    this.onproto(MAIN_PROTO.EXCHANGETREASURE, (reply) => this.emit(MAIN_EVENT.EXCHANGETREASURE, reply));
  }

  exchangeTreasure(request: Exchange) {
    return gnet.request(MAIN_PROTO.EXCHANGETREASURE, request);
  }
}

export const varietyMgr = new VarietyManager();
