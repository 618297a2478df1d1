import { linear, radial } from '../../art/draw/paints';
import { box, circle, draw, group, path } from '../../art/draw/shapes';
import { backdrop } from '../../art/scenes/screenArt';
import { picture } from '../../art/source';
import { repeat } from '../../numbers';

const around = (center: number, radius: number, turn: number) =>
  [center + Math.sin(2 * Math.PI * turn) * radius, center - Math.cos(2 * Math.PI * turn) * radius] as const;

// --- The fortune: a wheel of heaven with its lunar mansions, drawn in white and tinted by each fortune.

const WHEEL = 640;
const MIDDLE = WHEEL / 2;
const line = (width: number, opacity = 1) => ({ fill: 'none', stroke: '#ffffff', 'stroke-width': width, opacity });

/** The stars of a mansion, joined by a thread. */
function mansion(index: number): string {
  const wave = (at: number) => Math.sin(index * 7.3 + at * 2.1);
  const stars = repeat(3 + (index % 3), (at) => around(MIDDLE, 262 + wave(at) * 14, (index + 0.2 + at * 0.18) / 14));
  const thread = path(`M${stars.map(([x, y]) => `${x.toFixed(1)} ${y.toFixed(1)}`).join('L')}`, line(1, 0.5));
  return thread + stars.map(([x, y], at) => circle(x, y, 2.4 + (at % 2) * 1.6, { fill: '#ffffff' })).join('');
}

const wheel = draw(WHEEL, WHEEL, [
  circle(MIDDLE, MIDDLE, 316, line(3)),
  circle(MIDDLE, MIDDLE, 306, line(1, 0.6)),
  circle(MIDDLE, MIDDLE, 236, line(1.5, 0.7)),
  circle(MIDDLE, MIDDLE, 168, line(1, 0.5)),
  ...repeat(84, (at) => {
    const [from, to] = [around(MIDDLE, at % 6 ? 300 : 288, at / 84), around(MIDDLE, 306, at / 84)];
    return path(`M${from.join(' ')}L${to.join(' ')}`, line(at % 6 ? 1 : 2, 0.8));
  }),
  ...repeat(14, mansion),
  ...repeat(8, (at) => {
    const [from, to] = [around(MIDDLE, 168, at / 8), around(MIDDLE, 236, at / 8)];
    return path(`M${from.join(' ')}L${to.join(' ')}`, line(1, 0.4));
  }),
]);

/** A star box on the way: burnt out, waiting or alight. */
const starLamp = (lit: boolean) =>
  draw(96, 96, [
    `<defs>${radial('heart', lit ? [[0, '#fffbe6'], [0.5, '#ffd27a'], [1, '#b8702e']] : [[0, '#56608a'], [1, '#232a4a']])}</defs>`,
    path('M48 4L58 38L92 48L58 58L48 92L38 58L4 48L38 38Z', {
      fill: 'url(#heart)',
      stroke: lit ? '#fff2c8' : '#7f8ac0',
      'stroke-width': 2,
      'stroke-linejoin': 'round',
    }),
    circle(48, 48, 8, { fill: lit ? '#ffffff' : '#7f8ac0' }),
  ]); // prettier-ignore

// --- The soil draw: a tree that grows with every wish until it bears a featured soil.

const GROWTH = 5;

/** A forking branch; deeper forks are younger and thinner. */
function branch(x: number, y: number, angle: number, length: number, depth: number, twist: number): string {
  const [tipX, tipY] = [x + Math.sin(angle) * length, y - Math.cos(angle) * length];
  const bend = Math.sin(angle + twist) * length * 0.16;
  const wood = path(`M${x} ${y}Q${(x + tipX) / 2 + bend} ${(y + tipY) / 2} ${tipX} ${tipY}`, {
    fill: 'none',
    stroke: depth > 2 ? '#6a4a30' : '#8a6a3e',
    'stroke-width': 2 + depth * depth * 1.1,
    'stroke-linecap': 'round',
  });
  if (depth <= 0)
    return (
      wood +
      repeat(5, (at) => {
        const [leafX, leafY] = [tipX + Math.sin(at * 2.4 + x) * 13, tipY + Math.cos(at * 1.9 + y) * 11];
        return path(`M${leafX} ${leafY}q9 -13 20 -7q-3 13 -20 7Z`, { fill: at % 2 ? '#8fd08a' : '#d2eea0' });
      }).join('')
    );
  const fork = (way: number, share: number) =>
    branch(tipX, tipY, angle + way * (0.42 + 0.06 * Math.sin(tipX)), length * share, depth - 1, -twist);
  return wood + fork(-1, 0.78) + fork(1, 0.74);
}

const tree = (stage: number) => draw(420, 420, branch(210, 412, 0.03, [70, 84, 96, 106, 114][stage]!, stage + 1, 0.7));

/** The ground of the screen in section: turf above, roots and veins of light below. */
const earth = draw(720, 900, [
  `<defs>${linear('soil', [[0, '#5a4030'], [0.12, '#3e2c26'], [0.6, '#2a2020'], [1, '#181416']])}${linear('turf', [[0, '#7fae5a'], [1, '#3f5f34']])}</defs>`,
  path('M0 40Q120 10 260 26T520 20T720 38V900H0Z', { fill: 'url(#soil)' }),
  path('M0 40Q120 10 260 26T520 20T720 38V56Q600 42 520 44T260 50T0 62Z', { fill: 'url(#turf)' }),
  ...repeat(16, (at) => {
    const x = 60 + at * 42;
    const [reach, sway] = [90 + ((at * 53) % 130), ((at * 37) % 80) - 40];
    return path(`M${x} 54q${sway} ${reach * 0.5} ${sway * 0.4} ${reach}`, { fill: 'none', stroke: '#8a6a4a', 'stroke-width': 1 + (at % 3) * 1.4, 'stroke-linecap': 'round', opacity: 0.6 });
  }),
  ...repeat(40, (at) => circle((at * 157) % 720, 110 + ((at * 211) % 760), 3 + (at % 5) * 2.4, { fill: at % 7 ? '#5a4638' : '#c8a860', opacity: at % 7 ? 0.5 : 0.35 })),
]); // prettier-ignore

// --- The hall of return: a stone wheel with a gate for each gift.

const rim = (lit: string) =>
  draw(560, 560, [
    `<defs>${radial('stone', [[0.6, lit, 0.15], [0.8, '#8f8676'], [1, '#4a443c']])}</defs>`,
    path('M280 4a276 276 0 1 0 .1 0ZM280 56a224 224 0 1 1 -.1 0Z', { fill: 'url(#stone)', 'fill-rule': 'evenodd', stroke: '#241f1a', 'stroke-width': 2 }),
    circle(280, 280, 272, { fill: 'none', stroke: lit, 'stroke-width': 1.5, opacity: 0.7 }),
    circle(280, 280, 228, { fill: 'none', stroke: lit, 'stroke-width': 2, opacity: 0.8 }),
    ...repeat(24, (at) => {
      const [x, y] = around(280, 250, (at + 0.5) / 24);
      return group({ transform: `translate(${x.toFixed(1)} ${y.toFixed(1)}) rotate(${(360 * (at + 0.5)) / 24})` }, path('M-14 8q0 -16 14 -16t14 16h-6q0 -9 -8 -9t-8 9Z', { fill: '#2a2520', opacity: 0.55 }));
    }),
  ]); // prettier-ignore

const gateLamp = (lit: boolean) =>
  draw(90, 110, [
    `<defs>${radial('fire', lit ? [[0, '#fff6d8'], [0.6, '#ffb45a'], [1, '#b04a24']] : [[0, '#4a4440'], [1, '#2a2624']], [0.5, 0.6, 0.6])}</defs>`,
    path('M8 34Q45 22 82 34L90 24Q45 2 0 24Z', { fill: lit ? '#d8a85a' : '#5a524a' }),
    box(14, 34, 62, 66, 4, { fill: lit ? '#8a4a2e' : '#3a3430' }),
    path('M24 100V62a21 21 0 0 1 42 0V100Z', { fill: 'url(#fire)' }),
    box(6, 98, 78, 10, 2, { fill: lit ? '#d8a85a' : '#5a524a' }),
  ]); // prettier-ignore

export default [
  backdrop('fortune11', { color: '#5468b8', ground: '#5a3f7a', light: '#ffe2b0', setting: 'clouds' }),
  backdrop('fortune12', { color: '#a05a3a', ground: '#3a4a5f', light: '#ffd8a0', setting: 'peaks' }),
  backdrop('fortune13', { color: '#2f8a8a', ground: '#4a3f74', light: '#d2fff0', setting: 'lake' }),
  backdrop('fortune14', { color: '#8f7430', ground: '#4f3a5a', light: '#fff2b8', setting: 'court' }),
  backdrop('fortune15', { color: '#5f8f4a', ground: '#6a4a34', light: '#f4ffc8', setting: 'field' }),
  backdrop('returnOfArtifacts', { color: '#3f62a8', ground: '#6a5030', light: '#ffe4a8', setting: 'hall' }),
  backdrop('returnOfWishes', { color: '#9a4f94', ground: '#34466a', light: '#ffd8f0', setting: 'hall' }),
  backdrop('returnOfEarth', { color: '#a84f34', ground: '#3f5a3a', light: '#ffd09a', setting: 'hall' }),
  backdrop('soilDraw', { color: '#5a8a94', ground: '#5f4a34', light: '#fff0c0', setting: 'peaks' }),
  picture('sprite/draws/wheel', wheel, 1),
  picture('sprite/draws/star-on', starLamp(true), 1.5),
  picture('sprite/draws/star-off', starLamp(false), 1.5),
  ...repeat(GROWTH, (stage) => picture(`sprite/draws/tree-${stage}`, tree(stage), 1)),
  picture('sprite/draws/earth', earth, 1),
  picture('sprite/draws/rim', rim('#ffe0a8'), 1),
  picture('sprite/draws/gate-on', gateLamp(true), 1.5),
  picture('sprite/draws/gate-off', gateLamp(false), 1.5),
];
