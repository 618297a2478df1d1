import type { Node } from '@/engine/node';
import { UIBase } from '../base/uiBase';

/**
 * Puts a layer or alert in its place among the panel's children: above the topmost one of the same or a lower priority.
 * Tells whether it moved; one that moved is shown.
 */
export function siblingChildByPriority(node: Node, component: UIBase, panel: Node): boolean {
  if (!node.parent) panel.addChild(node);
  const { children } = panel;
  let target = children.length - 1;
  for (let index = children.length - 1; index >= 0; index--) {
    const other = children[index] === node ? null : children[index]!.getComponent(UIBase);
    if (!other) continue;
    if (other.priority <= component.priority) {
      target = index + 1;
      break;
    }
    target = index;
  }
  const now = node.siblingIndex;
  if (now === target) return false;
  // Its own place below closes up when it leaves it.
  node.siblingIndex = now < target ? target - 1 : target;
  node.active = true;
  return true;
}
