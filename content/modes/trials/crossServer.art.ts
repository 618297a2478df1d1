import { radial } from '../../art/draw/paints';
import { circle, draw, element } from '../../art/draw/shapes';
import { backdrop, emblem } from '../../art/scenes/screenArt';
import { picture } from '../../art/source';

const paints = [
  radial('disc', [[0, '#ffffff'], [0.75, '#d8dcea'], [1, '#9aa2c0']]),
  radial('rim', [[0.78, '#ffffff', 0], [0.86, '#ffffff', 0.4], [1, '#ffffff', 0]]),
]; // prettier-ignore

/** A moon on the water, to be tinted: broken into ripples towards its foot. */
const waterMoon = draw(240, 294, [
  `<defs>${paints.join('')}</defs>`,
  circle(120, 120, 118, { fill: 'url(#rim)' }),
  circle(120, 120, 96, { fill: 'url(#disc)', opacity: 0.5 }),
  circle(120, 120, 96, { fill: 'none', stroke: '#ffffff', 'stroke-width': 2.5, opacity: 0.85 }),
  ...Array.from({ length: 6 }, (_, at) =>
    element('ellipse', { cx: 120 + (at % 2 ? 9 : -7), cy: 228 + at * 11, rx: 74 - at * 10, ry: 2.4, fill: '#ffffff', opacity: 0.75 - at * 0.11 }),
  ),
]); // prettier-ignore

export default [
  picture('sprite/trials/waterMoon', waterMoon, 1.5),
  backdrop('crossServer', { color: '#3a4f9a', ground: '#5a3a5a', light: '#d8e4ff', setting: 'lake', landmark: 'japanese-bridge' }),
  emblem('trial-crossServer', 'japanese-bridge.azure'),
  emblem('crossServer1055', 'mine-wagon.jade'),
  emblem('crossServer1063', 'hole-ladder.azure'),
  emblem('crossServer1086', 'crossed-swords.gold'),
  emblem('crossServer1088', 'rally-the-troops.ember'),
]; // prettier-ignore
