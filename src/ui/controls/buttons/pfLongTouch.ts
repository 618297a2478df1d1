import { Component } from '@/engine/component';
import type { NodeTouch } from '@/engine/input/touch';
import type { Node } from '@/engine/node';

/** Seconds after which a press counts as a long press. */
const LONG_PRESS = 0.5;
/** The amount by which the repeat timer advances each frame. */
const TICK = 0.01;

/** For stepper buttons: a tap calls back once, and holding repeats the call at an increasing rate. */
export class PfLongTouch extends Component {
  /** The intervals between the calls, in seconds. The last one repeats. */
  private readonly _ltSecList = [0.1, 0.08, 0.06, 0.02, 0.01];
  private _ltIndex = 0;
  private _waited = 0;
  private _hasFired = false;
  private _callback: (() => void) | null = null;

  /** Replaces the node's existing touch listeners. */
  init(node: Node | null | undefined, callback: (() => void) | null | undefined): void {
    if (!node || !callback) return;
    this._callback = callback;
    for (const name of ['touch-start', 'touch-end', 'touch-cancel'] as const) node.off(name);
    node.on('touch-start', this._onTouchStart, this);
    node.on('touch-end', this._onTouchEnd, this);
    node.on('touch-cancel', this.stopLongTouch, this);
  }

  private _onTouchStart(): void {
    this.stopLongTouch();
    this._hasFired = false;
    this.scheduleOnce(this._startTimer, LONG_PRESS);
  }

  private _onTouchEnd(touch: NodeTouch): void {
    touch.stopPropagation();
    this.stopLongTouch();
    if (!this._hasFired) this._callback?.();
  }

  private _startTimer(): void {
    this._hasFired = true;
    this.schedule(this._tick);
    this._callback?.();
  }

  private _tick(): void {
    this._waited += TICK;
    if (this._waited < this._ltSecList[this._ltIndex]!) return;
    this._waited = 0;
    this._ltIndex = Math.min(this._ltIndex + 1, this._ltSecList.length - 1);
    this._callback?.();
  }

  /** Stops repeating until the next touch. */
  stopLongTouch(): void {
    this.unschedule(this._startTimer);
    this.unschedule(this._tick);
    this._ltIndex = 0;
    this._waited = 0;
  }

  override onDisable(): void {
    this.stopLongTouch();
  }
}
