/** People: robes, sleeves, hair and scarves that move apart from each other. */
import type { BoneFile, ClothFile, SkeletonFile, SlotFile } from '@/engine/skeleton/format';
import { rig, type Layer, type Moves } from './rig';
import { appearing, blow, figureAliases, figureTimings, stance } from './stance';
import { glow, halo, mist, motes, type Motes } from './surroundings';
import { bright, type Tone } from './tones';

export interface Person {
  body: 'warrior' | 'lady' | 'seated' | 'granny' | 'elder' | 'headless';
  tone: Tone;
  /** Clothes, hair and hat, one of the body's `dresses`. */
  dress?: string;
  /** The held prop, a "prop-…" frame of the atlas, or 'own' for the one that belongs to the dress. */
  prop?: string;
  /** The width of the body, for people who are stouter or slighter than others. */
  girth?: number;
  drifting?: Motes['frame'];
}

/** Where the parts' common canvas has its ground. */
const GROUND: [x: number, y: number] = [320, 776];
const CANVAS = { width: 640, height: 800 };

interface Part {
  name: string;
  /** The joint on the canvas, and the part that it belongs to. */
  joint?: [x: number, y: number];
  on?: string;
  cloth?: ClothFile;
  /** How far it waves, and in how many seconds. */
  flutter?: number;
  every?: number;
  /** How far it turns to and fro, in degrees. */
  swing?: number;
  dyed?: boolean;
  /** The picture's own place, where it was drawn for another body. */
  shift?: [x: number, y: number];
}

const hangs = (waves = 0.6, pace = 3): ClothFile => ({ held: 'top', waves, pace });

const oldBody: Part[] = [
  { name: 'skirt', cloth: hangs(0.4, 4.4), flutter: 0.012 },
  { name: 'sash', cloth: hangs(0.6, 2.8), flutter: 0.035, dyed: true },
  { name: 'body', joint: [322, 500] },
  { name: 'prop', on: 'arm' },
  { name: 'sleeve', joint: [290, 356], on: 'body', cloth: hangs(0.4, 3.4), flutter: 0.014, swing: 0.8 },
  { name: 'shawl', on: 'body', dyed: true },
  { name: 'arm', joint: [378, 348], on: 'body', swing: 0.5 },
  { name: 'hand', on: 'arm' },
  { name: 'head', joint: [384, 318], on: 'body', swing: 1.2 },
];

/** From the back to the front. */
const bodies: Record<Person['body'], Part[]> = {
  warrior: [
    { name: 'coat', on: 'body', cloth: hangs(0.5, 4), flutter: 0.035 },
    { name: 'mane', on: 'head', cloth: hangs(0.8, 2.6), flutter: 0.05 },
    { name: 'ribbon', on: 'head', cloth: { held: 'right', waves: 0.7, pace: 1.6 }, flutter: 0.12, dyed: true },
    { name: 'skirt', cloth: hangs(0.4, 4.4), flutter: 0.012 },
    { name: 'sash', cloth: hangs(0.6, 2.8), flutter: 0.035, dyed: true },
    { name: 'body', joint: [320, 400] },
    { name: 'prop', on: 'arm' },
    { name: 'sleeve', joint: [262, 240], on: 'body', cloth: hangs(0.4, 3.4), flutter: 0.014, swing: 0.8 },
    { name: 'arm', joint: [378, 240], on: 'body', swing: 0.7 },
    { name: 'hand', on: 'arm' },
    { name: 'head', joint: [322, 212], on: 'body', swing: 0.8 },
  ],
  lady: [
    { name: 'scarf', on: 'body', cloth: hangs(0.7, 3.2), flutter: 0.07, dyed: true },
    { name: 'mane', on: 'head', cloth: hangs(0.8, 3), flutter: 0.035 },
    { name: 'skirt', cloth: hangs(0.4, 4.4), flutter: 0.012 },
    { name: 'sash', cloth: hangs(0.6, 2.8), flutter: 0.04, dyed: true },
    { name: 'body', joint: [322, 330] },
    { name: 'prop', on: 'arm', shift: [-2, 28] },
    { name: 'sleeve', joint: [272, 240], on: 'body', cloth: hangs(0.4, 3.6), flutter: 0.014, swing: 0.8 },
    { name: 'arm', joint: [374, 240], on: 'body', swing: 1.2 },
    { name: 'hand', on: 'arm' },
    { name: 'head', joint: [322, 214], on: 'body', swing: 1 },
  ],
  seated: [
    { name: 'mane', on: 'head', cloth: hangs(0.6, 4), flutter: 0.014 },
    { name: 'body', joint: [320, 560] },
    { name: 'lap' },
    { name: 'sash', cloth: hangs(0.5, 4), flutter: 0.02, dyed: true },
    { name: 'sleeveLeft', joint: [250, 392], on: 'body' },
    { name: 'sleeveRight', joint: [390, 392], on: 'body' },
    { name: 'hands', on: 'body' },
    { name: 'head', joint: [320, 364], on: 'body', swing: 0.5 },
  ],
  granny: oldBody,
  elder: oldBody,
  headless: [
    { name: 'legs' },
    { name: 'skirt', cloth: hangs(0.4, 4.4), flutter: 0.014 },
    { name: 'sash', cloth: hangs(0.6, 2.8), flutter: 0.035, dyed: true },
    { name: 'body', joint: [320, 430] },
    { name: 'mane', on: 'body', cloth: { held: 'bottom', waves: 0.9, pace: 1.1 }, flutter: 0.06, dyed: true },
    { name: 'prop', on: 'arm' },
    { name: 'arm', joint: [408, 240], on: 'body', swing: 0.9 },
    { name: 'hand', on: 'arm' },
    { name: 'sleeve', joint: [232, 240], on: 'body', swing: 0.9 },
  ],
};

/** The body alone, without what is around it. */
export function person({ body, tone, dress, prop, girth = 1 }: Person): Layer {
  const parts = bodies[body];
  const look = dress ? `${body}-${dress}` : body;
  const parentOf = (part: Part) => parts.find(({ name }) => name === part.on);
  /** A part without a joint of its own goes with the one that it is on. */
  const jointOf = (part: Part | undefined): [number, number] =>
    part ? (part.joint ?? jointOf(parentOf(part))) : GROUND;
  const depth = (part: Part): number => (part.on ? depth(parentOf(part)!) + 1 : 0);

  // Bones come with their parents first, slots in the order of the list.
  const bones = parts
    .toSorted((a, b) => depth(a) - depth(b))
    .map((part): BoneFile => {
      const [x, y] = jointOf(part);
      const [parentX, parentY] = jointOf(parentOf(part));
      return { name: part.name, parent: part.on ?? 'build', x: x - parentX, y: parentY - y };
    });
  const idle: Required<Moves> = {
    bones: {
      body: {
        scaleY: { every: 4.2, swing: 0.008, around: 1.004 },
        scaleX: { every: 4.2, phase: 0.1, swing: 0.005, around: 1 },
      },
    },
    slots: {},
  };
  const slots: SlotFile[] = [];
  for (const part of parts) {
    const { name, swing, flutter, cloth } = part;
    const phase = name.length / 7;
    if (swing) idle.bones[name] = { angle: { every: 5.2, phase, swing } };
    if (flutter) idle.slots[name] = { flutter: { every: 7, phase, swing: flutter * 0.4, around: flutter } };
    const frame = name !== 'prop' || prop === 'own' ? `${look}-${name}` : prop && `prop-${prop}`;
    if (!frame) continue;
    const [x, y] = jointOf(part);
    const [right, up] = part.shift ?? [0, 0];
    slots.push({
      name,
      bone: name,
      frame,
      x: CANVAS.width / 2 - x + right,
      y: y - CANVAS.height + up,
      anchorY: 0,
      cloth,
      color: part.dyed ? bright(tone, 0.1) : undefined,
    });
  }
  const striking: Moves = {
    bones: {
      ...stance.moves.Atk.bones,
      arm: {
        angle: [
          [0, 0],
          [0.28, 12, 'quadOut'],
          [0.44, -34, 'quartIn'],
          [0.6, -30],
          [1, 0, 'smooth'],
        ],
      },
      sleeve: {
        angle: [
          [0, 0],
          [0.28, -6],
          [0.46, 10, 'quartIn'],
          [1, 0, 'smooth'],
        ],
      },
    },
  };
  const fading = appearing(slots.map(({ name }) => name));
  const atlases = [look, ...(prop && prop !== 'own' ? ['prop'] : [])].map((owner) => `sprite/atlas/people-${owner}`);
  return {
    atlases,
    bones: [stance.bone, { name: 'build', parent: stance.bone.name, scaleX: girth }, ...bones],
    slots,
    moves: {
      ...stance.moves,
      '*': idle,
      Atk: body === 'seated' ? stance.moves.Atk : striking,
      enter: { ...stance.moves.enter, ...fading.enter },
      leave: { ...stance.moves.leave, ...fading.leave },
    },
  };
}

export function personFigure(model: Person, scale: number): SkeletonFile {
  const { tone, drifting = 'spark', body } = model;
  const heart = body === 'seated' ? 400 : 480;
  return rig(
    [
      glow(tone, 780, heart, 0.62),
      halo(tone, body === 'seated' ? 380 : 430, body === 'seated' ? 450 : 520, 0.5),
      mist(620, 60, 0.3),
      person(model),
      blow(tone, heart - 60),
      mist(560, 6, 0.34, 'ground'),
      motes({
        frame: drifting,
        tone,
        width: 520,
        height: 620,
        y: 20,
        seconds: 6,
        count: 8,
        size: drifting === 'spark' ? 0.7 : 0.6,
      }),
    ],
    figureTimings,
    { scale, start: 'Relax', aliases: figureAliases, mix: 0.2 },
  );
}
