import type { UIBase } from '../base/uiBase';
import { gui } from '../gui';

/**
 * Opens a layer anew, as it was opened, once the clock has changed the value and nothing lies over the layer. For dialogs
 * that only show something. A screen on which the player has chosen something redraws itself with `followTime`.
 *
 *     renewWith(this, () => wmzbMgr.getCurrentState());
 */
export function renewWith(layer: UIBase, read: () => string | number | boolean | undefined): void {
  const { name } = layer.node;
  const known = read();
  const isStale = () => read() !== known && gui.isTopLayer(name);
  layer.followTime(isStale, () => gui.renewLayer(name));
}
