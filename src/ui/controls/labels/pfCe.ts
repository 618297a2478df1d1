import { convertNum } from '@/core/text/shortNumber';
import { UIBase } from '@/ui/frame/base/uiBase';
import { Label } from '@/engine/text/label';

/** The length of the count-up in frames. */
const STEPS = 90;

/** Shows a combat power and counts up when it grows. */
export class PfCe extends UIBase {
  /** Defaults to the node's own label. */
  userPowerL: Label | null = null;

  private _target = 0;
  private _shown = 0;
  private _step = 0;
  private _needTween = true;

  override setValue({ ce, needTween }: { ce?: number; needTween?: boolean }): void {
    this._target = ce || this._target;
    this._needTween = needTween ?? this._needTween;
    this.showChange();
  }

  /** Applies a value that was set while the node was inactive. */
  override onEnable(): void {
    this.showChange();
  }

  private showChange(): void {
    if (this._target === this._shown || !this.node.activeInHierarchy) return;
    this._step = (this._target - this._shown) / STEPS;
    this.unschedule(this._count);
    if (this._needTween && this._step > 0) this.schedule(this._count);
    else this.show(this._target);
  }

  private _count(): void {
    const next = this._shown + this._step;
    const isThere = next >= this._target - this._step / 2;
    if (isThere) this.unschedule(this._count);
    this.show(isThere ? this._target : next);
  }

  private show(value: number): void {
    this._shown = value;
    const label = this.userPowerL ?? this.getComponent(Label);
    if (label) label.text = convertNum(Math.round(value));
  }
}
