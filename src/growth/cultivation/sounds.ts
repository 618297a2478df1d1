import { gaudio } from '@/game';
import type { UIBase } from '@/ui';

export const MusicPipe = { MAIN: 0, MEDITATION: 1, TRIBULATION: 2 } as const;

/** Apart from the pipes of clicks and of the level-up sound. */
const EFFECT_PIPE = 2;

/** Plays a clip that only this screen needs, and holds it for as long as the screen lives. */
export function playMusic(host: UIBase, pipe: number, name: string, loops = false): void {
  host.load(`audio/${name}`, 'audio', null, (_error, clip) => clip && gaudio.music(pipe, clip, loops));
}

export function playEffect(host: UIBase, name: string): void {
  host.load(`audio/${name}`, 'audio', null, (_error, clip) => clip && gaudio.effect(EFFECT_PIPE, clip));
}
