import { assets } from '../assets/assets';
import type { SpriteFrame } from '../assets/spriteFrame';
import { Component, isAlive } from '../component';
import { Sprite } from './sprite';

/**
 * "deng" selects all frames of the atlas "sprite/atlas/deng" in name order; "cards:light-" selects those with a prefix.
 */
type Clip = string | SpriteFrame[];

/** Plays a sequence of frames on the node's sprite. */
export class FrameAnimation extends Component {
  clips: Record<string, Clip> = {};
  /** The clip that plays automatically. */
  clip = '';
  /** Frames per second. */
  rate = 12;
  loop = true;

  private _frames: SpriteFrame[] = [];
  private _time = 0;
  private _playing = false;
  /** Incremented for each clip, so that a stale atlas load is ignored. */
  private _request = 0;
  private _onEnd: (() => void) | undefined;
  /** The atlas of the present clip. */
  private _held: object | null = null;

  override start(): void {
    if (this.clip && !this._playing) this.play(this.clip);
  }

  get isPlaying(): boolean {
    return this._playing;
  }

  /** Plays a named clip or a list of frames. `onEnd` runs after the last frame, or at once if there is none. */
  play(clip: Clip, onEnd?: () => void): void {
    this.stop();
    this._onEnd = onEnd;
    this._playing = true;
    const frames = typeof clip === 'string' ? (this.clips[clip] ?? clip) : clip;
    if (typeof frames !== 'string') {
      this._begin(frames);
      return;
    }
    const request = this._request;
    const [atlas = '', prefix = ''] = frames.split(':');
    assets.load(atlas.includes('/') ? atlas : `sprite/atlas/${atlas}`, 'atlas', (_error, asset) => {
      if (!isAlive(this) || request !== this._request) return;
      if (asset) assets.addRef(asset);
      this._held = asset;
      this._begin(asset?.frames.filter(({ name }) => name.startsWith(prefix)) ?? []);
    });
  }

  private _begin(frames: SpriteFrame[]): void {
    this._frames = frames;
    this._time = 0;
    if (frames.length) this._show(0);
    else this._end();
  }

  stop(): void {
    this._request++;
    this._playing = false;
    this._frames = [];
    if (this._held) assets.release(this._held);
    this._held = null;
  }

  override update(dt: number): void {
    const { length } = this._frames;
    if (!this._playing || !length) return;
    this._time += dt;
    const index = Math.floor(this._time * this.rate + 1e-6);
    if (index < length || this.loop) this._show(index % length);
    else this._end();
  }

  private _show(index: number): void {
    const sprite = this.getComponent(Sprite);
    if (sprite) sprite.frame = this._frames[index]!;
  }

  /** Ends playback and keeps showing the last frame. */
  private _end(): void {
    this._playing = false;
    const onEnd = this._onEnd;
    this._onEnd = undefined;
    onEnd?.();
  }

  override onDestroy(): void {
    this.stop();
  }
}
