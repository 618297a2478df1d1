import { linear, radial } from '../../art/draw/paints';
import { box, draw, path } from '../../art/draw/shapes';
import { backdrop } from '../../art/scenes/screenArt';
import { picture } from '../../art/source';

/** A paper lantern with room for an item on its belly. */
function lantern(lit: boolean) {
  const paints =
    radial('paper', lit ? [[0, '#fff0b8'], [0.6, '#f0a050'], [1, '#b8452e']] : [[0, '#4a4658'], [1, '#2a2838']]) +
    linear('cap', lit ? [[0, '#f0d088'], [1, '#8a5a2a']] : [[0, '#6a6878'], [1, '#3a3848']]);
  const rib = (x: number) =>
    path(`M80 26Q${x} 100 80 174`, { fill: 'none', stroke: lit ? '#a04028' : '#1e1c28', 'stroke-width': 1.5, opacity: 0.6 });
  return draw(160, 220, [
    `<defs>${paints}</defs>`,
    path('M79 0h2v14h-2Z', { fill: '#c0a060' }),
    path('M52 24H108Q160 58 154 104Q150 152 108 176H52Q10 152 6 104Q0 58 52 24Z', { fill: 'url(#paper)', stroke: lit ? '#ffe0a0' : '#5a586c', 'stroke-width': 2 }),
    ...[-6, 40, 120, 166].map(rib),
    box(48, 12, 64, 14, 4, { fill: 'url(#cap)' }),
    box(48, 174, 64, 12, 4, { fill: 'url(#cap)' }),
    ...[68, 80, 92].map((x) => path(`M${x} 186v28`, { stroke: lit ? '#d04a34' : '#4a4658', 'stroke-width': 3 })),
  ]);
} // prettier-ignore

export default [
  backdrop('returning', { color: '#3f6f8a', ground: '#6a5a4a', light: '#ffe0a0', setting: 'lake' }),
  backdrop('spirits', { color: '#54408a', ground: '#2f3f6a', light: '#e0c8ff', setting: 'cave' }),
  backdrop('foothills', { color: '#5f9a6a', ground: '#6a5a3f', light: '#fff2c0', setting: 'peaks' }),
  backdrop('cloudSteps', { color: '#5a7fc0', ground: '#7a5a8a', light: '#ffe0f0', setting: 'clouds' }),
  backdrop('dawn', { color: '#b0705a', ground: '#3f5a7a', light: '#ffe6b0', setting: 'clouds' }),
  backdrop('incense', { color: '#7a5a3f', ground: '#3f3a5a', light: '#ffc88a', setting: 'hall', lanterns: false }),
  backdrop('soulLamps', { color: '#3f6a7a', ground: '#4a3a5f', light: '#b8ffe8', setting: 'chasm' }),
  backdrop('sevenNights', { color: '#3f4f96', ground: '#4a3a6a', light: '#ffd9a0', setting: 'lake' }),
  picture('sprite/opening/lantern-on', lantern(true), 1.5),
  picture('sprite/opening/lantern-off', lantern(false), 1.5),
];
