import { isAlive } from '@/engine/component';
import type { SpriteAtlas } from '@/engine/assets/spriteAtlas';
import { input } from '@/engine/input/input';
import type { Node } from '@/engine/node';
import type { PrefabElement } from '@/engine/prefab/element';
import { instantiate } from '@/engine/prefab/instantiate';
import { tween } from '@/engine/tween';
import { PRIORITY } from '@/core/constants/layers';
import { EMap } from '@/core/data/eMap';
import { gd } from '@/core/data/gd';
import { EventContract } from '@/core/events/eventContract';
import { UIBase } from '../base/uiBase';
import type { StackTag } from './layerStack';
import { siblingChildByPriority } from './siblings';

export interface AlertButton {
  text?: string;
  cb?: () => void;
  /** The button is pressed automatically after this many seconds. */
  ts?: number;
}

/** A question or a message to the player. */
export interface AlertInfo {
  /** Rich text. */
  content: string;
  title?: string;
  ok?: AlertButton;
  /** The second button. A bare function adds no button and is called with true on a tap outside the alert. */
  cancel?: (Omit<AlertButton, 'cb'> & { cb?: (beside?: true) => void }) | ((beside?: true) => void);
  /** Adds a "don't ask again today" box whose state is stored under this key. While it is ticked, `ok` runs at once. */
  noTipKey?: string;
  /** Lets a tap outside the alert close it. */
  enableClose?: boolean;
  /** The atlas for images in `content`; defaults to the item atlas. */
  imageAtlas?: SpriteAtlas;
}

export const AlertStackEvent = {
  ALERT_OPEN: 'EVENT_ALERT_OPEN',
  ALERT_CLOSE: 'EVENT_ALERT_CLOSE',
} as const;

declare module '@/core/events/gameEvents' {
  interface GameEvents {
    [AlertStackEvent.ALERT_OPEN]: { tag: string };
    [AlertStackEvent.ALERT_CLOSE]: { tag: string };
  }
}

/** Remembers which questions the player has muted for today. */
export class AlertStackHelper {
  check(key: string): boolean {
    return gd.sysTs < gd.user.get(key, 0);
  }
}

interface Entry {
  node: Node;
  tag: string;
  priority: number;
  data: AlertInfo;
}

const FADE_TIME = 0.1;

/** The alerts of one panel, identified by tag. */
export class AlertStack extends EventContract {
  private readonly _stack = new EMap<Entry>();
  private _panel: Node | null = null;
  private _prefab: PrefabElement | null = null;
  private _helper: Pick<AlertStackHelper, 'check'> | null = null;
  private _cIndex = 0;

  constructor(private readonly _tag: StackTag) {
    super();
  }

  setInfo(panel: Node, prefab: PrefabElement, helper: Pick<AlertStackHelper, 'check'>): void {
    this._panel = panel;
    this._prefab = prefab;
    this._helper = helper;
  }

  /** Opens an alert, or replaces the content of the open alert with the same tag. */
  open(data: AlertInfo, priority: number = PRIORITY.ALERT, tag = ''): void {
    const { _panel: panel, _prefab: prefab } = this;
    if (!prefab || !isAlive(panel)) return;
    if (data.noTipKey && this._helper?.check(data.noTipKey)) {
      data.ok?.cb?.();
      return;
    }
    const key = tag || `UNTAG_${++this._cIndex}`;
    const known = this._stack.get(key);
    const entry = isAlive(known?.node) ? known! : this.create(key, priority, data, panel, prefab);
    entry.data = data;
    input.cover();
    const component = entry.node.getComponent(UIBase);
    if (component) {
      component.init(data);
      component.priority = entry.priority;
      siblingChildByPriority(entry.node, component, panel);
    }
    this.emitMask();
    this.emit(AlertStackEvent.ALERT_OPEN, { tag: key });
  }

  private create(tag: string, priority: number, data: AlertInfo, panel: Node, prefab: PrefabElement): Entry {
    const node = instantiate(prefab);
    panel.addChild(node);
    node.opacity = 100;
    tween(node).to(FADE_TIME, { opacity: 255 }).start();
    return this._stack.add(tag, { node, tag, priority, data });
  }

  /** Closes by tag or node, up to a priority, or "all". No button callback runs. */
  close(target?: string | number | Node | null): void {
    if (target === undefined || target === null) return;
    const closing = this._stack.filter(({ node, tag, priority }) => {
      if (target === 'all') return true;
      if (typeof target === 'number') return priority <= target;
      return typeof target === 'string' ? tag === target : node === target;
    });
    for (const { node, tag } of closing) {
      this._stack.remove(tag);
      if (!isAlive(node)) continue;
      node.remove();
      input.bare();
      node.destroy();
      this.emit(AlertStackEvent.ALERT_CLOSE, { tag });
    }
    this.emitMask();
  }

  get count(): number {
    return this._stack.count;
  }

  /** Handles a tap on the mask while this alert is on top. */
  onMaskClick(node: Node): void {
    const entry = this._stack.find((one) => one.node === node);
    if (!entry) {
      node.destroy();
      this.emitMask();
      return;
    }
    const { enableClose, cancel } = entry.data;
    if (!enableClose) return;
    const heard = typeof cancel === 'function' ? cancel : cancel?.cb;
    // Close first, so that the handler can open a new alert under the same tag.
    this.close(entry.tag);
    heard?.(true);
  }

  /** Resets the stack without destroying any node. */
  clear(): void {
    this._stack.clear();
    this._panel = null;
    this._prefab = null;
    this._cIndex = 0;
  }

  private emitMask(): void {
    this.emit('mask', { tag: this._tag, type: 'alert' });
  }
}
