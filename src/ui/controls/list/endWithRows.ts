import { Sprite } from '@/engine/draw/sprite';
import type { Node } from '@/engine/node';
import { Align } from '@/engine/widgets/align';
import { alignWithin } from './core/scrollArea';
import type { EListView } from './eListView';

export type FittingList = Pick<EListView, 'node' | 'lengthOf' | 'fitFrame'>;

/** An empty list keeps this much room for its note of two lines. */
export const NOTE_HEIGHT = 236;

/**
 * Lets the stretched panel around a list end below the last row, so that the scenery shows under a short list. What lies
 * at the panel's foot moves up with it. A dialog that follows the list's rows takes precedence.
 */
export function endWithRows(list: FittingList): void {
  const panel = panelAround(list.node);
  if (!panel) return;
  list.fitFrame ??= (count) => {
    panel.maxHeight = Infinity;
    panel.apply();
    alignWithin(list.node);
    const others = panel.node.height - list.node.height;
    const length = count ? list.lengthOf(count) : NOTE_HEIGHT;
    // The length is unknown while the cell's prefab isn't loaded.
    panel.maxHeight = length ? others + length : Infinity;
    panel.apply();
  };
}

function panelAround({ parent }: Node): Align | null {
  if (!parent) return null;
  const align = parent.getComponent(Align);
  const isStretched = align?.top !== undefined && align.bottom !== undefined;
  return isStretched && parent.getComponent(Sprite) ? align : panelAround(parent);
}
