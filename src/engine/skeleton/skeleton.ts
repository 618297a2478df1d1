import { assets, type Kind } from '../assets/assets';
import { isHeadless, retryLater } from '../assets/files';
import type { UniformValue } from '../draw/effects';
import { Renderer } from '../draw/renderer';
import type { Node } from '../node';
import { warnOnce } from '../report';
import { SkeletonPicture } from './picture';
import { Playback } from './playback';
import { Pose } from './pose';
import type { SkeletonData } from './skeletonData';
import './skeletons';

/** A node that follows a bone, such as a label on a sign. */
export interface Socket {
  bone: string;
  node: Node | null;
}

/**
 * An animated figure or effect on its node.
 *
 *     skeleton.play('chuxian|xunhuan');            // once, then the loop
 *     skeleton.play('animation', false, () => …);  // calls back once, at the end
 *
 * Completion is always reported, also when the data or the name are missing.
 */
export class Skeleton extends Renderer {
  /** The animation that loops automatically. If empty, the skeleton data's default is used. */
  animation = '';
  /** The speed of all animations. 0 pauses. */
  speed = 1;
  /** Nodes that follow bones. They should be children of this node. */
  sockets: Socket[] = [];

  private _path = '';
  private _loading = false;
  private _held: SkeletonData | null = null;
  private _data: SkeletonData | null = null;
  private readonly _playback = new Playback(() => this._keepPose());
  private _pose: Pose | null = null;
  /** The final pose of the previous animation, kept during the cross-fade. */
  private _before: Pose | null = null;
  private _melts = false;
  /** The time for cycles. It runs across animations so that idle motion never jumps, and differs between figures. */
  private _clock = 0;
  private _paused = false;
  private _dirty = false;
  /** Whether nothing has been played since the data was set, so that the default animation may start. */
  private _fresh = true;

  /** Makes the skeleton load together with its prefab. */
  static needs({ path }: Record<string, unknown>): [path: string, kind: Kind][] {
    return typeof path === 'string' && path ? [[path, 'skeleton']] : [];
  }

  /** Setting the path loads the data; animations played meanwhile start once it arrives. A stale load is ignored. */
  get path(): string {
    return this._path;
  }
  set path(path: string) {
    if (path === this._path) return;
    this._restart(path);
    if (!path) {
      this._take(null);
      return;
    }
    this._loading = true;
    this._load(path);
  }

  private _load(path: string, isRetry = false): void {
    const isWanted = () => this._path === path && this.isValid;
    assets.load(path, 'skeleton', (error, data) => {
      if (!isWanted()) return;
      retryLater(error, () => isWanted() && !this._held && this._load(path, true));
      this._loading = false;
      if (isRetry) {
        if (!data) return;
        // What was played without data has ended at once. Without the default animation, a figure would stand still.
        if (!this.isPlaying) this._fresh = true;
      }
      if (data) assets.addRef(data);
      this._take(data);
      this._held = data;
    });
  }

  get data(): SkeletonData | null {
    return this._data;
  }
  /** Stops the current animation and starts the new data's default one. */
  set data(data: SkeletonData | null) {
    if (data === this._data) return;
    this._restart('');
    this._take(data);
  }

  private _restart(path: string): void {
    this._path = path;
    this._loading = false;
    this._playback.clear();
    this._fresh = true;
  }

  private _take(data: SkeletonData | null): void {
    if (this._held) assets.release(this._held);
    this._held = null;
    this._data = data;
    this._pose = data && new Pose(data);
    this._before = data?.file.mix ? new Pose(data) : null;
    this.show(data && !isHeadless ? new SkeletonPicture(data) : null);
    this._begin();
    if (this._pose && this.enabled) this._draw(data!, this._pose);
  }

  /**
   * Called with the requested name whenever an animation completes, and after each round of a loop. Copying the node
   * doesn't copy listeners.
   */
  set onComplete(listener: ((animation: string) => void) | null) {
    this._playback.onComplete = listener;
  }
  /** Called for the named events within animations. */
  set onEvent(listener: ((event: string, animation: string) => void) | null) {
    this._playback.onEvent = listener;
  }

  /** The name of the current or most recent animation. */
  get playing(): string {
    return this._playback.name;
  }

  /** False before the first animation and after the last one has ended. */
  get isPlaying(): boolean {
    return this._playback.isPlaying;
  }

  has(animation: string): boolean {
    return !!this._data?.animation(animation);
  }

  /**
   * Replaces the current animation. Names joined by "|" play in sequence, and the last one loops by default. `onEnd`
   * runs when the last name first completes, and never if another animation is played before that.
   */
  play(names: string, loop = names.includes('|'), onEnd?: () => void): void {
    this._keepPose();
    const list = names.split('|');
    const last = list.length - 1;
    this._playback.play(list[0]!, loop && last === 0, last === 0 ? onEnd : undefined);
    for (let i = 1; i <= last; i++) this._playback.queue(list[i]!, loop && i === last, i === last ? onEnd : undefined);
    this._paused = false;
    this._fresh = false;
    this._dirty = true;
  }

  /** Plays an animation after the current one, or after the current round of a loop. */
  queue(name: string, loop = true, onEnd?: () => void): void {
    this._fresh = false;
    this._playback.queue(name, loop, onEnd);
  }

  /** Stops all animations and returns to the rest pose. An effect disappears. */
  clear(): void {
    this._playback.clear();
    this._pose?.rest();
    this._fresh = false;
    this._dirty = true;
  }

  get paused(): boolean {
    return this._paused;
  }
  pause(): void {
    this._paused = true;
  }
  resume(): void {
    this._paused = false;
  }

  /** Shows the first frame of an animation and waits for `resume`. */
  hold(name: string, loop = false, onEnd?: () => void): void {
    this.play(name, loop, onEnd);
    this._paused = true;
  }

  override onEnable(): void {
    this._begin();
  }

  override update(dt: number): void {
    const moving = !this._paused && !this._loading && this.speed > 0;
    if (moving) {
      this._clock += dt * this.speed;
      this._playback.step(this._data, dt * this.speed);
    }
    if (!this._pose || (!moving && !this._dirty)) return;
    this._dirty = false;
    this._draw(this._data!, this._pose);
  }

  /** Setting "burnThreshold" or "glow" attaches the burn effect on first use. */
  override setUniform(name: string, value: UniformValue): boolean {
    if (!this.effect) this.effect = 'burn';
    return super.setUniform(name, value);
  }

  /** @internal */
  override _attached(): void {
    this._clock = (this.node.id * 1.7) % 10;
  }

  /** @internal */
  override _release(): void {
    super._release();
    if (this._held) assets.release(this._held);
    this._held = null;
  }

  /** The next animation blends from the pose that is shown now. */
  private _keepPose(): void {
    this._melts = this.has(this.playing);
    if (this._melts && this._before && this._pose) this._before.take(this._pose);
  }

  private _begin(): void {
    const own = this.animation || this._data?.file.start;
    if (own && this._fresh) this._playback.play(own, true);
  }

  private _draw(data: SkeletonData, pose: Pose): void {
    const picture = this.picture as SkeletonPicture | null;
    const { time, running } = this._playback;
    const animation = this._playback.animation(data);
    if (animation) pose.apply(animation, time, this._clock);
    const { mix = 0 } = data.file;
    if (this._before && this._melts && running < mix) pose.lean(this._before, 1 - running / mix);
    if (!picture && !this.sockets.length) return;
    pose.resolve();
    if (picture) {
      // An effect is invisible until it is played, whereas a figure has a default animation.
      picture.visible = !!animation || !!data.file.start;
      picture.dye(animation?.dye);
      if (picture.visible) picture.draw(pose, this._clock);
    }
    for (const socket of this.sockets) this._follow(socket, data, pose);
  }

  private _follow({ bone, node }: Socket, data: SkeletonData, { maps }: Pose): void {
    if (!node?.isValid) return;
    const index = data.bone(bone);
    if (index < 0) {
      warnOnce(`skeleton "${data.name}" has no bone "${bone}" for "${node.name}"`);
      return;
    }
    const at = index * 6;
    const a = maps[at]!;
    const b = maps[at + 1]!;
    node.setPosition(maps[at + 4]!, maps[at + 5]!);
    node.angle = (Math.atan2(b, a) * 180) / Math.PI;
    node.scaleX = Math.hypot(a, b);
    node.scaleY = Math.hypot(maps[at + 2]!, maps[at + 3]!);
  }
}
