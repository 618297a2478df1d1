import { Component } from '../component';
import { Sprite } from '../draw/sprite';
import { clamp } from '../math';
import type { Node } from '../node';

/** Shows a fraction by the length of a node, which grows away from its anchor point, or by the filled part of a sprite. */
export class ProgressBar extends Component {
  private _bar: Node | null = null;
  private _progress = 0;
  private _totalLength = 0;
  private _mode: 'horizontal' | 'vertical' | 'filled' = 'horizontal';

  get bar(): Node | null {
    return this._bar;
  }
  set bar(value: Node | null) {
    this._bar = value;
    this._show();
  }

  /** 0 to 1. */
  get progress(): number {
    return this._progress;
  }
  set progress(value: number) {
    this._progress = clamp(value || 0, 0, 1);
    this._show();
  }

  get mode(): 'horizontal' | 'vertical' | 'filled' {
    return this._mode;
  }
  set mode(value: 'horizontal' | 'vertical' | 'filled') {
    this._mode = value;
    this._show();
  }

  /** The length of the full bar; defaults to that of the node. */
  get totalLength(): number {
    return this._totalLength || (this._mode === 'vertical' ? this.node.height : this.node.width);
  }
  set totalLength(value: number) {
    this._totalLength = value;
    this._show();
  }

  override onEnable(): void {
    this.node.on('size-changed', this._show, this);
    this._show();
  }

  override onDisable(): void {
    this.node.off('size-changed', this._show, this);
  }

  private _show(): void {
    const { _bar: bar } = this;
    if (!bar) return;
    if (this._mode === 'horizontal') bar.width = this.totalLength * this._progress;
    else if (this._mode === 'vertical') bar.height = this.totalLength * this._progress;
    else {
      const sprite = bar.getComponent(Sprite);
      if (sprite) sprite.fillRange = this._progress;
    }
  }
}
