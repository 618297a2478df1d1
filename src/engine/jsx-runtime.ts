/** Makes the elements of "*.prefab.tsx" files; the compiler finds this module by its name. */
import type { Component } from './component';
import type { ComponentProps, NodeProps, PrefabChildren, PrefabElement } from './prefab/element';

type Piece = (props: never) => PrefabElement;

export function jsx(
  type: 'node' | (new () => Component) | Piece,
  { children, ...props }: { children?: PrefabChildren },
): PrefabElement {
  if (typeof type === 'function' && !isComponentClass(type)) return type({ ...props, children } as never);
  return { type, props, children: flatten(children) };
}

export const jsxs = jsx;
export const jsxDEV = jsx;

export const Fragment = ({ children }: { children?: PrefabChildren }): PrefabElement => ({
  type: 'group',
  props: {},
  children: flatten(children),
});

const isComponentClass = (type: Piece | (new () => Component)): type is new () => Component => 'executionOrder' in type;

function flatten(children: PrefabChildren): PrefabElement[] {
  if (!children) return [];
  return Array.isArray(children) ? children.flatMap(flatten) : [children];
}

export declare namespace JSX {
  type Element = PrefabElement;
  type ElementClass = Component;
  type ElementType = 'node' | (new () => Component) | Piece;
  interface ElementChildrenAttribute {
    children: unknown;
  }
  interface IntrinsicElements {
    node: NodeProps;
  }
  type LibraryManagedAttributes<Type, Props> = Type extends new () => infer T ? ComponentProps<T> : Props;
}
