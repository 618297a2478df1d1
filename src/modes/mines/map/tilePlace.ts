import type { Node, TileNode } from '@/ui';
import type { Point } from '@/engine/math';

type Margins = Partial<Record<'left' | 'right' | 'top' | 'bottom', number>>;

/**
 * Where a part of a tile stands so that it keeps these distances from the tile's edges. A negative one puts it outside,
 * and 0 or none leaves the coordinate as it is. Right wins over left, and bottom over top.
 */
export function getTileNodeChildPosToWidget(node: Node, margins: Margins, tile: TileNode): Point {
  const { left, right, top, bottom } = margins;
  const [halfWidth, halfHeight] = [tile.width / 2, tile.height / 2];
  const [w, h] = [(node.width * node.scaleX) / 2, (node.height * node.scaleY) / 2];
  let { x, y } = node;
  if (left) x = -halfWidth + left + w;
  if (right) x = halfWidth - right - w;
  if (top) y = halfHeight - top - h;
  if (bottom) y = -halfHeight + bottom + h;
  return { x, y };
}

/** Moves parts of a tile to these distances from its edges. */
export function placeParts(tile: TileNode, parts: Record<string, Margins>): void {
  for (const [name, margins] of Object.entries(parts)) {
    const node = tile.find(name);
    if (node) tile.setChildPosition(name, getTileNodeChildPosToWidget(node, margins, tile));
  }
}
