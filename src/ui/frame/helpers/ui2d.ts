import { isAlive } from '@/engine/component';
import { Renderer } from '@/engine/draw/renderer';
import type { Point, Size } from '@/engine/math';
import type { Node } from '@/engine/node';
import { ScrollView } from '@/engine/widgets/scrollView';

type Pair<T> = number | Partial<T> | undefined;

const pointOf = (x: Pair<Point>, y?: number): Partial<Point> => (typeof x === 'object' ? x : { x, y });
const sizeOf = (width: Pair<Size>, height?: number): Partial<Size> =>
  typeof width === 'object' ? width : { width, height };

/** Children with this name only serve as masks. */
const MASK_NODE = 'MASK_NODE';

/** Reads or sets one property of a node, given as numbers or an object. Omitted values are unchanged. */
// oxlint-disable-next-line typescript/no-extraneous-class
export class ui2d {
  static pos(node: Node, x?: Pair<Point>, y?: number): Point {
    const to = pointOf(x, y);
    node.setPosition(to.x ?? node.x, to.y ?? node.y);
    return node.position;
  }

  static addpos(node: Node, x?: Pair<Point>, y?: number): void {
    const by = pointOf(x, y);
    node.setPosition(node.x + (by.x ?? 0), node.y + (by.y ?? 0));
  }

  /** A single number applies to both axes. */
  static scale(node: Node, x: Pair<Point>, y?: number): void {
    const to = typeof x === 'number' ? { x, y: y ?? x } : pointOf(x, y);
    node.scale = { x: to.x ?? node.scaleX, y: to.y ?? node.scaleY };
  }

  static size(node: Node, width?: Pair<Size>, height?: number): Size {
    const to = sizeOf(width, height);
    node.setSize(to.width ?? node.width, to.height ?? node.height);
    return node.size;
  }

  /** Resizes a scroll view together with its viewport. */
  static svSize(node: Node, width?: Pair<Size>, height?: number): Size {
    const size = this.size(node, width, height);
    const view = node.getComponent(ScrollView)?.view;
    if (view && view !== node) view.size = size;
    return size;
  }

  /** A single number goes for both axes. */
  static anchor(node: Node, x?: Pair<Point>, y?: number): Point {
    const to = typeof x === 'number' && y === undefined ? { x, y: x } : pointOf(x, y);
    node.setAnchor(to.x ?? node.anchorX, to.y ?? node.anchorY);
    return { x: node.anchorX, y: node.anchorY };
  }

  /** Higher ones are drawn over lower ones, whatever the order of the children. */
  static priority(node: Node, value?: number): number {
    if (value !== undefined) node.priority = value;
    return node.priority;
  }

  /** In degrees. Only the z axis has an effect. */
  static euler(node: Node, x?: number | { x?: number; y?: number; z?: number }, _y?: number, z?: number): number {
    node.angle = (typeof x === 'object' ? x.z : z) ?? node.angle;
    return node.angle;
  }

  /** Sets the alpha (0 to 255) of the node's renderer, or the node's opacity if it has none. */
  static opacity(node: Node, value: number): void {
    if (!isAlive(node)) return;
    const renderer = node.getComponent(Renderer);
    if (renderer) renderer.alpha = value;
    else node.opacity = value;
  }

  /** Enables or disables every renderer on and below the node. */
  static visible(node: Node, shows: boolean): void {
    for (const renderer of node.getComponentsInChildren(Renderer)) renderer.enabled = shows;
  }

  static children(node: Node): Node[];
  static children(node: Node, index: number): Node | undefined;
  static children(node: Node, index?: number): Node[] | Node | undefined {
    const children = node.children.filter(({ name }) => name !== MASK_NODE);
    return index === undefined ? children : children[index];
  }
}
