import type { Node } from '@/engine/node';
import type { PrefabElement } from '@/engine/prefab/element';
import { PRIORITY } from '@/core/constants/layers';
import { eventDispatcher } from '@/core/events/eventDispatcher';
import { UIEvent } from '@/core/events/uiEvent';
import { gutil_char } from '@/core/text/gutil';
import { sprintf } from '@/core/text/sprintf';
import type { LayerName, Opening } from './base/layers';
import { offclick, onclick, onclick0, onhover } from './press/click';
import type { AlertInfo } from './stacks/alertStack';
import { builderStack } from './stacks/builderStack';
import type { CloseTarget } from './stacks/layerStack';
import { loadingStack, type LoadingArgument } from './stacks/loadingStack';
import { uiStack, type AlertSetup } from './stacks/uiStack';

/**
 * What screens and managers ask of the interface: layers by name, alerts, tips, the view that waits, widgets and clicks.
 *
 *     gui.openLayer('lyBag', { tab: 1 });
 *     gui.alert({ content: …, ok: { cb: () => sell() }, cancel: {} });
 *     gui.onclick(this.btnSell, () => this.sell(), true);
 */
class GUI {
  /** Called once the panels are there; `mask` is the panel's first child. */
  setUIInfo(panel: Node, alerts: AlertSetup, mask?: Node | null): void {
    uiStack.setInfo(panel, alerts, mask);
  }
  setLoadingInfo(panel: Node, prefab: PrefabElement): void {
    loadingStack.setInfo(panel, prefab);
  }
  /** Makes widgets known by key, for `build`. */
  builderInfo(prefabs: Readonly<Record<string, PrefabElement>>): void {
    builderStack.setInfo(prefabs);
  }
  /** Forgets panels and registrations; the nodes stay. */
  clear(): void {
    uiStack.clear();
    builderStack.clear();
    loadingStack.clear();
  }

  /** Opens the layer, or hands the parameters to the one that is open. */
  openLayer<Name extends LayerName>(name: Name, ...[parameters, onOpened]: Opening<Name>): void {
    uiStack.openLayer(name, parameters, onOpened);
  }
  /** A layer by name, node or component; -1 for the topmost; "all", with a list of names to keep. */
  closeLayer(target: CloseTarget, keep?: readonly string[]): void {
    uiStack.closeLayer(target, keep);
  }
  getLayer(name: LayerName): Node | null {
    return uiStack.getLayer(name);
  }
  /** Whether it is open or being loaded. */
  checkLayer(name: LayerName): boolean {
    return uiStack.checkLayer(name);
  }
  isTopLayer(name: LayerName): boolean {
    return uiStack.isTopLayer(name);
  }
  /** Brings an open layer above the others of its priority. */
  topLayer(name: LayerName): void {
    uiStack.topLayer(name);
  }
  getLayerCount(): number {
    return uiStack.getLayerCount();
  }
  getLoadingCount(): number {
    return uiStack.getLayerLoadingCount();
  }

  /** An alert that is open under the same tag takes the new content. */
  alert(alert: AlertInfo, priority: number = PRIORITY.ALERT, tag?: string): void {
    uiStack.openAlert(alert, priority, tag);
  }
  /** By tag or node; a number closes all of that priority and below; "all". */
  closeAlert(target?: string | number | Node | null): void {
    uiStack.closeAlert(target);
  }
  getAlertCount(): number {
    return uiStack.getAlertCount();
  }

  /** Keeps the player waiting, or lets them go on. Who has a higher priority number can't end what a lower one began. */
  loading(argument: LoadingArgument, priority = 0): void {
    loadingStack.show(argument, priority);
  }

  showTips(text: string | readonly string[]): void {
    eventDispatcher.dispatchEvent(UIEvent.FLOAT_TIPS, [text].flat());
  }
  /** A tip by the key of its text, with arguments for its marks. */
  tidTip(key: string, ...args: readonly unknown[]): void {
    const text = gutil_char(key);
    this.showTips(args.length ? sprintf(text, ...args) : text);
  }

  /** Makes a widget; null when none is known under the key. */
  build(key: string, parameters?: unknown, parent?: Node | null): Node | null {
    return builderStack.build(key, parameters, parent);
  }

  readonly onclick = onclick;
  readonly onclick0 = onclick0;
  readonly offclick = offclick;
  readonly onhover = onhover;
}

export const gui = new GUI();

// For hosts and developers' consoles.
Object.assign(globalThis, { gui });
