import { UIBase } from '@/ui/frame/base/uiBase';
import type { Node } from '@/engine/node';
import { Slider } from '@/engine/widgets/slider';

export interface SliderSetup {
  maxNum?: number;
  minNum?: number;
  /** The initial value. */
  defaule?: number;
  /** Called when the player, or code, has chosen another number. */
  cb?(): void;
}

/** The bar's length at 0, so that its round ends keep their shape. */
const SHORTEST = 22;

/** Picks a whole number with a handle. */
export class PfSlider extends UIBase {
  numSlider: Slider | null = null;
  /** The filled part. */
  bar: Node | null = null;
  maxNum = 1;
  minNum = 0;

  private _maxWidth = 282;
  private _curNum = 0;
  private _cb: (() => void) | null = null;

  override onInit(): void {
    this.numSlider?.node.on('slide', this.onSlider, this);
  }

  override init({ maxNum = 0, minNum = 0, defaule, cb }: SliderSetup): void {
    this.maxNum = maxNum;
    this.minNum = Math.min(minNum, maxNum);
    this._curNum = defaule || this.minNum;
    this._cb = cb ?? null;
    this.showNum();
  }

  get curNum(): number {
    return this._curNum;
  }
  /** A number out of range is ignored. */
  set curNum(value: number) {
    if (value < this.minNum || value > this.maxNum) return;
    this._curNum = value;
    this.showNum();
    this._cb?.();
  }

  /** The width of the whole slider. */
  get maxWidth(): number {
    return this._maxWidth;
  }
  set maxWidth(value: number) {
    this._maxWidth = value;
    const ground = this.find('bg');
    this.node.width = value - (this.numSlider?.handle?.width ?? 0);
    this.bar?.setPosition(-value / 2, 0);
    if (ground) ground.width = value;
    this.setBar();
  }

  /** Snaps the handle to the nearest number. */
  onSlider(slider: Slider): void {
    const num = Math.max(this.minNum, Math.round(slider.progress * this.maxNum));
    const isNew = num !== this._curNum;
    this._curNum = num;
    this.showNum();
    if (isNew) this._cb?.();
  }

  private showNum(): void {
    if (this.numSlider) this.numSlider.progress = this.maxNum ? this._curNum / this.maxNum : 0;
    this.setBar();
  }

  private setBar(): void {
    if (this.bar) this.bar.width = SHORTEST + (this.numSlider?.progress ?? 0) * (this._maxWidth - SHORTEST);
  }
}
