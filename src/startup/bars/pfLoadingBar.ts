import { Component } from '@/engine/component';
import type { Node } from '@/engine/node';
import { Label } from '@/engine/text/label';
import { ProgressBar } from '@/engine/widgets/progressBar';

/** Progress a second while nothing holds it back. */
const PACE = 4;
/** How high over the bar's middle the marker rides. */
const TIP_HEIGHT = 18;

/**
 * The bar that carries a wait. A step starts it with a cap (`awake`), its work lifts the cap (`extra`), and at the end the
 * step frees it; the owner steps it each frame, and the full bar ends the step.
 */
export class PfLoadingBar extends Component {
  loadBar1!: ProgressBar;
  /** Sweeps again and again, to show that something goes on. */
  loadBar2!: ProgressBar;
  txt!: Label;
  /** Rides on the end of the bar. */
  tip!: Node;

  /** The cap; 0: freed. */
  private _max_progress = 0;
  /** What the work adds to the cap. */
  private _extr_per = 0;
  /** How far it has walked under a cap. It goes on from there when the bar begins anew. */
  private _update_dt = 0;
  private _load_per = 0;
  private _load_sub_per = 0;
  private _load_speed = 0;

  get progress(): number {
    return this._load_per;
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
    this._extr_per = this._load_per = this._load_sub_per = 0;
    this.show();
    this.node.active = true;
  }

  /** Replaces what was added before. */
  extra(fraction: number, share: number): void {
    this._extr_per = fraction * share;
  }

  /** Another cap, without beginning anew. */
  max(cap: number): void {
    this._max_progress = cap;
  }

  free(): void {
    this._max_progress = 0;
  }

  /** One frame; true in the one in which the bar becomes full. */
  walk(dt: number): boolean {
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

  private show(): void {
    if (this.loadBar1) this.loadBar1.progress = this._load_per;
    if (this.loadBar2.node.active) this.loadBar2.progress = this._load_sub_per;
    this.tip.setPosition((this.loadBar1.totalLength ?? 0) * this._load_per, TIP_HEIGHT);
  }
}
