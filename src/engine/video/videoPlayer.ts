import { Container, Sprite, Texture } from 'pixi.js';
import { assets, type Kind } from '../assets/assets';
import { isHeadless } from '../assets/files';
import { Renderer } from '../draw/renderer';
import { Skeleton } from '../skeleton/skeleton';
import { VideoClip } from './videoClip';

export type VideoState = 'empty' | 'loading' | 'loaded' | 'playing' | 'paused' | 'stopped' | 'completed';

/**
 * Plays a video, scaled to fit its node. Instead of a file, `film` can name a skeleton whose animation "film" is
 * played. Taps on the video are touches of the node.
 */
export class VideoPlayer extends Renderer {
  /** 0 to 1. */
  volume = 1;
  /** Called on each state change: "loaded" once the length and size are known, "completed" at the end. */
  onState: ((state: VideoState) => void) | null = null;

  private _path = '';
  private _film = '';
  private _clip: VideoClip | null = null;
  private _video: HTMLVideoElement | null = null;
  private _actor: Skeleton | null = null;
  private _state: VideoState = 'empty';
  private _wanted = false;

  static needs({ film }: Record<string, unknown>): [path: string, kind: Kind][] {
    return typeof film === 'string' && film ? [[film, 'skeleton']] : [];
  }

  /** The path of a video file. */
  get path(): string {
    return this._path;
  }
  set path(path: string) {
    if (path === this._path) return;
    this._path = path;
    this._close();
    if (!path) return;
    this._enter('loading');
    assets.load(path, 'video', (_error, clip) => {
      if (this._path !== path || !this.isValid) return;
      if (clip) this._open(clip);
      else this._end();
    });
  }

  /** The path of a skeleton to play instead of a video file. */
  get film(): string {
    return this._film;
  }
  set film(path: string) {
    if (path === this._film) return;
    this._film = path;
    this._close();
    if (!path) return;
    this._actor = this.node.getOrAddComponent(Skeleton);
    this._actor.path = path;
    this._actor.hold('film');
    this._enter('loaded');
  }

  get state(): VideoState {
    return this._state;
  }

  /** Starts or resumes playback. It may be called before the video has loaded. */
  play(): void {
    this._wanted = true;
    if (this._state === 'empty' || this._state === 'loading') return;
    if (this._actor) {
      if (this._state === 'paused') this._actor.resume();
      else this._actor.play('film', false, () => this._end());
    } else if (this._video) {
      if (this._state !== 'paused') this._video.currentTime = 0;
      void start(this._video, this.volume);
    } else {
      // Without a browser, the video ends immediately.
      this.scheduleOnce(() => this._end());
    }
    this._enter('playing');
  }

  pause(): void {
    this._wanted = false;
    if (this._state !== 'playing') return;
    this._actor?.pause();
    this._video?.pause();
    this._enter('paused');
  }

  stop(): void {
    this._wanted = false;
    if (this._state !== 'playing' && this._state !== 'paused') return;
    this._actor?.pause();
    this._video?.pause();
    this._enter('stopped');
  }

  override onDisable(): void {
    this.pause();
  }

  /** @internal */
  override _release(): void {
    this.onState = null;
    this._close();
    super._release();
  }

  private _open(clip: VideoClip): void {
    assets.addRef(clip);
    this._clip = clip;
    if (isHeadless) {
      this._ready();
      return;
    }
    const video = document.createElement('video');
    video.playsInline = true;
    video.preload = 'auto';
    video.src = clip.url;
    video.addEventListener('loadeddata', () => {
      const sprite = new Sprite({ texture: Texture.from(video), anchor: 0.5 });
      const holder = new Container();
      holder.addChild(sprite);
      this.show(holder);
      this._fit();
      this._ready();
    });
    video.addEventListener('ended', () => this._end());
    video.addEventListener('error', () => this._end());
    this._video = video;
    this.node.on('size-changed', this._fit, this);
  }

  private _ready(): void {
    this._enter('loaded');
    if (this._wanted) this.play();
  }

  private _fit(): void {
    const video = this._video;
    const sprite = this.picture?.children[0];
    if (!video || !sprite) return;
    const { x, y, width, height } = this.node.rect();
    sprite.position.set(x + width / 2, -(y + height / 2));
    sprite.scale.set(Math.min(width / video.videoWidth, height / video.videoHeight));
  }

  /** Reports completion, also after an error, so that the game continues. */
  private _end(): void {
    this._wanted = false;
    this._enter('completed');
  }

  private _enter(state: VideoState): void {
    if (state === this._state) return;
    this._state = state;
    this.onState?.(state);
  }

  private _close(): void {
    this.node.off('size-changed', this._fit, this);
    if (this._video) {
      this._video.pause();
      this._video.removeAttribute('src');
    }
    this._video = null;
    this._actor?.destroy();
    this._actor = null;
    if (this._clip) assets.release(this._clip);
    this._clip = null;
    this._state = 'empty';
    this.show(null);
  }
}

/** Before the player's first touch, browsers allow only muted playback. */
async function start(video: HTMLVideoElement, volume: number): Promise<void> {
  video.volume = volume;
  try {
    await video.play();
  } catch {
    video.muted = true;
    await video.play().catch(() => undefined);
  }
}
