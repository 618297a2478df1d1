/** The animations shared by all figures: attacking, being hit, entering and leaving. */
import type { SkeletonFile } from '@/engine/skeleton/format';
import type { Layer, Moves, Timing } from './rig';
import { bright, type Tone } from './tones';

/** Skills name the moments at which they hit; every figure has them all. */
const strikes = [1, 2, 3, 4, 5].flatMap((number): [number, string][] => [
  [0.35 + 0.1 * number, `hit${number}`],
  [0.35 + 0.1 * number, `fire${number}`],
]);

export const figureTimings: Record<string, Timing> = {
  Relax: { seconds: 4 },
  /** Walking and flying on, for the map. */
  Relax2: { seconds: 3 },
  Relax3: { seconds: 1.2 },
  Relax4: { seconds: 1.2 },
  pre: { seconds: 0.7 },
  Atk: { seconds: 1, events: [[0.14, 'effect0'], [0.45, 'effect'], [0.45, 'hit'], [0.45, 'fire'], ...strikes] },
  Wounk: { seconds: 0.5 },
  enter: { seconds: 0.7 },
  leave: { seconds: 0.6 },
}; // prettier-ignore

export const figureAliases: SkeletonFile['aliases'] = [
  ['pre$', 'pre'],
  ['^(chuxian|ruchang)$|born', 'enter'],
  ['xiaoshi|chuchang', 'leave'],
  ['^(Atk|Skill|gongji)', 'Atk'],
  ['', 'Relax'],
];

/** The bone on which a whole body stands. */
export const stance = {
  bone: { name: 'stance', parent: 'root' },
  moves: {
    Relax2: { bones: { stance: { angle: { every: 2.4, swing: 1.5, around: -3 }, y: { every: 1.8, swing: 8, around: 8 } } } },
    Relax3: { bones: { stance: { angle: [[0, 0], [0.5, -7, 'smooth'], [1.2, 0, 'smooth']] } } },
    Relax4: { bones: { stance: { y: [[0, 0], [0.4, 36, 'quadOut'], [0.8, 0, 'quadIn'], [1.2, 0]] } } },
    pre: { bones: { stance: { angle: [[0, 0], [0.5, 5, 'smooth'], [0.7, 5]], x: [[0, 0], [0.5, -24, 'smooth'], [0.7, -24]], scaleY: [[0, 1], [0.5, 0.97, 'smooth'], [0.7, 0.97]] } } },
    Atk: {
      bones: {
        stance: {
          x: [[0, 0], [0.28, -34, 'quadOut'], [0.44, 66, 'quartIn'], [0.6, 60], [1, 0, 'smooth']],
          angle: [[0, 0], [0.28, 5, 'quadOut'], [0.44, -9, 'quartIn'], [0.6, -8], [1, 0, 'smooth']],
          scaleY: [[0, 1], [0.28, 0.97], [0.44, 1.04, 'quartIn'], [1, 1, 'smooth']],
        },
      },
    },
    Wounk: { bones: { stance: { x: [[0, 0], [0.07, -26, 'quadOut'], [0.14, -14], [0.2, -22], [0.5, 0, 'smooth']], angle: [[0, 0], [0.08, 6, 'quadOut'], [0.5, 0, 'smooth']] } } },
    enter: { bones: { stance: { y: [[0, 46], [0.7, 0, 'quartOut']], scale: [[0, 0.92], [0.7, 1, 'quartOut']] } } },
    leave: { bones: { stance: { y: [[0, 0], [0.6, 40, 'quadIn']] } } },
  } satisfies Layer['moves'],
}; // prettier-ignore

/** The arc of light that an attack leaves in the air. Figures blend in one way only, so that a crowd is drawn in one go. */
export const blow = (tone: Tone, y: number): Layer => ({
  bones: [{ name: 'blow', parent: 'root', x: 190, y }],
  slots: [{ name: 'blow', bone: 'blow', frame: 'slash', color: bright(tone, 0.6), scaleX: 1.25, scaleY: 1.25 }],
  moves: {
    '*': { slots: { blow: { alpha: [[0, 0]] } } },
    Atk: { bones: { blow: { angle: [[0.38, 50], [0.5, -12, 'quartOut'], [0.7, -24]], scale: [[0.38, 0.6], [0.7, 1.1, 'quartOut']] } }, slots: { blow: { alpha: [[0, 0], [0.38, 0], [0.44, 1], [0.54, 0.8], [0.72, 0]] } } },
  },
}); // prettier-ignore

/** For the slots of a body, so that it appears and vanishes with `enter` and `leave`. */
export function appearing(slots: string[]): { enter: Moves; leave: Moves } {
  const fade = (keys: [number, number][]) => ({
    slots: Object.fromEntries(slots.map((name) => [name, { alpha: keys }])),
  });
  return { enter: fade([[0, 0], [0.5, 1]]), leave: fade([[0, 1], [0.6, 0]]) }; // prettier-ignore
}
