/** Ambient layers for figures and effects: glow, halo, mist and particles. */
import type { Key, SlotFile } from '@/engine/skeleton/format';
import type { Layer, OpenLayer } from './rig';
import { bright, tones, type Tone } from './tones';

/** A soft light behind, that breathes. `size` is its diameter. */
export function glow(tone: Tone, size: number, y: number, alpha = 0.6): Layer {
  const scale = size / 256;
  return {
    bones: [{ name: 'glow', parent: 'root', y }],
    slots: [
      { name: 'glow', bone: 'glow', frame: 'glow', scaleX: scale, scaleY: scale, color: tones[tone], alpha },
      {
        name: 'glowHeart',
        bone: 'glow',
        frame: 'glow',
        scaleX: scale * 0.5,
        scaleY: scale * 0.5,
        color: bright(tone, 0.7),
        alpha: alpha * 0.7,
      },
    ],
    moves: {
      '*': { bones: { glow: { scale: { every: 5, swing: 0.05, around: 1 } } } },
      Atk: { bones: { glow: { scale: [[0, 1], [0.25, 0.9], [0.42, 1.35, 'quartIn'], [0.8, 1, 'smooth']] } } },
      Wounk: { slots: { glowHeart: { alpha: [[0, 1], [0.08, 0.2], [0.4, 1]] } } },
    }, // prettier-ignore
  };
}

/** A thin ring of gold that turns behind a head or around a body. */
export function halo(tone: Tone, size: number, y: number, alpha = 0.55): Layer {
  const scale = size / 440;
  return {
    bones: [{ name: 'halo', parent: 'root', y }],
    slots: [
      { name: 'halo', bone: 'halo', frame: 'halo', scaleX: scale, scaleY: scale, color: bright(tone, 0.55), alpha },
    ],
    moves: {
      '*': { bones: { halo: { angle: turning(60) } } },
      Atk: { bones: { halo: { angle: turning(9), scale: [[0, 1], [0.4, 1.18, 'quartIn'], [0.9, 1, 'smooth']] } } },
    }, // prettier-ignore
  };
}

/** One rotation in this many seconds. A negative value turns anticlockwise. */
export const turning = (seconds: number) => ({
  every: Math.abs(seconds),
  keys: [
    [0, 0],
    [Math.abs(seconds), seconds < 0 ? 360 : -360],
  ] as Key[],
});

/** Two veils that drift over the ground. */
export function mist(width: number, y = 0, alpha = 0.3, name = 'mist'): Layer {
  const scaleX = width / 480;
  const veil = (id: string, x: number, up: number, share: number): SlotFile => ({
    name: id, bone: id, frame: 'mist', x, y: up, scaleX: scaleX * share, scaleY: share * Math.min(1, scaleX), color: '#a9c3b6', alpha: alpha * share,
  }); // prettier-ignore
  const [near, far] = [`${name}Near`, `${name}Far`];
  return {
    bones: [{ name: near, parent: 'root', y }, { name: far, parent: 'root', y }],
    slots: [veil(near, -width * 0.06, 12, 1), veil(far, width * 0.1, -10, 0.8)],
    moves: { '*': { bones: { [near]: { x: { every: 11, swing: width * 0.07 } }, [far]: { x: { every: 14, phase: 0.4, swing: width * 0.09 } } } } },
  }; // prettier-ignore
}

export interface Motes {
  frame?: 'spark' | 'petal' | 'leaf' | 'feather' | 'flame' | 'drop' | 'flake' | 'shard';
  count?: number;
  tone: Tone;
  width: number;
  height: number;
  /** The height at which the particles start. */
  y?: number;
  /** A particle's lifetime in seconds. */
  seconds?: number;
  size?: number;
  falls?: boolean;
  /** A unique name, needed when one rig has several particle groups. */
  name?: string;
}

/** Particles that rise or fall at their own pace and sway on the way. */
export function motes({
  frame = 'spark',
  count = 6,
  tone,
  width,
  height,
  y = 0,
  seconds = 4,
  size = 1,
  falls = false,
  name = 'mote',
}: Motes): Layer {
  const layer: OpenLayer = { bones: [], slots: [], moves: { '*': { bones: {}, slots: {} } } };
  const spins = frame !== 'spark' && frame !== 'flame' && frame !== 'drop';
  for (let index = 0; index < count; index++) {
    const id = `${name}${index}`;
    const phase = scatter(index, 7);
    const every = seconds * (0.75 + 0.5 * scatter(index, 3));
    const own = size * (0.55 + 0.6 * scatter(index, 5));
    layer.bones.push({
      name: id,
      parent: 'root',
      x: (((index + 0.5) / count + 0.37 * scatter(index, 11)) % 1) * width - width / 2,
      y,
      scaleX: own,
      scaleY: own,
    });
    layer.slots.push({ name: id, bone: id, frame, color: index % 3 ? tones[tone] : bright(tone, 0.6) });
    const moves = layer.moves['*']!;
    moves.bones![id] = {
      y: { every, phase, keys: falls ? [[0, height], [every, 0]] : [[0, 0], [every, height]] },
      x: { every: every * 0.7, phase, swing: width * 0.05 },
      ...(spins && { angle: { every: every * 0.9, phase, keys: [[0, 0], [every * 0.9, 360]] } }),
    }; // prettier-ignore
    moves.slots![id] = {
      alpha: {
        every,
        phase,
        keys: [
          [0, 0],
          [every * 0.2, 0.95],
          [every * 0.65, 0.75],
          [every, 0],
        ],
      },
    };
  }
  return layer;
}

/** A deterministic pseudo-random number from 0 to 1. */
export function scatter(index: number, salt: number): number {
  const value = Math.sin((index + 1) * 12.9898 * salt) * 43758.5453;
  return value - Math.floor(value);
}
