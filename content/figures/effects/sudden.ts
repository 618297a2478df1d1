/** Effects that happen once: flashes, strikes, pillars of light. */
import type { SkeletonFile } from '@/engine/skeleton/format';
import type { Layer, Moves, OpenLayer } from '../rig';
import { scatter, type Motes } from '../surroundings';
import { bright, tones, type Tone } from '../tones';
import { sudden } from './effect';

/**
 * Passed to `flying`, where only `tone` and `reach` have no default. One call makes one layer,
 * with a bone and a slot of its own for each piece.
 */
interface Scatter {
  tone: Tone;
  frame?: Motes['frame'];
  count?: number;
  /**
   * The distance from the middle that scales every flight. A piece covers 0.6 of it plus a
   * scattered share of up to 0.4, as long as `scatter` stays between 0 and 1.
   */
  reach: number;
  /** When they fly off, and for how long. */
  from?: number;
  /**
   * The longest flight, not the length of each one, since pieces stop at scattered moments. The
   * callers let `from` plus `seconds` end before the effect does: `slash` has 0.12 + 0.4 = 0.52
   * and passes 0.6 to `sudden`.
   */
  seconds?: number;
  size?: number;
}

/** Small things that fly apart from the middle. */
function flying({ tone, frame = 'spark', count = 10, reach, from = 0.1, seconds = 0.6, size = 1 }: Scatter): Layer {
  // The layer is filled in the loop below, so a `count` of 0 gives a valid layer without bones or
  // slots.
  const layer: OpenLayer = { bones: [], slots: [], moves: { once: { bones: {}, slots: {} } } };
  // These two names are the tracks of `once`, not the bone and slot lists of the layer, which the
  // loop reaches as `layer.bones` and `layer.slots`. Writing to them changes the layer itself. The
  // cast to `Required` holds because both objects were created in the line above.
  const { bones, slots } = layer.moves.once as Required<Moves>;
  for (let index = 0; index < count; index++) {
    const name = `fly${index}`;
    // Each piece gets an equal sector of the circle and is shifted within it by up to 0.6 of the
    // sector, so the pieces look random but leave no large gap. With a count of 10, index 3 and a
    // scatter value of 0.5, this is 3.3 / 10 of a turn, about 119 degrees.
    const turn = ((index + 0.6 * scatter(index, 3)) / count) * 2 * Math.PI;
    // With a reach of 230 and a scatter value of 0.5, the piece flies 230 * 0.8 = 184.
    const far = reach * (0.6 + 0.4 * scatter(index, 5));
    // With the default times and a scatter value of 0.5, the piece goes out at 0.1 + 0.6 * 0.85 =
    // 0.61.
    const end = from + seconds * (0.7 + 0.3 * scatter(index, 7));
    // This sets the size of the bone itself, from 0.6 of `size` upwards, while the scale track
    // below shrinks the piece on its way.
    const own = size * (0.6 + 0.7 * scatter(index, 9));
    // Flames and drops point the way they fly.
    layer.bones.push({ name, parent: 'root', angle: (turn * 180) / Math.PI - 90, scaleX: own, scaleY: own });
    // Odd pieces have the plain tone and even ones a lighter shade, so neighbours can be told
    // apart where they overlap.
    layer.slots.push({ name, bone: name, frame, color: index % 2 ? tones[tone] : bright(tone, 0.7), blend: 'add' });
    // Both axes share their times and their easing, so the piece flies in a straight line from the
    // middle along `turn` and slows down towards its end.
    bones[name] = {
      x: [
        [from, 0],
        [end, Math.cos(turn) * far, 'quartOut'],
      ],
      y: [
        [from, 0],
        [end, Math.sin(turn) * far, 'quartOut'],
      ],
      scale: [
        [from, 1],
        [end, 0.4],
      ],
    };
    // The piece is hidden until `from`, because it already lies in the middle before it flies. The
    // keys must stay in order of time, so a flight has to last longer than 0.03 + 0.15 = 0.18. The
    // shortest one is 0.7 of `seconds` when `scatter` gives 0: for the 0.4 of `slash` that is
    // 0.28, which still fits, but a value below about 0.26 would not.
    slots[name] = {
      alpha: [
        [0, 0],
        [from, 0],
        [from + 0.03, 1],
        [end - 0.15, 0.9],
        [end, 0],
      ],
    };
  }
  return layer;
}

/** One picture that swells and fades. */
function swelling(
  frame: string,
  color: string,
  from: number,
  size: [start: number, end: number],
  seconds: number,
  alpha = 1,
  name = frame,
): Layer {
  // The name serves as bone, slot and track key alike and defaults to the frame, so two swellings
  // of the same frame in one effect need names of their own. The picture reaches `alpha` after
  // 0.04, falls to 0.8 of it at 40% of the time and then to nothing. The glow of `burst` is at 0.9
  // by 0.04, at 0.72 by 0.28 and gone at 0.7, while it grows from 0.5 to 1.9. `seconds` must
  // exceed 0.1, or the key at 40% would come before the one at 0.04.
  return {
    bones: [{ name, parent: 'root' }],
    slots: [{ name, bone: name, frame, color, blend: 'add' }],
    moves: {
      once: {
        bones: {
          [name]: {
            scale: [
              [from, size[0]],
              [from + seconds, size[1], 'quartOut'],
            ],
          },
        },
        slots: {
          [name]: {
            alpha: [
              [0, 0],
              [from, 0],
              [from + 0.04, alpha],
              [from + seconds * 0.4, alpha * 0.8],
              [from + seconds, 0],
            ],
          },
        },
      },
    },
  };
}

/** A flash with a ring that runs outwards. */
export const burst = (tone: Tone): SkeletonFile =>
  sudden(0.9, 0.12, [
    swelling('glow', tones[tone], 0, [0.5, 1.9], 0.7, 0.9),
    swelling('rays', bright(tone, 0.3), 0.05, [0.4, 1.15], 0.75, 0.8),
    swelling('wave', bright(tone, 0.4), 0.05, [0.25, 1.5], 0.6),
    flying({ tone, count: 14, reach: 230 }),
    swelling('flare', '#ffffff', 0, [0.5, 1.3], 0.35),
  ]);

/** A blade goes through. */
export const slash = (tone: Tone): SkeletonFile =>
  sudden(0.6, 0.12, [
    swelling('glow', tones[tone], 0.08, [0.6, 1.3], 0.4, 0.7),
    {
      bones: [{ name: 'cut', parent: 'root' }, { name: 'back', parent: 'root', angle: 96 }],
      slots: [
        { name: 'cut', bone: 'cut', frame: 'slash', color: bright(tone, 0.75), blend: 'add' },
        { name: 'back', bone: 'back', frame: 'slash', color: bright(tone, 0.4), scaleX: 0.85, scaleY: 0.85, blend: 'add' },
      ],
      moves: {
        once: {
          bones: { cut: { scaleY: [[0, 0.3], [0.12, 1.15, 'quartOut'], [0.5, 1.25]], scaleX: [[0, 1.1], [0.5, 0.7]] }, back: { scaleY: [[0.1, 0.3], [0.24, 1.15, 'quartOut'], [0.6, 1.2]] } },
          slots: { cut: { alpha: [[0, 0.3], [0.08, 1], [0.2, 1], [0.42, 0]] }, back: { alpha: [[0, 0], [0.1, 0], [0.16, 1], [0.3, 0.9], [0.55, 0]] } },
        },
      },
    },
    flying({ tone, count: 9, reach: 190, from: 0.12, seconds: 0.4 }),
  ]); // prettier-ignore

/** A pillar of light strikes the ground, or rises from it. */
export const beam = (tone: Tone): SkeletonFile =>
  sudden(1.3, 0.35, [
    {
      bones: [{ name: 'ground', parent: 'root', scaleY: 0.34 }, { name: 'beam', parent: 'root' }],
      slots: [
        { name: 'signs', bone: 'ground', frame: 'signs', color: tones[tone], blend: 'add' },
        { name: 'pool', bone: 'ground', frame: 'glow', color: tones[tone], scaleX: 1.8, scaleY: 1.8, blend: 'add' },
        { name: 'beam', bone: 'beam', frame: 'beam', color: tones[tone], anchorY: 0.03, scaleX: 1.7, scaleY: 1.9, blend: 'add' },
        { name: 'core', bone: 'beam', frame: 'beam', color: bright(tone, 0.8), anchorY: 0.03, scaleX: 0.7, scaleY: 1.9, blend: 'add' },
      ],
      moves: {
        once: {
          bones: {
            ground: { scale: [[0, 0.3], [0.35, 0.9, 'quartOut'], [1.3, 1]] },
            beam: { scaleX: [[0.15, 0.1], [0.4, 1, 'backOut'], [0.9, 0.9], [1.3, 0.05, 'quadIn']], scaleY: [[0.15, 0.5], [0.4, 1, 'quartOut']] },
          },
          slots: {
            signs: { alpha: [[0, 0], [0.2, 0.9], [0.9, 0.9], [1.3, 0]] },
            pool: { alpha: [[0, 0], [0.4, 0.9], [1.3, 0]] },
            beam: { alpha: [[0, 0], [0.15, 0], [0.25, 0.9], [1.3, 0.7]] },
            core: { alpha: [[0, 0], [0.15, 0], [0.25, 1], [1.3, 0.9]] },
          },
        },
      },
    },
    flying({ tone, count: 12, reach: 210, from: 0.35, seconds: 0.8 }),
  ]); // prettier-ignore

/** An elemental impact, such as fire, water, wind or earth. */
export const strike = (tone: Tone, frame: Motes['frame'] = 'spark'): SkeletonFile =>
  sudden(0.9, 0.2, [
    swelling('glow', tones[tone], 0, [0.4, 1.5], 0.7, 0.85),
    swelling('splash', bright(tone, 0.3), 0.05, [0.35, 1], 0.45, 0.6),
    flying({ tone, frame, count: 12, reach: 180, size: frame === 'spark' ? 1.2 : 1.5, seconds: 0.7 }),
    swelling('wave', bright(tone, 0.3), 0.08, [0.2, 1], 0.5, 0.8),
  ]);

/** Lightning from above. */
export const thunder = (tone: Tone): SkeletonFile =>
  sudden(0.8, 0.14, [
    swelling('glow', tones[tone], 0.1, [0.6, 1.8], 0.6, 0.9),
    {
      bones: [{ name: 'sky', parent: 'root', y: 10 }],
      slots: [0, 1, 2].map((index) => ({ name: `bolt${index}`, bone: 'sky', frame: 'bolt', x: [0, -70, 60][index], anchorY: 0, scaleX: [1.3, -0.8, 0.9][index], scaleY: [1.6, 1.2, 1.3][index], color: bright(tone, 0.7), blend: 'add' as const })),
      moves: {
        once: {
          slots: {
            bolt0: { alpha: [[0, 0], [0.1, 0], [0.11, 1], [0.2, 0.3], [0.24, 1], [0.5, 0]] },
            bolt1: { alpha: [[0, 0], [0.2, 0], [0.21, 0.9], [0.4, 0]] },
            bolt2: { alpha: [[0, 0], [0.28, 0], [0.29, 0.9], [0.5, 0]] },
          },
        },
      },
    },
    flying({ tone, count: 10, reach: 200, from: 0.12 }),
  ]); // prettier-ignore

/** Something falls to ash, or comes back out of it. */
export const ashes = (tone: Tone): SkeletonFile =>
  sudden(1, 0.3, [
    swelling('splash', '#0b1210', 0, [0.35, 0.8], 0.9, 0.7),
    swelling('glow', tones[tone], 0, [0.9, 0.4], 0.8, 0.6),
    flying({ tone, frame: 'shard', count: 9, reach: 150, seconds: 0.85, size: 0.8 }),
  ]);
