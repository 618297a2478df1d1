import { Drawing } from '@/engine/draw/drawing';
import type { Rect } from '@/engine/math';

/** Wide enough to cover the screen around any hole. */
const REACH = 3000;
const CORNER = 14;

/** Dims everything but a hole, in the node's own space. */
export class Spotlight extends Drawing {
  private _hole = '';

  /** One thick line around the hole: there are no seams in it. */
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
