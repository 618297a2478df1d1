import type { Node } from '@/engine/node';
import type { Point } from '@/engine/math';

/** The path of a tile's base, or of the node itself. */
export const NODE_BASE = '$base';

/** A group of nodes that move and fade as one, such as a list cell. */
export interface Tile {
  readonly isValid: boolean;
  readonly name: string;
  scale: Point;
  /** The tile's parts. The first is the base. */
  readonly list: readonly { readonly node: Node | Tile }[];
  link(path: string): Node | null;
  add(part: Node): void;
}

/** A node or tile that can be pressed, greyed out or given a red dot. */
export type Target = Node | Tile;

export const isTile = (target: object): target is Tile => 'link' in target && 'list' in target;

/** Returns the node itself, or a tile's base. */
export const baseOf = (target: Target): Node | null => (isTile(target) ? target.link(NODE_BASE) : target);

export function nodesOf(target: Target): Node[] {
  return isTile(target) ? target.list.flatMap(({ node }) => nodesOf(node)) : [target];
}
