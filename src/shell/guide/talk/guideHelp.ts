import { isAlive, type Node, stopTweens, tween } from '@/ui';
import type { Point } from '@/engine/math';
import type { Speech } from '../script/guideTask';

/** The distance over which a figure slides in and out. */
const WAY = 300;
const IN_TIME = 0.2;
const OUT_TIME = 0.25;
const SHAKE_REACH = 20;
const SHAKE_FRAMES = 8;

/** Moves the speakers' figures in and out, and shakes the panel for a shouted line. */
export class GuideHelp {
  tweenInV3: Point = { x: 0, y: 0 };
  tweenOutV3: Point = { x: 0, y: 0 };
  shakePanle: Node | null = null;
  private _shake = false;
  private _shakeIdx = 0;
  private _shakeCenter: Point = { x: 0, y: 0 };
  private _angle = 0;

  /** `speed` returns the text speed, which also scales these animations. */
  constructor(private readonly speed: () => number) {}

  tweenIn(figure: Node, speech: Pick<Speech, 'liHuiDir' | 'liHuiaddPos'> | null | undefined, done?: () => void): void {
    if (!speech) return;
    const {
      liHuiDir: side,
      liHuiaddPos: [x, y],
    } = speech;
    const seconds = IN_TIME / this.speed();
    stopTweens(figure);
    this.tweenInV3 = { x: figure.x + x, y: figure.y + y };
    if (Math.abs(side) === 1) {
      figure.x += WAY * side;
      tween(figure).to(seconds, this.tweenInV3, { easing: 'smooth' }).start();
    }
    figure.opacity = 1;
    tween(figure)
      .to(seconds, { opacity: 255 }, { easing: 'smooth' })
      .call(() => done?.())
      .start();
  }

  tweenOut(figure: Node, side: number, done?: () => void): void {
    const seconds = OUT_TIME / this.speed();
    stopTweens(figure);
    this.tweenOutV3 = { x: figure.x + WAY * side, y: figure.y };
    if (Math.abs(side) === 1) tween(figure).to(seconds, this.tweenOutV3, { easing: 'smooth' }).start();
    figure.opacity = 255;
    tween(figure)
      .to(seconds, { opacity: 1 })
      .call(() => done?.())
      .start();
  }

  shake(panel: Node): void {
    // A second shake must not change the resting position.
    if (!this._shake) this._shakeCenter = panel.position;
    this.shakePanle = panel;
    this._shake = true;
    this._shakeIdx %= 2;
  }

  stopShake(panel: Node): void {
    if (this._shake) panel.position = this._shakeCenter;
    this._shake = false;
    this._shakeIdx = 0;
  }

  /** Cycles through four positions around the centre, two frames each. */
  update(_dt: number): void {
    const panel = this.shakePanle;
    if (!this._shake || !isAlive(panel)) return;
    if (this._shakeIdx >= SHAKE_FRAMES) {
      this.stopShake(panel);
      return;
    }
    if (this._shakeIdx % 2 === 0) {
      this._angle = Math.random() * 2 * Math.PI;
      const { x, y } = this._shakeCenter;
      panel.setPosition(x + SHAKE_REACH * Math.cos(this._angle), y + SHAKE_REACH * Math.sin(this._angle));
    }
    this._shakeIdx++;
  }
}
