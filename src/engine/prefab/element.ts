import type { Component } from '../component';
import type { Node } from '../node';
import type { AlignFields } from '../widgets/align';

/** The typed tree that a "*.prefab.tsx" file exports and `instantiate` turns into nodes. */
export interface PrefabElement {
  type: 'node' | 'group' | (new () => Component);
  props: Record<string, unknown>;
  children: PrefabElement[];
}

export type PrefabChildren = PrefabElement | PrefabChildren[] | false | '' | null | undefined;

export const isPrefab = (value: unknown): value is PrefabElement =>
  typeof value === 'object' && value !== null && 'type' in value && 'props' in value && 'children' in value;

/** The attributes of `<node>`. `top`, `bottom`, `left` and `right` tie it to its parent's edges; see `Align`. */
export interface NodeProps extends AlignFields {
  name?: string;
  active?: boolean;
  x?: number;
  y?: number;
  width?: number;
  height?: number;
  anchorX?: number;
  anchorY?: number;
  scale?: number;
  scaleX?: number;
  scaleY?: number;
  angle?: number;
  opacity?: number;
  priority?: number;
  children?: PrefabChildren;
}

type Settable<T> = {
  [key in keyof T]: key extends keyof Component ? never : T[key] extends (...args: never[]) => unknown ? never : key;
}[keyof T] &
  keyof T;

type IsReadonly<T, Key extends keyof T> =
  (<U>() => U extends Pick<T, Key> ? 1 : 2) extends <U>() => U extends Readonly<Pick<T, Key>> ? 1 : 2 ? true : false;

/** The writable fields that hold a node, component or prefab and can't be null, such as `grid!: ETileListView`. */
type Wired<T> = {
  [key in Settable<T>]-?: T[key] extends Node | Component | PrefabElement
    ? IsReadonly<T, key> extends true
      ? never
      : key
    : never;
}[Settable<T>];

/**
 * The public fields of a component class, as the attributes of its element. A field that needs a `ref` is required, so
 * a prefab that forgets it doesn't compile. Callbacks must be nullable fields to count as attributes.
 */
export type ComponentProps<T> = { [key in Settable<T>]?: T[key] } & { [key in Wired<T>]: T[key] } & {
  enabled?: boolean;
};

/** The placeholder for a node or component until the prefab is instantiated. */
export class Reference {
  constructor(
    readonly path: string,
    readonly type: (abstract new () => Component) | null,
  ) {}
}

/**
 * Points to another node of the same prefab, by its name or its path from the root ("panel/list"). A path that begins
 * with "./" starts at the node that holds the component. With a class it points to that component of the node:
 * `<LyBag grid={ref('grid', ETileListView)} />`. Instantiating the prefab throws if the target is missing.
 */
export function ref(path: string): Node;
// Inferring from `prototype` lets a generic class stand for any of its instances, so the row type needn't be repeated.
export function ref<T extends Component>(path: string, type: { prototype: T }): T;
export function ref(path: string, type?: { prototype: Component }): unknown {
  return new Reference(path, (type ?? null) as Reference['type']);
}
