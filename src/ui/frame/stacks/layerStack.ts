import { assets } from '@/engine/assets/assets';
import { isAlive, type Component } from '@/engine/component';
import { game } from '@/engine/game';
import { input } from '@/engine/input/input';
import type { Node } from '@/engine/node';
import type { PrefabElement } from '@/engine/prefab/element';
import { instantiate } from '@/engine/prefab/instantiate';
import { reportError } from '@/engine/report';
import { tween } from '@/engine/tween';
import { Align } from '@/engine/widgets/align';
import { loader } from '@/core/assets/loader';
import { EMap } from '@/core/data/eMap';
import { gc } from '@/core/data/gc';
import { EventContract } from '@/core/events/eventContract';
import { UIEvent } from '@/core/events/uiEvent';
import { glog } from '@/core/start/log';
import { gutil_char } from '@/core/text/gutil';
import type { OnOpened } from '../base/layers';
import { UIBase } from '../base/uiBase';
import { UIType } from '../base/uiType';
import { loadingStack, type LoadingArgument } from './loadingStack';
import { siblingChildByPriority } from './siblings';

/** Which stack an event comes from: the global one, the overlays above all screens, the main screen's own. */
export type StackTag = 'GUI' | 'COMMONUI' | 'MAINUI';

export const LayerStackEvent = {
  /** A layer has started to load. */
  UI_PRE_OPEN: 'EVENT_UI_PRE_OPEN',
  UI_OPEN: 'EVENT_UI_OPEN',
  UI_CLOSE: 'EVENT_UI_CLOSE',
} as const;

declare module '@/core/events/gameEvents' {
  interface GameEvents {
    [LayerStackEvent.UI_PRE_OPEN]: { tag: StackTag; name: string };
    /** `isFirst` is false if the layer was already open. `visible` is true if no full screen covers the scene. */
    [LayerStackEvent.UI_OPEN]: { tag: StackTag; name: string; isFirst: boolean; visible?: boolean };
    /** The name "all" means every layer except those in `filter`. */
    [LayerStackEvent.UI_CLOSE]: { tag: StackTag; name: string; visible: boolean; filter?: readonly string[] };
    /** A panel's children have changed, so its mask may have to move. */
    mask: { tag: StackTag; type: 'layer' | 'alert' };
  }
}

/**
 * The targets of `close`: a layer's name, node or component, -1 for the topmost, or "all" with a list of names to keep.
 */
export type CloseTarget = string | Node | Component | -1;

/** Milliseconds after which a pending load is abandoned, so that the layer can be opened again. */
const LOAD_PATIENCE = 10000;
/** Milliseconds for which the phone was put away. Nothing loads meanwhile. */
let timeAway = 0;
game.on('time-skipped', (seconds) => (timeAway += 1000 * seconds));
const now = () => performance.now() - timeAway;
const FADE_TIME = 0.1;

/** The layers of one panel: opens them by name, keeps their order, hides what a full screen covers, and closes them. */
export class LayerStack extends EventContract {
  static readonly EventType = LayerStackEvent;

  private readonly _stack = new EMap<Node>();
  private readonly _loadingLayer = new EMap<{ ts: number; parameters: unknown }>();
  private _panel: Node | null = null;
  private _topLayer = '';
  /** How each open layer has been opened, by its name. */
  private readonly _origins = new Map<string, { prefab: PrefabElement; parameters: unknown }>();

  constructor(private readonly _tag: StackTag) {
    super();
  }

  setInfo(panel: Node): void {
    this._panel = panel;
  }

  /** Resets the stack without destroying any node. */
  clear(): void {
    this._stack.clear();
    this._origins.clear();
    this._loadingLayer.clear();
    this._panel = null;
    this._topLayer = '';
  }

  open(name: string, parameters?: unknown, onOpened?: OnOpened): void {
    if (!isAlive(this._panel)) {
      console.error(`parent node cannot be null,when open layer:${name}`);
      return;
    }
    const node = this.get(name);
    if (node) {
      glog(`${name} 已经被打开!!`);
      this.reopen(name, node, parameters, onOpened);
    } else if (this.isLoading(name)) {
      glog(`${name} 已经在加载中!!`);
      onOpened?.();
    } else {
      glog(`${name} 正在打开!!`);
      this.load(name, parameters, onOpened);
    }
  }

  private reopen(name: string, node: Node, parameters: unknown, onOpened?: OnOpened): void {
    const component = node.getComponent(UIBase)!;
    if (!this.isTop(name)) input.cover();
    if (!run(node, 'reset', () => component.reset(parameters))) return;
    const origin = this._origins.get(name);
    if (origin && parameters !== undefined) origin.parameters = parameters;
    if (!run(node, 'answer to the opening', () => onOpened?.(component))) return;
    siblingChildByPriority(node, component, this._panel!);
    this._updateVisible();
    this.emitMask();
    this.emit(LayerStackEvent.UI_OPEN, { tag: this._tag, name, isFirst: false });
  }

  private load(name: string, parameters: unknown, onOpened?: OnOpened): void {
    this._loadingLayer.add(name, { ts: now() + LOAD_PATIENCE, parameters });
    // Until the layer is there, the second click of a double click must not repeat what the first one did.
    input.cover();
    this.showLoading({ ts: 5, delay: 2 });
    this.emit(LayerStackEvent.UI_PRE_OPEN, { tag: this._tag, name });
    loader.load(`prefab/layer/${name}`, 'prefab', null, (error, prefab) => {
      this.showLoading(false);
      const opening = this._loadingLayer.remove(name);
      // The layer was closed during the load, or another load of it finished first.
      if (!opening) {
        const open = this.get(name);
        if (open) onOpened?.(open.getComponent(UIBase)!);
      } else if (prefab && isAlive(this._panel)) {
        // The layer may have been closed and opened anew since, with other parameters.
        this.create(name, prefab, this._panel, opening.parameters, onOpened);
      } else if (error) {
        // The loader has already logged the cause.
        this.emit(UIEvent.FLOAT_TIPS, [gutil_char('NET_UNSTABLE')]);
      }
    });
  }

  private create(name: string, prefab: PrefabElement, panel: Node, parameters: unknown, onOpened?: OnOpened): void {
    glog('openLayer cacheCount:', loader.cacheCount());
    const node = instantiate(prefab);
    node.name = name;
    const component = node.getComponent(UIBase);
    if (!component) {
      node.destroy();
      throw new Error(`ERROR:cannot find UIBase of ${name}`);
    }
    // The layer holds a reference to its prefab and releases it with its other assets.
    assets.addRef(prefab);
    component.extDependList.push(assets.uuidOf(prefab)!);
    this._stack.add(name, node);
    this._origins.set(name, { prefab, parameters });
    if (component.uiType === UIType.DIALOG || !(node.width || node.height || node.getComponent(Align)))
      fill(node, panel);
    panel.addChild(node);
    input.cover();
    if (!run(node, 'init', () => component.init(parameters))) return;
    siblingChildByPriority(node, component, panel);
    if (!run(node, 'answer to the opening', () => onOpened?.(component))) return;
    const visible = this._updateVisible();
    if (component.uiType === UIType.DIALOG) {
      node.opacity = 100;
      tween(node).to(FADE_TIME, { opacity: 255 }).start();
      if (!run(node, 'onDialogUiIn', () => component.onDialogUiIn())) return;
    }
    this.emitMask();
    this.emit(LayerStackEvent.UI_OPEN, { tag: this._tag, name, isFirst: true, visible });
    glog('openLayer cacheCount:', loader.cacheCount());
  }

  /** Replaces an open layer by a new one with the same parameters. */
  renew(name: string): void {
    const { prefab, parameters } = this._origins.get(name) ?? {};
    if (prefab && isAlive(this._panel) && this.remove(name)) this.create(name, prefab, this._panel, parameters);
  }

  close(target: CloseTarget, keep: readonly string[] = []): void {
    const name = this.nameOf(target);
    if (!name) return;
    glog(`${name} 关闭！！！！！`);
    if (name === 'all') this.closeAll(keep);
    else this.closeOne(name);
    gc.do();
  }

  private nameOf(target: CloseTarget): string | undefined {
    if (typeof target === 'string') return target;
    if (target !== -1) return 'node' in target ? target.node.name : target.name;
    const top = this._panel?.children.findLast((child) => {
      const component = isAlive(child) && child.getComponent(UIBase);
      return component && !(component.uiType & UIType.INDEPEND);
    });
    return top?.name;
  }

  private closeAll(keep: readonly string[]): void {
    for (const name of this.namesOf(this._loadingLayer)) if (!keep.includes(name)) this._loadingLayer.remove(name);
    for (const name of this.namesOf(this._stack)) if (!keep.includes(name)) this.remove(name);
    this.closed('all', keep);
  }

  private closeOne(name: string): void {
    this._loadingLayer.remove(name);
    if (this.remove(name)) this.closed(name);
  }

  private namesOf(map: EMap<unknown>): string[] {
    const names: string[] = [];
    map.forEach((_value, name) => names.push(name));
    return names;
  }

  private remove(name: string): boolean {
    const node = this._stack.remove(name);
    this._origins.delete(name);
    if (node && isAlive(node)) {
      node.remove();
      input.bare();
      run(node, 'onClose', () => node.getComponent(UIBase)?.onClose());
      node.destroy();
    }
    return !!node;
  }

  private closed(name: string, filter?: readonly string[]): void {
    const visible = this._updateVisible();
    this.emitMask();
    this.emit(LayerStackEvent.UI_CLOSE, { tag: this._tag, name, visible, ...(filter && { filter }) });
  }

  /** The layer's node while it is open. */
  get(name: string): Node | null {
    const node = this._stack.get(name);
    return isAlive(node) ? node : null;
  }

  isLoading(name: string): boolean {
    return (this._loadingLayer.get(name)?.ts ?? -Infinity) > now();
  }

  /** Adds a node that was created elsewhere; returns false if the name is taken. */
  add(name: string, node: Node): boolean {
    if (this._stack.has(name)) return false;
    this._stack.add(name, node);
    return true;
  }

  get count(): number {
    return this._stack.count;
  }

  get loadingCount(): number {
    return this._loadingLayer.count;
  }

  /** Whether it is the topmost layer that is shown. */
  isTop(name: string): boolean {
    return this._topLayer === name;
  }

  /** Brings an open layer above the others of its priority; returns whether it moved. */
  top(name: string): boolean {
    const node = this.get(name);
    if (!node || !siblingChildByPriority(node, node.getComponent(UIBase)!, this._panel!)) return false;
    this._updateVisible();
    this.emitMask();
    return true;
  }

  forEach(visit: (node: Node, name: string) => void): void {
    this._stack.forEach(visit);
  }

  onMaskClick(node: Node, component: UIBase): void {
    if (!component.onDialogClose()) this.close(node);
  }

  showLoading(argument: LoadingArgument, priority = 0): void {
    loadingStack.show(argument, priority);
  }

  /** Hides the layers below a full screen. Returns true if there is none, so the scene is visible. */
  private _updateVisible(): boolean {
    this._topLayer = '';
    let visible = true;
    for (const child of this._panel?.children.toReversed() ?? []) {
      const type = child.getComponent(UIBase)?.uiType ?? 0;
      if (type & UIType.INDEPEND) continue;
      child.active = visible;
      if (!visible) continue;
      if (!this._topLayer && child.name !== 'mask') this._topLayer = child.name;
      if (type === UIType.FULLSCREEN) visible = false;
    }
    return visible;
  }

  private emitMask(): void {
    this.emit('mask', { tag: this._tag, type: 'layer' });
  }
}

/**
 * Runs a screen's hook and catches its exceptions, which would leave a layer that can never be closed. Returns false if
 * the layer closed itself in the hook.
 */
function run(layer: Node, what: string, code: () => void): boolean {
  try {
    code();
  } catch (error) {
    reportError(`${what} of ${layer.name}`, error);
  }
  return isAlive(layer);
}

/** Sizes the node to the panel, now and whenever the window is resized. */
function fill(node: Node, panel: Node): void {
  node.size = panel.size;
  const align = node.getComponent(Align) ?? node.addComponent(Align);
  align.top = align.bottom = align.left = align.right = 0;
}
