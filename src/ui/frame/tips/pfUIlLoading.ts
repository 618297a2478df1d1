import { Label } from '@/engine/text/label';
import { gutil_char } from '@/core/text/gutil';
import { UIBase } from '../base/uiBase';

/** A label that says "Loading" with one to three dots, another one each second. */
export class PfUIlLoading extends UIBase {
  private _curNum = 0;
  private readonly _nextNum = 1;
  private _temIdx = 0;

  override update(dt: number): void {
    this._curNum += dt;
    if (this._curNum < this._nextNum) return;
    this._curNum = 0;
    this._temIdx = (this._temIdx + 1) % 3;
    this.getComponent(Label)!.text = gutil_char('sameless_138') + '.'.repeat(this._temIdx + 1);
  }
}
