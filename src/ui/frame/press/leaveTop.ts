import { game } from '@/engine/game';
import { nodesAt } from '@/engine/input/hitTest';
import { input } from '@/engine/input/input';
import type { Node } from '@/engine/node';
import { UIBase } from '../base/uiBase';
import { UIType } from '../base/uiType';
import { CloseButton } from './closeButton';

/**
 * Leaves the top layer or alert of the panel, as the Escape key does: it taps the layer's close button or, without one,
 * the layer itself if that listens, or else the mask around it. Nothing happens where a finger couldn't reach either.
 */
export function leaveTop(panel: Node, mask: Node | undefined): void {
  const top = panel.children.findLast((child) => child !== mask && child.active && isLayer(child));
  const target = top && (closeButtonIn(top) ?? (top.hears('click') ? top : mask));
  if (!target || !canBeTouched(target)) return;
  input.send(target, 'touch-start');
  input.send(target, 'touch-end');
}

/** Overlays such as the finger of a hint belong to no screen. */
function isLayer(node: Node): boolean {
  const type = node.getComponent(UIBase)?.uiType;
  return !!type && type !== UIType.INDEPEND && type !== UIType.INDEPEND_DARK;
}

function closeButtonIn(node: Node): Node | undefined {
  if (!node.active) return undefined;
  if (/^btn_?(close|back)$/i.test(node.name) || node.getComponent(CloseButton)) return node;
  for (const child of node.children) {
    const found = closeButtonIn(child);
    if (found) return found;
  }
  return undefined;
}

/** Whether the node is uncovered in its middle or, as the mask around a dialog, near a corner. */
function canBeTouched(node: Node): boolean {
  const { x, y, width, height } = node.worldBounds();
  const isFreeAt = (right: number, up: number) => nodesAt(game.root, x + right * width, y + up * height)[0] === node;
  return isFreeAt(0.5, 0.5) || [0.01, 0.99].some((right) => [0.01, 0.99].some((up) => isFreeAt(right, up)));
}
