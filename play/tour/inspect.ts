/** These checks find faults on a screen: bad texts, and buttons that do nothing. */
import { Renderer } from '@/engine/draw/renderer';
import { Sprite } from '@/engine/draw/sprite';
import { game } from '@/engine/game';
import type { Rect } from '@/engine/math';
import type { Node } from '@/engine/node';
import { lineStart } from '@/engine/text/drawText';
import { Label } from '@/engine/text/label';
import { Button } from '@/engine/widgets/button';
import { EditBox } from '@/engine/widgets/editBox';
import { ScrollView } from '@/engine/widgets/scrollView';
import { Toggle } from '@/engine/widgets/toggle';
import { ancestry, intersection, liesOver, masksOver, ownText, pathOf, shownIn, visiblePart } from '../nodes';
import { isRawText } from '../rawText';

/** Units by which texts may touch each other or an edge. */
const TOLERANCE = 2;
/** The share of the font size that letters fill from top to bottom. */
const INK_HEIGHT = 0.8;

export function inspect(root: Node): string[] {
  const shown = shownIn(root);
  const labels = shown.filter((node) => ownText(node).trim());
  const deadButtons = shown.filter(isDeadButton).map((node) => `dead button ${pathOf(node, 2)}`);
  return [...labels.flatMap(textFaults), ...overlaps(labels, shown), ...deadButtons];
}

const describe = (node: Node) => `${pathOf(node, 2)} ${JSON.stringify(ownText(node).slice(0, 40))}`;

function textFaults(node: Node): string[] {
  const text = ownText(node);
  const { lines, hasCutWords } = node.getComponent(Label)!.layout();
  const isShortened = lines.at(-1)?.chars.at(-1)?.char === '…' && !text.trimEnd().endsWith('…');
  const faults = {
    'raw text': isRawText(text),
    'cut text': isShortened && !node.parent?.getComponent(EditBox),
    'broken word in': hasCutWords,
    'off-screen text': lineBoxes(node).some((box) => isOutside(node, box)),
  };
  return Object.entries(faults).flatMap(([fault, isThere]) => (isThere ? [`${fault} ${describe(node)}`] : []));
}

/** Text may leave the screen or a list only in a direction in which it can be scrolled back. */
function isOutside(node: Node, box: Rect): boolean {
  const scrollers = ancestry(node).flatMap((one) => one.getComponent(ScrollView) ?? []);
  const mask = masksOver(node).at(-1);
  // A mask without a list is there to cut something off, as a marquee's is.
  if (mask && !scrollers.length) return false;
  const frame = (mask ?? game.root).worldBounds();
  const leaves = (axis: 'x' | 'y', extent: 'width' | 'height') =>
    box[axis] < frame[axis] - TOLERANCE || box[axis] + box[extent] > frame[axis] + frame[extent] + TOLERANCE;
  return (
    (leaves('x', 'width') && !scrollers.some(({ horizontal }) => horizontal)) ||
    (leaves('y', 'height') && !scrollers.some(({ vertical }) => vertical))
  );
}

/** Where the letters of each line lie on the screen. */
function lineBoxes(node: Node): Rect[] {
  const label = node.getComponent(Label)!;
  const block = label.layout();
  const { width, height, anchorX, anchorY } = node;
  const drop = (height - block.height) * { top: 0, middle: 0.5, bottom: 1 }[label.verticalAlign];
  const place = { left: -anchorX * width, top: (1 - anchorY) * height - drop, width, align: label.align };
  return block.lines
    .filter(({ chars }) => chars.length)
    .map((line) => {
      const left = lineStart(line, place);
      const middle = place.top - line.top - line.height / 2;
      const half = (line.chars[0]!.run.size * INK_HEIGHT) / 2;
      const a = node.toWorld({ x: left, y: middle - half });
      const b = node.toWorld({ x: left + line.width, y: middle + half });
      return { x: Math.min(a.x, b.x), y: Math.min(a.y, b.y), width: Math.abs(a.x - b.x), height: Math.abs(a.y - b.y) };
    });
}

function overlaps(labels: Node[], shown: Node[]): string[] {
  // The box around a slanted line, as on a ribbon, is much larger than its letters.
  const level = labels.filter((node) => ancestry(node).every(({ angle }) => !angle));
  const texts = level.map((node) => ({ node, boxes: lineBoxes(node).flatMap((box) => visiblePart(node, box) ?? []) }));
  const grounds = shown.filter((node) => node.getComponent(Sprite)?.frame);
  /** A panel that lies between two texts and hides the lower one, as an unfolded menu does. */
  const isHidden = (lower: Node, upper: Node, box: Rect) =>
    grounds.some(
      (ground) =>
        liesOver(ground, lower) &&
        (ground.isAncestorOf(upper) || liesOver(upper, ground)) &&
        intersection(ground.worldBounds(), box)?.width === box.width,
    );
  return texts.flatMap((a, index) =>
    texts.slice(index + 1).flatMap((b) => {
      const [lower, upper] = liesOver(a.node, b.node) ? [b, a] : [a, b];
      const box = lower.boxes.find((one) => upper.boxes.some((other) => collide(one, other)));
      return box && !isHidden(lower.node, upper.node, box) ? [`${describe(a.node)} overlaps ${describe(b.node)}`] : [];
    }),
  );
}

function collide(a: Rect, b: Rect): boolean {
  const shared = intersection(a, b);
  return !!shared && shared.width > TOLERANCE && shared.height > TOLERANCE;
}

export const takesClicks = (node: Node): boolean => node.hears('click') || !!node.getComponent(Toggle);

/** A node that is named as a button and looks like one, while nothing in it listens for a tap. */
function isDeadButton(node: Node): boolean {
  if (!/^btn(?!s$)|Btn$/.test(node.name)) return false;
  const parts = shownIn(node);
  const isEmptyHolder = !parts.some((part) => part.getComponent(Renderer) || part.getComponent(Button));
  return !isEmptyHolder && !parts.some((part) => takesClicks(part) || hasOwnTouch(part));
}

/** A Button component listens for touches by itself, which says nothing about a handler. */
const hasOwnTouch = (node: Node) =>
  !node.getComponent(Button) && (node.hears('touch-end') || node.hears('touch-start'));
