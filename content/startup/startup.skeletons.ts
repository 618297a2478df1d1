/** The animations of the first screens: a cultivator on a summit, and light around the game's name. */
import type { SkeletonFile } from '@/engine/skeleton/format';
import { lastingNames } from '../figures/effects/effect';
import { person } from '../figures/person';
import { rig, under, type Layer } from '../figures/rig';
import { halo, mist, motes, turning } from '../figures/surroundings';

const stays = { enter: { seconds: 1.4 }, stay: { seconds: 2 }, leave: { seconds: 0.4 } };

/** A crane that crosses the sky with slow beats of its wings. */
function crane(
  name: string,
  { y, scale, every, phase }: { y: number; scale: number; every: number; phase: number },
): Layer {
  const beat = 1.5;
  const wing = (which: string, shade: string): Layer['slots'][number] => ({
    name: `${name}${which}`,
    bone: `${name}${which}`,
    frame: 'craneWing',
    anchorY: 0,
    color: shade,
  });
  return {
    bones: [
      { name, parent: 'root', y, scaleX: scale, scaleY: scale },
      { name: `${name}Far`, parent: name, x: 2, y: 4 },
      { name: `${name}Near`, parent: name, x: -6, y: 2 },
    ],
    slots: [wing('Far', '#9fb8ad'), { name, bone: name, frame: 'craneBody' }, wing('Near', '#ffffff')],
    moves: {
      '*': {
        bones: {
          [name]: {
            x: {
              every,
              phase,
              keys: [
                [0, 620],
                [every, -620],
              ],
            },
            y: { every: beat, swing: 5, around: y },
          },
          [`${name}Far`]: { scaleY: { every: beat, phase: 0.06, swing: 0.8, around: 0.12 } },
          [`${name}Near`]: { scaleY: { every: beat, swing: 0.8, around: 0.12 } },
        },
      },
    },
  };
}

/** A figure that meditates on a summit above the clouds. */
function summit(): SkeletonFile {
  const rock: Layer = {
    bones: [{ name: 'rock', parent: 'root' }],
    slots: [{ name: 'rock', bone: 'rock', frame: 'summit', y: 176, anchorY: 1 }],
  };
  const seat: Layer = { bones: [{ name: 'seat', parent: 'root', y: -6, scaleX: 0.56, scaleY: 0.56 }], slots: [] };
  return rig(
    [
      crane('first', { y: 520, scale: 0.6, every: 34, phase: 0.3 }),
      crane('second', { y: 580, scale: 0.44, every: 36, phase: 0.36 }),
      crane('third', { y: 490, scale: 0.38, every: 37, phase: 0.4 }),
      halo('gold', 330, 230, 0.5),
      rock,
      seat,
      under('seat', person({ body: 'seated', tone: 'gold' })),
      mist(820, -120, 0.5),
      motes({
        frame: 'petal',
        tone: 'gold',
        width: 760,
        height: 1100,
        y: 700,
        seconds: 9,
        count: 12,
        falls: true,
        size: 0.6,
      }),
    ],
    stays,
    { atlases: ['sprite/atlas/startup'], start: 'stay', aliases: lastingNames },
  );
}

/** Behind the game's name: a soft light, and a gleam that runs along it now and then. */
function name(): SkeletonFile {
  const light: Layer = {
    bones: [
      { name: 'light', parent: 'root' },
      { name: 'gleam', parent: 'root' },
    ],
    slots: [
      { name: 'dark', bone: 'root', frame: 'glow', color: '#060b0a', scaleX: 3.4, scaleY: 1.1, alpha: 0.6 },
      { name: 'light', bone: 'light', frame: 'glow', color: '#e3c98c', scaleX: 2.8, scaleY: 0.9, alpha: 0.32 },
      { name: 'gleam', bone: 'gleam', frame: 'flare', color: '#fff3d6', scaleX: 1.3, scaleY: 0.3, blend: 'add' },
    ],
    moves: {
      '*': {
        bones: {
          light: { scale: { every: 5, swing: 0.05, around: 1 } },
          gleam: {
            x: {
              every: 6,
              keys: [
                [0, -330],
                [2.2, 330, 'sineInOut'],
                [6, 330],
              ],
            },
            y: { every: 6, keys: [[0, -78]] },
          },
        },
        slots: {
          gleam: {
            alpha: {
              every: 6,
              keys: [
                [0, 0],
                [0.5, 0.9],
                [1.7, 0.9],
                [2.2, 0],
                [6, 0],
              ],
            },
          },
        },
      },
    },
  };
  return rig(
    [light, motes({ tone: 'gold', width: 620, height: 200, y: -100, seconds: 4, count: 6, size: 0.7 })],
    stays,
    { start: 'stay', aliases: lastingNames },
  );
}

/** Light rises where a new character stands, and petals go up with it. */
function birth(): SkeletonFile {
  const ground: Layer = {
    bones: [
      { name: 'plane', parent: 'root', scaleY: 0.3 },
      { name: 'signs', parent: 'plane' },
      { name: 'beam', parent: 'root' },
    ],
    slots: [
      { name: 'pool', bone: 'plane', frame: 'glow', color: '#e3c98c', scaleX: 2.6, scaleY: 2.6, alpha: 0.5 },
      { name: 'signs', bone: 'signs', frame: 'signs', color: '#f1dca8', scaleX: 1.25, scaleY: 1.25, alpha: 0.75 },
      {
        name: 'beam',
        bone: 'beam',
        frame: 'beam',
        color: '#f3e3b4',
        anchorY: 0,
        scaleX: 3.4,
        scaleY: 2.4,
        alpha: 0.28,
        blend: 'add',
      },
    ],
    moves: {
      '*': {
        bones: { signs: { angle: turning(50) } },
        slots: { beam: { alpha: { every: 5, swing: 0.2, around: 0.9 } } },
      },
      enter: {
        bones: {
          signs: {
            scale: [
              [0, 0.3],
              [0.9, 1, 'quartOut'],
            ],
          },
          beam: {
            scaleX: [
              [0, 0.1],
              [0.8, 1, 'quartOut'],
            ],
          },
        },
      },
    },
  };
  return rig(
    [
      ground,
      mist(820, -30, 0.45),
      motes({ frame: 'petal', tone: 'gold', width: 560, height: 760, seconds: 6, count: 10, size: 0.6 }),
    ],
    stays,
    { start: 'stay', aliases: lastingNames },
  );
}

/** A gender choice: a head in a ring that shines when selected. */
function medal(head: string): SkeletonFile {
  const face: Layer = {
    bones: [
      { name: 'medal', parent: 'root' },
      { name: 'ring', parent: 'medal' },
    ],
    slots: [
      { name: 'light', bone: 'medal', frame: 'glow', color: '#e3c98c', scaleX: 0.95, scaleY: 0.95 },
      { name: 'ring', bone: 'ring', frame: 'halo', color: '#f1dca8', scaleX: 0.37, scaleY: 0.37 },
      { name: 'head', bone: 'medal', frame: head, width: 128, height: 128 },
    ],
    moves: {
      '*': {
        bones: { ring: { angle: turning(24) } },
        slots: { light: { alpha: [[0, 0]] }, ring: { alpha: [[0, 0.35]] }, head: { alpha: [[0, 0.7]] } },
      },
      enter: {
        bones: {
          medal: {
            scale: [
              [0, 0.4],
              [0.5, 1, 'backOut'],
            ],
          },
        },
        slots: {
          head: {
            alpha: [
              [0, 0],
              [0.4, 0.8],
            ],
          },
        },
      },
      on: {
        slots: {
          light: { alpha: { every: 3, swing: 0.12, around: 0.8 } },
          ring: { alpha: [[0, 1]] },
          head: { alpha: [[0, 1]] },
        },
      },
    },
  };
  return rig(
    [face],
    { enter: { seconds: 0.6 }, on: { seconds: 3 }, off: { seconds: 3 } },
    {
      atlases: ['sprite/atlas/userIcon'],
      start: 'off',
      aliases: [
        ['born', 'enter'],
        ['zhong', 'on'],
        ['', 'off'],
      ],
      mix: 0.2,
    },
  );
}

/** A pulsing glow behind the main button. */
const call = (): SkeletonFile =>
  rig(
    [
      {
        bones: [{ name: 'call', parent: 'root' }],
        slots: [{ name: 'call', bone: 'call', frame: 'glow', color: '#e3c98c', scaleX: 1.9, scaleY: 0.8 }],
        moves: {
          '*': {
            bones: { call: { scale: { every: 2.4, swing: 0.06, around: 1 } } },
            slots: { call: { alpha: { every: 2.4, swing: 0.2, around: 0.6 } } },
          },
        },
      },
    ],
    stays,
    { start: 'stay', aliases: lastingNames },
  );

const all: Record<string, () => SkeletonFile> = {
  summit,
  name,
  birth,
  call,
  nan: () => medal('man'),
  nv: () => medal('lady'),
};

export default function startupFigure(path: string): SkeletonFile | null {
  const [, name = ''] = /^spine\/startup\/(\w+)$/.exec(path) ?? [];
  return all[name]?.() ?? null;
}
