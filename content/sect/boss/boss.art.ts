import { linear } from '../../art/draw/paints';
import { box, circle, draw, icon, path } from '../../art/draw/shapes';
import { backdrop } from '../../art/scenes/screenArt';
import { picture } from '../../art/source';

/** A long banner with two tails. It hangs from its left edge, where the pole stands. */
const banner = draw(110, 250, [
  `<defs>${linear('cloth', [[0, '#2c6b4c'], [0.55, '#4d9468'], [1, '#1f4f38']])}</defs>`,
  path('M4 6H100Q92 70 102 130T100 236L54 206L8 240Q0 180 6 120T4 6Z', { fill: 'url(#cloth)', stroke: '#ffd8a0', 'stroke-width': 2 }),
  path('M14 16H90M13 190Q52 164 91 190', { fill: 'none', stroke: '#e3c98c', 'stroke-width': 1.6, opacity: 0.8 }),
  circle(52, 92, 30, { fill: 'none', stroke: '#e3c98c', 'stroke-width': 2 }),
  icon('tiger-head', 52, 92, 42, '#f0dcae'),
]); // prettier-ignore

const pole = draw(14, 420, [
  box(4, 10, 6, 410, 2, { fill: '#3a2a1e', stroke: '#8a6a44', 'stroke-width': 1 }),
  circle(7, 8, 6, { fill: '#e3c98c' }),
]);

export default [
  backdrop('musterGround', { setting: 'field', color: '#a85a34', ground: '#34504a', light: '#ffd8a0' }),
  picture('sprite/sect/banner', banner, 1.5),
  picture('sprite/sect/banner-pole', pole, 1),
];
