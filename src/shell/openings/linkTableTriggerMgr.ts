import { EMgr, EXlsName, gxls, IManager } from '@/game';
import { PointEvent, pointMgr } from '../points/pointMgr';
import type { LinkRow } from '../links/linkRows';
import { uiLink } from '../links/uiLink';
import { TimeTriggerEvent } from '../time/timeTriggerMgr';
import { LinkTableEvent } from './openingEvents';

declare module '@/core/registry' {
  interface Managers {
    linkTableTrigger: LinkTableTriggerManager;
  }
}

/** Links whose unlock must be reported immediately to screens and red dots. */
export const LinkTableIds: number[] = [1067, 1086, 1110, 1114];

/** Registers links to watch. A system calls this beside its `LinkTableEvent` handler. */
export function watchLinks(...ids: number[]): void {
  LinkTableIds.push(...ids.filter((id) => !LinkTableIds.includes(id)));
}

export class LinkTableTriggerManager extends IManager {
  /** Watched links that are still closed. */
  private table: LinkRow[] = [];

  constructor() {
    super(EMgr.LINKTABLE_TRIGGER);
    this.onLoginData(this.init);
    this.on(PointEvent.DATA, () => this.init());
    this.on(PointEvent.CHANGE, (change) => this.checkTrigger(true, !!change));
    this.on(TimeTriggerEvent.H_24, () => this.checkTrigger(true, false));
  }

  /**
   * Called at each login and when the player's points arrive. Links that are already unlocked aren't reported, unless
   * that happened while the connection was down.
   */
  override init(isNew = true): void {
    if (!isNew) return;
    this.initTable();
    this.checkTrigger(false);
  }

  initTable(): void {
    this.table = LinkTableIds.map((id) => gxls.getter.getByIdAndName(EXlsName.LINK_TABLE, id)).filter((row) => !!row);
  }

  /** With `onlyChanged`, checks only the links whose point has changed. */
  checkTrigger(tells = true, onlyChanged = false): void {
    const isOpen = ({ id, point = 0 }: LinkRow) =>
      (!onlyChanged || pointMgr.isChanged(point)) && uiLink.checkLinkForPoint(id) && uiLink.checkLinkForOpenDay(id);
    const opened = this.table.filter(isOpen).map(({ id }) => id);
    this.table = this.table.filter(({ id }) => !opened.includes(id));
    if (tells && opened.length) this.emit(LinkTableEvent.TRIGGER, opened.reverse());
  }
}

export const linkTableTriggerManager = new LinkTableTriggerManager();
