import { Emitter } from './emitter';
import { frame } from './frame';
import type { Rect, Size } from './math';
import { Node } from './node';
import { stepSchedules } from './schedules';
import { stepTweens } from './tween';

/** Other modules can add events by declaration merging. */
export interface GameEvents {
  /** Fires after each frame's updates, before destruction and drawing. */
  'after-update': [dt: number];
  /** Fires only in frames that are drawn, when all nodes are sorted and painted. */
  'before-draw': [];
  /** The app has gone to the background, or come back. */
  hide: [];
  show: [];
  /** Real time that no frame will account for, such as the time in a hidden tab. */
  'time-skipped': [seconds: number];
  /** The visible size has changed. */
  resize: [];
  'scene-changed': [scene: Node];
}

/** The width that all screens are drawn for; the height follows the device. */
export const DESIGN_SIZE: Size = { width: 720, height: 1440 };

/** The length of a frame in seconds. The browser runs a fixed time step, so speeds may be given per frame. */
export const FRAME_TIME = 1 / 60;

class Game extends Emitter<GameEvents> {
  /** Multiplies the time of every schedule, tween and update. */
  timeScale = 1;
  /** Frames since the start, and seconds of game time. */
  frames = 0;
  time = 0;

  /** World space: its origin is the lower left corner of the visible area. */
  readonly root = new Node('root');
  private _scene: Node | null = null;
  private _visibleSize: Size = DESIGN_SIZE;
  /** The visible area without notches and system bars, in world space. */
  safeArea: Rect = { x: 0, y: 0, ...DESIGN_SIZE };

  /** Callbacks for the start of a frame (input) and its end (drawing). The browser adds both; a test needs neither. */
  readonly before: ((dt: number) => void)[] = [];
  draw: (() => void) | undefined;

  constructor() {
    super();
    this.root.setAnchor(0, 0);
    this.root._refreshActive(true);
    this.root.setSize(DESIGN_SIZE.width, DESIGN_SIZE.height);
  }

  get visibleSize(): Size {
    return this._visibleSize;
  }
  set visibleSize(size: Size) {
    this._visibleSize = size;
    this.root.setSize(size.width, size.height);
    if (this._scene) this.fit(this._scene);
    this.emit('resize');
  }

  /** The current scene. Setting another destroys it; use `keep` for nodes that must outlive it. */
  get scene(): Node | null {
    return this._scene;
  }

  showScene(scene: Node): void {
    this._scene?.destroy();
    this._scene = scene;
    this.fit(scene);
    this.root.addChild(scene, 0);
    this.emit('scene-changed', scene);
  }

  /** Adds a node that survives scene changes and is drawn above the scene. */
  keep(node: Node): void {
    this.root.addChild(node);
  }

  private fit(scene: Node): void {
    const { width, height } = this._visibleSize;
    scene.setPosition(width / 2, height / 2);
    scene.setSize(width, height);
  }

  /**
   * Runs one frame. The browser calls it sixty times a second and tests call it by hand. Catch-up frames skip drawing.
   */
  step(dt = FRAME_TIME, draws = true): void {
    const scaled = dt * this.timeScale;
    this.frames++;
    this.time += scaled;
    frame.start();
    for (const work of this.before) work(dt);
    stepSchedules(scaled);
    stepTweens(scaled);
    frame.start();
    frame.update(scaled);
    this.emit('after-update', scaled);
    frame.destroyDoomed();
    frame.sort();
    if (!draws) return;
    frame.paint();
    if (!this.draw) return;
    this.emit('before-draw');
    this.draw();
  }
}

export const game = new Game();
