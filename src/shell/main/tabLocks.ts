import { gxls } from '@/config/gxls';
import type { PointCell } from '@/config/lookups/pointText';
import { rowsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import type { Node } from '@/engine/node';
import { pointMgr } from '../points/pointMgr';
import { commonMgr } from '../common/commonMgr';
import type { LinkRow } from '../links/linkRows';
import { uiLink } from '../links/uiLink';

/** A link that waits for a point to reach a value. */
interface Waiting {
  linkId: number;
  type: PointCell;
  num: number;
}

const conditionOf = ({ id, point = 0, para = 0 }: LinkRow): Waiting => ({
  linkId: Number(id),
  type: point,
  num: Number(para),
});
const isMet = ({ type, num }: Waiting) => pointMgr.check(type, num);
const hasOpened = (one: Waiting) => pointMgr.isChanged(one.type) && isMet(one);

/** Tracks the locks on the main tabs and the links that trigger a notice when they unlock. Unlocking is permanent. */
export class TabLocks {
  private _btnLockList: (Waiting & { btn: Node })[] = [];
  private _uiLockList: Waiting[] | null = null;

  lock(tabs: readonly Node[]): void {
    for (const btn of tabs) {
      const row = gxls.getter.getByIdAndName(
        EXlsName.LINK_TABLE,
        gxls.getter.getByIdAndName(EXlsName.GLOBAL_LAYER, btn.name)?.linkId,
      );
      const isLocked = !!row?.point && !isMet(conditionOf(row));
      if (isLocked) this._btnLockList.push({ ...conditionOf(row), btn });
      showLock(btn, isLocked);
    }
  }

  /** Whether the tab is open; if not, the player is told why. */
  tryOpen(tab: Node): boolean {
    const locked = this._btnLockList.find(({ btn }) => btn === tab);
    if (locked && !uiLink.checkLink(locked.linkId, true)) return false;
    if (locked) this.unlock(locked);
    return true;
  }

  private unlock(locked: Waiting & { btn: Node }): void {
    this._btnLockList = this._btnLockList.filter((other) => other !== locked);
    showLock(locked.btn, false);
  }

  /** Starts announcing unlocks. The player's points must already have arrived. */
  watchNotices(): void {
    const rows = rowsOf(EXlsName.LINK_TABLE);
    this._uiLockList = rows
      .filter(({ notice, point }) => notice && point)
      .map(conditionOf)
      .filter((one) => !isMet(one));
  }

  /** Rechecks the locks after points have changed. */
  refresh(): void {
    for (const locked of this._btnLockList) if (hasOpened(locked)) this.unlock(locked);
    if (!pointMgr.inited) return;
    if (!this._uiLockList) {
      this.watchNotices();
      return;
    }
    const opened = this._uiLockList.filter(hasOpened);
    this._uiLockList = this._uiLockList.filter((one) => !opened.includes(one));
    for (const { linkId } of opened.toReversed()) commonMgr.noticeUI(linkId);
  }
}

function showLock(tab: Node, isLocked: boolean): void {
  const lock = tab.childByName('lock');
  if (lock) lock.active = isLocked;
}
