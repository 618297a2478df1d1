import { isAlive } from '@/engine/component';
import type { Node } from '@/engine/node';
import type { PrefabElement } from '@/engine/prefab/element';
import { instantiate } from '@/engine/prefab/instantiate';
import { UIBase } from '../base/uiBase';

/**
 * False hides the view. With an object it hides after `ts` seconds, and its spinner appears after `delay` seconds. The
 * view blocks all touches unless it `isPassable`.
 */
export type LoadingArgument = boolean | { ts?: number; delay?: number; isPassable?: boolean };

/**
 * Manages the single loading view. The caller with the lowest priority number owns it; a caller with a higher number
 * can neither take it over nor hide it.
 */
class LoadingStack {
  private _panel: Node | null = null;
  private _prefab: PrefabElement | null = null;
  private _priority = 0;

  setInfo(panel: Node, prefab: PrefabElement): void {
    this._panel = panel;
    this._prefab = prefab;
  }

  show(argument: LoadingArgument, priority = 0): void {
    const { _panel: panel, _prefab: prefab } = this;
    if (!prefab || !isAlive(panel)) return;
    let view = panel.children.find(isAlive);
    if (argument === false) {
      if (view && priority <= this._priority) view.active = false;
      return;
    }
    if (view?.active && this._priority < priority) return;
    if (!view) {
      view = instantiate(prefab);
      panel.addChild(view);
    }
    view.getComponent(UIBase)?.init(argument);
    this._priority = priority;
  }

  clear(): void {
    this._priority = 0;
    this._panel = null;
    this._prefab = null;
  }
}

export const loadingStack = new LoadingStack();
