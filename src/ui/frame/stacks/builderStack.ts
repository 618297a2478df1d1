import type { Node } from '@/engine/node';
import type { PrefabElement } from '@/engine/prefab/element';
import { instantiate } from '@/engine/prefab/instantiate';
import { UIBase } from '../base/uiBase';

/** The registry of widgets that any screen can build by key. */
class BuilderStack {
  private readonly _prefabs = new Map<string, PrefabElement>();

  setInfo(prefabs: Readonly<Record<string, PrefabElement>>): void {
    for (const [key, prefab] of Object.entries(prefabs)) this._prefabs.set(key, prefab);
  }

  getInfo(key: string): PrefabElement | undefined {
    return this._prefabs.get(key);
  }

  /** Null when nothing is registered under the key. */
  build(key: string, parameters?: unknown, parent?: Node | null): Node | null {
    const prefab = this._prefabs.get(key);
    if (!prefab) return null;
    const node = instantiate(prefab);
    parent?.addChild(node);
    node.getComponent(UIBase)?.init(parameters);
    return node;
  }

  clear(): void {
    this._prefabs.clear();
  }
}

export const builderStack = new BuilderStack();
