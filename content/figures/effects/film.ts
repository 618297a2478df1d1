/** The film before a new player's first day: moonrise, a cultivator in meditation, a dragon before the moon, the breakthrough. */
import type { BoneFile, Key, SkeletonFile, SlotFile } from '@/engine/skeleton/format';
import { scenes, type SceneLayer } from '../../art/scenes/scenes';
import { silhouettePath } from '../beast';
import { person } from '../person';
import { rig, under, type Layer } from '../rig';
import { glow, motes } from '../surroundings';
import { bright } from '../tones';

/**
 * The film's length in seconds, which is also the time of the last key in several tracks. It has
 * to stay more than 0.6 above WHITE, since the white disc is full at LENGTH - 0.6, here 33.4, and
 * covers the rest.
 */
const LENGTH = 34;
/** When the dragon comes, the light breaks through, and all grows white. */
const [DRAGON, LIGHT, WHITE] = [11, 22, 30];

/**
 * Shared by the moon and its halo, so that they rise as one. They climb 330 in the first nine
 * seconds and then drift 30 more until the end.
 */
const moonrise: Key[] = [
  [0, -330],
  [9, 0, 'sineInOut'],
  [LENGTH, 30],
];
/**
 * The second zero holds the slot hidden until its time; without it the fade would start at 0. For
 * example, appearing(22, 3, 0.9) stays at 0 until 22 and reaches 0.9 at 25.
 */
const appearing = (from: number, seconds: number, alpha = 1): Key[] => [
  [0, 0],
  [from, 0],
  [from + seconds, alpha, 'smooth'],
];

/** Each ridge moves by its own measure while the camera sinks from the sky to the summit. */
function land(): Layer {
  const bones: BoneFile[] = [];
  const slots: SlotFile[] = [];
  const tracks: NonNullable<NonNullable<Layer['moves']>[string]['bones']> = {};
  // Layers with an edge are dropped before the numbering, so the index counts only the layers that
  // are kept, and their order sets how far they travel.
  (scenes.night as SceneLayer[])
    .filter(({ edge }) => !edge)
    .forEach((layer, index) => {
      const name = `land${index}`;
      const sky = layer.frame === 'halo' || layer.frame === 'moon';
      // Later layers travel further, which gives depth. At index 5 this is 0.5, so the layer
      // starts 130 low and slides from x 25 to -45; at index 0 it does not move at all.
      const near = index / 10;
      // Fill layers hang from the root, so the camera's zoom cannot pull their borders into view.
      // Moon and halo get the same x and are both lowered by 60.
      bones.push({
        name,
        parent: layer.fill ? 'root' : 'camera',
        x: layer.fill ? 0 : sky ? 60 : layer.x,
        y: layer.fill ? 0 : (layer.y ?? 0) - (sky ? 60 : 0),
      });
      slots.push({
        name,
        bone: name,
        frame: layer.frame,
        width: layer.fill ? 760 : layer.width,
        height: layer.fill ? 1840 : layer.height,
        alpha: layer.opacity,
      });
      // Fill layers get no track and stay still behind the moving land.
      if (!layer.fill)
        tracks[name] = sky
          ? { y: moonrise }
          : {
              y: [
                [0, -260 * near],
                [9, 0, 'sineInOut'],
              ],
              x: [
                [0, 50 * near],
                [LENGTH, -90 * near],
              ],
            };
    });
  return { bones, slots, moves: { film: { bones: tracks } } };
}

/**
 * Crosses from left to right between seconds 11 and 20, highest at 15.5, and is gone before the
 * light starts at 22. The alpha track hides it outside that flight, as its position tracks have no
 * keys there.
 */
const dragon: Layer = {
  bones: [{ name: 'dragon', parent: 'camera' }],
  slots: [{ name: 'dragon', bone: 'dragon', frame: silhouettePath('sea-dragon'), scaleX: 0.8, scaleY: 0.8, cloth: { held: 'right', waves: 1.1, pace: 2.4 } }],
  moves: {
    film: {
      bones: { dragon: { x: [[DRAGON, -760], [DRAGON + 9, 780, 'sineInOut']], y: [[DRAGON, 180], [DRAGON + 4.5, 390, 'sineInOut'], [DRAGON + 9, 250, 'sineInOut']], angle: [[DRAGON, 16], [DRAGON + 9, -18]], scale: [[DRAGON, 0.6], [DRAGON + 5, 1, 'sineInOut'], [DRAGON + 9, 1.1]] } },
      slots: { dragon: { flutter: [[0, 0.05]], alpha: [[0, 0], [DRAGON, 0], [DRAGON + 0.5, 1], [DRAGON + 9, 1], [DRAGON + 9.1, 0]] } },
    },
  },
}; // prettier-ignore

const breakthrough: Layer = {
  bones: [{ name: 'light', parent: 'hero', y: 380 }, { name: 'turning', parent: 'light' }],
  slots: [
    { name: 'lightGlow', bone: 'light', frame: 'glow', color: bright('gold', 0.4), scaleX: 4, scaleY: 4, blend: 'add' },
    { name: 'lightRays', bone: 'turning', frame: 'rays', color: bright('gold', 0.6), scaleX: 3, scaleY: 3, blend: 'add' },
    { name: 'lightSigns', bone: 'turning', frame: 'signs', color: bright('gold', 0.5), scaleX: 1.5, scaleY: 1.5 },
  ],
  moves: {
    film: {
      bones: { light: { scale: [[LIGHT, 0.2], [LIGHT + 3, 1, 'quartOut'], [LENGTH, 1.8, 'quadIn']] }, turning: { angle: [[0, 0], [LENGTH, -240]] } },
      slots: { lightGlow: { alpha: appearing(LIGHT, 3, 0.9) }, lightRays: { alpha: appearing(LIGHT + 0.5, 3, 0.8) }, lightSigns: { alpha: appearing(LIGHT + 1, 3, 0.9) } },
    },
  },
}; // prettier-ignore

const curtain: Layer = {
  bones: [],
  slots: [
    { name: 'dark', bone: 'root', frame: 'sky-deep', width: 760, height: 1840 },
    { name: 'white', bone: 'root', frame: 'disc', color: '#fff6df', width: 2600, height: 2600 },
  ],
  moves: { film: { slots: { dark: { alpha: [[0, 1], [2.5, 0, 'smooth']] }, white: { alpha: [[0, 0], [WHITE, 0], [LENGTH - 0.6, 1, 'quadIn']] } } } },
}; // prettier-ignore

export function openingFilm(): SkeletonFile {
  // The seated person, the glow and the breakthrough light all hang from the hero bone, so moving
  // or scaling that bone carries them together.
  const hero = under('hero', person({ body: 'seated', tone: 'gold' }));
  // Adds only movement to a bone that another layer declares. The rise ends at second 9 with the
  // same easing as the moon, the land and the camera's first move, so the whole opening settles at
  // once.
  const heroAppears: Layer = {
    slots: [],
    moves: {
      film: {
        bones: {
          hero: {
            y: [
              [0, -420],
              [9, 0, 'sineInOut'],
            ],
          },
        },
      },
    },
  };
  // The curtain's slots sit on the root and not on the camera, so the closing zoom to 1.5 leaves
  // their size alone.
  return rig(
    [
      { bones: [{ name: 'camera', parent: 'root' }], slots: [], moves: { film: { bones: { camera: { scale: [[0, 1.25], [9, 1, 'sineInOut'], [LIGHT, 1.08], [LENGTH, 1.5, 'quadIn']] } } } } },
      land(),
      dragon,
      { bones: [{ name: 'hero', parent: 'camera', y: -560, scaleX: 0.62, scaleY: 0.62 }], slots: [] },
      under('hero', glow('gold', 760, 420, 0.5)),
      breakthrough,
      hero,
      heroAppears,
      motes({ tone: 'gold', frame: 'petal', width: 760, height: 1500, y: -750, seconds: 9, count: 16, falls: true, size: 0.7 }),
      curtain,
    ],
    { film: { seconds: LENGTH } },
    { atlases: ['sprite/atlas/scene'], pictures: [silhouettePath('sea-dragon')], aliases: [['', 'film']] },
  ); // prettier-ignore
}
