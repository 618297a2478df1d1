import { gaudio } from '@/core/audio/gaudio';
import { env } from '@/core/start/env';
import { fightAssets, FightAssetsRemote } from './fightAssets';
import { fightSpeed } from './fightSpeed';

/** Effect pipes of `gaudio`. Each plays one sound at a time. */
export enum FightAudioChannel {
  NORMAL = 1,
  SKILL = 2,
  HIT = 3,
}

/** Plays a sound of the battle's asset cache. Skills and hits follow the playback speed. */
export function playFightSound(name: string | undefined, channel = FightAudioChannel.NORMAL): void {
  const { speedRate } = fightSpeed;
  const clip = name && fightAssets.get(FightAssetsRemote.AUDIO + name, 'audio');
  if (!clip || (env.LIMIT_AUDIO && speedRate !== 1)) return;
  if (channel !== FightAudioChannel.NORMAL) gaudio.effectPlaybackRate(channel, speedRate);
  gaudio.effect(channel, clip);
}

/** Also restores the pipes' rates, because other screens use the same pipes. */
export function stopFightSounds(): void {
  for (const channel of [FightAudioChannel.NORMAL, FightAudioChannel.SKILL, FightAudioChannel.HIT]) {
    gaudio.stopEffect(channel);
    gaudio.effectPlaybackRate(channel, 1);
  }
}
