import { type Node, TapPage } from '@/ui';
import { uisize } from '@/core/start/view';
import type { NodeTouch } from '@/engine/input/touch';
import { distance, type Point } from '@/engine/math';
import type { IsoThingDXXBManager } from './isoThingDXXBManager';

/** A touch that has moved further than this drags the map. */
const TAP_REACH = 10;
/** The edges of the land, in the content's space. */
const [LEFT, RIGHT, BOTTOM, TOP] = [-2590, 2630, -2068, 1624];

/** A hunt's map to drag. Whoever shows it gives it the manager of its things; until then nothing moves. */
export class PfActivityDanXueXunBaoMap extends TapPage {
  content!: Node;
  map: Pick<IsoThingDXXBManager, 'setPos' | 'hitTest'> | null = null;

  private realdy = false;
  private _isClick = false;
  private _from: Point = { x: 0, y: 0 };

  override init(): void {
    if (this.realdy) return;
    this.node.on('touch-start', this.onTouchStart, this);
    this.node.on('touch-move', this.onTouchMove, this);
    this.node.on('touch-end', this.onTouchEnd, this);
    this.realdy = true;
  }

  /** Moves the map, so far as the land reaches. */
  setPos(x: number, y: number): void {
    const { width, height } = uisize();
    const [w, h] = [width / 2, height / 2];
    if (x + w >= -LEFT) x = -LEFT - w;
    else if (x - w <= -RIGHT) x = w - RIGHT;
    if (y - h <= -TOP) y = h - TOP;
    else if (y + h >= -BOTTOM) y = -BOTTOM - h;
    this.map?.setPos(x, y);
  }

  private onTouchStart(): void {
    this._isClick = true;
    this._from = this.content.position;
  }

  private onTouchMove({ start, location }: NodeTouch): void {
    if (distance(start, location) > TAP_REACH) this._isClick = false;
    if (!this._isClick) this.setPos(this._from.x + location.x - start.x, this._from.y + location.y - start.y);
  }

  private onTouchEnd({ location }: NodeTouch): void {
    if (!this._isClick) return;
    const { x, y } = this.content.toLocal(location);
    const { width, height } = this.content;
    this.map?.hitTest({ x: x + width / 2, y: y + height / 2 });
  }
}
