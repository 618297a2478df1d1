import { heroPicture, parseEmblem } from '../../art/draw/emblems';
import { linear, radial } from '../../art/draw/paints';
import { box, circle, draw, path } from '../../art/draw/shapes';
import { backdrop } from '../../art/scenes/screenArt';
import { atlas } from '../../art/source';

/** The first treasure is larger than the others. */
const treasures = [
  'cauldron.gold',
  'magic-lamp.violet',
  'fire-bowl.ember',
  'broadsword.azure',
  'compass.jade',
  'ringed-planet.azure',
  'shinto-shrine-mirror.gold',
];
const pictures = treasures.map((silhouette, index) => {
  const emblem = parseEmblem(silhouette);
  if (!emblem) throw new Error(`There is no silhouette "${silhouette}"`);
  return [String(1001 + index), heroPicture(emblem)] as const;
}); // prettier-ignore

const WOODS = { gold: ['#5a3d1c', '#e3c07a'], violet: ['#3d2b57', '#b79ae0'], azure: ['#1f3d52', '#8fc0dd'] } as const;

/** A niche of lacquered wood with a lit back and a board below. */
const niche = ([wood, light]: readonly [string, string]) =>
  draw(
    96,
    96,
    [
      `<defs>${linear('wood', [
        [0, '#0f1514'],
        [1, wood],
      ])}${radial('back', [
        [0, light, 0.34],
        [1, light, 0.04],
      ])}</defs>`,
      box(1, 1, 94, 94, 12, { fill: 'url(#wood)', stroke: light, 'stroke-width': 1.6 }),
      box(7, 7, 82, 82, 8, { fill: 'url(#back)' }),
      box(7, 76, 82, 5, 2, { fill: light, opacity: 0.7 }),
    ],
    [26, 22, 26, 22],
  );

const plaque = ([wood, light]: readonly [string, string]) =>
  draw(
    80,
    46,
    [
      path('M14 2H66L78 23L66 44H14L2 23Z', { fill: wood, stroke: light, 'stroke-width': 1.6 }),
      circle(11, 23, 2.4, { fill: light }),
      circle(69, 23, 2.4, { fill: light }),
    ],
    [0, 22, 0, 22],
  );

const kinds = Object.entries(WOODS);

export default [
  backdrop('pavilion', { color: '#7a4f9a', ground: '#7a4a26', light: '#ffe0a8', setting: 'hall' }),
  backdrop('prayer1', { color: '#35549a', ground: '#2a5a66', light: '#dfeaff', setting: 'lake' }),
  backdrop('prayer2', { color: '#8a3f6a', ground: '#40346f', light: '#ffe3c0', setting: 'clouds' }),
  atlas('treasures', {
    ...Object.fromEntries(pictures),
    ...Object.fromEntries(kinds.map(([name, tones]) => [`shelf-${name}`, niche(tones)])),
    ...Object.fromEntries(kinds.map(([name, tones]) => [`plaque-${name}`, plaque(tones)])),
    stage: niche(['#3a2a52', '#d9b876']),
  }),
];
