// What is seen between a wish and its prizes. Each plays "animation", and "granted" after it if the wish has come true.
import type { Key, SkeletonFile } from '@/engine/skeleton/format';
import { type Layer, type OpenLayer, rig } from '../../../figures/rig';
import { motes, scatter, turning } from '../../../figures/surroundings';
import { bright, type Tone, tones } from '../../../figures/tones';

const hidden = { alpha: [[0, 0]] as Key[] };

/** Fills the screen with light at the end of "granted". */
function flood(color: string, from: number, to: number): Layer {
  return {
    bones: [{ name: 'flood', parent: 'root' }],
    slots: [{ name: 'flood', bone: 'flood', frame: 'glow', color, blend: 'add' }],
    moves: {
      '*': { slots: { flood: hidden } },
      granted: { bones: { flood: { scale: [[from, 0.5], [to, 14, 'quadIn']] } }, slots: { flood: { alpha: [[0, 0], [from, 0], [to, 1]] } } },
    },
  }; // prettier-ignore
}

/** Sparks that fly from the middle at these times. */
function sparks(tone: Tone, blows: readonly number[], count = 14): Layer {
  const layer: OpenLayer = { bones: [], slots: [], moves: { '*': { slots: {} }, animation: { bones: {}, slots: {} } } };
  for (const [blow, start] of blows.entries())
    for (let index = 0; index < count; index++) {
      const [way, name] = [`way${blow}-${index}`, `spark${blow}-${index}`];
      const reach = 180 + 260 * scatter(index, blow + 3);
      layer.bones.push({ name: way, parent: 'root', y: -40, angle: 10 + (160 * (index + scatter(index, 5))) / count }, { name, parent: way });
      layer.slots.push({ name, bone: name, frame: 'spark', color: bright(tone, 0.5), scaleX: 3, scaleY: 0.7, blend: 'add' });
      layer.moves['*']!.slots![name] = hidden;
      layer.moves.animation!.bones![name] = { x: [[start, 30], [start + 0.5, reach, 'quartOut']] };
      layer.moves.animation!.slots![name] = { alpha: [[0, 0], [start, 0], [start + 0.03, 1], [start + 0.5, 0, 'quadIn']] };
    }
  return layer;
} // prettier-ignore

/** The lamps fly together into a line of light. If the dragon has heard the wish, it is his eye, and he opens it. */
function dragonEye(): SkeletonFile {
  const LAMPS = 9;
  const lamps: OpenLayer = { bones: [], slots: [], moves: { '*': { slots: {} }, animation: { bones: {}, slots: {} } } };
  for (let index = 0; index < LAMPS; index++) {
    const [way, lamp] = [`way${index}`, `lamp${index}`];
    const start = 0.06 * index;
    lamps.bones.push({ name: way, parent: 'root', angle: (360 * index) / LAMPS }, { name: lamp, parent: way });
    lamps.slots.push(
      { name: `${lamp}Light`, bone: lamp, frame: 'glow', color: tones.ember, scaleX: 0.6, scaleY: 0.6, blend: 'add' },
      { name: lamp, bone: lamp, frame: 'flare', color: '#fff0cc', scaleX: 0.4, scaleY: 0.4, blend: 'add' },
    );
    lamps.moves.animation!.bones![way] = {
      angle: [
        [0, 0],
        [1.3, 420, 'quadIn'],
      ],
    };
    lamps.moves.animation!.bones![lamp] = {
      x: [
        [0, 300],
        [start + 0.3, 320],
        [1.3, 0, 'cubicIn'],
      ],
    };
    const shines = {
      alpha: [
        [0, 0],
        [start + 0.15, 1],
        [1.2, 1],
        [1.35, 0],
      ] as Key[],
    };
    for (const slot of [lamp, `${lamp}Light`]) {
      lamps.moves['*']!.slots![slot] = hidden;
      lamps.moves.animation!.slots![slot] = shines;
    }
  }
  return rig(
    [
      lamps,
      {
        bones: ['rays', 'eye', 'slit'].map((name) => ({ name, parent: 'root' })),
        slots: [
          { name: 'rays', bone: 'rays', frame: 'rays', color: tones.ember, blend: 'add' },
          { name: 'eye', bone: 'eye', frame: 'sprite/wishes/eye' },
          { name: 'slit', bone: 'slit', frame: 'flare', color: '#ffe6b0', blend: 'add' },
        ],
        moves: {
          '*': { bones: { rays: { angle: turning(12) } }, slots: { rays: hidden, eye: hidden } },
          animation: {
            bones: { slit: { scaleX: [[1.15, 0.1], [1.6, 4, 'quartOut'], [2, 4.4]], scaleY: [[1.15, 0.1], [1.6, 0.5], [2, 0.3]] } },
            slots: { slit: { alpha: [[0, 0], [1.15, 0], [1.3, 1], [1.8, 1], [2, 0.7]] } },
          },
          granted: {
            bones: {
              eye: { scaleY: [[0, 0.03], [0.35, 0.12], [0.6, 0.08], [1, 1, 'backOut']], scale: [[0, 1], [1.9, 1.25]] },
              rays: { scale: [[0.6, 0.6], [1.9, 3]] },
              slit: { scaleX: [[0, 4.4], [0.8, 5]], scaleY: [[0, 0.3], [0.8, 0.1]] },
            },
            slots: { eye: { alpha: [[0, 0.4], [0.3, 1]] }, rays: { alpha: [[0, 0], [0.7, 0], [1.1, 0.8]] }, slit: { alpha: [[0, 0.7], [0.8, 0]] } },
          },
        },
      },
      flood('#fff0d0', 1.4, 2.1),
    ],
    { animation: { seconds: 2 }, granted: { seconds: 2.1 } },
    { pictures: ['sprite/wishes/eye'] },
  ); // prettier-ignore
}

/** Three blows of the hammer. If the metal has taken the wished shape, it flares up. */
const BLOWS = [0.4, 0.85, 1.3];
function hammer(): SkeletonFile {
  const swing = BLOWS.flatMap((at): Key[] => [
    [at - 0.16, 58, 'quadOut'],
    [at, 0, 'cubicIn'],
  ]);
  return rig(
    [
      {
        bones: ['heat', 'hit', 'arm', 'rays'].map((name) => ({ name, parent: 'root', ...(name === 'arm' && { x: 250, y: 30 }) })),
        slots: [
          { name: 'rays', bone: 'rays', frame: 'rays', color: bright('gold', 0.3), blend: 'add' },
          { name: 'heat', bone: 'heat', frame: 'glow', color: tones.ember, scaleX: 2, scaleY: 2, blend: 'add' },
          { name: 'hit', bone: 'hit', frame: 'flare', color: '#fff4d6', scaleX: 3, scaleY: 1.6, y: -20, blend: 'add' },
          { name: 'hammer', bone: 'arm', frame: 'sprite/wishes/hammer', x: -150, y: 10, scaleX: -1, angle: 45 },
        ],
        moves: {
          '*': { bones: { rays: { angle: turning(12) } }, slots: { rays: hidden, hit: hidden } },
          animation: {
            bones: { arm: { angle: [[0, -60], ...swing.map(([at, angle, easing]): Key => [at, -angle, easing!]), [1.8, -20, 'quadOut']] }, heat: { scale: [[0, 0.6], ...BLOWS.map((at, index): Key => [at + 0.05, 0.9 + 0.3 * index]), [1.8, 1.2]] } },
            slots: { hit: { alpha: [[0, 0], ...BLOWS.flatMap((at): Key[] => [[at - 0.01, 0], [at, 1], [at + 0.22, 0]])] }, hammer: { alpha: [[0, 0], [0.15, 1], [1.5, 1], [1.8, 0]] } },
          },
          granted: {
            bones: { rays: { scale: [[0, 0.3], [1.1, 3, 'quartOut']] }, heat: { scale: [[0, 1.2], [1.3, 3]] } },
            slots: { rays: { alpha: [[0, 0], [0.3, 1]] }, hammer: hidden },
          },
        },
      },
      sparks('ember', BLOWS),
      flood('#fff4dc', 0.8, 1.4),
    ],
    { animation: { seconds: 1.8 }, granted: { seconds: 1.4 } },
    { pictures: ['sprite/wishes/hammer'] },
  ); // prettier-ignore
}

/** The letter rises to the gate, and light falls through the gap. If the guest accepts, the gate opens wide. */
const gate = (): SkeletonFile =>
  rig(
    [
      {
        bones: ['gap', 'left', 'right', 'letter'].map((name) => ({ name, parent: 'root' })),
        slots: [
          { name: 'gap', bone: 'gap', frame: 'beam', color: '#d8fff4', scaleX: 2.4, scaleY: 1.7, anchorY: 0.5, blend: 'add' },
          { name: 'left', bone: 'left', frame: 'sprite/wishes/door', anchorX: 1 },
          { name: 'right', bone: 'right', frame: 'sprite/wishes/door', anchorX: 1, scaleX: -1 },
          { name: 'letter', bone: 'letter', frame: 'feather', color: '#fff6de', scaleX: 1.6, scaleY: 1.6 },
        ],
        moves: {
          animation: {
            bones: {
              gap: { scaleX: [[0, 0], [1, 0], [1.5, 0.3, 'quartOut']] },
              left: { x: [[0, 0], [1, 0], [1.5, -26, 'quartOut']] },
              right: { x: [[0, 0], [1, 0], [1.5, 26, 'quartOut']] },
              letter: { y: [[0, -560], [0.9, 0, 'quadOut']], x: [[0, -120], [0.45, 90, 'smooth'], [0.9, 0, 'smooth']], angle: [[0, -40], [0.45, 30], [0.9, 0]], scale: [[0, 1.6], [0.9, 0.3]] },
            },
            slots: { letter: { alpha: [[0, 1], [0.85, 1], [1, 0]] } },
          },
          granted: {
            bones: { gap: { scaleX: [[0, 0.3], [1.2, 3, 'cubicIn']] }, left: { x: [[0, -26], [1.2, -330, 'cubicIn']] }, right: { x: [[0, 26], [1.2, 330, 'cubicIn']] } },
            slots: { letter: hidden },
          },
        },
      },
      motes({ frame: 'petal', tone: 'jade', width: 620, height: 900, y: 450, seconds: 2.4, count: 14, falls: true }),
      flood('#ecfff8', 0.7, 1.4),
    ],
    { animation: { seconds: 1.7 }, granted: { seconds: 1.4 } },
    { pictures: ['sprite/wishes/door'] },
  ); // prettier-ignore

const skeletons: Record<string, () => SkeletonFile> = {
  'spine/wishes/eye': dragonEye,
  'spine/wishes/hammer': hammer,
  'spine/wishes/gate': gate,
};

export default (path: string): SkeletonFile | null => skeletons[path]?.() ?? null;
