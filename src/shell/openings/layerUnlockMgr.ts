import { EMgr, IManager } from '@/game';
import { isWhite } from '@/core/start/featureSwitches';
import { Timer } from '@/core/time/timer';
import { PointEvent } from '../points/pointMgr';
import { uiLink } from '../links/uiLink';
import { LayerUnlockEvent } from './openingEvents';

declare module '@/core/registry' {
  interface Managers {
    layerUnlock: LayerUnlockManager;
  }
}

/** Links whose unlock depends on both a server day and a point, so that both must be watched. */
export enum ELinkIDs {
  /** Jade mines. */
  YunFuYuKuang = 1055,
  /** Alchemy. */
  LianDan = 2001,
  /** God travel. */
  ShenYou = 2044,
  /** Dispatches. */
  PaiQian = 2045,
  /** Spirit veins. */
  ShangGuLingMai = 5018,
}

/** Raises an event when one of these links unlocks during play. */
export class LayerUnlockManager extends IManager {
  /** The links that are still locked. */
  private waiting: number[] = [];
  private timer: Timer | undefined;

  constructor() {
    super(EMgr.LAYER_UNLOCK);
    this.onLoginData(this.init);
    this.on(PointEvent.DATA, () => this.init());
    this.on(PointEvent.CHANGE, this.check);
  }

  /** Called at each login and when the player's points arrive. After a reconnection it still waits for the same links. */
  override init(isNew = true): void {
    if (!isNew) return;
    const ids = Object.values(ELinkIDs).filter((id): id is ELinkIDs => typeof id === 'number');
    this.waiting = ids.filter((id) => uiLink.isOffered(id) && !isWhite() && !this.isOpen(id));
    this.timer ??= Timer.sec()
      .then(() => this.check())
      .start();
  }

  private check(): void {
    if (!this.waiting.length) return;
    const opened = this.waiting.filter((id) => this.isOpen(id));
    this.waiting = this.waiting.filter((id) => !opened.includes(id));
    for (const linkID of opened) this.emit(LayerUnlockEvent.OPEN, { linkID });
  }

  private isOpen(id: number): boolean {
    return uiLink.checkLinkForOpenDay(id) && uiLink.checkLinkForPoint(id);
  }
}

export const layerUnlockMgr = new LayerUnlockManager();
