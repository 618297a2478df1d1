/*
 * Polls a scroll view each frame and sizes and places a handle along its own node to match. The
 * handle is only moved when offset, range or view length changed; the same comparison drives the
 * timer that fades the bar.
 */
import { Component } from '../component';
import type { Node } from '../node';
import type { ScrollView } from './scrollView';

/** Shows which part of a scroll view's content is visible. */
export class ScrollBar extends Component {
  scrollView: ScrollView | null = null;
  handle: Node | null = null;
  direction: 'horizontal' | 'vertical' = 'vertical';
  /** Seconds after the last scroll before the bar fades; 0 keeps it visible. */
  hideAfter = 1;
  private _rest = 0;
  private _shown = '';

  override lateUpdate(dt: number): void {
    const { scrollView, handle, node } = this;
    if (!scrollView || !handle) return;
    const isLevel = this.direction === 'horizontal';
    const axis = isLevel ? 'x' : 'y';
    const view = isLevel ? scrollView.view.width : scrollView.view.height;
    const at = scrollView.offset[axis];
    const most = scrollView.maxOffset[axis];
    const state = `${at} ${most} ${view}`;
    this._rest = state === this._shown ? this._rest + dt : 0;
    // The fade takes a quarter of a second: with `hideAfter` at 1, the bar is half faded after
    // 1.125 seconds of rest.
    const fade = this.hideAfter ? Math.min(1, Math.max(0, (this._rest - this.hideAfter) * 4)) : 0;
    node.opacity = most > 0 ? 255 * (1 - fade) : 0;
    if (state === this._shown) return;
    this._shown = state;

    // The thumb shrinks while the content is overscrolled.
    const beyond = Math.max(-at, at - most, 0);
    const track = isLevel ? node.width : node.height;
    // A track of 200, a view of 100 and a range of 300 give a length of 50; at offset 150 the
    // handle starts at 75.
    const length = Math.max(20, (track * (view - beyond)) / (view + most));
    const start = most > 0 ? (track - length) * Math.min(1, Math.max(0, at / most)) : 0;
    if (isLevel) {
      handle.width = length;
      handle.x = start + length * handle.anchorX - track * node.anchorX;
    } else {
      handle.height = length;
      handle.y = track * (1 - node.anchorY) - start - length * (1 - handle.anchorY);
    }
  }
}
