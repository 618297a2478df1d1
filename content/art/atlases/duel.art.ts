/** The cards of the card duel: grounds for both sides and every camp, frames by quality, backs. The figures come from their rows. */
import { icon, box, circle, diamond, draw, notched, path, rim } from '../draw/shapes';
import { mix } from '../draw/paints';
import { gold, night, qualities } from '../draw/palette';
import { atlas, type Drawing } from '../source';

const width = 460;
const height = 600;

const ground = (colour: string): Drawing =>
  draw(width, height, [
    `<defs><radialGradient id="g" cx=".5" cy=".4" r=".8"><stop stop-color="${mix(colour, '#ffffff', 0.12)}"/><stop offset=".6" stop-color="${mix(colour, night.ink, 0.5)}"/><stop offset="1" stop-color="${mix(colour, night.deep, 0.82)}"/></radialGradient></defs>`,
    box(0, 0, width, height, 40, { fill: night.deep }),
    box(8, 8, width - 16, height - 16, 34, { fill: 'url(#g)' }),
  ]);

const frame = (colour: string): Drawing =>
  draw(width, height, [
    `<defs><linearGradient id="e" x2="0" y2="1"><stop stop-color="${mix(colour, '#ffffff', 0.5)}"/><stop offset=".5" stop-color="${colour}"/><stop offset="1" stop-color="${mix(colour, night.deep, 0.4)}"/></linearGradient></defs>`,
    rim(0, 0, width, height, 40, 14, { stroke: 'url(#e)' }),
    notched(28, 28, width - 56, height - 56, 30, {
      fill: 'none',
      stroke: mix(colour, '#ffffff', 0.3),
      'stroke-width': 4,
      opacity: 0.6,
    }),
    [
      [width / 2, 7],
      [width / 2, height - 7],
      [7, height / 2],
      [width - 7, height / 2],
    ]
      .map(([x, y]) => diamond(x, y, 17, { fill: mix(colour, '#ffffff', 0.55), stroke: night.deep, 'stroke-width': 4 }))
      .join(''),
  ]);

const back = (colour: string, sign: string): Drawing => {
  const { svg } = ground(colour);
  return draw(width, height, [
    svg,
    circle(230, 300, 150, { fill: 'none', stroke: gold.main, 'stroke-width': 5 }),
    circle(230, 300, 134, { fill: 'none', stroke: gold.main, 'stroke-width': 2, opacity: 0.6 }),
    icon(sign, 230, 300, 200, gold.main),
    notched(30, 30, width - 60, height - 60, 34, { fill: 'none', stroke: gold.main, 'stroke-width': 5 }),
  ]);
};

/** The owner shows in the pattern and the brightness as well, for whoever can't tell the colours apart. */
const owned = (colour: string, pattern: string): Drawing =>
  draw(width, height, [
    ground(colour).svg,
    path(pattern, { fill: 'none', stroke: '#ffffff', 'stroke-width': 16, opacity: 0.2 }),
  ]);
const rings = [90, 170, 250]
  .map((r) => `M${230 - r} 300a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0`)
  .join('');
const strokes = [150, 280, 410, 540, 670, 800, 930]
  .map(
    (sum) =>
      `M${Math.max(20, sum - 580)} ${Math.min(580, sum - 20)}L${Math.min(440, sum - 20)} ${Math.max(20, sum - 440)}`,
  )
  .join('');

/** In the order of the camps: yin, yang, wind, fire, water, soil, saint. */
const camps = [
  ['#6c57a6', 'moon'],
  ['#d0802f', 'sun'],
  ['#4c9a7c', 'tornado'],
  ['#c14f38', 'flame'],
  ['#3f7fb4', 'water-drop'],
  ['#8a6d43', 'stone-block'],
  ['#c9973d', 'aura'],
];

export default atlas(
  'tidemarkPai',
  {
    selfCardBg: owned('#7fb6e6', rings),
    enemyCardBg: owned('#8a2f2a', strokes),
    ...Object.fromEntries(
      camps.flatMap(([colour, sign], index) => [
        [`campBg${index + 1}`, ground(colour)],
        [`camp${index + 1}`, back(colour, sign)],
      ]),
    ),
    ...Object.fromEntries(qualities.slice(1).map((colour, index) => [`quality${index + 1}`, frame(colour)])),
  },
  0.5,
);
