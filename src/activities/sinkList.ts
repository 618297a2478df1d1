import type { Node } from '@/engine/node';
import { Align } from '@/engine/widgets/align';
import { alignWithin } from '@/ui/controls/list/core/scrollArea';

/** A smaller gain isn't worth moving the list for. */
const LEAST_ROOM = 200;

/**
 * Moves a short list to the bottom of its parent, and returns the height that this frees above it for the screen's
 * centrepiece. `pitch` is a row's height with its gap.
 */
export function sinkList(list: Node, rows: number, pitch: number): number {
  alignWithin(list);
  // An empty list needs one row for its note.
  const spare = list.parent!.height - Math.max(1, rows) * pitch;
  const align = list.getComponent(Align)!;
  align.top = spare < LEAST_ROOM ? 0 : spare;
  align.apply();
  return align.top;
}
