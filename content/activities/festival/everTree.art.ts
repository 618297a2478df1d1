import { linear, radial } from '../../art/draw/paints';
import { circle, draw, group, path } from '../../art/draw/shapes';
import { randomFrom } from '../../art/random';
import { backdrop } from '../../art/scenes/screenArt';
import { atlas, picture } from '../../art/source';

/** Clouds of leaves around a point, darker at the back. */
function crown(seed: number, x: number, y: number, reach: number): string {
  const random = randomFrom(seed);
  const greens = ['#24483f', '#2f5f50', '#3f7a62', '#5b9a76', '#86bd8c'];
  return greens
    .flatMap((green, level) =>
      Array.from({ length: 9 }, () => {
        const turn = random() * Math.PI * 2;
        const way = reach * Math.sqrt(random()) * (1 - level * 0.1);
        const radius = (46 - level * 8) * (0.7 + random() * 0.5);
        return circle(x + Math.cos(turn) * way * 1.35, y + Math.sin(turn) * way * 0.6 - level * 7, radius, { fill: green, opacity: 0.9 });
      }),
    )
    .join(''); // prettier-ignore
}

const TRUNK =
  'M232 610C268 560 276 500 264 430C252 362 214 330 150 300C206 310 250 318 282 340C274 286 250 236 214 190' +
  'C270 226 300 268 318 316C322 262 322 214 314 150C344 206 352 262 350 318C368 270 396 230 446 192' +
  'C414 240 396 288 388 340C420 316 462 306 512 300C452 328 414 362 402 430C390 500 400 560 434 610' +
  'C404 598 382 604 366 618C350 602 316 602 300 618C282 604 258 598 232 610Z';

const paints = `<defs>${linear('bark', [
  [0, '#7a5a56'],
  [0.5, '#4d3538'],
  [1, '#2c2126'],
])}${radial('hollow', [
  [0, '#fff4cf', 0.85],
  [0.45, '#9fe0b0', 0.4],
  [1, '#9fe0b0', 0],
])}</defs>`;

const trunk = [
  path(TRUNK, { fill: 'url(#bark)', stroke: '#e6b89a', 'stroke-width': 2.5 }),
  ...['M300 600C312 540 304 480 300 440', 'M366 600C356 540 364 490 370 440', 'M333 330C330 290 334 250 326 210'].map(
    (d) => path(d, { fill: 'none', stroke: '#221a1e', opacity: 0.6, 'stroke-width': 3 }),
  ),
  path('M333 342C378 366 386 452 333 496C280 452 288 366 333 342Z', {
    fill: '#17211f',
    stroke: '#c9a27a',
    'stroke-width': 3,
  }),
  circle(333, 420, 74, { fill: 'url(#hollow)' }),
];

const tree = draw(664, 640, [
  paints,
  crown(3, 332, 118, 150),
  crown(5, 128, 232, 84),
  crown(8, 536, 232, 84),
  ...trunk,
  crown(11, 250, 92, 52),
  crown(13, 420, 96, 52),
]); // prettier-ignore

/** A cloud of leaves in bloom, with which the growing tree fills up. */
function bough(seed: number, reach: number) {
  const [width, height] = [2.7 * reach + 112, 1.2 * reach + 150];
  const random = randomFrom(seed);
  const blossoms = Array.from({ length: Math.round(reach / 3) }, () => {
    const turn = random() * Math.PI * 2;
    const way = reach * Math.sqrt(random());
    const [x, y] = [width / 2 + Math.cos(turn) * way * 1.4, height / 2 + 4 + Math.sin(turn) * way * 0.8];
    return circle(x, y, 3 + random() * 4, { fill: random() > 0.4 ? '#ffd9e0' : '#fff4ec', opacity: 0.9 });
  });
  return draw(width, height, [crown(seed, width / 2, height / 2 + 14, reach), ...blossoms]);
}

const LEAF = 'M70 6C122 34 134 98 70 152C6 98 18 34 70 6Z';
const VEINS = 'M70 18V168M70 58L42 42M70 58L98 42M70 88L34 70M70 88L106 70M70 118L44 102M70 118L96 102';

/** A leaf on which an attribute or a skill stands. Until one is chosen it is only an outline. */
function leaf(isChosen: boolean) {
  const fill = linear(
    'blade',
    isChosen
      ? [
          [0, '#a9dca0'],
          [0.5, '#4f9a72'],
          [1, '#256050'],
        ]
      : [
          [0, '#4c6a62', 0.75],
          [1, '#22362f', 0.75],
        ],
  );
  return draw(140, 172, [
    `<defs>${fill}</defs>`,
    path(LEAF, { fill: 'url(#blade)', stroke: isChosen ? '#f6e6a8' : '#9db8a4', 'stroke-width': isChosen ? 4 : 2.5 }),
    path(VEINS, { fill: 'none', stroke: isChosen ? '#d8f0b8' : '#86a092', opacity: 0.45, 'stroke-width': 2 }),
  ]);
}

/** The scars that chosen leaves leave in the bark. */
const strokes = [
  'M10 12H50M30 12V68M14 40H46',
  'M14 10L46 10L14 40L46 40L20 70',
  'M30 8V72M12 26L30 8L48 26M12 50L30 66L48 50',
  'M12 14C50 14 50 40 12 40C50 40 50 68 12 68M46 10V70',
];
const rune = (d: string) => {
  const line = (width: number, stroke: string, opacity: number) =>
    path(d, { fill: 'none', stroke, opacity, 'stroke-width': width, 'stroke-linecap': 'round', 'stroke-linejoin': 'round' });
  return draw(60, 80, [group({}, line(14, '#ffcf70', 0.25), line(8, '#ffdc8a', 0.6), line(3.5, '#fffbe0', 1))]);
}; // prettier-ignore

export default [
  backdrop('everTree', { color: '#b07a94', ground: '#3f5a5a', light: '#fff0e0', setting: 'grove' }),
  picture('sprite/everTree/tree', tree, 1.5),
  atlas('everTree', {
    leaf: leaf(false),
    'leaf-on': leaf(true),
    trunk: draw(400, 490, [paints, group({ transform: 'translate(-132 -136)' }, ...trunk)]),
    'bough-0': bough(21, 66),
    'bough-1': bough(34, 88),
    'bough-2': bough(55, 132),
    ...Object.fromEntries(strokes.map((d, index) => [`rune-${index}`, rune(d)])),
  }),
];
