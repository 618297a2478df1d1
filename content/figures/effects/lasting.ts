/** Effects that stay: auras, circles, boards, banners. */
import type { SkeletonFile } from '@/engine/skeleton/format';
import { rig, type Layer } from '../rig';
import { glow, mist, motes, turning, type Motes } from '../surroundings';
import { bright, tones, type Tone } from '../tones';
import { lasting } from './effect';

/** A ring of the eight signs, upright; lying on the ground when `lies`. */
export function circle(tone: Tone, lies = false): SkeletonFile {
  // Squashes the plane bone and not the rings themselves. The rings turn inside the squashed
  // plane, so they look like circles spinning on the ground; turning the plane instead would swing
  // the whole ellipse around.
  const flat = lies ? 0.36 : 1;
  // The two rings turn in opposite directions, and the sign in the middle is left out when the
  // circle lies flat. The pool's pulse is under '*', so it does not count as a fade of its own,
  // and the shared fade still brings the pool in and out. The keys of "enter" and "leave" fit
  // within the 0.7 and 0.45 seconds that lasting effects give them.
  return lasting([
    {
      bones: [{ name: 'plane', parent: 'root', scaleY: flat }, { name: 'outer', parent: 'plane' }, { name: 'inner', parent: 'plane' }],
      slots: [
        { name: 'pool', bone: 'plane', frame: 'glow', color: tones[tone], scaleX: 2, scaleY: 2, alpha: 0.6 },
        { name: 'outer', bone: 'outer', frame: 'signs', color: bright(tone, 0.35), alpha: 0.95 },
        { name: 'inner', bone: 'inner', frame: 'halo', color: bright(tone, 0.6), scaleX: 0.62, scaleY: 0.62 },
        ...(lies ? [] : [{ name: 'heart', bone: 'inner', frame: 'taiji', color: bright(tone, 0.5), alpha: 0.85 }]),
      ],
      moves: {
        '*': { bones: { outer: { angle: turning(24) }, inner: { angle: turning(-14) } }, slots: { pool: { alpha: { every: 2.6, swing: 0.2, around: 0.9 } } } },
        enter: { bones: { plane: { scale: [[0, 0.2], [0.6, 1, 'backOut']] }, outer: { angle: [[0, 200], [0.7, 0, 'quartOut']] } } },
        leave: { bones: { plane: { scale: [[0, 1], [0.45, 1.25, 'quadIn']] } } },
      },
    },
    motes({ tone, width: 380, height: lies ? 300 : 260, y: lies ? 0 : -130, seconds: 2.4, count: 8 }),
  ]); // prettier-ignore
}

/** Light around something that is ready, strong or rare. */
export const aura = (tone: Tone, frame: Motes['frame'] = 'spark'): SkeletonFile =>
  lasting([
    glow(tone, 380, 0, 0.75),
    {
      bones: [{ name: 'rays', parent: 'root' }],
      slots: [{ name: 'rays', bone: 'rays', frame: 'rays', color: bright(tone, 0.4), alpha: 0.55 }],
      moves: { '*': { bones: { rays: { angle: turning(18), scale: { every: 2.2, swing: 0.06, around: 0.95 } } } } },
    },
    motes({ frame, tone, width: 240, height: 260, y: -120, seconds: 2, count: 7, size: frame === 'spark' ? 1 : 0.7 }),
  ]);

/** Tongues of fire that lick upwards from a line. */
export const flames = (tone: Tone): SkeletonFile =>
  lasting([
    {
      bones: [{ name: 'base', parent: 'root' }],
      slots: [
        {
          name: 'base',
          bone: 'base',
          frame: 'glow',
          color: tones[tone],
          scaleX: 1.1,
          scaleY: 0.6,
          alpha: 0.7,
          blend: 'add',
        },
      ],
      moves: { '*': { bones: { base: { scaleY: { every: 0.9, swing: 0.14, around: 1 } } } } },
    },
    flameRow(tone, 7, 190),
    motes({ tone, width: 190, height: 190, seconds: 1.4, count: 6, size: 0.7 }),
  ]);

/**
 * Builds a row of separate tongues, each with its own bone and slot. The count must be at least 2,
 * because the arch divides by count - 1. Stretch and pace vary with index % 3, and the phase moves
 * on by 1 / count from one tongue to the next, so that neighbours do not lick in step.
 */
function flameRow(tone: Tone, count: number, width: number): Layer {
  // Each name is used for a bone, its slot and its tracks, which is what ties the three together.
  // The names must not occur in another layer of the same effect.
  const names = Array.from({ length: count }, (_, index) => `flame${index}`);
  // Tongues sit in the middle of equal shares of the width, so the row is centred on 0. With 7
  // tongues over 190, x runs from about -81 through 0 to 81, in steps of about 27. The cosine
  // lifts the middle: y is -6 at both ends and 4 at the centre. Even tongues are brighter than odd
  // ones, so that they stand apart where they overlap.
  return {
    bones: names.map((name, index) => ({
      name,
      parent: 'root',
      x: ((index + 0.5) / count - 0.5) * width,
      y: -6 + 10 * Math.cos((index / (count - 1) - 0.5) * Math.PI),
    })),
    slots: names.map((name, index) => ({
      name,
      bone: name,
      frame: 'flame',
      anchorY: 0.06,
      color: index % 2 ? tones[tone] : bright(tone, 0.55),
      blend: 'add',
      cloth: { held: 'bottom', waves: 0.6, pace: 0.8 + (index % 3) * 0.13 },
    })),
    moves: {
      '*': {
        bones: Object.fromEntries(
          names.map((name, index) => [
            name,
            { scaleY: { every: 0.7 + (index % 3) * 0.17, phase: index / count, swing: 0.3, around: 0.95 } },
          ]),
        ),
        slots: Object.fromEntries(names.map((name) => [name, { flutter: { every: 3, swing: 0.03, around: 0.12 } }])),
      },
    },
  };
}

/** A ball of light with two haloes, as it floats before it opens. */
export const orb = (tone: Tone): SkeletonFile =>
  lasting([
    glow(tone, 620, 0, 0.8),
    {
      bones: [{ name: 'ball', parent: 'root' }, { name: 'tilted', parent: 'ball', scaleY: 0.4, angle: -18 }, { name: 'ring', parent: 'tilted' }, { name: 'signs', parent: 'ball' }],
      slots: [
        { name: 'signs', bone: 'signs', frame: 'signs', color: bright(tone, 0.3), alpha: 0.5, scaleX: 0.9, scaleY: 0.9 },
        { name: 'ball', bone: 'ball', frame: 'disc', color: tones[tone], alpha: 0.55, scaleX: 0.8, scaleY: 0.8 },
        { name: 'taiji', bone: 'signs', frame: 'taiji', color: bright(tone, 0.65), alpha: 0.9 },
        { name: 'shine', bone: 'ball', frame: 'glow', color: '#ffffff', x: -34, y: 44, scaleX: 0.45, scaleY: 0.35, alpha: 0.8 },
        { name: 'ring', bone: 'ring', frame: 'halo', color: bright(tone, 0.7), scaleX: 0.8, scaleY: 0.8 },
      ],
      moves: {
        '*': { bones: { ball: { y: { every: 4, swing: 10 } }, ring: { angle: turning(7) }, signs: { angle: turning(-20) } } },
        enter: { bones: { ball: { scale: [[0, 0.3], [0.7, 1, 'backOut']] } } },
        leave: { bones: { ball: { scale: [[0, 1], [0.45, 1.6, 'quadIn']] } } },
      },
    },
    motes({ tone, width: 420, height: 420, y: -210, seconds: 3.2, count: 10 }),
  ]); // prettier-ignore

/** A plate with gold lines behind words. */
export const banner = (tone: Tone): SkeletonFile =>
  lasting([
    {
      bones: [{ name: 'plate', parent: 'root' }, { name: 'rays', parent: 'root' }, { name: 'gleam', parent: 'plate' }],
      slots: [
        { name: 'rays', bone: 'rays', frame: 'rays', color: tones[tone], alpha: 0.4, scaleX: 1.5, scaleY: 1.5 },
        { name: 'plate', bone: 'plate', frame: 'plate', color: '#0c1613', alpha: 0.92, scaleX: 1.1 },
        { name: 'upper', bone: 'plate', frame: 'plateLine', color: bright(tone, 0.3), y: 48, scaleX: 1.1 },
        { name: 'lower', bone: 'plate', frame: 'plateLine', color: bright(tone, 0.3), y: -48, scaleX: 1.1 },
        { name: 'gleam', bone: 'gleam', frame: 'flare', color: bright(tone, 0.8), y: 48, scaleX: 0.8, scaleY: 0.3, blend: 'add' },
      ],
      moves: {
        '*': { bones: { rays: { angle: turning(26) }, gleam: { x: { every: 3.4, keys: [[0, -270], [1.5, 270, 'sineInOut'], [3.4, 270]] } } }, slots: { gleam: { alpha: { every: 3.4, keys: [[0, 0], [0.4, 1], [1.1, 1], [1.5, 0], [3.4, 0]] } } } },
        enter: { bones: { plate: { scaleX: [[0, 0.1], [0.5, 1, 'quartOut']], scaleY: [[0, 0.5], [0.35, 1, 'backOut']] }, rays: { scale: [[0, 0.3], [0.7, 1, 'quartOut']] } } },
        leave: { bones: { plate: { scaleY: [[0, 1], [0.4, 0.02, 'quadIn']] } } },
      },
    },
    motes({ tone, width: 460, height: 130, y: -50, seconds: 2.4, count: 6, size: 0.7 }),
  ]); // prettier-ignore

/** The stone on clouds where a figure stands. */
export const board = (tone: Tone): SkeletonFile =>
  lasting([
    {
      bones: [{ name: 'disc', parent: 'root', scaleY: 0.3 }, { name: 'turn', parent: 'disc' }, { name: 'left', parent: 'root', x: -180, y: -44 }, { name: 'right', parent: 'root', x: 186, y: -40 }, { name: 'front', parent: 'root', y: -78 }],
      slots: [
        { name: 'shade', bone: 'root', frame: 'glow', color: '#050908', y: -70, scaleX: 2.4, scaleY: 0.6, alpha: 0.8 },
        { name: 'side', bone: 'disc', frame: 'disc', color: '#0c1412', y: -60, scaleX: 1.9, scaleY: 1.9 },
        { name: 'stone', bone: 'disc', frame: 'disc', color: '#22342e', scaleX: 1.9, scaleY: 1.9 },
        { name: 'light', bone: 'disc', frame: 'glow', color: tones[tone], scaleX: 1.8, scaleY: 1.8, alpha: 0.5 },
        { name: 'signs', bone: 'turn', frame: 'signs', color: bright(tone, 0.2), scaleX: 0.96, scaleY: 0.96, alpha: 0.85 },
        { name: 'left', bone: 'left', frame: 'cloud', color: '#8fb0a3', scaleX: 0.7, scaleY: 0.6, alpha: 0.85 },
        { name: 'right', bone: 'right', frame: 'cloud', color: '#9dbcaf', scaleX: -0.8, scaleY: 0.65, alpha: 0.85 },
        { name: 'front', bone: 'front', frame: 'mist', color: '#a9c3b6', scaleX: 1.1, scaleY: 0.6, alpha: 0.4 },
      ],
      moves: {
        '*': { bones: { turn: { angle: turning(40) }, left: { x: { every: 7, swing: 12 } }, right: { x: { every: 8.4, phase: 0.3, swing: 14 } } }, slots: { light: { alpha: { every: 3.4, swing: 0.25, around: 0.9 } } } },
        enter: { bones: { disc: { scale: [[0, 0.5], [0.6, 1, 'backOut']] } } },
      },
    },
  ]); // prettier-ignore

/** Clouds close before the screen, and open again. */
export function gate(): SkeletonFile {
  // The sign is multiplied into both the x position and the horizontal scale, so the right half is
  // a mirror image of the left.
  const sides = [-1, 1];
  // With a step of 200 from the top, eight rows reach from y 700 down to -700. Changing the number
  // of rows also means changing the 700 or the 200 below, or the column is no longer centred.
  const rows = [0, 1, 2, 3, 4, 5, 6, 7];
  // Row and side together make the name unique, from cloud0L to cloud7R, sixteen in all. Bones,
  // slots and tracks are matched by it.
  const clouds = sides.flatMap((side) =>
    rows.map((row) => ({ name: `cloud${row}${side < 0 ? 'L' : 'R'}`, side, row })),
  );
  // Serves both directions, in spite of its name: "open" calls it with the distances swapped. The
  // middle key holds a cloud at its start for 0, 0.05 or 0.1 seconds depending on its row, so the
  // edge breaks up, yet all clouds arrive at 0.5. When closing from 900 to 170, the left cloud of
  // row 4 waits at -900 until 0.05 and is at -170 by 0.5.
  const closing = (from: number, to: number, easing: 'quartOut' | 'quadIn') =>
    Object.fromEntries(
      clouds.map(({ name, side, row }) => [
        name,
        {
          x: [
            [0, side * from],
            [0.05 * (row % 3), side * from],
            [0.5, side * to, easing],
          ] as [number, number, 'quadIn'][],
        },
      ]),
    );
  // The bones have no x of their own, so the tracks alone keep the halves apart. A further
  // animation needs x keys from time 0, or both halves would sit on the centre line. Colours
  // alternate by row so that overlapping clouds remain distinct.
  const layer: Layer = {
    bones: clouds.map(({ name, row }) => ({ name, parent: 'root', y: 700 - row * 200 })),
    slots: clouds.map(({ name, side, row }) => ({
      name,
      bone: name,
      frame: 'cloud',
      color: row % 2 ? '#35574c' : '#2a463d',
      scaleX: side * 2.6,
      scaleY: 2.9,
    })),
    moves: { close: { bones: closing(900, 170, 'quartOut') }, open: { bones: closing(170, 900, 'quadIn') } },
  };
  // Goes straight to the rig, since a gate has no "stay" and its clouds move aside instead of
  // fading. "Open" starts at 170, where "close" ends, so playing one after the other shows no
  // jump. The names "xiaoshi" and "chuchang", which mean "leave" for lasting effects, lead to
  // "open" here. Both lengths match the last key at 0.5 and must change together with it.
  return rig(
    [layer],
    { close: { seconds: 0.5 }, open: { seconds: 0.5 } },
    {
      aliases: [
        ['02|open|xiaoshi|chuchang', 'open'],
        ['', 'close'],
      ],
    },
  );
}

/** A weather effect: drifting particles and a veil. */
export const weather = (tone: Tone, frame: Motes['frame'], falls = true): SkeletonFile =>
  lasting([
    mist(700, 0, 0.35),
    motes({ frame, tone, width: 700, height: 1100, y: -550, seconds: 7, count: 18, falls }),
  ]);
