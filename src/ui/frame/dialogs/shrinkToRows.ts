import type { Node } from '@/engine/node';

/** An empty list keeps this much room for its note. */
const LEAST_HEIGHT = 200;

/**
 * Takes the room that a short list doesn't need off a dialog's content; `pitch` is a row's height with its gap. Call it
 * before `createDialog`, with a list that is tied to the content's top and bottom.
 */
export function shrinkToRows(content: Node, list: Node, count: number, pitch: number): void {
  content.height -= Math.max(0, list.height - Math.max(LEAST_HEIGHT, count * pitch));
}
