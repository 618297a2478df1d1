import { linear, radial } from '../../../art/draw/paints';
import { circle, draw, element, group, path } from '../../../art/draw/shapes';
import { backdrop } from '../../../art/scenes/screenArt';
import { picture } from '../../../art/source';
import { repeat } from '../../../numbers';

const BODY = 'M30 70H610Q590 250 520 300H120Q50 250 30 70Z';

/** A wide woven basket, open at the top. */
const basket = draw(640, 320, [
  `<defs>${linear('straw', [[0, '#d8a860'], [0.5, '#a8743a'], [1, '#5a3a1e']])}${radial('inside', [[0, '#3a2616'], [1, '#1c120a']])}<clipPath id="body"><path d="${BODY}"/></clipPath></defs>`,
  path(BODY, { fill: 'url(#straw)' }),
  group(
    { 'clip-path': 'url(#body)' },
    ...repeat(9, (row) => repeat(18, (column) => {
      const [x, y] = [column * 37 + (row % 2 ? 18 : 0), 96 + row * 25];
      return path(`M${x - 18} ${y}Q${x} ${y - 12} ${x + 18} ${y}Q${x} ${y + 12} ${x - 18} ${y}Z`, { fill: (row + column) % 2 ? '#f0c888' : '#7a4e26', opacity: 0.35 });
    }).join('')),
  ),
  element('ellipse', { cx: 320, cy: 70, rx: 300, ry: 50, fill: '#c8924e', stroke: '#5a3a1e', 'stroke-width': 3 }),
  element('ellipse', { cx: 320, cy: 72, rx: 276, ry: 38, fill: 'url(#inside)' }),
  ...repeat(30, (at) => {
    const angle = (at * Math.PI) / 15;
    return circle(320 + Math.cos(angle) * 289, 70 + Math.sin(angle) * 44, 7, { fill: at % 2 ? '#f0c888' : '#8a5a2e' });
  }),
]); // prettier-ignore

export default [
  backdrop('landing', { color: '#5f7f94', ground: '#7a5234', light: '#ffdca0', setting: 'lake', landmark: 'sailboat' }),
  picture('sprite/packs/basket', basket, 1),
];
