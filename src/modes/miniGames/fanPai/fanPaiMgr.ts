import { EMgr, type Goods, gui, IManager } from '@/game';
import type { PendingRequest } from '@/core/events/pendingRequest';
import { miniMgr } from '../daily/miniGameMgr';
import { EFanPaiType, type FlipOwner, type FlipParas, type FlipRecord, type FlipRoute } from './fanPaiTypes';

declare module '@/core/registry' {
  interface Managers {
    fanPai: FanPaiManager;
  }
}

/** Who keeps the card flips beside the walking boards. Each manager adds itself. */
export const flipOwners: Partial<Record<EFanPaiType, FlipOwner>> = {};

/** Leads the card flip's screen to whoever keeps the game. */
export class FanPaiManager extends IManager {
  constructor() {
    super(EMgr.FAN_PAI);
  }

  /** The running game. The daily games keep theirs themselves. */
  getInfo(type: EFanPaiType, ext?: number): FlipRecord | undefined {
    return flipOwners[type]?.getFanPaiData(type, ext);
  }

  isFinish(type: EFanPaiType, ext?: number): boolean {
    const total = this.getInfo(type, ext)?.total;
    return typeof total !== 'number' || !total;
  }

  startGame(type: EFanPaiType, ext?: number): boolean {
    if (!this.getInfo(type, ext)) return false;
    gui.openLayer('lyFanPai', { type, ext });
    return true;
  }

  sendNext(type: EFanPaiType, eventParas: FlipParas, ext?: number): PendingRequest<FlipRoute> | undefined {
    const [round, card, isOver] = eventParas;
    if (type === EFanPaiType.MINIGAME) return miniMgr.doFanPai(card, round, isOver === 1);
    return flipOwners[type]?.fanPaiNext(type, eventParas, ext);
  }

  getShowRewards(type: EFanPaiType): Goods[] {
    return flipOwners[type]?.getFanPaiRewards(type) ?? [];
  }
}

export const fanPaiMgr = new FanPaiManager();
