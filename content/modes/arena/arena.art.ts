import { linear, mix } from '../../art/draw/paints';
import { box, draw, element, path } from '../../art/draw/shapes';
import { backdrop, emblem, type BackdropPlan } from '../../art/scenes/screenArt';
import { atlas } from '../../art/source';

const GOLD = '#e3c98c';

const places: [name: string, plan: BackdropPlan][] = [
  ['duels', { color: '#3a6a8a', ground: '#8a5a34', light: '#ffe0a0', setting: 'arena' }],
  ['seats', { color: '#5a8a94', ground: '#5a4a5a', light: '#eafcff', setting: 'peaks', landmark: 'lotus' }],
  ['threeTeams', { color: '#6a4a9a', ground: '#2f4f5f', light: '#e8d0ff', setting: 'chasm' }],
  ['tournament', { color: '#3f46a0', ground: '#5a2f5a', light: '#ffeab8', setting: 'arena' }],
];

/** The frame of the hub's windows, through which the places are seen; it darkens the scene behind the texts. */
const windowFrame = draw(680, 256, [
  `<defs>${linear('shade', [[0.3, '#0b1014', 0], [1, '#0b1014', 0.88]])}</defs>`,
  box(0, 0, 680, 256, 0, { fill: 'url(#shade)' }),
  box(1.5, 1.5, 677, 253, 0, { fill: 'none', stroke: '#b78f4c', 'stroke-width': 3 }),
  box(7, 7, 666, 242, 0, { fill: 'none', stroke: GOLD, 'stroke-width': 1, opacity: 0.5 }),
]); // prettier-ignore

/** An opponent's colour tells what a victory is worth: gold, blue or green. */
const TIERS = ['#a5762f', '#56609f', '#4b7a5c'];
const dark = (color: string, share: number) => mix(color, '#0b1014', share);

/** The banner that hangs behind an opponent. */
const cloth = (color: string) =>
  draw(166, 300, [
    `<defs>${linear('cloth', [[0, dark(color, 0.1)], [0.7, dark(color, 0.45)], [1, dark(color, 0.6)]])}</defs>`,
    path('M10 10H156V288L120 268L83 296L46 268L10 288Z', { fill: 'url(#cloth)' }),
    path('M17 16V276L46 260L83 287L120 260L149 276V16', { fill: 'none', stroke: GOLD, 'stroke-width': 1.5, opacity: 0.55 }),
    ...[34, 132].map((x) => path(`M${x} 14V250`, { fill: 'none', stroke: '#0b1014', 'stroke-width': 6, opacity: 0.12 })),
    box(2, 4, 162, 9, 4, { fill: GOLD }),
    ...[5, 161].map((cx) => element('circle', { cx, cy: 8.5, r: 5, fill: '#b78f4c' })),
  ]); // prettier-ignore

/** The ribbon with the opponent's name, written downwards. */
const ribbon = (color: string) =>
  draw(38, 190, [
    path('M2 0H36V180L19 168L2 180Z', { fill: dark(color, 0.62), opacity: 0.92 }),
    path('M2 0V180L19 168L36 180V0', { fill: 'none', stroke: mix(color, '#ffffff', 0.35), 'stroke-width': 1.5 }),
  ]);

/** The slab below an opponent, with room for three lines. */
const slab = (color: string) =>
  draw(166, 104, [
    `<defs>${linear('slab', [[0, dark(color, 0.35)], [0.12, dark(color, 0.66)], [1, dark(color, 0.82)]])}</defs>`,
    box(0, 0, 166, 104, 8, { fill: 'url(#slab)' }),
    box(1, 1, 164, 102, 7, { fill: 'none', stroke: mix(color, '#ffffff', 0.3), 'stroke-width': 1.5, opacity: 0.8 }),
  ]); // prettier-ignore

/** A seat hewn from the rock. Snow lies on it until somebody sits there. */
const stoneSeat = draw(190, 84, [
  `<defs>${linear('stone', [[0, '#8b8f98'], [0.3, '#5d5a68'], [1, '#2c2a36']])}</defs>`,
  path('M14 30Q95 -6 176 30L188 62Q95 96 2 62Z', { fill: 'url(#stone)' }),
  element('ellipse', { cx: 95, cy: 30, rx: 80, ry: 20, fill: '#a9aab2', opacity: 0.55 }),
  path('M30 60L44 78M95 66V84M150 62L140 79', { fill: 'none', stroke: '#1d1b25', 'stroke-width': 2, opacity: 0.6 }),
]); // prettier-ignore
const snow = draw(190, 84, [
  path('M10 32Q95 -14 180 32Q176 44 160 40Q146 54 128 46Q108 62 90 48Q70 60 54 46Q34 52 28 40Q12 44 10 32Z', {
    fill: '#f4fbff',
  }),
  path('M24 30Q95 -4 166 30', { fill: 'none', stroke: '#ffffff', 'stroke-width': 3, opacity: 0.8 }),
]);

/** A step of the ladder, into whose face a name is cut. */
const step = draw(290, 112, [
  `<defs>${linear('top', [[0, '#c3cac6'], [1, '#7c8a86']])}${linear('face', [[0, '#4b5b57'], [1, '#26332f']])}</defs>`,
  path('M16 0H274L290 18H0Z', { fill: 'url(#top)' }),
  box(0, 18, 290, 94, 0, { fill: 'url(#face)' }),
  path('M0 18H290', { fill: 'none', stroke: '#e8ece6', 'stroke-width': 2, opacity: 0.7 }),
  path('M0 110H290M1 18V112M289 18V112', { fill: 'none', stroke: '#16201d', 'stroke-width': 2, opacity: 0.8 }),
  path('M232 30L244 42L238 56M28 96L44 104', { fill: 'none', stroke: '#16201d', 'stroke-width': 1.5, opacity: 0.6 }),
]); // prettier-ignore

export default [
  ...places.map(([name, plan]) => backdrop(name, plan)),
  emblem('trial-arena', 'crossed-swords.gold'),
  atlas('arena', { window: windowFrame, seat: stoneSeat, snow, step }),
  backdrop('ninthHeaven', { color: '#7a8a9a', ground: '#3f5a54', light: '#f8f2d8', setting: 'court' }),
  atlas(
    'arena',
    Object.fromEntries(
      TIERS.flatMap((color, tier) => [
        [`cloth-${tier}`, cloth(color)],
        [`ribbon-${tier}`, ribbon(color)],
        [`slab-${tier}`, slab(color)],
      ]),
    ),
  ),
];
