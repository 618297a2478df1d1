import type { AudioClip } from '@/engine/sound/audioClip';
import type { AudioSource } from '@/engine/sound/audioSource';

export enum AudioDeviceType {
  MUSIC = 0,
  EFFECT = 1,
}

/** The player behind a pipe: the engine's audio source or the host's own audio context. */
export type AudioPlayer = Pick<
  AudioSource,
  'clip' | 'volume' | 'loop' | 'rate' | 'state' | 'isValid' | 'play' | 'pause' | 'stop'
>;

/** An audio channel that plays one sound at a time. A music pipe remembers its clip and restarts it after a pause. */
export class AudioPipe {
  defaultClip: AudioClip | null = null;
  private _volume = 1;
  private isSilent = false;
  private isPaused = false;

  constructor(
    readonly handler: AudioPlayer,
    readonly type: AudioDeviceType,
    readonly id: number,
    /** False while all sound is off or the app is hidden. */
    private readonly mayPlay: () => boolean,
  ) {}

  /** Whether the player still exists. */
  get valid(): boolean {
    return this.handler.isValid;
  }

  get playing(): boolean {
    return this.handler.state === 'playing';
  }

  get volume(): number {
    return this._volume;
  }
  /** Nothing plays at 0; music restarts when the volume is raised from there. */
  set volume(volume: number) {
    const wasSilent = this._volume <= 0;
    this._volume = volume;
    this.setLoudness(volume);
    if (volume <= 0) this.handler.pause();
    else if (wasSilent && this.defaultClip) this.play(this.defaultClip);
  }

  /** Mutes the pipe without touching its volume, until it is unmuted. */
  set silence(silent: boolean) {
    this.isSilent = silent;
    this.setLoudness(this._volume);
  }

  private setLoudness(volume: number): void {
    this.handler.volume = this.isSilent ? 0 : volume;
  }

  /** Plays a clip from the start. Among the options, a number sets the volume and a boolean sets looping. */
  play(clip: AudioClip, ...options: readonly (number | boolean | undefined)[]): void {
    if (this._volume <= 0 || !this.mayPlay()) return;
    const { handler } = this;
    this.isPaused = false;
    this.setLoudness(options.findLast((option) => typeof option === 'number') ?? this._volume);
    handler.loop = options.findLast((option) => typeof option === 'boolean') ?? handler.loop;
    if (handler.clip) handler.stop();
    handler.clip = clip;
    handler.play();
  }

  pause(): void {
    this.isPaused = true;
    this.handler.pause();
  }

  /** Pauses while the app is in the background. What was paused before stays so afterwards. */
  interrupt(): void {
    this.handler.pause();
  }

  goOn(): void {
    if (!this.isPaused) this.resume();
  }

  /** Ends the sound for good: raising the volume or returning to the app doesn't bring it back. */
  stop(): void {
    this.defaultClip = null;
    this.handler.stop();
  }

  /** Restarts paused or looping music; effects are unaffected. */
  resume(): void {
    const { state, loop } = this.handler;
    if (this.defaultClip && (state === 'paused' || (state !== 'stopped' && loop))) this.play(this.defaultClip);
  }
}
