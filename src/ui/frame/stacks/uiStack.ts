import { isAlive } from '@/engine/component';
import { Sprite } from '@/engine/draw/sprite';
import type { Node } from '@/engine/node';
import type { PrefabElement } from '@/engine/prefab/element';
import { hasTweens } from '@/engine/tween';
import { Button } from '@/engine/widgets/button';
import { EditBox } from '@/engine/widgets/editBox';
import { EventContract } from '@/core/events/eventContract';
import type { OnOpened } from '../base/layers';
import { UIBase } from '../base/uiBase';
import { UIType } from '../base/uiType';
import { AlertStack, type AlertInfo, type AlertStackHelper } from './alertStack';
import { LayerStack, type CloseTarget, type StackTag } from './layerStack';

declare module '@/core/events/gameEvents' {
  interface GameEvents {
    /** Forces the mask to be shown or hidden, regardless of its last state. */
    'force-mask': { tag: StackTag; value: boolean };
  }
}

/** The alert prefab and the store of muted alerts. */
export interface AlertSetup {
  assets: PrefabElement;
  helper: AlertStackHelper;
}

const TAG = 'GUI';

/** The layers and alerts above the scene. They share one panel and one dim mask under the topmost of them. */
class UIStack extends EventContract {
  private readonly _layer = new LayerStack(TAG);
  private readonly _alert = new AlertStack(TAG);
  private _panel: Node | null = null;
  private _mask: Node | null = null;
  private _last_masked = false;
  /** Whether the player was writing when the tap on the mask began. */
  private _wasWriting = false;

  setInfo(panel: Node, alerts: AlertSetup, mask?: Node | null): void {
    this._panel = panel;
    if (mask) this.takeMask(mask);
    this._layer.setInfo(panel);
    this._alert.setInfo(panel, alerts.assets, alerts.helper);
  }

  private takeMask(mask: Node): void {
    this._mask = mask;
    this._last_masked = false;
    mask.remove();
    this.off(['mask', 'force-mask']);
    this.on('mask', ({ tag }) => {
      if (tag === TAG) this._doMask(true);
    });
    this.on('force-mask', ({ tag, value }) => {
      if (tag === TAG) this._doMask(value, true);
    });
    mask.getOrAddComponent(Button);
    mask.off('click');
    mask.on('click', this._onMaskClick, this);
  }

  clear(): void {
    this._alert.clear();
    this._layer.clear();
  }

  openLayer(name: string, parameters?: unknown, onOpened?: OnOpened): void {
    this._layer.open(name, parameters, onOpened);
  }
  closeLayer(target: CloseTarget, keep?: readonly string[]): void {
    this._layer.close(target, keep);
  }
  renewLayer(name: string): void {
    this._layer.renew(name);
  }
  isTopLayer(name: string): boolean {
    return this._layer.isTop(name);
  }
  topLayer(name: string): void {
    this._layer.top(name);
  }
  getLayer(name: string): Node | null {
    return this._layer.get(name);
  }
  /** Whether the layer is open or loading. */
  checkLayer(name: string): boolean {
    return !!this._layer.get(name) || this._layer.isLoading(name);
  }
  getLayerCount(): number {
    return this._layer.count;
  }
  getLayerLoadingCount(): number {
    return this._layer.loadingCount;
  }

  openAlert(alert: AlertInfo, priority = 0, tag?: string): void {
    // The field in which the player types lies above the canvas. It would cover the question, and take the taps on its
    // buttons.
    EditBox.active?.blur();
    this._alert.open(alert, priority, tag);
    this._doMask(true);
  }
  closeAlert(target?: string | number | Node | null): void {
    this._alert.close(target);
  }
  getAlertCount(): number {
    return this._alert.count;
  }

  private _doMask(show: boolean, force = false): void {
    const { _mask: mask } = this;
    if (!isAlive(mask)) return;
    const over = show && (this._alert.count || this._layer.count) ? this.findMasked() : null;
    if (over) this.placeBelow(over, mask);
    mask.getComponent(Button)!.enabled = !!over;
    // Without anything to close, the mask must not take touches.
    mask[over ? 'on' : 'off']('touch-start', this._onMaskPress, this);
    if (force && !show) mask.remove();
    else if (force || !!over !== this._last_masked) mask.getComponent(Sprite)!.alpha = over ? 255 : 0;
    this._last_masked = !!over;
  }

  /** Returns the node that the mask goes under. Independent layers are skipped, and a dark one allows no mask. */
  private findMasked(): Node | null {
    for (const child of this._panel?.children.toReversed() ?? []) {
      const type = child !== this._mask && isAlive(child) && child.getComponent(UIBase)?.uiType;
      if (!type) continue;
      if (child.active && type === UIType.INDEPEND) continue;
      return child.active && type === UIType.INDEPEND_DARK ? null : child;
    }
    return null;
  }

  private placeBelow(node: Node, mask: Node): void {
    const panel = this._panel;
    if (!isAlive(panel)) return;
    if (mask.parent !== panel) panel.addChild(mask);
    mask.active = true;
    const at = node.siblingIndex;
    mask.siblingIndex = mask.siblingIndex < at ? at - 1 : at;
  }

  private _onMaskPress(): void {
    this._wasWriting = !!EditBox.active;
  }

  private _onMaskClick(): void {
    // A tap beside the text box puts the keyboard away, and the dialog keeps what was written. Some phones leave the
    // focus where it is.
    if (this._wasWriting) return EditBox.active?.blur();
    const top = this._panel?.children.at(-1);
    // The top layer is still animating in or out.
    if (!top || hasTweens(top)) return;
    const component = top.getComponent(UIBase);
    if (!component) {
      if (top !== this._mask) top.destroy();
      this._doMask(true);
    } else if (component.uiType & UIType.BLOCK) {
      return;
    } else if (component.uiType === UIType.ALERT) {
      this._alert.onMaskClick(top);
    } else {
      this._layer.onMaskClick(top, component);
    }
  }
}

export const uiStack = new UIStack();
