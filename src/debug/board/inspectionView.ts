/*
 * Turns a node and its descendants into nested plain objects that hold chosen properties, for
 * looking at a layer from the console. `view` splits its argument at "|", then `inspect` recurses
 * through the children while `propsOf` collects the values that `read` finds. Importing the file
 * is enough to make the class global.
 */
import type { Node } from '@/ui';

export interface Inspection {
  name: string;
  props?: unknown;
  _childs?: Inspection[];
}

type Tree = Record<string, unknown>;

/** A path may begin with the name of a component. "UI" stands for the node's size and anchor, which are its own fields. */
function read(node: Node, path: string): unknown {
  const keys = path.split('.');
  const owner = keys.length > 1 && (keys[0] === 'UI' ? node : node.getComponent(keys[0]!));
  return keys.slice(owner ? 1 : 0).reduce<unknown>((value, key) => (value as Tree | undefined)?.[key], owner || node);
}

function propsOf(node: Node, paths: readonly string[]): unknown {
  // A single path gives the bare value: 'UI.width' alone yields 40, not { UI: { width: 40 } }.
  if (paths.length === 1) return read(node, paths[0]!);
  const props: Tree = {};
  for (const path of paths) {
    const value = read(node, path);
    if (value === undefined) continue;
    const keys = path.split('.');
    const last = keys.pop()!;
    // Creates missing branches on the way: 'Sprite.alpha' makes `Sprite` and sets `alpha` in it,
    // and a second Sprite path reuses that branch.
    keys.reduce((branch, key) => (branch[key] ??= {}) as Tree, props)[last] = value;
  }
  return Object.keys(props).length ? props : undefined;
}

function inspect(node: Node, paths: readonly string[]): Inspection {
  const props = propsOf(node, paths);
  return {
    name: node.name,
    ...(props !== undefined && { props }),
    ...(node.children.length > 0 && { _childs: node.children.map((child) => inspect(child, paths)) }),
  };
}

/** For the console: `new InspectionView(gui.getLayer('lyBag')).view('UI.width|Sprite.alpha')`. */
export class InspectionView {
  constructor(private readonly root: Node) {}

  view(properties: string): Inspection {
    const tree = inspect(this.root, properties.split('|'));
    console.log('[InspectionView]', [tree]);
    return tree;
  }
}

Object.assign(globalThis, { InspectionView });
