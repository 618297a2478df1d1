import type { AudioClip } from '@/engine/sound/audioClip';
import type { AudioState } from '@/engine/sound/audioSource';
import { env } from '../start/env';
import type { AudioPlayer } from './audioPipe';

/** The audio context that some hosts of mini-games offer in place of the browser's sound. */
interface InnerAudioContext {
  src: string;
  volume: number;
  loop: boolean;
  play(): void;
  pause(): void;
  stop(): void;
  onPlay(heard: () => void): void;
  onPause(heard: () => void): void;
  onStop(heard: () => void): void;
  onEnded(heard: () => void): void;
  onError(heard: (error: { errCode: number }) => void): void;
}

const host = globalThis as { ral?: { createInnerAudioContext(): InnerAudioContext } };

export const hasDynamicAudio = (): boolean => env.DYNAMIC_AUDIO && Boolean(host.ral);

export const getDynamicAudioContext = (): InnerAudioContext => host.ral!.createInnerAudioContext();

/** Plays through the host's own audio context. */
export class DynamicAudioHandler implements AudioPlayer {
  state: AudioState = 'initial';
  clip: AudioClip | null = null;
  /** The rate is stored but has no effect, because hosts play at one speed only. */
  rate = 1;
  private readonly context = getDynamicAudioContext();
  private _volume = 1;
  private _loop = false;
  private guard: ReturnType<typeof setTimeout> | undefined;

  constructor() {
    this.context.onPlay(() => (this.state = 'playing'));
    this.context.onPause(() => (this.state = 'paused'));
    this.context.onStop(() => (this.state = 'stopped'));
    this.context.onEnded(() => (this.state = 'initial'));
    this.context.onError(({ errCode }) => console.log('DynamicAudioHandler errCode:', errCode));
  }

  get isValid(): boolean {
    return true;
  }

  get volume(): number {
    return this._volume;
  }
  set volume(volume: number) {
    this._volume = this.context.volume = volume;
  }

  get loop(): boolean {
    return this._loop;
  }
  set loop(loop: boolean) {
    this._loop = this.context.loop = loop;
  }

  /** Skips a second play of the same sound in quick succession, which hosts handle badly. */
  play(): void {
    if (!this.clip?.url || (this.guard && this.context.src === this.clip.url)) return;
    this.context.src = this.clip.url;
    clearTimeout(this.guard);
    this.guard = setTimeout(() => (this.guard = undefined), env.LIMIT_AUDIO ? 200 : 1);
    this.context.play();
  }

  pause(): void {
    this.context.pause();
  }

  stop(): void {
    this.context.stop();
  }
}
