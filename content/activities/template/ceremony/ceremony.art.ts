import { linear, radial } from '../../../art/draw/paints';
import { box, circle, draw, group, path } from '../../../art/draw/shapes';
import { backdrop } from '../../../art/scenes/screenArt';
import { picture } from '../../../art/source';
import { repeat } from '../../../numbers';

const lacquer = '#5a2436';
const gold = '#e3c07a';

// --- The loom: two lacquered posts, a warp of light, and the cloth that grows at its foot.

const [WIDE, HIGH] = [620, 600];

const post = (x: number) =>
  group(
    { transform: `translate(${x} 0)` },
    [
      box(-17, 26, 34, HIGH - 34, 5, { fill: 'url(#wood)' }),
      box(-17, 150, 34, 10, 0, { fill: gold }),
      box(-17, HIGH - 130, 34, 10, 0, { fill: gold }),
      path(`M-30 ${HIGH}L-22 ${HIGH - 30}H22L30 ${HIGH}Z`, { fill: '#35131f' }),
    ].join(''),
  );

const loom = draw(WIDE, HIGH, [
  `<defs>${linear('wood', [[0, '#8a3a52'], [0.5, lacquer], [1, '#3a1422']])}${linear('warp', [[0, '#fff4e8', 0.15], [0.55, '#ffd9e6', 0.6], [1, '#fff4e8', 0.95]])}${linear('cloth', [[0, '#f2a6b8'], [0.5, '#c25a78'], [1, '#7a2f52']])}${radial('moon', [[0, '#fff6ec', 0.55], [0.6, '#ffd9e2', 0.28], [1, '#ffd9e2', 0]])}</defs>`,
  circle(WIDE / 2, 260, 250, { fill: 'url(#moon)' }),
  ...repeat(57, (at) => box(50 + at * 9.25, 66, at % 4 ? 1.1 : 2, 430, 0, { fill: 'url(#warp)' })),
  path(`M44 492H576V562Q520 580 460 566T340 572T220 564T110 574T44 562Z`, { fill: 'url(#cloth)' }),
  ...repeat(9, (at) =>
    group(
      { transform: `translate(${76 + at * 58} 524)` },
      path('M0 -16Q12 -12 14 0Q12 12 0 16Q-12 12 -14 0Q-12 -12 0 -16ZM0 -7L5 0L0 7L-5 0Z', { fill: gold, 'fill-rule': 'evenodd', opacity: 0.85 }),
    ),
  ),
  box(44, 488, 532, 5, 0, { fill: '#ffe9c8' }),
  post(28),
  post(WIDE - 28),
  path(`M0 44Q${WIDE / 2} 8 ${WIDE} 44V70Q${WIDE / 2} 36 0 70Z`, { fill: 'url(#wood)', stroke: gold, 'stroke-width': 2 }),
]); // prettier-ignore

/** A silk lantern. They are lit one after another as the cloth grows. */
const lantern = (lit: boolean) =>
  draw(72, 100, [
    `<defs>${radial('silk', lit ? [[0, '#fff8e0'], [0.55, '#ffb9a0'], [1, '#d8506a']] : [[0, '#6a5668'], [1, '#3a2c40']])}</defs>`,
    box(35, 0, 2, 16, 0, { fill: gold }),
    box(22, 14, 28, 7, 2, { fill: lit ? gold : '#7a6a5a' }),
    path('M20 21Q2 48 20 74H52Q70 48 52 21Z', { fill: 'url(#silk)' }),
    ...[28, 36, 44].map((x) => path(`M${x} 21Q${2 * x - 36 + (x === 36 ? 0 : (x - 36) * 0.4)} 48 ${x} 74`, { fill: 'none', stroke: lit ? '#fff2d8' : '#8a7a88', 'stroke-width': 1, opacity: 0.55 })),
    box(22, 74, 28, 6, 2, { fill: lit ? gold : '#7a6a5a' }),
    path('M34 80h4l3 18h-10Z', { fill: lit ? '#e06a78' : '#5a4658' }),
  ]); // prettier-ignore

const shuttle = draw(150, 36, [
  `<defs>${linear('grain', [
    [0, '#fff0c8'],
    [1, '#b8823e'],
  ])}</defs>`,
  path('M0 18Q40 0 75 0T150 18Q110 36 75 36T0 18Z', { fill: 'url(#grain)', stroke: '#6a4420', 'stroke-width': 1.5 }),
  path('M42 18Q58 9 75 9T108 18Q92 27 75 27T42 18Z', { fill: '#d8506a' }),
]);

// --- The scroll: a strip of silk that is woven as far as the player has come.

const strip = (woven: boolean) =>
  draw(104, 160, [
    `<defs>${linear('silk', woven ? [[0, '#b04a6c'], [1, '#c65f7c']] : [[0, '#3a3348'], [1, '#3a3348']])}</defs>`,
    woven ? box(6, 0, 92, 160, 0, { fill: 'url(#silk)' }) : '',
    ...(woven
      ? repeat(3, (at) =>
          group(
            { transform: `translate(52 ${27 + at * 53})`, opacity: 0.5 },
            path('M0 -22Q18 -16 26 0Q18 16 0 22Q-18 16 -26 0Q-18 -16 0 -22Z', { fill: 'none', stroke: '#ffe2b8', 'stroke-width': 2 }) + circle(0, 0, 5, { fill: '#ffe2b8' }),
          ),
        )
      : repeat(12, (at) => box(10 + at * 7.6, 0, 1.2, 160, 0, { fill: '#d8c4d8', opacity: 0.45 }))),
    box(3, 0, 5, 160, 0, { fill: woven ? gold : '#5f5468' }),
    box(96, 0, 5, 160, 0, { fill: woven ? gold : '#5f5468' }),
  ]); // prettier-ignore

// --- The terrace: a step of pale stone with a lamp at its end.

const step = (lit: boolean) =>
  draw(500, 126, [
    `<defs>${linear('top', lit ? [[0, '#f4dcc8'], [1, '#c89a8a']] : [[0, '#7a7888'], [1, '#5a5a70']])}${linear('front', lit ? [[0, '#9a6266'], [1, '#5a3444']] : [[0, '#454458'], [1, '#2c2c40']])}</defs>`,
    path('M26 0H474L500 74H0Z', { fill: 'url(#top)' }),
    box(0, 74, 500, 46, 3, { fill: 'url(#front)' }),
    ...repeat(10, (at) => path(`M${18 + at * 48} 108q0 -18 18 -18t18 18`, { fill: 'none', stroke: lit ? '#ffd9b0' : '#6a6a80', 'stroke-width': 2, opacity: 0.5 })),
    box(0, 74, 500, 3, 0, { fill: lit ? '#fff2dc' : '#8a8a9c', opacity: 0.7 }),
  ]); // prettier-ignore

// --- The embroiderers' stall: silk that is gathered to one side and falls in folds.

const drape = draw(360, 170, [
  `<defs>${linear('fold', [[0, '#ffe3ea'], [0.35, '#e88aa4'], [1, '#a83f62']], [0, 0, 1, 1])}${linear('under', [[0, '#5a9aa0'], [1, '#2a5a66']])}</defs>`,
  path('M0 0H360V40Q250 92 96 96Q60 130 44 168H0Z', { fill: 'url(#under)' }),
  path('M0 0H360V22Q240 70 84 78Q40 112 26 150H0Z', { fill: 'url(#fold)' }),
  ...repeat(5, (at) => path(`M${330 - at * 62} 0Q${220 - at * 44} ${44 + at * 6} ${66 - at * 9} ${70 + at * 14}`, { fill: 'none', stroke: '#7a2a4a', 'stroke-width': 2, opacity: 0.35 })),
  path('M360 22Q240 70 84 78Q40 112 26 150', { fill: 'none', stroke: gold, 'stroke-width': 3 }),
  path('M20 96Q42 84 66 92L60 106Q40 98 24 110Z', { fill: gold }),
  path('M36 106h10l5 34h-20Z', { fill: '#c85a70' }),
]); // prettier-ignore

export default [
  backdrop('ceremony', { color: '#2f7478', ground: '#7a3a5a', light: '#ffe2ea', setting: 'hall' }),
  backdrop('ceremonyTerrace', { color: '#b0687c', ground: '#3a5a70', light: '#ffe8d4', setting: 'court' }),
  picture('sprite/ceremony/loom', loom, 1),
  picture('sprite/ceremony/lantern-on', lantern(true), 1.5),
  picture('sprite/ceremony/lantern-off', lantern(false), 1.5),
  picture('sprite/ceremony/shuttle', shuttle, 1),
  picture('sprite/ceremony/strip-on', strip(true), 1),
  picture('sprite/ceremony/strip-off', strip(false), 1),
  picture('sprite/ceremony/drape', drape, 1),
  picture('sprite/ceremony/step-on', step(true), 1),
  picture('sprite/ceremony/step-off', step(false), 1),
];
