import { linear, radial } from '../../art/draw/paints';
import { circle, draw, element, path } from '../../art/draw/shapes';
import { picture } from '../../art/source';

const ellipse = (cy: number, rx: number, ry: number, fill: string, attributes = {}) =>
  element('ellipse', { cx: 160, cy, rx, ry, fill, ...attributes });

/** A plinth under a violet cloth, for the best good of a shop. */
export default picture(
  'sprite/shop/pedestal',
  draw(320, 150, [
    `<defs>${linear(
      'stone',
      [
        [0, '#2a1d3c'],
        [0.45, '#6a5390'],
        [1, '#1d142c'],
      ],
      [0, 0, 1, 0],
    )}${linear('silk', [
      [0, '#b48ae0'],
      [0.5, '#7a4fae'],
      [1, '#3d2466'],
    ])}${radial('shine', [
      [0, '#fff2ff', 0.95],
      [0.6, '#dcb8ff', 0.35],
      [1, '#dcb8ff', 0],
    ])}</defs>`,
    ellipse(134, 150, 15, '#0a0612', { opacity: 0.6 }),
    path('M62 46L74 120Q160 142 246 120L258 46Z', { fill: 'url(#stone)' }),
    path('M52 114Q160 142 268 114V126Q160 156 52 126Z', { fill: 'url(#stone)', stroke: '#b78f4c', 'stroke-width': 1.5 }),
    path('M36 36Q44 78 78 66Q92 104 124 76Q160 116 196 76Q228 104 242 66Q276 78 284 36Z', { fill: 'url(#silk)', stroke: '#f0d090', 'stroke-width': 2 }),
    ellipse(36, 124, 26, '#8f62c4', { stroke: '#f6dca0', 'stroke-width': 2.5 }),
    ellipse(36, 112, 21, 'url(#shine)'),
    ...[78, 124, 196, 242].map((x, at) => circle(x, [70, 82, 82, 70][at]!, 4, { fill: '#f6dca0' })),
  ]),
  1.5,
); // prettier-ignore
