/** The pictures of the first screens: the cultivator's summit, cranes and the server status light. */
import { blur, linear, radial } from '../art/draw/paints';
import { circle, draw, element, group, path } from '../art/draw/shapes';
import { randomFrom } from '../art/random';
import { backdrop } from '../art/scenes/screenArt';
import { atlas } from '../art/source';

const INK = { crest: '#27463e', rock: '#14241f', deep: '#0b1412' };

/** A flat top, and sides that widen in steps until the mist takes them. */
function cliff(width: number, height: number): string {
  const random = randomFrom(12);
  const side = (direction: 1 | -1) => {
    const points: [number, number][] = [];
    let reach = 176;
    for (let y = 0; y <= height; y += 16) {
      reach += 2 + random() * (y > height * 0.4 ? 17 : 9) - (random() > 0.66 ? 10 : 0);
      points.push([width / 2 + direction * Math.min(reach, width / 2), 26 + y]);
    }
    return points;
  };
  const top: [number, number][] = [
    [-160, 14],
    [-104, 6],
    [-40, 9],
    [30, 4],
    [96, 8],
    [158, 13],
  ].map(([x, y]) => [width / 2 + x!, y!]);
  const outline = [...top, ...side(1), ...side(-1).reverse()];
  return `M${outline.map(([x, y]) => `${x.toFixed(1)} ${y.toFixed(1)}`).join('L')}Z`;
}

/** Bent by the wind, with needles in flat clouds. */
const pine = (fill: string) => {
  const clouds: [x: number, y: number, rx: number, ry: number][] = [
    [0, 0, 64, 15],
    [-52, 26, 52, 13],
    [38, 34, 60, 14],
    [-74, 54, 38, 10],
    [74, 66, 44, 11],
    [8, 62, 34, 9],
  ];
  return (
    path(
      'M34 176C22 140 30 118 14 92C4 74 10 44 2 4M16 96C-8 84 -30 70 -52 34M18 104C34 90 52 74 66 44M4 70C-20 66 -46 66 -72 60',
      { fill: 'none', stroke: fill, 'stroke-width': 9, 'stroke-linecap': 'round' },
    ) +
    clouds
      .map(([cx, cy, rx, ry]) =>
        path(
          `M${cx - rx} ${cy + ry * 0.7}C${cx - rx * 0.9} ${cy - ry} ${cx - rx * 0.3} ${cy - ry * 1.5} ${cx} ${cy - ry * 1.1}C${cx + rx * 0.4} ${cy - ry * 1.7} ${cx + rx} ${cy - ry * 0.6} ${cx + rx} ${cy + ry * 0.7}C${cx + rx * 0.4} ${cy + ry} ${cx - rx * 0.4} ${cy + ry * 1.1} ${cx - rx} ${cy + ry * 0.7}Z`,
          { fill },
        ),
      )
      .join('')
  );
};

const rock = cliff(760, 430);
const summit = draw(760, 620, [
  `<defs>${linear('rock', [
    [0, INK.crest],
    [0.14, INK.rock],
    [0.6, INK.deep],
    [1, INK.deep, 0],
  ])}${linear('shine', [
    [0, '#f3e3b4', 0.6],
    [0.35, '#cfe0d6', 0],
  ])}</defs>`,
  group({ transform: 'translate(530 24) scale(1 1)' }, pine(INK.rock)),
  group(
    { transform: 'translate(0 160)' },
    path(rock, { fill: 'url(#rock)' }),
    path(rock, { fill: 'none', stroke: 'url(#shine)', 'stroke-width': 2 }),
  ),
]);

/** Large, and half sunk into the haze above the mountains. */
const moonLow = draw(440, 440, [
  `<defs>${radial(
    'moon',
    [
      [0, '#fffbe9'],
      [0.7, '#f6e8bd'],
      [1, '#dcc68b'],
    ],
    [0.42, 0.38, 0.68],
  )}${linear('haze', [
    [0, '#fff'],
    [0.5, '#fff'],
    [1, '#333'],
  ])}${blur('sea', 9)}` +
    '<clipPath id="disc"><circle cx="220" cy="220" r="214"/></clipPath><mask id="sunk"><rect width="440" height="440" fill="url(#haze)"/></mask></defs>',
  group(
    { mask: 'url(#sunk)' },
    circle(220, 220, 215, { fill: 'url(#moon)' }),
    group(
      { 'clip-path': 'url(#disc)', filter: 'url(#sea)', opacity: 0.15 },
      [
        [150, 140, 60, 40],
        [262, 118, 36, 24],
        [286, 226, 66, 50],
        [180, 286, 48, 30],
        [330, 316, 36, 26],
        [112, 226, 22, 30],
      ]
        .map(([cx, cy, rx, ry]) => element('ellipse', { cx, cy, rx, ry, fill: '#8a6d3a' }))
        .join(''),
    ),
  ),
]);

/** Seen from the side, flying to the left; the wings are apart, so that they can beat. */
const craneBody = draw(120, 44, [
  path(
    'M2 17C10 13 18 15 27 19C36 22 44 17 58 17C76 17 88 22 96 25L119 31L95 30C84 33 66 36 50 30C40 26 30 24 22 21C14 18 8 19 2 17Z',
    { fill: '#eef3ea' },
  ),
  path('M88 25L119 31L95 31Z', { fill: '#26332f' }),
  circle(19, 16.5, 2.6, { fill: '#cf5140' }),
]);
const craneWing = draw(74, 84, [
  path('M30 84C20 60 6 30 2 2C18 14 34 26 44 40C56 54 64 70 68 84Z', { fill: '#f6f8f1' }),
  path('M2 2C18 14 34 26 44 40L36 38C24 28 10 16 2 2Z', { fill: '#2a3833' }),
]);

export default [
  backdrop('regions', { setting: 'clouds', color: '#24506a', ground: '#2a4a52', light: '#ffe6b8' }),
  atlas('startup', { summit, craneBody, craneWing }, 1.5),
  atlas('scene', { 'moon-low': moonLow }, 1),
  atlas('ui', {
    /** White, to be tinted. */
    lantern: draw(32, 32, [
      `<defs>${radial('light', [
        [0, '#ffffff', 0.9],
        [0.5, '#ffffff', 0.3],
        [1, '#ffffff', 0],
      ])}</defs>`,
      group({}, circle(16, 16, 16, { fill: 'url(#light)' }), circle(16, 16, 8, { fill: '#ffffff' })),
    ]),
  }),
];
