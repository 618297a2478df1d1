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

  /** Once, when the node is first shown. A widget that is built without a parent gets its `init` before that. */
  onInit(): void {}

  /** Takes what the layer was opened with, or the widget built with. */
  init(_parameters?: unknown): void {}

  /** Takes what a layer that is already open was opened with once more. */
  reset(_parameters?: unknown): void {}

  /** The layer has been taken off the screen and is about to go. */
  onClose(): void {}

  /** A dialog begins to fade in. */
  onDialogUiIn(): void {}

  /** A tap beside the layer; a true result keeps the layer open. */
  onDialogClose(): boolean {
    return false;
  }

  /** A node below this one by its path, or its component of a type. */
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
