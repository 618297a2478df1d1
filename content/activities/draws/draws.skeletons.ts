import type { Key, SkeletonFile } from '@/engine/skeleton/format';
import { type Layer, type OpenLayer, rig } from '../../figures/rig';
import { motes, scatter, turning } from '../../figures/surroundings';
import { bright, tones } from '../../figures/tones';

/** The light of the wheel of heaven: it opens ("animation2") and then breathes ("animation"). */
const heaven = (): SkeletonFile =>
  rig(
    [
      {
        bones: ['rays', 'core'].map((name) => ({ name, parent: 'root' })),
        slots: [
          { name: 'rays', bone: 'rays', frame: 'rays', color: bright('gold', 0.5), alpha: 0.3, blend: 'add' },
          { name: 'core', bone: 'core', frame: 'glow', color: tones.gold, alpha: 0.35, blend: 'add' },
        ],
        moves: {
          animation2: {
            bones: { rays: { scale: [[0, 0.1], [0.8, 1.7, 'quartOut']], angle: [[0, -120], [0.8, 0, 'quartOut']] }, core: { scale: [[0, 0.1], [0.5, 2.6, 'quartOut'], [0.8, 1.8]] } },
          },
          animation: {
            bones: { rays: { scale: [[0, 1.7]], angle: { every: 40, keys: [[0, 0], [40, 360]] } }, core: { scale: { every: 4, swing: 0.12, around: 1.8 } } },
          },
        },
      },
      motes({ tone: 'pale', width: 480, height: 420, y: -200, seconds: 5, count: 8 }),
    ],
    { animation2: { seconds: 0.8 }, animation: { seconds: 40 } },
  ); // prettier-ignore

/** Stars run around the wheel, fall into its middle and flash. */
function falling(stars: number, seconds: number): SkeletonFile {
  const layer: OpenLayer = { bones: [], slots: [], moves: { animation: { bones: {}, slots: {} } } };
  const { bones, slots } = layer.moves.animation!;
  for (let index = 0; index < stars; index++) {
    const [way, star] = [`way${index}`, `star${index}`];
    const start = stars > 1 ? 0.4 * scatter(index, 3) : 0;
    layer.bones.push({ name: way, parent: 'root', angle: (360 * index) / stars }, { name: star, parent: way });
    layer.slots.push(
      { name: `${star}tail`, bone: star, frame: 'glow', color: tones.gold, y: -40, scaleX: 0.22, scaleY: 0.8, blend: 'add' },
      { name: star, bone: star, frame: 'flare', scaleX: 0.5, scaleY: 0.5, blend: 'add' },
    );
    bones![way] = { angle: [[0, 0], [seconds - 0.3, 540 + 180 * scatter(index, 5), 'quadIn']] };
    bones![star] = { x: [[start, 290], [seconds - 0.3, 0, 'cubicIn']] };
    const glow: Key[] = [[0, 0], [start + 0.15, 1], [seconds - 0.3, 1], [seconds - 0.2, 0]];
    slots![star] = { alpha: glow };
    slots![`${star}tail`] = { alpha: glow };
  }
  const flash: Layer = {
    bones: ['flash', 'wave'].map((name) => ({ name, parent: 'root' })),
    slots: [
      { name: 'flash', bone: 'flash', frame: 'glow', color: '#fff6dc', blend: 'add' },
      { name: 'wave', bone: 'wave', frame: 'wave', color: bright('gold', 0.5), blend: 'add' },
    ],
    moves: {
      animation: {
        bones: { flash: { scale: [[seconds - 0.35, 0], [seconds - 0.05, stars > 1 ? 8 : 4, 'quartOut']] }, wave: { scale: [[seconds - 0.35, 0.1], [seconds, 2.4, 'quartOut']] } },
        slots: { flash: { alpha: [[0, 0], [seconds - 0.35, 1], [seconds, 0.2]] }, wave: { alpha: [[0, 0], [seconds - 0.35, 1], [seconds, 0]] } },
      },
    },
  };
  return rig([layer, flash], { animation: { seconds } });
} // prettier-ignore

/** The chest in the earth: at its first frame it is shut; then it shakes, breaks the ground and opens. */
const soilChest = (): SkeletonFile =>
  rig(
    [
      {
        bones: ['rays', 'box', 'flash'].map((name) => ({ name, parent: 'root' })),
        slots: [
          { name: 'rays', bone: 'rays', frame: 'rays', color: bright('gold', 0.4), blend: 'add' },
          { name: 'shut', bone: 'box', frame: 'chest' },
          { name: 'open', bone: 'box', frame: 'chestOpen' },
          { name: 'flash', bone: 'flash', frame: 'flare', color: bright('gold', 0.7), blend: 'add' },
        ],
        moves: {
          animation: {
            bones: {
              box: { angle: [[0, 0], [0.1, 5], [0.2, -6], [0.3, 7], [0.4, -7], [0.5, 6], [0.6, -5], [0.7, 0]], y: [[0, 0], [0.7, 0], [0.9, 46, 'quadOut'], [1.1, 10, 'quadIn'], [1.4, 10]], scale: [[0, 1], [0.7, 0.9], [0.9, 1.25, 'backOut'], [1.4, 1.15]] },
              rays: { scale: [[0, 0.3], [0.8, 0.4], [1.2, 2, 'quartOut']], angle: turning(14) },
              flash: { scale: [[0.8, 0.2], [1.3, 2.6, 'quartOut']] },
            },
            slots: {
              rays: { alpha: [[0, 0], [0.5, 0.3], [0.9, 1], [1.4, 0.8]] },
              shut: { alpha: [[0, 1], [0.85, 1], [0.9, 0]] },
              open: { alpha: [[0, 0], [0.85, 0], [0.9, 1]] },
              flash: { alpha: [[0, 0], [0.8, 0], [0.9, 1], [1.4, 0]] },
            },
          },
        },
      },
    ],
    { animation: { seconds: 1.4 } },
    { atlases: ['sprite/atlas/things'] },
  ); // prettier-ignore

const skeletons: Record<string, () => SkeletonFile> = {
  'spine/xiRang/chest': soilChest,
  'spine/yunShi/heaven': heaven,
  'spine/yunShi/one': () => falling(1, 1.2),
  'spine/yunShi/ten': () => falling(10, 1.6),
};

export default (path: string): SkeletonFile | null => skeletons[path]?.() ?? null;
