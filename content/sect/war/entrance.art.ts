import { box, circle, draw, icon, path } from '../../art/draw/shapes';
import { linear } from '../../art/draw/paints';
import { backdrop } from '../../art/scenes/screenArt';
import { picture } from '../../art/source';

/** A war banner on its pole, torn by the wind. */
const banner = draw(96, 150, [
  `<defs>${linear('cloth', [[0, '#4a6a74'], [0.6, '#34535c'], [1, '#22373f']])}</defs>`,
  box(6, 2, 5, 146, 2, { fill: '#2a1f18', stroke: '#8a6a44', 'stroke-width': 1 }),
  path('M11 8Q46 0 90 10Q80 34 92 58T84 104L66 92L52 110L34 94L11 106Z', { fill: 'url(#cloth)', stroke: '#e6eef0', 'stroke-width': 1.6 }),
  circle(48, 52, 20, { fill: 'none', stroke: '#e3c98c', 'stroke-width': 1.6 }),
  icon('sword-clash', 48, 52, 28, '#f0dcae'),
]); // prettier-ignore

export default [
  backdrop('warGate', {
    setting: 'peaks',
    color: '#6f8290',
    ground: '#2f4a3c',
    light: '#e6eef0',
    landmark: 'watchtower',
  }),
  backdrop('warWon', { setting: 'field', color: '#b06a2e', ground: '#34504a', light: '#ffe2a0' }),
  backdrop('warLost', { setting: 'field', color: '#4a4450', ground: '#2c2a30', light: '#b98a78' }),
  picture('sprite/sect/war-banner', banner, 1.5),
];
