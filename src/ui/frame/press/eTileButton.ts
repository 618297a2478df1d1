import { Renderer } from '@/engine/draw/renderer';
import type { Point } from '@/engine/math';
import { Button } from '@/engine/widgets/button';
import { nodesOf, type Tile } from './tile';

/** The button on a tile's base; it shows the press on all of the tile's parts. */
export class ETileButton extends Button {
  tile: Tile | null = null;

  protected override setScale(scale: Point): void {
    if (this.tile?.isValid) this.tile.scale = scale;
  }

  protected override setColor(color: string): void {
    for (const node of this.tile ? nodesOf(this.tile) : []) {
      const picture = node.getComponent(Renderer);
      if (picture) picture.color = color;
    }
  }
}
