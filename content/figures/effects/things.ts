/** Animated objects, such as chests, dice and a fishing float. */
import type { SkeletonFile } from '@/engine/skeleton/format';
import { rig, type Moves } from '../rig';
import { glow, motes, turning } from '../surroundings';
import { bright, tones, type Tone } from '../tones';
import { lasting } from './effect';

/** The silhouette of each object, by effect name. */
export const things = {
  chest: 'locked-chest',
  chestOpen: 'open-treasure-chest',
  dice: 'rolling-dices',
  sticks: 'chopsticks',
  coins: 'coins-pile',
  tree: 'bonsai-tree',
  bell: 'ringing-bell',
  gift: 'present',
  trophy: 'laurels-trophy',
  crown: 'imperial-crown',
  portal: 'heaven-gate',
  stormGate: 'magic-gate',
  sword: 'crossed-swords',
  lotus: 'lotus',
  gourd: 'square-bottle',
  book: 'open-book',
  fish: 'double-fish',
};
/**
 * The list above is the single source for both sides: its keys are the names that `thing` accepts
 * and also the frames that get drawn into the atlas. A new entry therefore needs no other change
 * to be usable here, whereas renaming a key also means changing the slots that name it as plain
 * text, as `chest` does with `chest` and `chestOpen`, and `fishing` with `fish`.
 */
export type Thing = keyof typeof things;

/**
 * Shared by the three builders below, since each of them shows at least one gold object: `thing`
 * its own frame, `chest` the shut and the open box, and `fishing` the catch. The other frames they
 * use, such as `rays`, `flare`, `wave` and `drop`, are not drawn in this atlas but among the light
 * images, where they are white and take their colour from the slot. The gold objects carry their
 * own colours, so their slots set none.
 */
const atlases = ['sprite/atlas/things'];

/** It pops up, floats and gleams. */
export const thing = (name: Thing, tone: Tone): SkeletonFile =>
  lasting(
    [
      glow(tone, 330, 0, 0.7),
      {
        bones: [{ name: 'rays', parent: 'root' }, { name: 'thing', parent: 'root' }],
        slots: [
          { name: 'rays', bone: 'rays', frame: 'rays', color: tones[tone], alpha: 0.45, scaleX: 0.9, scaleY: 0.9 },
          { name: 'thing', bone: 'thing', frame: name },
        ],
        moves: {
          '*': { bones: { rays: { angle: turning(20) }, thing: { y: { every: 2.6, swing: 6 }, angle: { every: 3.4, swing: 2 } } } },
          enter: { bones: { thing: { scale: [[0, 0.2], [0.5, 1, 'backOut']], angle: [[0, -25], [0.5, 0, 'backOut']] } } },
          leave: { bones: { thing: { scale: [[0, 1], [0.45, 0.2, 'backIn']] } } },
        },
      },
      motes({ tone, width: 220, height: 220, y: -110, seconds: 2.2, count: 6, size: 0.8 }),
    ],
    { atlases },
  ); // prettier-ignore

const shake = (large: number): Moves => ({
  bones: {
    box: {
      angle: [
        [0, 0],
        [0.1, -6],
        [0.2, 6],
        [0.3, -5],
        [0.4, 4],
        [0.5, 0],
        [1.6, 0],
      ],
      scale: [
        [0, large],
        [0.25, large * 1.06],
        [0.5, large],
        [1.6, large],
      ],
      y: [
        [0, 0],
        [0.25, 5, 'quadOut'],
        [0.5, 0, 'quadIn'],
        [1.6, 0],
      ],
    },
    rays: { angle: turning(14), scale: [[0, large]] },
  },
  slots: { open: { alpha: [[0, 0]] }, flash: { alpha: [[0, 0]] } },
});
/**
 * The shut box is swapped for the open one between 0.17 and 0.2, just as the flash reaches full
 * strength at 0.2 and covers the change. Before that the box squeezes to 0.86 of its size, then
 * springs to 1.2 and settles at 0.8. With `large` at 1.25 that is 1.075, 1.5 and 1.25. The open
 * box and the rays fade out by 0.9, so nothing remains visible at the end. If one of the swap
 * times moves, the tracks of `shut`, `open` and `flash` have to move together.
 */
const opening = (large: number): Moves => ({
  bones: {
    box: {
      scale: [
        [0, large],
        [0.15, large * 0.86, 'quadOut'],
        [0.32, large * 1.2, 'backOut'],
        [0.8, large],
      ],
    },
    flash: {
      scale: [
        [0.15, 0.3],
        [0.8, 1.8 * large, 'quartOut'],
      ],
    },
    rays: {
      angle: turning(14),
      scale: [
        [0.15, 0.4],
        [0.5, 1.3 * large, 'quartOut'],
        [0.9, 1.3 * large],
      ],
    },
  },
  slots: {
    shut: {
      alpha: [
        [0, 1],
        [0.17, 1],
        [0.2, 0],
      ],
    },
    open: {
      alpha: [
        [0, 0],
        [0.17, 0],
        [0.2, 1],
        [0.7, 1],
        [0.9, 0],
      ],
    },
    flash: {
      alpha: [
        [0, 0],
        [0.15, 0],
        [0.2, 1],
        [0.8, 0],
      ],
    },
    rays: {
      alpha: [
        [0, 0],
        [0.2, 1],
        [0.9, 0],
      ],
    },
  },
});

/** Shakes while it can be claimed ("animation", the large one "animation3"), bursts open ("animation2", "animation4"). */
export function chest(tone: Tone): SkeletonFile {
  // Both boxes hang on the one bone `box`, so they shake and spring as one and only their alpha
  // decides which is seen. That is why `shake` pins `open` and `flash` to an alpha of 0: their
  // slots are visible by default. The `fire` event at 0.2 matches the moment in `opening` when the
  // open box is fully there, and the lengths 1.6 and 0.9 match the last keys of `shake` and
  // `opening`. By the first alias, requested names that contain `open` or end in `qi` or `lingqu`
  // play `animation2`.
  return rig(
    [
      {
        bones: [{ name: 'rays', parent: 'root' }, { name: 'box', parent: 'root' }, { name: 'flash', parent: 'root' }],
        slots: [
          { name: 'rays', bone: 'rays', frame: 'rays', color: tones[tone], alpha: 0.6, scaleX: 0.55, scaleY: 0.55 },
          { name: 'shut', bone: 'box', frame: 'chest', scaleX: 0.6, scaleY: 0.6 },
          { name: 'open', bone: 'box', frame: 'chestOpen', scaleX: 0.6, scaleY: 0.6 },
          { name: 'flash', bone: 'flash', frame: 'flare', color: bright(tone, 0.7), blend: 'add' },
        ],
        moves: { animation: shake(1), animation3: shake(1.25), animation2: opening(1), animation4: opening(1.25) },
      },
    ],
    { animation: { seconds: 1.6 }, animation3: { seconds: 1.6 }, animation2: { seconds: 0.9, events: [[0.2, 'fire']] }, animation4: { seconds: 0.9, events: [[0.2, 'fire']] } },
    { atlases, aliases: [['open|qi$|lingqu$', 'animation2'], ['', 'animation']] },
  );
} // prettier-ignore

/** A float on still water: it waits ("daiji"), is cast ("luo") and lifted ("qi"). */
export const fishing = (tone: Tone): SkeletonFile =>
  rig(
    [
      {
        bones: [{ name: 'water', parent: 'root', scaleY: 0.34 }, ...[0, 1, 2].map((index) => ({ name: `ring${index}`, parent: 'water' })), { name: 'float', parent: 'root' }, { name: 'catch', parent: 'root' }],
        slots: [
          { name: 'pool', bone: 'water', frame: 'glow', color: tones[tone], scaleX: 2.2, scaleY: 2.2, alpha: 0.45 },
          ...[0, 1, 2].map((index) => ({ name: `ring${index}`, bone: `ring${index}`, frame: 'wave', color: bright(tone, 0.5) })),
          { name: 'line', bone: 'float', frame: 'beam', color: '#e9e2cd', anchorY: 0, y: 26, scaleX: 0.03, scaleY: 1.6, alpha: 0.9 },
          { name: 'float', bone: 'float', frame: 'drop', color: '#d8604c', scaleX: 1.1, scaleY: -1.2, y: 10 },
          { name: 'splash', bone: 'catch', frame: 'splash', color: bright(tone, 0.6), scaleX: 0.5, scaleY: 0.4 },
          { name: 'fish', bone: 'catch', frame: 'fish', scaleX: 0.6, scaleY: 0.6 },
        ],
        moves: {
          '*': {
            bones: { float: { y: { every: 2.1, swing: 5 }, angle: { every: 3, swing: 5 } }, ...Object.fromEntries([0, 1, 2].map((index) => [`ring${index}`, { scale: { every: 3.6, phase: index / 3, keys: [[0, 0.1], [3.6, 1.3]] } }])) },
            slots: { splash: { alpha: [[0, 0]] }, fish: { alpha: [[0, 0]] }, ...Object.fromEntries([0, 1, 2].map((index) => [`ring${index}`, { alpha: { every: 3.6, phase: index / 3, keys: [[0, 0], [0.5, 0.7], [3.6, 0]] } }])) },
          },
          luo: { bones: { float: { y: [[0, 420], [0.5, -16, 'quadIn'], [0.7, 8, 'quadOut'], [1, 0]], x: [[0, 160], [0.5, 0, 'quadOut']] }, catch: { scale: [[0.5, 0.2], [0.8, 1, 'quartOut']] } }, slots: { splash: { alpha: [[0, 0], [0.5, 0], [0.55, 0.8], [0.9, 0]] } } },
          qi: { bones: { float: { y: [[0, 0], [0.25, -24], [0.75, 420, 'quadIn']] }, catch: { y: [[0.25, 0], [0.8, 260, 'quartOut'], [1.2, 250]], scale: [[0.25, 0.3], [0.6, 1, 'backOut']] } }, slots: { splash: { alpha: [[0, 0], [0.25, 0.8], [0.6, 0]] }, fish: { alpha: [[0, 0], [0.3, 0], [0.35, 1], [1, 1], [1.2, 0]] } } },
        },
      },
    ],
    { daiji: { seconds: 2 }, luo: { seconds: 1 }, qi: { seconds: 1.2 } },
    { atlases, start: 'daiji', aliases: [['', 'daiji']] },
  ); // prettier-ignore
