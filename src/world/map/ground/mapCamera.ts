import { uisize } from '@/core/start/view';
import { Camera } from '@/engine/draw/camera';
import { Sprite } from '@/engine/draw/sprite';
import { clamp, distance, type Point, type Size } from '@/engine/math';
import type { Node } from '@/engine/node';
import { part } from '@/ui/frame/helpers/parts';
import { HALF_BOARD_SIZE } from '../worldConstants';
import type { WMapParser } from './wMapParser';

const GLIDE_SPEED = 3000;
/** Taps keep this far from the world's lower and upper edge, which the interface covers. */
const BOTTOM_MARGIN = 200;
const TOP_MARGIN = 100;

/** Keeps a screen of the given length inside the world on one axis. */
function keepInside(value: number, screen: number, world: number): number {
  const room = Math.max(0, world - screen) / 2;
  return clamp(value, -room - HALF_BOARD_SIZE, room - HALF_BOARD_SIZE);
}

/** How far a screen centred on `value` reaches beyond the world on one axis. */
function overshoot(value: number, screen: number, world: number): number {
  const below = value - screen / 2 + world / 2;
  return below < 0 ? below : Math.max(0, value + screen / 2 - world / 2);
}

/** The map's camera and the world's bounds in pixels. */
export class MapCamera {
  private readonly _camera: Node;
  private readonly _view: Sprite;

  constructor(
    view: Size,
    root: Node,
    readonly parser: WMapParser,
  ) {
    this._camera = part(root, 'Camera');
    this._view = part(root, 'view', Sprite);
    part(root, 'Camera', Camera).ground = part(root, 'ground');
    this.setViewSize(view);
  }

  protected setViewSize(view: Size): void {
    const camera = part(this._camera, '.', Camera);
    camera.size = view;
    this._view.frame = camera.frame;
  }

  get pos(): Point {
    return this._camera.position;
  }

  focus({ x, y }: Point): void {
    const screen = uisize();
    const world = this.parser.viewSize;
    const camera = this._camera;
    camera.setPosition(keepInside(x, screen.width, world.width), keepInside(y, screen.height, world.height));
    // The parent of camera and ground moves the other way. That does not affect the rendered image, but it makes the
    // world position of a node on the ground equal to its position on the screen.
    camera.parent!.setPosition(-camera.x, -camera.y);
  }

  /** Moves one step towards the target. Returns false once it has arrived or is held back on both axes. */
  autoFocus(target: Point, speed: number | undefined, dt: number): boolean {
    const from = this.pos;
    const share = ((speed || GLIDE_SPEED) * dt) / distance(from, target);
    if (!(share < 1)) {
      this.focus(target);
      return false;
    }
    const wanted = { x: from.x + (target.x - from.x) * share, y: from.y + (target.y - from.y) * share };
    this.focus(wanted);
    return this._camera.x === wanted.x || this._camera.y === wanted.y;
  }

  /** Clamps a position in place to where the avatar may go. */
  validPos(pos: Point): Point {
    const { width, height } = this.parser.viewSize;
    pos.x = keepInside(pos.x, 0, width);
    pos.y = clamp(pos.y, -height / 2 - HALF_BOARD_SIZE + BOTTOM_MARGIN, height / 2 - HALF_BOARD_SIZE - TOP_MARGIN);
    return pos;
  }

  validTest({ x, y }: Point): boolean {
    const { width, height } = this.parser.viewSize;
    return keepInside(x, 0, width) === x && keepInside(y, 0, height) === y;
  }

  /** How far the screen would reach beyond the world if the camera moved by `delta`. */
  moveTest(delta: Point): Point {
    const screen = uisize();
    const world = this.parser.viewSize;
    return {
      x: overshoot(this._camera.x + delta.x, screen.width, world.width),
      y: overshoot(this._camera.y + delta.y, screen.height, world.height),
    };
  }
}
