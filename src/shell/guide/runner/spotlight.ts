import { Drawing } from '@/engine/draw/drawing';
import type { Rect } from '@/engine/math';

/** Wide enough to cover the screen around any hole. */
const REACH = 3000;
const CORNER = 14;

/** Dims the screen except for a hole, given in the node's local space. */
export class Spotlight extends Drawing {
  private _hole = '';

  /** Draws the dimming as one thick stroke around the hole, which avoids seams. */
  set hole({ x, y, width, height }: Rect) {
    const hole = [x, y, width, height].map(Math.round).join();
    if (hole === this._hole) return;
    this._hole = hole;
    const half = REACH / 2;
    const corner = Math.min(CORNER, width / 2, height / 2);
    this.clear()
      .rect(x - half, y - half, width + REACH, height + REACH, half + corner)
      .stroke({ color: '#050a09', width: REACH });
  }
}
