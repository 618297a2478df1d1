import type { Node } from '@/engine/node';

/** An empty list keeps this much room for its note. */
const LEAST_HEIGHT = 200;

/**
 * Shortens a dialog's content by the height that its list doesn't need; `pitch` is a row's height with its gap. Call it
 * before `createDialog`, with a list that is aligned to the content's top and bottom.
 */
export function shrinkToRows(content: Node, list: Node, count: number, pitch: number): void {
  content.height -= Math.max(0, list.height - Math.max(LEAST_HEIGHT, count * pitch));
}
