import type { Node } from '@/engine/node';
import type { Point } from '@/engine/math';

/** In a path: the tile's base, or the node itself. */
export const NODE_BASE = '$base';

/** What the frame asks of several nodes that stand, move and fade as one, such as the cell of a list. */
export interface Tile {
  readonly isValid: boolean;
  readonly name: string;
  scale: Point;
  /** Its parts; the first is the base. */
  readonly list: readonly { readonly node: Node | Tile }[];
  link(path: string): Node | null;
  add(part: Node): void;
}

/** What can be pressed, greyed or marked. */
export type Target = Node | Tile;

export const isTile = (target: object): target is Tile => 'link' in target && 'list' in target;

/** The one node that stands for the target. */
export const baseOf = (target: Target): Node | null => (isTile(target) ? target.link(NODE_BASE) : target);

export function nodesOf(target: Target): Node[] {
  return isTile(target) ? target.list.flatMap(({ node }) => nodesOf(node)) : [target];
}
