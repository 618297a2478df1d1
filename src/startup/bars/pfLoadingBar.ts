import { Component } from '@/engine/component';
import type { Node } from '@/engine/node';
import { Label } from '@/engine/text/label';
import { ProgressBar } from '@/engine/widgets/progressBar';

/** The bar's uncapped speed, in progress per second. */
const PACE = 4;
/** The marker's height above the bar's centre. */
const TIP_HEIGHT = 18;

/**
 * The start-up progress bar. A step starts it with a cap (`awake`), raises the cap as work completes (`extra`) and
 * finally removes the cap. The owner advances the bar each frame, and the step ends when it is full.
 */
export class PfLoadingBar extends Component {
  loadBar1!: ProgressBar;
  /** A second bar that sweeps repeatedly to show activity. */
  loadBar2!: ProgressBar;
  txt!: Label;
  /** The marker at the end of the bar. */
  tip!: Node;

  /** The progress cap; 0 means uncapped. */
  private _max_progress = 0;
  /** The amount that completed work adds to the cap. */
  private _extr_per = 0;
  /** The progress made under a cap. The bar continues from there when it restarts. */
  private _update_dt = 0;
  private _load_per = 0;
  private _load_sub_per = 0;
  private _load_speed = 0;
  /** Seconds since the bar or its text last changed. */
  private _idleTime = 0;
  private _lastShown = '';
  private _lastFrame = 0;

  get progress(): number {
    return this._load_per;
  }

  get idleTime(): number {
    return this._idleTime;
  }

  get string(): string {
    return this.txt.text ?? '';
  }
  set string(text: string) {
    if (this.txt) this.txt.text = text;
  }

  awake(cap: number, speed = 1): void {
    this._max_progress = cap;
    this._load_speed = speed;
    this._extr_per = this._load_per = this._load_sub_per = this._idleTime = 0;
    this.show();
    this.node.active = true;
  }

  /** Sets the work's contribution to the cap, replacing the previous one. */
  extra(fraction: number, share: number): void {
    this._extr_per = fraction * share;
  }

  /** Changes the cap without restarting the bar. */
  max(cap: number): void {
    this._max_progress = cap;
  }

  free(): void {
    this._max_progress = 0;
  }

  /** Advances by one frame. Returns true in the frame in which the bar becomes full. */
  walk(dt: number): boolean {
    this.countIdleTime();
    if (!this.node.active || this._load_per >= 1) return false;
    const speed = this._load_speed || 1;
    if (this._max_progress) {
      this._update_dt = Math.min(this._update_dt + PACE * dt * speed, this._max_progress + this._extr_per);
      this._load_per = this._update_dt;
    } else {
      this._load_per += PACE * dt;
    }
    this._load_per = Math.min(1, this._load_per);
    this._load_sub_per = this._load_sub_per >= 1 ? 0 : Math.min(1, this._load_sub_per + PACE * dt * speed);
    this.show();
    return this._load_per >= 1;
  }

  /** In real time, since frames take long on slow devices. In the background there are none, so that time is left out. */
  private countIdleTime(): void {
    const shown = `${this._load_per} ${this.string}`;
    const now = performance.now();
    this._idleTime = shown === this._lastShown ? this._idleTime + Math.min(1, (now - this._lastFrame) / 1000) : 0;
    this._lastShown = shown;
    this._lastFrame = now;
  }

  private show(): void {
    if (this.loadBar1) this.loadBar1.progress = this._load_per;
    if (this.loadBar2.node.active) this.loadBar2.progress = this._load_sub_per;
    this.tip.setPosition((this.loadBar1.totalLength ?? 0) * this._load_per, TIP_HEIGHT);
  }
}
