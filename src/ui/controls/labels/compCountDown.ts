import { gd } from '@/core/data/gd';
import { convertSecondToTime } from '@/core/text/durations';
import { sprintf } from '@/core/text/sprintf';
import { Component } from '@/engine/component';
import { Label } from '@/engine/text/label';

/** Shows a countdown to a server time on the node's label, updated once a second. */
export class CompCountDown extends Component {
  private _endTs = -1;
  private _onEnd: (() => void) | null = null;
  private _template = '';
  private _format = convertSecondToTime;

  private get label(): Label | null {
    return this.getComponent(Label);
  }

  /** `endTs` is in milliseconds. `format` formats the time left, which fills the template's placeholder ("%s left"). */
  init(
    endTs: number,
    onEnd?: (() => void) | null,
    template?: string,
    format: (seconds: number) => string = convertSecondToTime,
  ): void {
    if (!this.label) console.error(`CompCountDown Error in ${this.node.name} : This node has not Label component.`);
    this._endTs = endTs;
    this._onEnd = onEnd ?? null;
    this._template = template ?? '';
    this._format = format;
    this.unschedule(this._check);
    if (this._check()) this.schedule(this._check, 1);
  }

  /** Stops the countdown without calling back, and clears the label. */
  deInit(): void {
    this._endTs = -1;
    this.unschedule(this._check);
    if (this.label) this.label.text = '';
  }

  /** Returns false once the time is up. The label keeps its last text. */
  private _check(): boolean {
    const seconds = Math.ceil((this._endTs - gd.sysTs) / 1000);
    if (seconds <= 0) {
      this.unschedule(this._check);
      this._onEnd?.();
      return false;
    }
    const text = this._format(seconds);
    if (this.label) this.label.text = this._template ? sprintf(this._template, text) : text;
    return true;
  }

  /** Catches up, because the schedule is paused while the node is hidden. */
  override onEnable(): void {
    if (this._endTs > gd.sysTs) this._check();
  }
}
