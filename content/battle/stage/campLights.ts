/** The light of each camp, which its missiles, hits and seals share, and the sign that its blows leave. */
import { campColor } from '@/battle/stage/views/campLook';
import { CAMPTYPE } from '@/cards/cardTypes';
import type { Tone } from '../../figures/tones';
import type { Piece } from './pieces';

export interface CampLight {
  camp: CAMPTYPE;
  /** A skill that belongs to no camp looks like the first camp that has the tone of its icon. */
  tone: Tone;
  color: string;
  /** The small things that trail its missiles and fly off its hits. */
  mote: { frame: string; size: number };
  /** Flashes on the target of a plain attack. */
  sign: Omit<Piece, 'color' | 'at'>;
}

const light = (camp: CAMPTYPE, tone: Tone, frame: string, size: number, sign: CampLight['sign']): CampLight => ({
  camp,
  tone,
  color: campColor(camp),
  mote: { frame, size },
  sign,
});

export const campLights = {
  yin: light(CAMPTYPE.YIN, 'violet', 'flame', 0.6, { frame: 'spectre', y: [-20, 30], scale: [0.35, 0.7] }),
  yang: light(CAMPTYPE.YANG, 'gold', 'spark', 1.5, { frame: 'sun', angle: [0, -50], scale: [0.3, 0.85] }),
  wind: light(CAMPTYPE.FENG, 'jade', 'leaf', 1.1, { frame: 'tornado', y: [-16, 12], scale: [0.4, 0.75] }),
  fire: light(CAMPTYPE.HUO, 'ember', 'flame', 0.8, { frame: 'small-fire', y: [-30, 16], scale: [0.35, 0.8] }),
  water: light(CAMPTYPE.SHUI, 'azure', 'drop', 1.1, { frame: 'big-wave', x: [-36, 0], scale: [0.4, 0.72] }),
  soil: light(CAMPTYPE.DI, 'gold', 'shard', 0.9, { frame: 'crystal-growth', y: -64, anchorY: 0, scaleX: 0.7, scaleY: [0.1, 0.75] }),
  saint: light(CAMPTYPE.SHENG, 'pale', 'feather', 1, { frame: 'lotus', scale: [0.3, 0.75] }),
}; // prettier-ignore

export type CampName = keyof typeof campLights;

export const CAMP_NAMES = Object.keys(campLights) as CampName[];
