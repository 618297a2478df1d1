import type { Node } from '@/engine/node';

const HEARD = ['touch-start', 'touch-move', 'touch-end', 'touch-cancel', 'mouse-enter', 'mouse-leave'] as const;

/** Removes all touch listeners from the node and its descendants. */
export function cleanTouch(node: Node): void {
  for (const name of HEARD) node.off(name);
  for (const child of node.children) cleanTouch(child);
}
