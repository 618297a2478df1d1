/** The jade tree, its buds, and the emblems of what the sects do between the fights. */
import { linear, radial } from '../../../../art/draw/paints';
import { circle, draw, element, path } from '../../../../art/draw/shapes';
import { randomFrom } from '../../../../art/random';
import { backdrop, emblem } from '../../../../art/scenes/screenArt';
import { atlas, picture } from '../../../../art/source';

const [WIDTH, HEIGHT] = [720, 1000];
/** Where the buds hang, in units from the picture's upper left corner. */
const BUDS = [
  [225, 279], [115, 431], [138, 644], [278, 834], [532, 700], [597, 479], [570, 190], [470, 299], [352, 443],
] as const; // prettier-ignore

const paints = `<defs>${linear('bark', [
  [0, '#7fd8bd'],
  [0.4, '#2f7f70'],
  [0.86, '#164241'],
  [1, '#123a3a', 0],
])}${linear('bough', [
  [0, '#8fe0c6'],
  [1, '#2f7f70'],
])}${radial('leaf', [
  [0, '#c9fff0', 0.95],
  [0.5, '#5fc9ab', 0.75],
  [1, '#2a7f74', 0],
])}${radial('haze', [
  [0, '#b8ffe6', 0.55],
  [0.5, '#5fd0b0', 0.2],
  [1, '#5fd0b0', 0],
])}</defs>`;

/** A bough from the trunk to a bud, thick at its root. */
function bough([x, y]: readonly [number, number]): string {
  const from = Math.min(900, Math.max(520, y + 190));
  const root = 360 + (x - 360) * 0.06;
  const bend = `${root + (x - root) * 0.3} ${y + 60}`;
  const width = 9 + (900 - y) / 90;
  return path(
    `M${root - width} ${from}Q${bend} ${x} ${y}Q${root + (x - root) * 0.34} ${y + 74} ${root + width} ${from + 20}Z`,
    { fill: 'url(#bough)' },
  );
}

const trunk = path(
  'M300 1000C330 900 322 800 338 700C350 620 344 520 352 440L368 440C380 520 374 620 386 700C400 800 392 900 424 1000C400 985 380 992 362 980C344 992 322 984 300 1000Z',
  { fill: 'url(#bark)' },
);

/** A leaf of the bodhi tree: a heart with a long tip. */
const leaf = (x: number, y: number, size: number, angle: number, alpha: number): string =>
  element('path', {
    d: 'M0 -10C-9 -18 -18 -6 -10 4C-6 9 -2 12 0 24C2 12 6 9 10 4C18 -6 9 -18 0 -10Z',
    transform: `translate(${x.toFixed(1)} ${y.toFixed(1)}) rotate(${angle.toFixed(0)}) scale(${size.toFixed(2)})`,
    fill: '#a8f0d6',
    opacity: alpha,
  });

function leaves(): string {
  const random = randomFrom(11);
  return BUDS.flatMap(([x, y]) =>
    Array.from({ length: 26 }, () => {
      const [angle, reach] = [random() * Math.PI * 2, 46 + random() * 74];
      const [at, up] = [x + Math.cos(angle) * reach * 1.15, y + Math.sin(angle) * reach * 0.8];
      return leaf(at, up, 0.5 + random() * 0.8, random() * 80 - 40, 0.25 + random() * 0.55);
    }),
  ).join('');
}

const tree = draw(WIDTH, HEIGHT, [
  paints,
  circle(360, 460, 350, { fill: 'url(#haze)' }),
  ...BUDS.map(([x, y]) => circle(x, y, 96, { fill: 'url(#leaf)', opacity: 0.55 })),
  ...BUDS.map(bough),
  trunk,
  leaves(),
]);

// --- The buds

const petals = (count: number, length: number, width: number, fill: string, turn = 0) =>
  Array.from({ length: count }, (_, index) =>
    element('path', {
      d: `M0 0C${-width} ${-length * 0.4} ${-width * 0.7} ${-length * 0.85} 0 ${-length}C${width * 0.7} ${-length * 0.85} ${width} ${-length * 0.4} 0 0Z`,
      transform: `translate(75 78) rotate(${(360 / count) * index + turn})`,
      fill,
      stroke: '#1d5a50',
      'stroke-width': 1.4,
    }),
  ).join('');

const petalPaints = `<defs>${linear('jade', [
  [0, '#f2fff9'],
  [0.5, '#a9ecd2'],
  [1, '#4fae95'],
])}${linear('amber', [
  [0, '#fff8dc'],
  [0.5, '#f4cf7c'],
  [1, '#c0782e'],
])}${radial('heartlight', [
  [0, '#12312f'],
  [0.75, '#1b4a44'],
  [1, '#2f7a6a'],
])}${radial('golden', [
  [0, '#4a2c12'],
  [0.75, '#6b4219'],
  [1, '#c98f3c'],
])}</defs>`;

const closed = draw(150, 150, [
  petalPaints,
  path('M75 14C34 46 26 96 46 122C58 136 92 136 104 122C124 96 116 46 75 14Z', { fill: 'url(#jade)', stroke: '#1d5a50', 'stroke-width': 2 }),
  path('M75 14C58 52 56 98 66 130M75 14C92 52 94 98 84 130', { fill: 'none', stroke: '#3f9a84', 'stroke-width': 2, opacity: 0.7 }),
  path('M40 108C48 140 102 140 110 108C104 128 88 134 75 134C62 134 46 128 40 108Z', { fill: '#2f7a6a' }),
]); // prettier-ignore

const open = (paint: string, middle: string) =>
  draw(150, 150, [
    petalPaints,
    petals(8, 70, 24, `url(#${paint})`, 22),
    petals(8, 60, 22, `url(#${paint})`),
    circle(75, 78, 38, { fill: `url(#${middle})`, stroke: '#e9fff6', 'stroke-width': 1.5 }),
  ]);

export default [
  backdrop('jadeTree', { color: '#3f6f94', ground: '#2a4a44', light: '#c8ffe6', setting: 'grove' }),
  backdrop('warYard', { color: '#4f6a86', ground: '#7a4a3a', light: '#ffe0b0', setting: 'court' }),
  picture('sprite/wmzb/jadeTree', tree),
  atlas('wmzbTree', { bud: closed, flower: open('jade', 'heartlight'), heart: open('amber', 'golden') }),
  emblem('wmzbCity', 'pagoda.gold'),
  emblem('wmzbGifts', 'locked-chest.gold'),
  emblem('wmzbMerit', 'ribbon-medal.ember'),
  emblem('wmzbHands', 'rally-the-troops.gold'),
];
