import { isAlive } from '../component';
import { Mask } from '../draw/mask';
import type { Node } from '../node';
import type { PointerKind, TouchKind } from './touch';

/** The nodes under a point of the screen that listen for touches, the topmost first. */
export function nodesAt(root: Node, x: number, y: number): Node[] {
  const found: Node[] = [];
  collect(root, x, y, found);
  return found.filter(isAlive);
}

/** `x` and `y` are in the parent's space. This visits every active node, so it avoids allocations. */
function collect(node: Node, x: number, y: number, found: Node[]): void {
  if (!node.active) return;
  const { scaleX, scaleY, angle } = node;
  if (!scaleX || !scaleY) return;
  x -= node.x;
  y -= node.y;
  if (angle) {
    const turn = (-angle * Math.PI) / 180;
    const cos = Math.cos(turn);
    const sin = Math.sin(turn);
    [x, y] = [cos * x - sin * y, sin * x + cos * y];
  }
  x /= scaleX;
  y /= scaleY;
  const left = x + node.anchorX * node.width;
  const bottom = y + node.anchorY * node.height;
  const isInside = left >= 0 && left <= node.width && bottom >= 0 && bottom <= node.height;
  if (!isInside && isMasked(node)) return;
  const order = node.drawOrder();
  for (let i = order.length - 1; i >= 0; i--) collect(order[i]!, x, y, found);
  if (isInside && hearsPointer(node)) found.push(node);
}

/** Whether the node clips its descendants. */
function isMasked(node: Node): boolean {
  for (const component of node.components) if (component instanceof Mask && component.enabled) return true;
  return false;
}

const kinds: (PointerKind | `capture-${TouchKind}`)[] = [
  'touch-start',
  'touch-end',
  'touch-move',
  'touch-cancel',
  'capture-touch-start',
  'capture-touch-end',
  'capture-touch-move',
  'capture-touch-cancel',
  'mouse-enter',
  'mouse-leave',
  'mouse-wheel',
];

const hearsPointer = (node: Node): boolean => kinds.some((kind) => node.hears(kind));
