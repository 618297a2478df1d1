import type { Component } from '../component';
import type { Node } from '../node';
import type { AlignFields } from '../widgets/align';

/** A typed tree from which nodes are made: what the files "*.prefab.tsx" hold. */
export interface PrefabElement {
  type: 'node' | 'group' | (new () => Component);
  props: Record<string, unknown>;
  children: PrefabElement[];
}

export type PrefabChildren = PrefabElement | PrefabChildren[] | false | '' | null | undefined;

/** What `<node>` takes. The edges `top`, `bottom`, `left` and `right` tie it to its parent's, see `Align`. */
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
}[keyof T];

/** The public fields of a component class, as the attributes of its element. Handlers are fields that may be null. */
export type ComponentProps<T> = { [key in Settable<T>]?: T[key] } & { enabled?: boolean };

/** Stands in a prefab for a node, or a component on it, until the tree is made. */
export class Reference {
  constructor(
    readonly path: string,
    readonly type: (abstract new () => Component) | null,
  ) {}
}

/**
 * Another node of the same prefab, by its path from the root ("panel/list") or its name alone; from the node that holds
 * the component when it begins with "./". With a class, that component of it: `<LyBag grid={ref('grid', TileListView)} />`.
 */
export function ref(path: string): Node;
export function ref<T extends Component>(path: string, type: abstract new () => T): T;
export function ref(path: string, type?: abstract new () => Component): unknown {
  return new Reference(path, type ?? null);
}
