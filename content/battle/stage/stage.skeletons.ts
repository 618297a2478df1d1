/** The effects of battles, by "family", "family.tone" or "family.camp". Names that are not here go to the shared catalogue. */
import type { SkeletonFile } from '@/engine/skeleton/format';
import { type Layer, rig } from '../../figures/rig';
import { type Motes, motes, turning } from '../../figures/surroundings';
import { bright, isTone, type Tone, tones } from '../../figures/tones';
import { byCamp, marks } from './attacks';
import { campLights, type CampName } from './campLights';
import { once, onTarget, radiating, several, SHAPES } from './pieces';
import { strikes } from './strikes';

const FOLDER = 'spine/fight/effect/';
const WHITE = '#ffffff';

const sparks = (tone: Tone, reach: number, from = 0) =>
  radiating(8, [16, reach], { frame: 'spark', color: bright(tone, 0.5), at: [from, from + 0.38], scale: [1.5, 0.4] });

/** A loop on a token, within its ring of bars. */
const loop = (...layers: Layer[]) =>
  rig(layers, { stay: { seconds: 2 } }, { aliases: [['', 'stay']], atlases: [SHAPES] });

function turningPicture(frame: string, color: string, scale: number, seconds: number, alpha: number): Layer {
  return {
    bones: [{ name: frame, parent: 'root' }],
    slots: [{ name: frame, bone: frame, frame, color, scaleX: scale, scaleY: scale, blend: 'add' }],
    moves: { '*': { bones: { [frame]: { angle: turning(seconds) } }, slots: { [frame]: { alpha: { every: 1.4, swing: alpha * 0.25, around: alpha } } } } },
  }; // prettier-ignore
}

const rising = (tone: Tone, frame: Motes['frame'], size: number) =>
  motes({ tone, frame, size, count: 6, width: 62, height: 50, y: -34, seconds: 1.3 });

/** Full rage: a blaze behind the token, and a ring of light before it. */
function rage(): SkeletonFile {
  const only = (animation: string, layer: Layer): Layer => ({
    ...layer,
    moves: { ...layer.moves, [animation === 'nuqi_A' ? 'nuqi_B' : 'nuqi_A']: { slots: { [layer.slots[0].name]: { alpha: [[0, 0]] } } } },
  }); // prettier-ignore
  return rig(
    [
      only('nuqi_B', turningPicture('glow', '#ff8a1c', 1, 9, 0.55)),
      only('nuqi_B', turningPicture('rays', '#ffc860', 0.5, 7, 0.6)),
      only('nuqi_A', turningPicture('halo', '#ffd880', 0.315, -5, 0.8)),
    ],
    { nuqi_A: { seconds: 2 }, nuqi_B: { seconds: 2 } },
  );
}

const effects: Record<string, ((tone: Tone) => SkeletonFile) | undefined> = {
  ...Object.fromEntries(Object.entries(strikes).map(([camp, pieces]) => [`strike-${camp}`, () => onTarget(pieces)])),

  ...marks,

  bloom: (tone) => onTarget([
    { frame: 'glow', color: tones[tone], at: [0, 0.8], scale: [0.5, 1.3], alpha: 0.45 },
    { frame: 'beam', color: tones[tone], at: [0, 0.8], y: -70, anchorY: 0.03, scaleX: [0.3, 1.2], scaleY: 0.7, alpha: 0.35 },
    { frame: 'lotus', color: bright(tone, 0.2), at: [0, 0.8], y: [-40, -14], scale: [0.2, 0.72], easing: 'backOut', moving: 0.5, alpha: 0.8 },
    ...several(9, (i, chance) => ({ frame: 'petal', color: bright(tone, 0.6), at: [i * 0.03, 0.6 + i * 0.03], x: (chance - 0.5) * 150, y: [-50, 60 + 60 * chance], angle: [0, 260], scale: 0.7, easing: 'sineOut' })),
  ]),

  // Buffs
  burning: () => loop(rising('ember', 'flame', 0.42)),
  poisoned: () => loop(rising('jade', 'drop', 0.5)),
  mending: () => loop(rising('jade', 'petal', 0.45)),
  dazed: (tone) => loop(turningPicture('star-swirl', bright(tone, 0.4), 0.4, 1.6, 0.6)),
  ward: (tone) => loop(turningPicture('wave', tones[tone], 0.3, 9, 0.6)),
  sealed: (tone) => loop(turningPicture('signs', tones[tone], 0.18, 8, 0.8)),
  nuqi: rage,

  // A battle begins, and cards come and fall
  zdks: () => once([
    { frame: 'plate', color: '#050807', at: [0, 0.95], scaleX: 1.7, scaleY: [0.2, 1.2], moving: 0.3, alpha: 0.8 },
    { frame: 'glow', color: tones.gold, at: [0.24, 0.95], scale: [1, 3], alpha: 0.4 },
    { frame: 'rays', color: bright('gold', 0.4), at: [0.26, 0.95], scale: [0.6, 1.8], angle: [0, 20], alpha: 0.6 },
    ...several(2, (i) => ({ frame: 'broadsword', color: '#fff0c8', at: [0, 0.95], x: [i ? 420 : -420, 0], angle: [i ? -140 : 140, 0], scaleX: i ? -1.3 : 1.3, scaleY: 1.3, moving: 0.28, easing: 'quadIn' })),
    { frame: 'flare', color: WHITE, at: [0.26, 0.44], scale: [0.6, 2] },
    { frame: 'wave', color: tones.gold, at: [0.26, 0.8], scale: [0.3, 2.4], alpha: 0.3 },
    ...sparks('gold', 340, 0.26),
  ]),
  ruchangxiaoguo_kapaiborn: () => once([
    { frame: 'glow', color: tones.gold, at: [0, 0.5], scale: [0.6, 1.3] },
    { frame: 'halo', color: bright('gold', 0.5), at: [0, 0.55], scale: [0.7, 0.4], angle: [0, 90] },
    { frame: 'flare', color: WHITE, at: [0, 0.3], scale: [0.5, 1.2] },
  ]),
  kapaidie: () => once([
    { frame: 'glow', color: '#e83a24', at: [0, 0.7], scale: [2.2, 0.9], alpha: 0.7 },
    { frame: 'splash', color: '#0a0505', at: [0.04, 1], scale: [0.3, 1.05], alpha: 0.95, moving: 0.4 },
    ...several(2, (i) => ({ frame: 'stroke', color: '#f0402a', at: [i * 0.09, 0.75], x: i ? 105 : -105, y: 105, anchorX: 0, angle: i ? -135 : -45, scaleX: [0.05, 0.85], scaleY: 0.6, moving: 0.2 })),
    { frame: 'flare', color: WHITE, at: [0, 0.16], scale: [0.6, 1.5] },
    { frame: 'wave', color: tones.cinnabar, at: [0.1, 0.5], scale: [0.3, 1.2], alpha: 0.5 },
    ...radiating(14, [50, 220], { frame: 'shard', color: '#e6d2a6', at: [0.1, 0.8], scale: [1.3, 0.4] }),
    { frame: 'spectre', color: '#cfe8e0', at: [0.45, 1.3], y: [0, 120], scale: [0.4, 0.65], alpha: 0.75, easing: 'sineOut' },
  ]),
}; // prettier-ignore

export default function battleEffect(path: string): SkeletonFile | null {
  if (!path.startsWith(FOLDER)) return null;
  const [family = '', tone = ''] = path.slice(FOLDER.length).split('.');
  if (tone in campLights) return byCamp[family]?.(campLights[tone as CampName]) ?? null;
  return effects[family]?.(isTone(tone) ? tone : 'gold') ?? null;
}
