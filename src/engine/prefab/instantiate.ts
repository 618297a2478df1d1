import type { Component, ComponentClass } from '../component';
import { Node } from '../node';
import { Align, alignKeys } from '../widgets/align';
import { isPrefab, Reference, type PrefabElement } from './element';

/** Creates the nodes of a prefab. No hook runs until the root is added to an active parent. */
export function instantiate(prefab: PrefabElement): Node {
  const pending: [Component, Record<string, unknown>][] = [];
  const root = build(prefab, pending);
  // References can point anywhere in the tree, so the fields wait until all of it is there.
  for (const [component, props] of pending) {
    for (const [key, value] of Object.entries(props)) {
      if (value !== undefined)
        (component as unknown as Record<string, unknown>)[key] = resolve(value, root, component.node);
    }
  }
  return root;
}

function build(element: PrefabElement, pending: [Component, Record<string, unknown>][]): Node {
  if (element.type !== 'node') throw new Error('A prefab begins with <node>');
  const { props } = element;
  const node = new Node(props.name as string | undefined);
  let edges: Record<string, unknown> | undefined;
  for (const key of Object.keys(props)) {
    const value = props[key];
    if (value === undefined || key === 'name') continue;
    if (alignKeys.has(key)) (edges ??= {})[key] = value;
    else (node as unknown as Record<string, unknown>)[key] = value;
  }
  if (edges) node.addComponent(Align, edges);
  addParts(node, element.children, pending);
  return node;
}

function addParts(node: Node, parts: PrefabElement[], pending: [Component, Record<string, unknown>][]): void {
  for (const part of parts) {
    if (part.type === 'group') addParts(node, part.children, pending);
    else if (part.type === 'node') node.addChild(build(part, pending));
    else pending.push([node.addComponent(part.type), part.props]);
  }
}

/**
 * Replaces references by their targets. Arrays and plain objects are copied, so that two instances never share one. A
 * nested prefab, such as a cell template, is left alone: its references resolve when it is instantiated itself.
 */
function resolve(value: unknown, root: Node, own: Node): unknown {
  if (typeof value !== 'object' || !value) return value;
  if (value instanceof Reference) return lookUp(value, root, own);
  if (Array.isArray(value)) return value.map((item) => resolve(item, root, own));
  if (Object.getPrototypeOf(value) === Object.prototype && !isPrefab(value)) {
    return Object.fromEntries(Object.entries(value).map(([key, item]) => [key, resolve(item, root, own)]));
  }
  return value;
}

function lookUp({ path, type }: Reference, root: Node, own: Node): Node | Component {
  const node = path.startsWith('./') ? own.find(path.slice(2)) : findFrom(root, path);
  const found = node && type ? node.getComponent(type as ComponentClass) : node;
  if (!found) throw new Error(`prefab "${root.name}" has no ${type ? `${type.name} at ` : ''}"${path}"`);
  return found;
}

function findFrom(root: Node, path: string): Node | null {
  if (path === '' || path === root.name) return root;
  return root.find(path) ?? (path.includes('/') ? null : root.search(path));
}
