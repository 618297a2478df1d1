import type { Node } from '@/engine/node';
import { Align } from '@/engine/widgets/align';
import { ScrollView } from '@/engine/widgets/scrollView';
import { uisize } from '@/core/start/view';
import { ui2d } from './ui2d';

/** Centres the active children in a row with a fixed spacing, or spreads them between two margins. */
export function adaptLayout(node: Node, spacing: number): void;
export function adaptLayout(node: Node, left: number, right: number): void;
export function adaptLayout(node: Node, first: number, right?: number): void {
  const shown = node.children.filter(({ active }) => active);
  if (!shown.length) return;
  const spacing =
    (right === undefined && first) || (node.width - (right === undefined ? 0 : first + right)) / shown.length;
  shown.forEach((child, index) => (child.x = (index + 0.5 - shown.length / 2) * spacing));
}

/** Places a node at a distance from its parent's left or right edge and returns its new x. */
export function nodeAlign(node: Node, { left, right }: { left?: number; right?: number }): number {
  const { parent, anchorX } = node;
  if (!parent || (left === undefined && right === undefined)) return 0;
  const edge = -parent.anchorX * parent.width;
  const width = node.width * node.scaleX;
  const x = left === undefined ? edge + parent.width - right! + (anchorX - 1) * width : edge + left + anchorX * width;
  return ui2d.pos(node, x).x;
}

/** Computes how many items fit across a scroll view (or across the screen less a margin) and the gap between them. */
export function tranListViewParm(view: ScrollView | number, item: Node, gap?: number): { col: number; gapX: number } {
  const width = item.width * item.scaleX;
  let free = uisize().width;
  if (typeof view === 'number') free -= view;
  else {
    view.getComponent(Align)?.apply();
    free = view.node.width;
  }
  if (gap !== undefined) return { col: Math.floor(free / (width + gap)), gapX: gap };
  const col = Math.floor(free / width);
  return { col, gapX: (free - col * width) / (col + 1) };
}
