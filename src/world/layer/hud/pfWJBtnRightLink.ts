import { gd } from '@/game';
import { uisize } from '@/core/start/view';
import { TAP_REACH } from '@/engine/input/dragOrTap';
import type { NodeTouch } from '@/engine/input/touch';
import { distance, type Point, type Size } from '@/engine/math';
import { UIBase } from '@/ui';
import { WanJieEvent } from '../../worldEvents';

const PLACE_KEY = 'WANJIE_CONTAINER';

/** Brings a place into the lower half of the screen. Near an edge it snaps to that edge. */
export function intoBand({ x, y }: Point, { width, height }: Size): Point {
  return {
    x: Math.abs(x) > width / 2 - 80 ? Math.sign(x) * (width / 2 - 60) : Math.round(x),
    y: y < 305 - height / 2 ? 280 - height / 2 : Math.min(0, Math.round(y)),
  };
}

/** A button that the player can drag. All of them share one place, which the device remembers. */
export class PfWJBtnRightLink extends UIBase {
  private fun: (() => void) | undefined;
  private _isClick = false;

  override onInit(): void {
    this.node.on('touch-start', this.onStart, this);
    this.node.on('touch-move', this.onMove, this);
    this.node.on('touch-end', this.onEnd, this);
    this.node.on('touch-cancel', this.onEnd, this);
    this.on(WanJieEvent.RILINKPOS, this.refresh);
    this.refresh();
  }

  override setValue({ cb }: { cb?: () => void }): void {
    this.fun = cb ?? this.fun;
  }

  refresh(): void {
    const [x, y] = gd.local.get<unknown[]>(PLACE_KEY, []);
    const stored = { x: typeof x === 'number' ? x : this.node.x, y: typeof y === 'number' ? y : this.node.y };
    this.node.position = intoBand(stored, uisize());
  }

  private onStart(touch: NodeTouch): void {
    touch.stopPropagation();
    this._isClick = true;
  }

  private onMove({ start, location }: NodeTouch): void {
    if (distance(start, location) > TAP_REACH) this._isClick = false;
    this.node.position = this.node.parent!.toLocal(location);
  }

  private onEnd({ kind }: NodeTouch): void {
    if (this._isClick) return void (kind === 'touch-end' && this.fun?.());
    const { x, y } = intoBand(this.node.position, uisize());
    gd.local.set(PLACE_KEY, [x, y]);
    this.emit(WanJieEvent.RILINKPOS);
  }
}
