import type { Node } from '@/engine/node';
import type { PrefabElement } from '@/engine/prefab/element';
import { PRIORITY } from '@/core/constants/layers';
import { eventDispatcher } from '@/core/events/eventDispatcher';
import { UIEvent } from '@/core/events/uiEvent';
import { gutil_char } from '@/core/text/gutil';
import { sprintf } from '@/core/text/sprintf';
import type { CheckedLayer, Opening } from './base/layers';
import { offclick, onclick, onclick0, onhover } from './press/click';
import type { AlertInfo } from './stacks/alertStack';
import { builderStack } from './stacks/builderStack';
import type { CloseTarget } from './stacks/layerStack';
import { loadingStack, type LoadingArgument } from './stacks/loadingStack';
import { uiStack, type AlertSetup } from './stacks/uiStack';

/**
 * The UI facade for screens and managers: layers, alerts, tips, the loading view, widgets and click handlers.
 *
 *     gui.openLayer('lyBag', { tab: 1 });
 *     gui.confirm(question, () => sell());
 *     gui.onclick(this.btnSell, () => this.sell(), true);
 */
class GUI {
  /** Called once the panels exist; `mask` is the panel's first child. */
  setUIInfo(panel: Node, alerts: AlertSetup, mask?: Node | null): void {
    uiStack.setInfo(panel, alerts, mask);
  }
  setLoadingInfo(panel: Node, prefab: PrefabElement): void {
    loadingStack.setInfo(panel, prefab);
  }
  /** Registers widget prefabs by key for `build`. */
  builderInfo(prefabs: Readonly<Record<string, PrefabElement>>): void {
    builderStack.setInfo(prefabs);
  }
  /** Clears panels and registrations without destroying any node. */
  clear(): void {
    uiStack.clear();
    builderStack.clear();
    loadingStack.clear();
  }

  /** Opens the layer, or calls its `reset` with the parameters if it is already open. */
  openLayer<Name extends string>(name: CheckedLayer<Name>, ...[parameters, onOpened]: Opening<Name>): void {
    uiStack.openLayer(name, parameters, onOpened);
  }
  /** Closes a layer by name, node or component. -1 closes the topmost, and "all" closes every layer not in `keep`. */
  closeLayer<Name extends string>(
    target: CheckedLayer<Name> | 'all' | Exclude<CloseTarget, string>,
    keep?: readonly string[],
  ): void {
    uiStack.closeLayer(target, keep);
  }
  /** Replaces an open layer by a new one, with the parameters that it was opened with. */
  renewLayer<Name extends string>(name: CheckedLayer<Name>): void {
    uiStack.renewLayer(name);
  }
  getLayer<Name extends string>(name: CheckedLayer<Name>): Node | null {
    return uiStack.getLayer(name);
  }
  /** Whether the layer is open or loading. */
  checkLayer<Name extends string>(name: CheckedLayer<Name>): boolean {
    return uiStack.checkLayer(name);
  }
  isTopLayer<Name extends string>(name: CheckedLayer<Name>): boolean {
    return uiStack.isTopLayer(name);
  }
  /** Brings an open layer above the others of its priority. */
  topLayer<Name extends string>(name: CheckedLayer<Name>): void {
    uiStack.topLayer(name);
  }
  getLayerCount(): number {
    return uiStack.getLayerCount();
  }
  getLoadingCount(): number {
    return uiStack.getLayerLoadingCount();
  }

  /** Shows an alert, or replaces the content of the open alert with the same tag. */
  alert(alert: AlertInfo, priority: number = PRIORITY.ALERT, tag?: string): void {
    uiStack.openAlert(alert, priority, tag);
  }
  /** Asks a question with OK, Cancel and a close button. With `noTipKey` the player can mute it for the day. */
  confirm(content: string, onAgreed: () => void, noTipKey?: string): void {
    this.alert({ content, noTipKey, enableClose: true, ok: { cb: onAgreed }, cancel: {} });
  }
  /** Closes an alert by tag or node. A number closes all alerts up to that priority, and "all" closes every one. */
  closeAlert(target?: string | number | Node | null): void {
    uiStack.closeAlert(target);
  }
  getAlertCount(): number {
    return uiStack.getAlertCount();
  }

  /** Shows or hides the loading view. A caller can't hide a view that was shown with a lower priority number. */
  loading(argument: LoadingArgument, priority = 0): void {
    loadingStack.show(argument, priority);
  }

  showTips(text: string | readonly string[]): void {
    eventDispatcher.dispatchEvent(UIEvent.FLOAT_TIPS, [text].flat());
  }
  /** Shows a tip by its text key, formatted with the arguments. */
  tidTip(key: string, ...args: readonly unknown[]): void {
    const text = gutil_char(key);
    this.showTips(args.length ? sprintf(text, ...args) : text);
  }

  /** Builds a registered widget; returns null for an unknown key. */
  build(key: string, parameters?: unknown, parent?: Node | null): Node | null {
    return builderStack.build(key, parameters, parent);
  }

  readonly onclick = onclick;
  readonly onclick0 = onclick0;
  readonly offclick = offclick;
  readonly onhover = onhover;
}

export const gui = new GUI();

// Exposed for host platforms and the developer console.
Object.assign(globalThis, { gui });
