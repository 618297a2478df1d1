import { gd, gui, gutil_char } from '@/game';
import { getPointStr } from '@/config/lookups/pointText';
import { renWuMgr } from '@/social/tasks/renWuMgr';
import { wanJieMgr } from '../wanJieMgr';
import { eventScreens, heldEventScreens } from '../worldHooks';
import { buttonRow, buttonsOf, buttonText, eventRow, hasExpired, hasStarted, npcRow } from '../worldRules';
import { type EventToDo, EWorldEventBaseType, EWorldNpcUnlockType } from '../worldTypes';
import { IWThing } from './iwThing';

const HOLD_SECONDS = 1.5;

eventScreens[EWorldEventBaseType.INTERACT] = (event) => gui.openLayer('lyWJEventInfo', event);
heldEventScreens[EWorldEventBaseType.TRANSMISSION] = (event) => gui.openLayer('lyWJZhenFaUnlock', event);

/** The steps that the kinds of things are made of. Each `_os…` step returns whether it has handled the arrival. */
export abstract class WThing extends IWThing {
  private _holdingTs = 0;
  private _holdEvent: EventToDo | undefined;
  private _holdTxt = '';

  /** Redraws the thing, or removes it if it has nothing to show. */
  override refresh(): void {
    const info = wanJieMgr.getNpcTaskInfo(this.id, this.rawPos);
    if (!info) return this.destroy();
    const { view } = this;
    if (!view) return;
    view.taskInfo = info;
    view.showTask();
  }

  override walk(dt: number): void {
    if (!this.holding || !this.view) return;
    if (this._holdingTs >= HOLD_SECONDS) {
      this._osHolding();
      this.holding = false;
      return;
    }
    this._holdingTs += dt;
    this.view.onhold(Math.min(this._holdingTs / HOLD_SECONDS, 1), this._holdTxt);
  }

  protected override _onholding(isOn: boolean): void {
    this._holdingTs = 0;
    if (isOn) this.view?.onhold(0, this._holdTxt);
    else this.view?.offhold();
  }

  protected _osTask(): boolean {
    const task = renWuMgr.getNpcWorldTask(this.id, this.rawPos);
    if (task) renWuMgr.openMainTask(task.id);
    return !!task;
  }

  protected _osEvent(): boolean {
    const event = wanJieMgr.getNpcEvent(this.id, this.rawPos);
    return !!event && this.begin(event);
  }

  /** Tells the player how to unlock the NPC, or starts its unlock event. */
  protected _osUnlock(): boolean {
    const { unlockType, point, para } = npcRow(this.id) ?? {};
    if (unlockType === EWorldNpcUnlockType.EVENT && para) this.begin({ id: para });
    if (unlockType === EWorldNpcUnlockType.POINT && point && para) {
      const condition = getPointStr(point, para);
      if (condition) gui.showTips(condition + gutil_char('LYWJMAIN_10'));
    }
    return true;
  }

  /** Acts on the event when the hold has run out. Returns false if the event is no longer there. */
  protected _osHolding(): boolean {
    const event = this._holdEvent;
    if (this.invalid) return true;
    if (!event) return false;
    if (!hasStarted(event, gd.sysTs)) return true;
    const row = eventRow(event.id);
    if (!row || hasExpired(event, gd.sysTs)) return false;
    const screen = heldEventScreens[row.type];
    if (screen) screen(event);
    else wanJieMgr.doEvent(event.id, buttonsOf(event.id)[0], event._id, false, event.data?.taskId);
    return true;
  }

  /** Opens the event's screen or starts the hold. */
  private begin(event: EventToDo): boolean {
    const row = eventRow(event.id);
    if (!row) return false;
    const screen = eventScreens[row.type];
    if (screen) {
      screen(event);
      return true;
    }
    const [button] = buttonsOf(event.id);
    if (!buttonRow(button)) return false;
    this._holdTxt = buttonText(button);
    this._holdEvent = event;
    this.holding = true;
    return true;
  }
}
