import { isAlive, type Component, type ComponentClass } from '@/engine/component';
import type { Renderer } from '@/engine/draw/renderer';
import type { Node } from '@/engine/node';
import { baseOf, isTile, NODE_BASE, type Target } from '../press/tile';

/** A node below this one by its path, or its component of a type. For a tile the path begins with one of its parts. */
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

/** The callback as long as its owner is there; afterwards nothing. */
export const cbs =
  <Args extends unknown[]>(callback: (...args: Args) => void, owner: Component | Node): ((...args: Args) => void) =>
  (...args) => {
    if (isAlive(owner) && (!('node' in owner) || isAlive(owner.node))) callback.apply(owner, args);
  };
