import { gaudio } from '@/core/audio/gaudio';
import { UIComponentBase } from '@/ui/frame/base/uiComponentBase';
import type { Kind } from '@/engine/assets/assets';

/** The pipes that effects of screens share; each plays one sound at a time. */
export enum EffectPipe {
  ONE = 1,
  TWO,
  THREE,
}

/** Plays a sound while its node is shown. */
export class EEffectAudioSource extends UIComponentBase {
  static needs = ({ clip }: { clip?: unknown }): [path: string, kind: Kind][] =>
    typeof clip === 'string' && clip ? [[clip, 'audio']] : [];

  /** The clip's path, such as "audio/levelup". */
  clip = '';
  loop = false;
  playOnAwake = true;
  pipeIdx = EffectPipe.ONE;

  override onEnable(): void {
    if (this.playOnAwake) this.play();
  }

  override onDisable(): void {
    this.pause();
  }

  override onRemove(): void {
    this.stop();
  }

  play(loop = this.loop): void {
    this.loop = loop;
    if (!this.clip || !gaudio.effectVolume) return;
    this.load(this.clip, 'audio', null, (_error, clip) => {
      if (clip && this.enabledInHierarchy) gaudio.effect(this.pipeIdx, clip, this.loop);
    });
  }

  pause(): void {
    if (this.clip) gaudio.pauseEffect(this.pipeIdx);
  }

  stop(): void {
    if (this.clip) gaudio.stopEffect(this.pipeIdx);
  }
}
