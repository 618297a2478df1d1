import { gui } from '@/game';
import { guideMgr } from '../guideMgr';
import type { GuideTask } from '../script/guideTask';
import { Patience } from './patience';
import { guideCheckNext } from './stepConditions';

/** Seconds without an answer after which the guide goes on by itself. */
const PATIENCE = 3;
/** The number of refusals after which the guide stops asking the server about a line. */
const REFUSALS = 2;

/** Waits for the server to confirm a line. If it doesn't answer or keeps refusing, the guide continues anyway. */
export class ServerWord {
  private _isSending = false;
  private refused = 0;
  private readonly _reply = new Patience();
  private RspCB: (() => void) | null = null;
  private nextCb: (() => void) | null = null;

  /** The task whose condition is polled after the server has confirmed. */
  private checkNext: GuideTask | null = null;
  private cutTime = 0;
  private readonly limitTime = 0.2;
  private curCheckNextTimes = 0;
  private readonly limitCheckNextTimes = 5;

  /** Whether a reply is pending. Taps are ignored meanwhile. */
  get isSending(): boolean {
    return this._isSending;
  }
  /** Whether the server should still be asked about this line. */
  get isWilling(): boolean {
    return this.refused < REFUSALS;
  }

  /** Resets the state for a new line, or after the player has left one. */
  clear(): void {
    this._isSending = false;
    this.refused = 0;
    this.RspCB = this.nextCb = this.checkNext = null;
    this._reply.stop();
  }

  sending(giveUp: () => void): void {
    this._isSending = true;
    this._reply.begin(PATIENCE, () => {
      this._isSending = false;
      giveUp();
    });
  }

  /** Handles the reply. After the second refusal, the server is no longer asked. */
  answered(rc: number, refusals = 1): void {
    this._isSending = false;
    this._reply.stop();
    if (rc) this.refused += refusals;
  }

  /** Runs `act` and then `next` once the server has confirmed the line. */
  confirm(task: GuideTask, type: number, act: () => void, next?: () => void): void {
    if (this._isSending) return;
    this.RspCB = act;
    this.nextCb = next ?? null;
    if (guideMgr.guidenext({ id: task.id, type })) this.sending(() => this.runRspNext());
    else this.runRspNext();
  }

  confirmed(task: GuideTask, rc: number): void {
    this.answered(rc);
    if (rc && this.isWilling) return;
    if (!rc && task.conditionNext) this.checkRspNext(task);
    else this.runRspNext();
  }

  private checkRspNext(task: GuideTask): void {
    this._isSending = true;
    this.checkNext = task;
    this.cutTime = this.curCheckNextTimes = 0;
  }

  private runRspNext(): void {
    const { RspCB, nextCb } = this;
    this._isSending = false;
    this.RspCB = this.nextCb = this.checkNext = null;
    RspCB?.();
    nextCb?.();
  }

  step(dt: number): void {
    this._reply.step(dt);
    if (!this.checkNext) return;
    this.cutTime += dt;
    if (this.cutTime < this.limitTime) return;
    this.cutTime = 0;
    // Count a failed check only while no layer is loading.
    if (!gui.getLoadingCount()) this.curCheckNextTimes++;
    if (guideCheckNext(this.checkNext) || this.curCheckNextTimes > this.limitCheckNextTimes) this.runRspNext();
  }
}
