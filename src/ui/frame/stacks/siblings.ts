import type { Node } from '@/engine/node';
import { UIBase } from '../base/uiBase';

/**
 * Moves a layer or alert above the topmost sibling of the same or a lower priority. Returns whether it moved; a moved
 * node is also activated.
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
  // Taking the node out of a lower position shifts the target index down by one.
  node.siblingIndex = now < target ? target - 1 : target;
  node.active = true;
  return true;
}
