import { Component } from '../component';
import { game } from '../game';
import type { AudioClip } from './audioClip';
import './clips';
import { canSound, startVoice, type Voice } from './audioOutput';

/** `initial` before the first play and after a sound has come to its end. */
export type AudioState = 'initial' | 'playing' | 'paused' | 'stopped';

const playing = new Set<AudioSource>();

/**
 * Plays one clip at a time; any number of sources can play together. Playback time advances even without audio output
 * (before the first touch, or in tests), so the end of a clip is always reported.
 */
export class AudioSource extends Component {
  /** Whether to play automatically whenever the node becomes active. */
  playOnAwake = true;
  private _clip: AudioClip | null = null;
  private _volume = 1;
  private _loop = false;
  private _rate = 1;
  private _state: AudioState = 'initial';
  private _position = 0;
  private _voice: Voice | null = null;

  /** Setting another clip stops the current one. */
  get clip(): AudioClip | null {
    return this._clip;
  }
  set clip(clip: AudioClip | null) {
    if (clip === this._clip) return;
    if (this._state === 'playing' || this._state === 'paused') this.stop();
    this._clip = clip;
  }

  /** 0 to 1. */
  get volume(): number {
    return this._volume;
  }
  set volume(value: number) {
    this._volume = Math.max(0, Math.min(1, value));
    if (this._voice) this._voice.volume = this._volume;
  }

  get loop(): boolean {
    return this._loop;
  }
  set loop(value: boolean) {
    if (value === this._loop) return;
    this._loop = value;
    this.silence();
  }

  /** The playback speed, which also changes the pitch. 1 is normal. */
  get rate(): number {
    return this._rate;
  }
  set rate(value: number) {
    this._rate = Math.max(0.05, value);
    if (this._voice) this._voice.rate = this._rate;
  }

  get state(): AudioState {
    return this._state;
  }

  /** Seconds into the clip. */
  get position(): number {
    return this._position;
  }

  /** Resumes if paused, otherwise restarts. */
  play(): void {
    if (!this._clip) return;
    if (this._state !== 'paused') {
      this.silence();
      this._position = 0;
    }
    this._state = 'playing';
    playing.add(this);
    // Without samples, the sound still comes to its end.
    this._clip.load().catch(() => {});
    this._sound();
  }

  pause(): void {
    if (this._state === 'playing') this.rest('paused');
  }

  stop(): void {
    if (this._state === 'initial') return;
    this.rest('stopped');
    this._position = 0;
  }

  override onEnable(): void {
    if (this.playOnAwake) this.play();
  }

  override onDisable(): void {
    this.pause();
  }

  /** @internal */
  override _release(): void {
    this.rest('stopped');
  }

  /** @internal */
  _step(dt: number): void {
    const clip = this._clip!;
    if (!clip.settled) return;
    this._sound();
    this._position += dt * this._rate;
    if (this._position < clip.duration) return;
    if (this._loop) this._position = clip.duration ? this._position % clip.duration : 0;
    else {
      this.rest('initial');
      this._position = 0;
    }
  }

  /** Starts the audio output at the current position as soon as that is possible. */
  private _sound(): void {
    const samples = this._clip?._samples;
    if (this._voice || !samples || !canSound()) return;
    this._voice = startVoice(samples, this._position, this._loop);
    this._voice.volume = this._volume;
    this._voice.rate = this._rate;
  }

  private rest(state: AudioState): void {
    this._state = state;
    playing.delete(this);
    this.silence();
  }

  private silence(): void {
    this._voice?.stop();
    this._voice = null;
  }
}

// Sounds run in real time, regardless of the game's time scale.
game.before.push((dt) => {
  for (const source of playing) source._step(dt);
});
