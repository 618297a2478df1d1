import { game } from '@/engine/game';
import { nodesAt } from '@/engine/input/hitTest';
import { input } from '@/engine/input/input';
import type { Node } from '@/engine/node';
import { UIBase } from '../base/uiBase';
import { UIType } from '../base/uiType';
import { CloseButton } from './closeButton';

/** A place near the panel's corner lies outside every dialog. */
const RIM = 0.01;

/**
 * Leaves the top layer or alert of the panel, as the Escape key and a phone's Back button do: with a tap on its close
 * button or, without one, outside it. Nothing happens where a finger couldn't reach either, as under a guide. Returns
 * false if nothing is open.
 */
export function leaveTop(panel: Node, mask: Node | undefined): boolean {
  // A list such as that of today's duties is no layer, but lies above them all with a mask of its own.
  const outside = touchedAt(panel, RIM);
  if (outside?.name === 'clickMask') {
    tap(outside);
    return true;
  }
  const top = panel.children.findLast((child) => child !== mask && child.active && isLayer(child));
  if (top) leave(top, panel, mask);
  return !!top;
}

function leave(top: Node, panel: Node, mask: Node | undefined): void {
  const button = closeButtonIn(top);
  const touched = touchedAt(button ?? panel, button ? 0.5 : RIM);
  if (!touched) return;
  const isWay = button ? touched === button : touched === mask || isBackground(touched, top);
  if (isWay) tap(touched);
}

function tap(node: Node): void {
  input.send(node, 'touch-start');
  input.send(node, 'touch-end');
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

/** The node that gets a touch at this share of the area's width and height. */
function touchedAt(area: Node, share: number): Node | undefined {
  const { x, y, width, height } = area.worldBounds();
  return nodesAt(game.root, x + share * width, y + share * height)[0];
}

/** Whether it is the layer itself or a part as large, with which some layers listen for taps anywhere. */
function isBackground(node: Node, layer: Node): boolean {
  const isWithin = node === layer || node.parent === layer;
  return isWithin && node.worldBounds().height >= 0.9 * layer.worldBounds().height;
}
