/*
 * Duplicates a node tree in three passes that share one map from source nodes and components to
 * their twins. The first pass builds nodes and bare components, the second fills in component
 * fields, and the third calls `_copied` where a component has it. Fields wait for the second pass
 * because a value may refer to any part of the tree, including one built later.
 */
import { Component } from '../component';
import { Node } from '../node';
import { isPrefab } from './element';

/** A copy of a live node with its children and components; references within the copied tree point into the copy. */
export function copyNode(source: Node): Node {
  const twins = new Map<unknown, unknown>();
  const copy = copyTree(source, twins);
  for (const [from, to] of twins) if (from instanceof Component) copyFields(from, to as Component, twins);
  // Runs after the field pass, so the hook finds the fields of all the copied components filled
  // in.
  for (const [from, to] of twins) if (from instanceof Component) (to as Component)._copied?.(from);
  return copy;
}

function copyTree(source: Node, twins: Map<unknown, unknown>): Node {
  const copy = new Node(source.name);
  twins.set(source, copy);
  copy.setAnchor(source.anchorX, source.anchorY);
  copy.setSize(source.width, source.height);
  copy.setPosition(source.x, source.y);
  copy.scale = source.scale;
  copy.angle = source.angle;
  copy.opacity = source.opacity;
  copy.priority = source.priority;
  copy.active = source.active;
  for (const component of source.components)
    twins.set(component, copy.addComponent(component.constructor as new () => Component));
  for (const child of source.children) copy.addChild(copyTree(child, twins));
  return copy;
}

function copyFields(from: Component, to: Component, twins: Map<unknown, unknown>): void {
  const source = from as unknown as Record<string, unknown>;
  const target = to as unknown as Record<string, unknown>;
  for (const key of Object.keys(source)) if (!isHidden(key)) target[key] = copyValue(source[key], twins);
  // Hidden fields were skipped above, so state kept behind an accessor pair is carried over
  // through its getter and setter.
  for (const key of accessorsOf(from)) target[key] = copyValue(source[key], twins);
  to.enabled = from.enabled;
}

function copyValue(value: unknown, twins: Map<unknown, unknown>): unknown {
  if (typeof value !== 'object' || !value) return value;
  // A node or component outside the copied tree has no twin and falls through to the last line, so
  // the copy keeps pointing at the original.
  const twin = twins.get(value);
  if (twin) return twin;
  // Must precede the plain-object case, which would otherwise clone a prefab instead of sharing
  // it.
  if (isPrefab(value)) return value;
  if (Array.isArray(value)) return value.map((item) => copyValue(item, twins));
  if (Object.getPrototypeOf(value) === Object.prototype) {
    return Object.fromEntries(Object.entries(value).map(([key, item]) => [key, copyValue(item, twins)]));
  }
  return value;
}

/** Whether a component's field is left out of copies. */
const isHidden = (name: string) => name.startsWith('_') || name === 'node';

/**
 * Cached by constructor, so the prototype chain is walked once per component class.
 */
const accessors = new Map<unknown, string[]>();

/** The properties with both a getter and a setter. */
function accessorsOf(component: Component): string[] {
  let names = accessors.get(component.constructor);
  if (!names) {
    names = [];
    for (
      let type = Object.getPrototypeOf(component);
      type !== Component.prototype;
      type = Object.getPrototypeOf(type)
    ) {
      for (const [name, { get, set }] of Object.entries(
        Object.getOwnPropertyDescriptors(type) as Record<string, PropertyDescriptor>,
      )) {
        if (get && set && !isHidden(name)) names.push(name);
      }
    }
    accessors.set(component.constructor, names);
  }
  return names;
}
