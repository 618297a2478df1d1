import type { Component, ComponentClass } from '@/engine/component';
import type { Node } from '@/engine/node';
import { PRIORITY } from '@/core/constants/layers';
import { UIComponentBase } from './uiComponentBase';
import { UIType } from './uiType';

/**
 * Base of every layer, alert and widget.
 *
 * A layer that opens runs `onInit`, `init`, for a dialog `onDialogUiIn`, then `start`; when it is opened again, only
 * `reset`. Closing runs `onClose`, then `onRemove`.
 */
export class UIBase extends UIComponentBase {
  protected _uiType = UIType.DIALOG;
  /** Layers with a higher priority stay above those with a lower one, whenever they were opened. */
  priority: number = PRIORITY.UI;

  get uiType(): UIType {
    return this._uiType;
  }

  override onLoad(): void {
    this.onInit();
  }

  override start(): void {}

  /** Runs once, when the node first becomes active. A widget built without a parent gets `init` before this. */
  onInit(): void {}

  /** Receives the parameters of `gui.openLayer` or `gui.build`. */
  init(_parameters?: unknown): void {}

  /** Receives the new parameters when a layer that is already open is opened again. */
  reset(_parameters?: unknown): void {}

  /** Called after the layer has left the screen and before it is destroyed. */
  onClose(): void {}

  /** Called when a dialog starts to fade in. */
  onDialogUiIn(): void {}

  /** Called on a tap outside the layer. Return true to keep the layer open. */
  onDialogClose(): boolean {
    return false;
  }

  /** Finds a descendant, or its component, by path. Returns null if it is missing; `part` throws instead. */
  link(path: string): Node | null;
  link<T extends Component>(path: string, type: ComponentClass<T>): T | null;
  link(path: string, type?: ComponentClass): Node | Component | null {
    const node = this.node.find(path);
    return type && node ? node.getComponent(type) : node;
  }

  find(path: string): Node | null {
    return this.node.find(path);
  }
}
