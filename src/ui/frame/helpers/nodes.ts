import { isAlive, type Component, type ComponentClass } from '@/engine/component';
import type { Renderer } from '@/engine/draw/renderer';
import type { Node } from '@/engine/node';
import { baseOf, isTile, NODE_BASE, type Target } from '../press/tile';

/** Finds a descendant, or its component, by path; null if it is missing. A tile's path starts with one of its parts. */
export function nodelink(path: string, root: Target | null | undefined): Node | null;
export function nodelink<T extends Component>(
  path: string,
  root: Target | null | undefined,
  type: ComponentClass<T>,
): T | null;
export function nodelink(
  path: string,
  root: Target | null | undefined,
  type?: ComponentClass,
): Node | Component | null {
  if (!root) return null;
  const node = path === NODE_BASE ? baseOf(root) : isTile(root) ? root.link(path) : root.find(path);
  return type && node ? node.getComponent(type) : node;
}

export const nodeattach = <T extends Component>(
  path: string,
  root: Target | null | undefined,
  type: ComponentClass<T>,
): T | null => nodelink(path, root, type);

export function setColorByHEX(renderer: Renderer | null | undefined, color: string): void {
  if (renderer) renderer.color = color.startsWith('#') ? color : `#${color}`;
}

export const setNodeXY = (node: Node, x: number, y: number): void => node.setPosition(x, y);

/** Wraps a callback so that it does nothing once its owner is destroyed. */
export const cbs =
  <Args extends unknown[]>(callback: (...args: Args) => void, owner: Component | Node): ((...args: Args) => void) =>
  (...args) => {
    if (isAlive(owner) && (!('node' in owner) || isAlive(owner.node))) callback.apply(owner, args);
  };
