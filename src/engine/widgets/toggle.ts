import { input } from '../input/input';
import type { NodeTouch } from '../input/touch';
import type { Node } from '../node';
import { Button } from './button';

declare module '../node' {
  interface NodeEvents {
    /** The player has switched it; code that sets `isChecked` causes no event. */
    toggle: [toggle: Toggle];
  }
}

/** A button that is on or off. The second click of a double click doesn't switch it back. */
export class Toggle extends Button {
  /** Shown while it is on. */
  checkMark: Node | null = null;
  private _isChecked = false;

  get isChecked(): boolean {
    return this._isChecked;
  }
  set isChecked(value: boolean) {
    this._isChecked = value;
    this._showMark();
  }

  override onEnable(): void {
    super.onEnable();
    this._showMark();
  }

  protected override click(touch: NodeTouch): void {
    input.cover();
    this.isChecked = !this._isChecked;
    this.node.emit('toggle', this);
    super.click(touch);
  }

  private _showMark(): void {
    if (this.checkMark) this.checkMark.active = this._isChecked;
  }
}
