import { mix, linear, radial } from '../../../art/draw/paints';
import { draw, element, path } from '../../../art/draw/shapes';
import { backdrop, emblem } from '../../../art/scenes/screenArt';
import { picture } from '../../../art/source';

const ellipse = (cx: number, cy: number, rx: number, ry: number, look: Record<string, string | number>) =>
  element('ellipse', { cx, cy, rx, ry, ...look });

const defs = (paint: string) => `<defs>${paint}</defs>`;

/** A stone that floats in the clouds, with moss on it. */
const stone = draw(124, 84, [
  defs(linear('rock', [[0, '#8a9a94'], [1, '#3a4a4e']])), // prettier-ignore
  path('M6 24L22 48L38 52L50 76L66 70L84 80L94 54L108 46L118 24Z', { fill: 'url(#rock)' }),
  path('M38 52L44 34M66 70L62 36M94 54L86 34', { fill: 'none', stroke: '#2c3a3e', 'stroke-width': 1.5, opacity: 0.5 }),
  ellipse(62, 22, 58, 17, { fill: mix('#4f6a4a', '#fffbe0', 0.25), stroke: '#f4f0cc', 'stroke-width': 2 }),
  ellipse(62, 20, 44, 11, { fill: '#fffbe0', opacity: 0.22 }),
]);

const cloud = draw(420, 170, [
  defs(radial('puff', [[0, '#ffffff', 0.75], [0.6, '#f0f8f4', 0.4], [1, '#e0f0f0', 0]])), // prettier-ignore
  ...[[110, 100, 110, 60], [210, 80, 130, 76], [310, 104, 108, 58]].map(([x, y, rx, ry]) =>
    ellipse(x!, y!, rx!, ry!, { fill: 'url(#puff)' }),
  ), // prettier-ignore
]);

export default [
  backdrop('cloudBoard', { color: '#7fa8b8', ground: '#4f6a4a', light: '#fffbe0', setting: 'clouds' }),
  picture('sprite/board/stone', stone, 1.5),
  picture('sprite/board/cloud', cloud, 1),
  emblem('trial-roaming', 'cloud-ring.azure'),
];
