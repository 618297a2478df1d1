/** The cities of the alliance war: blue roofs under a red sky. Their windows are lit by the client. */
import { linear } from '../../../art/draw/paints';
import { box, circle, draw, element, group, icon, path } from '../../../art/draw/shapes';
import { backdrop, emblem } from '../../../art/scenes/screenArt';
import { atlas, type Drawing } from '../../../art/source';
import { crag, paints, pole, roof, shine, terrace, trace } from '../../../shell/home/hall';

const [WIDTH, HEIGHT] = [240, 240];
const X = WIDTH / 2;
/** Where the ground is. */
const Y = 192;

// Of two gradients with one name the last one counts.
const indigo =
  `<defs>${linear('tiles', [[0, '#6a78b4'], [0.55, '#34406a'], [1, '#181d33']])}` +
  `${linear('stone', [[0, '#7d6a78'], [0.3, '#4a3f52'], [1, '#211c2a']])}` +
  `${linear('cliff', [[0, '#3a3450'], [0.35, '#231f33'], [1, '#12101b', 0]])}` +
  `${linear('wall', [[0, '#4c4a68'], [1, '#2a2940']])}</defs>`; // prettier-ignore

const DARK = '#141326';

/** A storey whose windows are dark. */
const storey = (y: number, half: number, height: number, windows: readonly number[], shift = 0) =>
  box(X + shift - half, y - height, 2 * half, height, 0, { fill: 'url(#wall)' }) +
  windows.map((at) => box(X + shift + at - 7, y - height + 5, 14, height - 9, 1, { fill: DARK })).join('') +
  trace(`M${X + shift - half} ${y - height}H${X + shift + half}`, 1.2, 0.4);

const gate =
  path(`M${X - 14} ${Y}v-20q14 -13 28 0v20Z`, { fill: DARK }) + trace(`M${X - 14} ${Y}v-20q14 -13 28 0v20`, 1.4);

const flag = (x: number, y: number, way: 1 | -1, height = 46) =>
  pole(x, y, height) + path(`M${x} ${y - height + 3}q${way * 13} 5 ${way * 26} 0l${way * -5} 9l${way * 5} 9q${way * -13} 5 ${way * -26} 0Z`, { fill: '#4f6ac0' }); // prettier-ignore

const tower = (x: number, height: number) =>
  box(x - 15, Y - height, 30, height, 0, { fill: 'url(#wall)' }) +
  [0.35, 0.68].map((at) => box(x - 2, Y - height * at - 6, 4, 12, 1, { fill: DARK })).join('') +
  roof(x, Y - height, 25, 18, 4);

/** What tells one city from another: what stands beside its keep. */
const sides = [
  flag(X - 98, Y, -1) + flag(X + 98, Y, 1),
  tower(X - 88, 74) + tower(X + 88, 74),
  tower(X - 90, 48) + flag(X + 92, Y, 1, 78),
];

const ground = [crag(X, Y + 12, 100, 34), terrace(X, Y, 92, 2)];

const sound = (skin: number): Drawing =>
  draw(WIDTH, HEIGHT, [
    paints, indigo, shine(X, Y - 60, 118, 100), ...ground, sides[skin]!,
    storey(Y, 82, 36, [-62, -36, 36, 62]), gate, roof(X, Y - 36, 98, 24, 50),
    storey(Y - 54, 48, 28, [-28, 0, 28]), roof(X, Y - 82, 64, 22, 26),
    storey(Y - 98, 24, 24, [-11, 11]), roof(X, Y - 122, 40, 32, 5),
  ]); // prettier-ignore

const smoke = (x: number, y: number) =>
  path(`M${x} ${y}c-16 -20 14 -30 0 -52c-12 -20 10 -30 4 -48c20 22 2 34 12 54c10 20 -8 28 -6 46Z`, { fill: '#120f1c', opacity: 0.5 }); // prettier-ignore
const crack = (x: number, y: number) => trace(`M${x} ${y}l7 10l-6 8l9 14`, 2, 0.9, '#0d0c18');

/** Its highest roof has fallen in, and the walls are cracked. */
const damaged = (skin: number): Drawing =>
  draw(WIDTH, HEIGHT, [
    paints, indigo, shine(X, Y - 50, 110, 84), ...ground, sides[skin]!,
    storey(Y, 82, 36, [-62, -36, 36, 62]), gate, roof(X, Y - 36, 98, 24, 50), crack(X - 52, Y - 34), crack(X + 46, Y - 30),
    storey(Y - 54, 48, 28, [-28, 0, 28]), roof(X, Y - 82, 64, 22, 26), crack(X + 12, Y - 80),
    path(`M${X - 24} ${Y - 96}v-16l9 6l6 -12l8 8l7 -14l6 12l10 -4v20Z`, { fill: 'url(#wall)' }), smoke(X + 6, Y - 104), smoke(X - 70, Y - 50),
  ]); // prettier-ignore

/** Only walls are left, over embers. */
const destroyed = (): Drawing =>
  draw(WIDTH, HEIGHT, [
    paints, indigo, ...ground, shine(X, Y - 14, 90, 34),
    path(`M${X - 82} ${Y}v-30l12 8l8 -16l14 12l10 -22l12 14l8 -10v44Z`, { fill: 'url(#wall)' }),
    path(`M${X + 14} ${Y}v-40l10 10l10 -20l12 22l12 -8l10 16l14 -6v26Z`, { fill: 'url(#wall)' }),
    group({ transform: `rotate(-14 ${X - 8} ${Y - 12})` }, roof(X - 8, Y - 6, 60, 18, 30)),
    trace(`M${X + 30} ${Y - 6}L${X + 62} ${Y - 66}M${X - 50} ${Y - 6}L${X - 70} ${Y - 54}`, 4, 1, DARK),
    ...[-58, -20, 18, 52].map((at, index) => circle(X + at, Y - 6 - (index % 2) * 7, 2.6, { fill: '#ff9a5c' })),
    smoke(X - 30, Y - 26), smoke(X + 36, Y - 34),
  ]); // prettier-ignore

/** The ground of the beast's lair, which stands in for a city. */
const lair = draw(WIDTH, HEIGHT, [
  paints, indigo, ...ground,
  '<defs><radialGradient id="own"><stop stop-color="#ff7a4a" stop-opacity=".85"/><stop offset=".5" stop-color="#c8412f" stop-opacity=".3"/><stop offset="1" stop-color="#c8412f" stop-opacity="0"/></radialGradient></defs>',
  element('ellipse', { cx: X, cy: Y - 74, rx: 112, ry: 96, fill: 'url(#own)' }),
  icon('dragon-head', X, Y - 78, 150, '#1c1526'),
]); // prettier-ignore

const window = draw(30, 30, [
  '<defs><radialGradient id="lit"><stop stop-color="#ffc890" stop-opacity=".7"/><stop offset="1" stop-color="#ff9a5c" stop-opacity="0"/></radialGradient></defs>',
  element('ellipse', { cx: 15, cy: 15, rx: 15, ry: 15, fill: 'url(#lit)' }),
  box(9, 7, 12, 16, 1, { fill: '#ffdf9e' }),
  trace('M15 7v16M9 14h12', 1.2, 0.8, '#8a4a34'),
]); // prettier-ignore

export default [
  backdrop('allianceCity', { color: '#9a3f44', ground: '#34406a', light: '#ffc890', setting: 'field', landmark: 'pagoda' }),
  backdrop('allianceField', { color: '#9a3f44', ground: '#34406a', light: '#ffc890', setting: 'field' }),
  backdrop('allianceAward', { color: '#b0624a', ground: '#3a3f6e', light: '#ffe0a8', setting: 'court' }),
  emblem('allianceWar', 'rally-the-troops.gold'),
  emblem('thunderStrike', 'lightning-storm.azure'),
  atlas('warCities', {
    ...Object.fromEntries(
      sides.flatMap((_, skin) => [
        [`city${skin + 1}-0`, sound(skin)],
        [`city${skin + 1}-1`, damaged(skin)],
      ]),
    ),
    ruin: destroyed(),
    lair,
    window,
  }),
]; // prettier-ignore
