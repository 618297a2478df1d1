/** These functions work out which nodes a player can see and touch, and read their texts. */
import { Mask } from '@/engine/draw/mask';
import { game } from '@/engine/game';
import { BlockInput } from '@/engine/input/blockInput';
import { nodesAt } from '@/engine/input/hitTest';
import type { Point, Rect } from '@/engine/math';
import type { Node } from '@/engine/node';
import { Label } from '@/engine/text/label';
import { parseMarkup } from '@/engine/text/markup';
import { RichText } from '@/engine/text/richText';
import { Button } from '@/engine/widgets/button';
import { UIBase } from '@/ui/frame/base/uiBase';

/** The node and its descendants, without those that are inactive or transparent. */
export function shownIn(root: Node | null | undefined, found: Node[] = []): Node[] {
  if (!root?.activeInHierarchy || root.destroyRequested || !root.opacity) return found;
  found.push(root);
  for (const child of root.children) shownIn(child, found);
  return found;
}

/** Sorts from top to bottom, and within a row from left to right. */
export function inReadingOrder(nodes: Node[]): Node[] {
  const placed = nodes.map((node) => ({ node, ...node.worldPosition }));
  return placed.sort((a, b) => Math.round(b.y) - Math.round(a.y) || a.x - b.x).map(({ node }) => node);
}

/** The text of the node's own label, without markup. */
export function ownText(node: Node): string {
  const label = node.getComponent(Label);
  if (!label?.enabled) return '';
  if (!(label instanceof RichText)) return label.text;
  return parseMarkup(label.text)
    .map(({ text, image }) => (image ? '' : text))
    .join('');
}

export const textsIn = (root: Node): string[] => inReadingOrder(shownIn(root).filter(ownText)).map(ownText);

export const ancestry = (node: Node | null): Node[] => (node ? [...ancestry(node.parent), node] : []);

/** The last few names that lead to a node, for messages. */
export const pathOf = (node: Node, depth = 3): string =>
  ancestry(node)
    .slice(-depth)
    .map(({ name }) => name)
    .join('/');

export function intersection(a: Rect, b: Rect): Rect | undefined {
  const [x, y] = [Math.max(a.x, b.x), Math.max(a.y, b.y)];
  const width = Math.min(a.x + a.width, b.x + b.width) - x;
  const height = Math.min(a.y + a.height, b.y + b.height) - y;
  return width >= 0 && height >= 0 ? { x, y, width, height } : undefined;
}

export const masksOver = (node: Node): Node[] => ancestry(node).filter((one) => one.getComponent(Mask)?.enabled);

/** Returns the part of a node's area that is left after clipping to the screen and to the masks above the node. */
export function visiblePart(node: Node, area = node.worldBounds()): Rect | undefined {
  let part: Rect | undefined = area;
  for (const frame of [game.root, ...masksOver(node)]) part &&= intersection(part, frame.worldBounds());
  return part;
}

export const middleOf = ({ x, y, width, height }: Rect): Point => ({ x: x + width / 2, y: y + height / 2 });

/** Whether `a` is drawn over `b`, and neither contains the other. */
export function liesOver(a: Node, b: Node): boolean {
  const [first, second] = [ancestry(a), ancestry(b)];
  const fork = first.findIndex((node, depth) => node !== second[depth]);
  if (fork < 0 || fork >= second.length) return false;
  const order = first[fork - 1]!.drawOrder();
  return order.indexOf(first[fork]!) > order.indexOf(second[fork]!);
}

/** The nodes that listen for touches at a point, topmost first. */
export const listenersAt = ({ x, y }: Point): Node[] => nodesAt(game.root, x, y);

/** Whether the node keeps a touch from everything beneath it. */
export const stopsTouches = (node: Node): boolean =>
  !!(node.getComponent(BlockInput)?.enabled || node.getComponent(Button)?.interactable);

/** Buttons are often named after the layer that they open. */
export const isLayer = (node: Node): boolean =>
  /^ly[A-Z]/.test(node.name) && !!node.getComponent(UIBase) && !node.getComponent(Button);
