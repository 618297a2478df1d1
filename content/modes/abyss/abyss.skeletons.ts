import type { SkeletonFile } from '@/engine/skeleton/format';
import { type Layer, rig } from '../../figures/rig';
import { mist, motes } from '../../figures/surroundings';
import { bright, type Tone } from '../../figures/tones';

/** Larger than the tallest and the widest window, so that no edge shows while the place moves. */
const [WIDTH, HEIGHT] = [1080, 2160];

/**
 * A floor of the abyss. The player sinks into it ("ruchang"), stays ("daiji"), and sinks further ("chuchang"). The screen
 * hangs the third one 20 units to the right and 158 lower.
 */
function floor(number: number, tone: Tone, x = 0, y = 0): SkeletonFile {
  const frame = `sprite/landscape/abyssFloor${number}`;
  const land: Layer = {
    bones: [{ name: 'land', parent: 'root', x, y }],
    slots: [{ name: 'land', bone: 'land', frame, width: WIDTH, height: HEIGHT }],
    moves: {
      ruchang: {
        bones: { land: { y: [[0, -420], [0.9, 0, 'quartOut']], scale: [[0, 1.4], [0.9, 1, 'quartOut']] } },
        slots: { land: { alpha: [[0, 0], [0.35, 1]] } },
      },
      daiji: { bones: { land: { scale: { every: 12, swing: 0.012, around: 1.012 } } } },
      chuchang: {
        bones: { land: { y: [[0, 0], [0.6, 420, 'quadIn']], scale: [[0, 1], [0.6, 1.4, 'quadIn']] } },
        slots: { land: { alpha: [[0, 1], [0.3, 1], [0.6, 0]] } },
      },
    },
  }; // prettier-ignore
  const air = motes({ tone, width: 720, height: 1100, y: y - 620, seconds: 8, count: 14 });
  return rig(
    [land, mist(900, y - 250, 0.22), air],
    { ruchang: { seconds: 0.9 }, daiji: { seconds: 4 }, chuchang: { seconds: 0.6 } },
    { pictures: [frame], start: 'daiji', mix: 0.1 },
  );
}

/** The lantern that the player lowers into the dark. It sways ("daiji"), and flares as it goes down ("animation2"). */
function lantern(): SkeletonFile {
  const frame = 'sprite/abyss/lantern';
  const light = bright('jade', 0.35);
  const body: Layer = {
    bones: [
      { name: 'hook', parent: 'root', y: 132 },
      { name: 'flame', parent: 'hook', y: -146 },
    ],
    slots: [
      { name: 'shine', bone: 'flame', frame: 'glow', width: 620, height: 620, color: light, alpha: 0.55, blend: 'add' },
      { name: 'body', bone: 'hook', frame, anchorY: 1 },
      { name: 'heart', bone: 'flame', frame: 'glow', width: 190, height: 210, color: '#eafff6', alpha: 0.5, blend: 'add' },
    ],
    moves: {
      '*': { bones: { hook: { angle: { every: 4.6, swing: 3 } }, flame: { scale: { every: 1.7, swing: 0.05, around: 1 } } } },
      animation2: {
        bones: {
          hook: { y: [[0, 0], [0.2, 26, 'quadOut'], [0.7, -90, 'quadIn']], angle: [[0, 0], [0.2, -7], [0.45, 6], [0.7, 0]] },
          flame: { scale: [[0, 1], [0.25, 0.8], [0.7, 3.4, 'quadIn']] },
        },
        slots: { body: { alpha: [[0, 1], [0.45, 1], [0.7, 0]] } },
      },
    },
  }; // prettier-ignore
  return rig([body], { daiji: { seconds: 4.6 }, animation2: { seconds: 0.7 } }, { pictures: [frame], start: 'daiji', mix: 0.15 }); // prettier-ignore
}

const skeletons: Record<string, () => SkeletonFile> = {
  'spine/abyss/floor1': () => floor(1, 'jade'),
  'spine/abyss/floor2': () => floor(2, 'pale'),
  'spine/abyss/floor3': () => floor(3, 'azure', -20, 158),
  'spine/abyss/lantern': lantern,
};

export default (path: string): SkeletonFile | null => skeletons[path]?.() ?? null;
