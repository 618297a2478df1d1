import { linear, radial } from '../../art/draw/paints';
import { box, circle, draw, path } from '../../art/draw/shapes';
import { backdrop } from '../../art/scenes/screenArt';
import { atlas } from '../../art/source';

const GOLD = '#d9b26a';
/** The eaves' widths from the top floor down. */
const WIDTHS = [350, 440, 484, 514, 540];
const HEIGHT = 150;

const tiles = linear('tiles', [
  [0, '#5f7f86'],
  [1, '#2a3f49'],
]);

/** A storey below its roof. Its windows are dark, or full of lamplight. */
function storey(width: number, isLit: boolean) {
  const [left, right] = [width * 0.07, width * 0.93];
  const inner = right - left;
  const light = radial(
    'light',
    isLit
      ? [
          [0, '#fff3c4'],
          [0.5, '#f2b45e'],
          [1, '#a8542e'],
        ]
      : [
          [0, '#3d3038'],
          [1, '#261e27'],
        ],
    [0.5, 0.6, 0.7],
  );
  const wood = isLit ? '#7a3526' : '#43242a';
  const bar = isLit ? '#9a5230' : '#382a30';
  const slats = Math.round(inner / 26);
  return draw(width, HEIGHT, [
    `<defs>${tiles}${light}</defs>`,
    box(left, 36, inner, HEIGHT - 36, 0, { fill: 'url(#light)' }),
    ...Array.from({ length: slats }, (_, at) =>
      box(left + ((at + 0.5) * inner) / slats, 46, 2, HEIGHT - 62, 0, { fill: bar, opacity: 0.55 }),
    ),
    ...[0, 1].map((side) => box(side ? right - 14 : left, 36, 14, HEIGHT - 36, 0, { fill: wood })),
    box(left - 10, HEIGHT - 15, inner + 20, 11, 3, { fill: wood, stroke: GOLD, 'stroke-width': 1.5 }),
    path(
      `M2 40Q${width * 0.07} 38 ${width * 0.13} 6H${width * 0.87}Q${width * 0.93} 38 ${width - 2} 40` +
        `Q${width * 0.95} 56 ${width * 0.88} 50H${width * 0.12}Q${width * 0.05} 56 2 40Z`,
      { fill: 'url(#tiles)', stroke: GOLD, 'stroke-width': 2 },
    ),
    ...Array.from({ length: Math.round(width / 22) }, (_, at, count = Math.round(width / 22)) =>
      path(`M${width * 0.16 + (at * width * 0.68) / count} 9V47`, { fill: 'none', stroke: '#1d2f38', opacity: 0.6, 'stroke-width': 1.5 }),
    ),
  ]); // prettier-ignore
}

const spire = draw(120, 76, [
  `<defs>${tiles}</defs>`,
  path('M60 2L66 34H54Z', { fill: GOLD }),
  circle(60, 38, 9, { fill: '#f0cf86' }),
  path('M44 74Q50 54 60 46Q70 54 76 74Z', { fill: 'url(#tiles)', stroke: GOLD, 'stroke-width': 2 }),
]);

/** The frame of light that runs over the floors. */
const beam = draw(
  440,
  116,
  [
    `<defs>${linear('beam', [
      [0, '#fff6d0', 0.1],
      [0.5, '#ffe29a', 0.42],
      [1, '#fff6d0', 0.1],
    ])}</defs>`,
    box(8, 8, 424, 100, 12, { fill: 'url(#beam)' }),
    box(8, 8, 424, 100, 12, { fill: 'none', stroke: '#ffd982', opacity: 0.4, 'stroke-width': 10 }),
    box(8, 8, 424, 100, 12, { fill: 'none', stroke: '#fff4cc', 'stroke-width': 3.5 }),
  ],
  24,
);

export default [
  backdrop('prayTower', { color: '#4a3f7a', ground: '#2f5a5e', light: '#ffd9a0', setting: 'clouds' }),
  atlas('prayTower', {
    ...Object.fromEntries(WIDTHS.map((width, index) => [`floor-${index + 1}`, storey(width, false)])),
    ...Object.fromEntries(WIDTHS.map((width, index) => [`lit-${index + 1}`, storey(width, true)])),
    spire,
    beam,
  }),
];
