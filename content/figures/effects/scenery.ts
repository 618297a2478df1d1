/** Whole places behind a screen: ridges that drift, and the weather of the place. */
import type { BoneFile, SkeletonFile, SlotFile } from '@/engine/skeleton/format';
import { scenes, type SceneLayer, type SceneName } from '../../art/scenes/scenes';
import { rig, type Layer, type OpenLayer } from '../rig';
import { motes, type Motes } from '../surroundings';
import { bright, type Tone } from '../tones';

/**
 * Heights count from the middle of the scene, so its top edge lies at 720 and its bottom edge at
 * -720.
 */
const HEIGHT = 1440;
/** The distance that the scenery scrolls when the player moves on. */
const FAR = 320;

interface Place {
  scene?: SceneName;
  tone: Tone;
  weather: Motes['frame'];
  storm?: boolean;
}

/**
 * Turns a layer's `y` into the height of its middle. With an edge, `y` is the gap between that
 * edge and the near side of the layer: a layer 200 high with `y` 0 lands at 720 - 100 = 620 for
 * the top, and at 100 - 720 = -620 for the bottom. Without an edge, `y` passes through unchanged.
 */
const heightOf = ({ y = 0, edge, height = 0 }: SceneLayer) =>
  edge === 'top' ? HEIGHT / 2 - y - height / 2 : edge === 'bottom' ? y + height / 2 - HEIGHT / 2 : y;

/**
 * Reads `journeys` and `lightning`, constants declared further down, so it can only be called once
 * this module has finished loading.
 */
export function scenery({ scene = 'night', tone, weather, storm = false }: Place): SkeletonFile {
  const bones: BoneFile[] = [{ name: 'place', parent: 'root' }];
  const slots: SlotFile[] = [];
  // The `*` entry is new on each call because drifting layers write their tracks into it, while
  // the entries of `journeys` are shared between calls and must not be changed here.
  const land: OpenLayer = { bones, slots, moves: { '*': { bones: {} }, ...journeys } };
  // A drift of 10 gives a period of 700 / 10 = 70 and a swing of 120, so a larger drift moves both
  // faster and wider. A drift of 0 or none leaves one still strip and avoids the division by zero.
  (scenes[scene] as SceneLayer[]).forEach((layer, index) => {
    const name = `layer${index}`;
    // Fills and edge layers hang on the root, so the zoom and the sideways scroll of `place` leave
    // them standing.
    bones.push({
      name,
      parent: layer.fill || layer.edge ? 'root' : 'place',
      x: layer.fill ? 0 : layer.x,
      y: layer.fill ? 0 : heightOf(layer),
    });
    // A drifting strip repeats on both sides, since it would otherwise swing its end into view.
    for (const side of layer.drift ? [-1, 0, 1] : [0])
      slots.push({
        name: `${name}.${side}`, bone: name, frame: layer.frame, alpha: layer.opacity,
        x: side * (layer.width ?? 0),
        width: layer.fill ? 760 : layer.width, height: layer.fill ? 1840 : layer.height,
        ...(layer.fill && { color: bright(tone, 0.55) }),
      }); // prettier-ignore
    if (layer.drift)
      land.moves['*']!.bones![name] = {
        x: { every: 700 / layer.drift, phase: index / 5, swing: 60 + 6 * layer.drift },
      };
  });
  const layers = [
    land,
    motes({
      frame: weather,
      tone,
      width: 720,
      height: 1300,
      y: -650,
      seconds: 9,
      count: 14,
      falls: weather !== 'spark',
    }),
  ];
  if (storm) layers.push(lightning(tone));
  return rig(
    layers,
    { ruchang: { seconds: 1 }, daiji: { seconds: 4 }, chuchang: { seconds: 1 }, zhuanchang_y: { seconds: 1 }, zhuanchang_z: { seconds: 1 } },
    { atlases: ['sprite/atlas/scene'], start: 'daiji', aliases: [['', 'daiji']], mix: 0.15 },
  ); // prettier-ignore
}

/** Coming near, leaving, and going on to either side. */
const journeys: NonNullable<Layer['moves']> = {
  ruchang: { bones: { place: { scale: [[0, 1.35], [1, 1, 'quartOut']] } } },
  chuchang: { bones: { place: { scale: [[0, 1], [1, 1.35, 'quadIn']] } } },
  zhuanchang_y: { bones: { place: { x: [[0, 0], [0.5, -FAR, 'quadIn'], [0.5, FAR], [1, 0, 'quartOut']] } } },
  zhuanchang_z: { bones: { place: { x: [[0, 0], [0.5, FAR, 'quadIn'], [0.5, -FAR], [1, 0, 'quartOut']] } } },
}; // prettier-ignore

const lightning = (tone: Tone): Layer => ({
  bones: [{ name: 'sky', parent: 'root', y: 160 }],
  slots: [-190, 120, 240].map((x, index) => ({ name: `bolt${index}`, bone: 'sky', frame: 'bolt', x, anchorY: 0, scaleX: index % 2 ? -1.4 : 1.2, scaleY: 1.7, color: bright(tone, 0.6), blend: 'add' })),
  moves: {
    '*': { slots: Object.fromEntries([0, 1, 2].map((index) => [`bolt${index}`, { alpha: { every: 5 + index, phase: index / 3, keys: [[0, 0], [0.02, 1], [0.1, 0.2], [0.14, 0.9], [0.4, 0], [5 + index, 0]] } }])) },
  },
}); // prettier-ignore
