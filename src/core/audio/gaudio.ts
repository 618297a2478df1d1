import { Node } from '@/engine/node';
import { AudioClip } from '@/engine/sound/audioClip';
import { AudioSource } from '@/engine/sound/audioSource';
import { EMap } from '../data/eMap';
import { StorageData } from '../data/storageData';
import { AudioDeviceType, AudioPipe, type AudioPlayer } from './audioPipe';
import { DynamicAudioHandler, hasDynamicAudio } from './dynamicAudioHandler';

export interface AudioSettings {
  allowed: boolean;
  /** Volumes from 0 to 1. */
  music: number;
  effect: number;
}

const SETTINGS_AUDIO = 'SETTINGS_AUDIO';
/** A pipe id that selects every pipe of a kind. */
const ALL = -1;
/** The pipe of the main music. */
const MAIN_PIPE = 0;

/** Music and sound effects, on numbered pipes of which each plays one sound at a time. */
class AudioEngine {
  private readonly store = new StorageData('audio');
  private readonly pipes = {
    [AudioDeviceType.MUSIC]: new EMap<AudioPipe>(),
    [AudioDeviceType.EFFECT]: new EMap<AudioPipe>(),
  };
  private readonly volumes = { [AudioDeviceType.MUSIC]: 1, [AudioDeviceType.EFFECT]: 1 };
  private clips = new Map<string, AudioClip>();
  private parent: Node | undefined;
  private _allowed = true;
  private hidden = false;
  /** The name of the requested main music, kept in case its clip is still loading. */
  private wantedMusic = '';

  /** Sets the parent node of the audio players and applies the stored settings. */
  setInfo(parent: Node): void {
    this.parent = parent;
    this.clips = new Map();
    this.setting(this.store.get<AudioSettings>(SETTINGS_AUDIO, { allowed: true, music: 1, effect: 1 }));
  }

  /** Registers clips by name and starts any music that was waiting for its clip. */
  push(clips: Readonly<Record<string, AudioClip>>): void {
    for (const [name, clip] of Object.entries(clips)) {
      this.clips.set(name, clip);
      if (name === this.wantedMusic) this.music(MAIN_PIPE, clip, true);
    }
  }

  setting({ allowed, music, effect }: AudioSettings): void {
    this.allowed = allowed;
    this.musicVolume = music;
    this.effectVolume = effect;
  }

  /** Plays music, unless it is already playing. A number argument sets the volume and a boolean sets looping. */
  music(id: number, clipOrName: AudioClip | string, volumeOrLoop?: number | boolean, loop?: boolean): number {
    const pipe = this.device(id, AudioDeviceType.MUSIC);
    if (this.hidden) return id;
    if (id === MAIN_PIPE) this.wantedMusic = typeof clipOrName === 'string' ? clipOrName : '';
    const clip = this.clipOf(clipOrName);
    if (!clip || (clip === pipe.defaultClip && pipe.playing)) return id;
    pipe.defaultClip = clip;
    pipe.handler.loop = loop ?? volumeOrLoop === true;
    pipe.play(clip, this.musicVolume, volumeOrLoop, loop);
    return id;
  }

  effect(id: number, clipOrName: AudioClip | string, volumeOrLoop?: number | boolean, loop?: boolean): number {
    const pipe = this.device(id, AudioDeviceType.EFFECT);
    const clip = this.clipOf(clipOrName);
    if (clip) pipe.play(clip, this.effectVolume, false, volumeOrLoop, loop);
    return id;
  }

  effectPlaybackRate(id: number, rate: number): void {
    const { handler } = this.device(id, AudioDeviceType.EFFECT);
    if (handler.rate !== rate) handler.rate = rate;
  }

  pauseMusic(id: number): void {
    this.each(AudioDeviceType.MUSIC, id, (pipe) => pipe.pause());
  }
  pauseEffect(id: number): void {
    this.each(AudioDeviceType.EFFECT, id, (pipe) => pipe.pause());
  }
  resumeMusic(id: number): void {
    this.each(AudioDeviceType.MUSIC, id, (pipe) => pipe.resume());
  }
  resumeEffect(id: number): void {
    this.each(AudioDeviceType.EFFECT, id, (pipe) => pipe.resume());
  }
  stopMusic(id: number): void {
    this.each(AudioDeviceType.MUSIC, id, (pipe) => pipe.stop());
  }
  stopEffect(id: number): void {
    this.each(AudioDeviceType.EFFECT, id, (pipe) => pipe.stop());
  }
  silenceMusic(id: number, silent: boolean): void {
    this.each(AudioDeviceType.MUSIC, id, (pipe) => (pipe.silence = silent));
  }

  /** Returns the pipe, creating it if it is missing or its player was destroyed. */
  device(id: number, type: AudioDeviceType): AudioPipe {
    const key = `pipe${id}`;
    const known = this.pipes[type].get(key);
    if (known?.valid) return known;
    const pipe = new AudioPipe(this.createPlayer(id, type), type, id, () => this._allowed && !this.hidden);
    pipe.volume = this.volumes[type];
    return this.pipes[type].add(key, pipe);
  }

  get allowed(): boolean {
    return this._allowed;
  }
  set allowed(allowed: boolean) {
    this._allowed = allowed;
    if (allowed) {
      this.resumeMusic(MAIN_PIPE);
    } else {
      this.stopEffect(ALL);
      this.pauseMusic(ALL);
    }
  }

  get musicVolume(): number {
    return this.volumes[AudioDeviceType.MUSIC];
  }
  set musicVolume(volume: number) {
    this.setVolume(AudioDeviceType.MUSIC, volume);
  }

  get effectVolume(): number {
    return this.volumes[AudioDeviceType.EFFECT];
  }
  set effectVolume(volume: number) {
    this.setVolume(AudioDeviceType.EFFECT, volume);
  }

  /** Called when the app goes to the background. */
  pause(): void {
    this.hidden = true;
    this.each(AudioDeviceType.MUSIC, ALL, (pipe) => pipe.interrupt());
    this.pauseEffect(ALL);
  }

  /** Restarts the music, except what a film or a screen had paused before. Effects are not resumed. */
  resume(): void {
    this.hidden = false;
    if (this._allowed) this.each(AudioDeviceType.MUSIC, ALL, (pipe) => pipe.goOn());
    // The clip may have arrived in the background.
    const wanted = this.clips.get(this.wantedMusic);
    if (wanted && wanted !== this.device(MAIN_PIPE, AudioDeviceType.MUSIC).defaultClip)
      this.music(MAIN_PIPE, wanted, true);
  }

  private clipOf(clipOrName: AudioClip | string): AudioClip | undefined {
    return typeof clipOrName === 'string' ? this.clips.get(clipOrName) : clipOrName;
  }

  private createPlayer(id: number, type: AudioDeviceType): AudioPlayer {
    if (hasDynamicAudio()) return new DynamicAudioHandler();
    const node = new Node(`AUDIO_DEVICE_T${type}_ID${id}`);
    const source = node.addComponent(AudioSource);
    source.playOnAwake = false;
    this.parent?.addChild(node);
    return source;
  }

  private each(type: AudioDeviceType, id: number, work: (pipe: AudioPipe) => void): void {
    this.pipes[type].forEach((pipe) => {
      if (pipe.valid && (id === ALL || pipe.id === id)) work(pipe);
    });
  }

  private setVolume(type: AudioDeviceType, volume: number): void {
    if (volume === this.volumes[type]) return;
    this.volumes[type] = Math.round(100 * volume) / 100;
    this.each(type, ALL, (pipe) => (pipe.volume = this.volumes[type]));
    this.store.set(SETTINGS_AUDIO, { allowed: this._allowed, music: this.musicVolume, effect: this.effectVolume });
  }
}

export const gaudio = new AudioEngine();
