import { gui, sprintf_g } from '@/game';
import { grayNodeState, type Label, type Node, type ProgressBar, UIBase } from '@/ui';
import type { Slider } from '@/engine/widgets/slider';

/** Picks how many of an item are to be used or sold. */
export class PfItemDetailSlider extends UIBase {
  slider!: Slider;
  bar!: ProgressBar;
  sub!: Node;
  add!: Node;
  numL!: Label;

  private _max = 1;
  private _maxNum = 1;
  private _cur = 1;

  /** `allowed`: how many the player has enough for; `max`: how many can be taken at once. */
  override init({ allowed, max }: { allowed: number; max: number }): void {
    this._maxNum = allowed;
    this._max = max;
    this.cur = max;
    this.slider.node.on('slide', ({ progress }) => (this.cur = Math.round(progress * max)), this);
    gui.onclick(this.sub, () => this.cur--, true);
    gui.onclick(this.add, () => this.addOne(), true);
  }

  get cur(): number {
    return this._cur;
  }
  /** The count is at least 1, unless the maximum is 0. */
  set cur(value: number) {
    const { _max: max } = this;
    this._cur = Math.min(max, Math.max(1, value));
    const progress = max ? this._cur / max : 0;
    this.slider.progress = progress;
    this.bar.progress = progress;
    this.numL.text = sprintf_g('LYITEMDETAIL2_6', this._cur, this._maxNum);
    grayNodeState(this.sub, this._cur <= 1, true, false);
    grayNodeState(this.add, this._cur >= max, true, false);
  }

  private addOne(): void {
    if (this._cur < this._max) this.cur++;
    else if (this._maxNum > this._max) gui.tidTip('LYITEMDETAIL_49');
  }
}
