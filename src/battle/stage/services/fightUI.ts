/*
 * Eases the scale of the node 'panel_fight' and offsets its position, both from `update`, which
 * has to run every frame. Setting `focus` picks the side and sets `scale`, which starts a zoom
 * that `update` then plays. `_centre` is the resting position for the current focus and scale;
 * shakes are thrown around it, and the listeners hear of each shake step.
 */
import { easings } from '@/engine/easing';
import type { Point } from '@/engine/math';
import type { Node } from '@/engine/node';
import { BoardPos, ORIGIN } from '../layout';
import { CampType } from '../stageTypes';
import { fightAssets } from './fightAssets';

export interface ShakeListener {
  onShake(focus: CampType): void;
}

const SIDE_ZOOM = 1.05;
const ZOOM_SECONDS = 0.3;
const SHAKE_STEPS = 4;
const SHAKE_REACH = 20;

/** The battle's camera. It scales and moves the battle panel to zoom in on a side and to shake. */
export class FightUI {
  private _targetScale = 1;
  private _zoomOrigin = 1;
  private _currentScale = 1;
  private _zoomTime = 1;
  private _focus = CampType.CENTER;
  private _isShaking = false;
  private _shakeStep = 0;
  private _centre: Point = ORIGIN;
  private readonly _listeners = new Set<ShakeListener>();

  private get panel(): Node | undefined {
    return fightAssets.node('panel_fight');
  }

  start(): void {
    // Set before the focus, so that the `scale` setter sees 1 as both the old and the new target
    // and starts no zoom-out.
    this._targetScale = 1;
    this.focus = CampType.CENTER;
    this.applyScale(1);
    this._isShaking = false;
    this._shakeStep = 0;
    // Whoever wants to hear of shakes has to register after this call.
    this._listeners.clear();
  }

  set focus(camp: CampType) {
    if (camp === this._focus) return;
    this._focus = camp;
    this.scale = camp === CampType.CENTER ? 1 : SIDE_ZOOM;
    this.recentre();
  }

  /** Zooming in always starts from 1; zooming out starts from the current scale. */
  set scale(scale: number) {
    if (!this.panel || (scale === 1 && this._targetScale === 1)) return;
    if (scale !== 1) this.applyScale(1);
    this._zoomOrigin = this._currentScale;
    this._zoomTime = 0;
    this._targetScale = scale;
  }

  shake(zoom?: number): void {
    const { panel } = this;
    if (!panel) return;
    panel.position = this._centre;
    if (zoom) this.scale = zoom;
    this._isShaking = true;
    // Keeps only whether a throw or a pause is next: a shake restarted at step 3 goes on from 1.
    this._shakeStep %= 2;
  }

  update(dt: number): void {
    const { panel } = this;
    if (!panel) return;
    // The zoom comes first because `recentre` overwrites the panel's position, which would undo a
    // throw of the same frame.
    if (this._targetScale !== this._currentScale) this.stepZoom(dt);
    if (this._isShaking) this.stepShake(panel);
  }

  addListen(listener: ShakeListener): void {
    this._listeners.add(listener);
  }

  removeListen(listener: ShakeListener): void {
    this._listeners.delete(listener);
  }

  private stepZoom(dt: number): void {
    this._zoomTime += dt;
    const ratio = this._zoomTime / ZOOM_SECONDS;
    // Lands on the exact target, since `update` stops zooming only when both scales are equal.
    // Halfway in time, a zoom from 1 to 1.05 is already at about 1.035.
    if (ratio >= 1) this.applyScale(this._targetScale);
    else this.applyScale(this._zoomOrigin + (this._targetScale - this._zoomOrigin) * easings.sineOut(ratio));
  }

  private stepShake(panel: Node): void {
    if (this._shakeStep >= SHAKE_STEPS) {
      this._isShaking = false;
      this._shakeStep = 0;
      this.focus = CampType.CENTER;
      panel.position = this._centre;
      return;
    }
    if (this._shakeStep % 2 === 0) {
      const angle = 2 * Math.PI * Math.random();
      panel.setPosition(this._centre.x + SHAKE_REACH * Math.cos(angle), this._centre.y + SHAKE_REACH * Math.sin(angle));
    }
    this._shakeStep++;
    for (const listener of this._listeners) listener.onShake(this._focus);
  }

  private applyScale(scale: number): void {
    this._currentScale = scale;
    if (this.panel) this.panel.scale = scale;
    if (this._focus !== CampType.CENTER) this.recentre();
  }

  /** Moves the panel so that the focused side's board stays where it is on the screen. */
  private recentre(): void {
    // Halving the camp turns LEFT and RIGHT into the indexes 0 and 1.
    const { x, y } = this._focus === CampType.CENTER ? ORIGIN : BoardPos[this._focus / 2]!;
    // A board at y -400 would appear at -420 under scale 1.05, so the panel is shifted by +20.
    this._centre = { x: x * (1 - this._currentScale), y: y * (1 - this._currentScale) };
    if (this.panel) this.panel.position = this._centre;
  }
}

export const fightUI = new FightUI();
