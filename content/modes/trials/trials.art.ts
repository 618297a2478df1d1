/*
 * Draws the tower in three parts, roofed floor, spire and plinth, along with a floating rock, and
 * registers them with the backdrops and emblems of the trial screens. The parts share a canvas
 * width of 600 and are centred on x = 300, so they line up when stacked. Shapes are painted in
 * list order, each over those before it.
 */
import { linear, radial } from '../../art/draw/paints';
import { box, circle, draw, element, path } from '../../art/draw/shapes';
import { backdrop, emblem } from '../../art/scenes/screenArt';
import { picture } from '../../art/source';

/**
 * The trim of roofs, floors and spire, kept in one place so that the parts match.
 */
const GOLD = '#d8b878';
/**
 * A fill such as `url(#tiles)` finds its gradient by id, so every drawing that uses one has to
 * list it here.
 */
const defs = (...paints: string[]) => `<defs>${paints.join('')}</defs>`;

/**
 * Stops are offset, colour and, for the lamp, opacity. The lamp fades to 0.2 at its rim and lets
 * the dark hall behind it show through.
 */
const tiles = linear('tiles', [[0, '#3f6f86'], [1, '#16283a']]); // prettier-ignore
const lamp = radial('lamp', [[0, '#ffdf9e', 0.95], [0.6, '#c9743a', 0.55], [1, '#3a1c18', 0.2]]); // prettier-ignore

/** A curved roof that is 600 units wide, with its ridge at `top` and a lantern under each end. */
function eaves(top: number): string[] {
  // The line of the eaves, 46 below the ridge. The tips end 22 above it, which gives the roof its
  // upward curl.
  const y = top + 46;
  // Ribs stand 20 apart at the ridge and 28 apart at the eaves, so they fan out. The first starts
  // at x = 130 and the last, number 17, at 470, evenly about the middle.
  const rib = (at: number) =>
    path(`M${130 + at * 20} ${top + 2}L${62 + at * 28} ${y}`, { stroke: '#0d1824', 'stroke-width': 2 });
  // The ribs must follow the roof, which would cover them, and the gold edge follows both to hide
  // their lower ends.
  return [
    path(
      `M120 ${top}H480Q530 ${y - 6} 598 ${y - 22}Q580 ${y + 4} 530 ${y + 4}H70Q20 ${y + 4} 2 ${y - 22}Q70 ${y - 6} 120 ${top}Z`,
      {
        fill: 'url(#tiles)',
      },
    ),
    ...Array.from({ length: 18 }, (_, at) => rib(at)),
    path(`M2 ${y - 22}Q20 ${y + 4} 70 ${y + 4}H530Q580 ${y + 4} 598 ${y - 22}`, {
      fill: 'none',
      stroke: GOLD,
      'stroke-width': 3,
    }),
    ...[48, 552].flatMap((x) => [
      box(x - 1, y + 2, 2, 20, 0, { fill: GOLD }),
      element('ellipse', { cx: x, cy: y + 34, rx: 12, ry: 15, fill: '#ffb765' }),
    ]),
  ];
}

/** One floor of the tower: a lit hall between red pillars, under its roof. */
const tier = draw(600, 280, [
  defs(tiles, lamp),
  box(110, 40, 380, 240, 0, { fill: '#24141a' }),
  box(170, 50, 260, 222, 0, { fill: 'url(#lamp)' }),
  ...[122, 442].flatMap((x) =>
    [0, 1, 2, 3].map((at) => box(x, 84 + at * 40, 36, 32, 2, { fill: '#e9a95c', opacity: 0.4 })),
  ),
  ...[102, 160, 426, 484].map((x) => box(x, 44, 14, 236, 0, { fill: '#8f2f2a' })),
  box(92, 268, 416, 12, 2, { fill: '#5a2420' }),
  box(92, 266, 416, 3, 0, { fill: GOLD }),
  ...eaves(0),
]);

/**
 * The balls shrink as they rise, at heights 140, 100 and 60. The roof comes last and covers the
 * foot of the pole. Its base runs from 120 to 480, just as wide as the ridge of a tier.
 */
const spire = draw(600, 280, [
  defs(tiles),
  box(296, 40, 8, 140, 3, { fill: GOLD }),
  ...[22, 16, 11].map((radius, at) => circle(300, 140 - at * 40, radius, { fill: GOLD })),
  path('M300 150Q260 250 120 280H480Q340 250 300 150Z', { fill: 'url(#tiles)', stroke: GOLD, 'stroke-width': 2 }),
]);

/**
 * Five steps of 56 fill the height of 280. Each is 40 wider than the one above, from 440 to the
 * full 600, and has a light upper edge.
 */
const plinth = draw(600, 280, [0, 1, 2, 3, 4].flatMap((step) => [
  box(80 - 20 * step, 56 * step, 440 + 40 * step, 56, 0, { fill: step % 2 ? '#27323f' : '#2f3c4b' }),
  box(80 - 20 * step, 56 * step, 440 + 40 * step, 3, 0, { fill: '#7f95ad' }),
])); // prettier-ignore

/** A rock that floats in the sky, for an entry of the hub or a level of the mountain. */
const isle = draw(300, 150, [
  defs(linear('stone', [[0, '#43505c'], [1, '#141a22']])), // prettier-ignore
  path('M6 26L34 62L62 70L82 108L116 104L150 148L176 106L208 112L232 70L266 60L294 26Z', { fill: 'url(#stone)' }),
  path('M82 108L96 44M150 148L146 50M208 112L196 46', {
    fill: 'none',
    stroke: '#0c1016',
    'stroke-width': 2,
    opacity: 0.6,
  }),
  element('ellipse', { cx: 150, cy: 26, rx: 145, ry: 22, fill: '#4f7d68', stroke: '#a9d3b4', 'stroke-width': 2 }),
]);

/**
 * The colours and the emblems of the resource dungeons are numbered by position, `resource1` to
 * `resource5`, like the dungeon types in resource.ts. Both lists must keep the same order and
 * length.
 */
export default [
  picture('sprite/trials/tier', tier, 1.5),
  picture('sprite/trials/spire', spire, 1.5),
  picture('sprite/trials/plinth', plinth, 1),
  picture('sprite/trials/isle', isle, 1.5),

  backdrop('trials', { color: '#7a4a4a', light: '#ffd2a0', setting: 'clouds' }),
  backdrop('battlefield', { color: '#6e5230', light: '#ffd890', setting: 'peaks', landmark: 'sword-altar' }),
  backdrop('tower', { color: '#2f4a80', light: '#c4dcff', setting: 'clouds' }),
  backdrop('heartDemons', { color: '#54306e', light: '#e6b8ff', setting: 'lake' }),
  backdrop('buzhou', { color: '#3f6482', light: '#e2f2ff', setting: 'peaks' }),
  backdrop('spirit3', { color: '#2d7462', light: '#d4ffe6', setting: 'clouds' }),
  backdrop('spirit4', { color: '#923a26', light: '#ffc880', setting: 'cave' }),
  backdrop('spirit5', { color: '#25588c', light: '#bfe8ff', setting: 'lake' }),
  backdrop('spirit6', { color: '#7a5c2c', light: '#ffe6a8', setting: 'peaks' }),
  ...['#7c6428', '#2a705c', '#2d6088', '#5a3f8c', '#55606c'].map((color, index) =>
    backdrop(`resource${index + 1}`, { color, light: '#fff0cc', setting: 'cave' }),
  ),

  ...['two-coins.gold', 'leaf-swirl.jade', 'crystal-ball.azure', 'falling-star.violet', 'anvil.iron'].map(
    (art, index) => emblem(`resource${index + 1}`, art),
  ),
  emblem('trial-resource', 'mountain-cave.jade'),
  emblem('trial-heartDemons', 'daemon-skull.violet'),
  emblem('trial-tower', 'pagoda.gold'),
  emblem('trial-spirits', 'sea-dragon.azure'),
  emblem('trial-battlefield', 'sword-altar.ember'),
  emblem('battlefield1', 'mountains.azure'),
];
