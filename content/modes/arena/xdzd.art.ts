import { linear, radial } from '../../art/draw/paints';
import { box, circle, draw, path } from '../../art/draw/shapes';
import { picture } from '../../art/source';

const [RED, DARK_RED, GOLD] = ['#b23a36', '#6e1f27', '#e3c98c'];

/** The red packet that lies on the stands while the bets are open. */
const packet = draw(420, 520, [
  `<defs>${linear('paper', [[0, RED], [1, DARK_RED]])}${radial('coin', [[0, '#fff0c4'], [0.6, GOLD], [1, '#9a7036']])}</defs>`,
  box(20, 20, 380, 480, 26, { fill: 'url(#paper)' }),
  path('M20 60Q20 20 60 20H360Q400 20 400 60V170Q210 300 20 170Z', { fill: '#c9504a', stroke: DARK_RED, 'stroke-width': 3 }),
  box(34, 34, 352, 452, 18, { fill: 'none', stroke: GOLD, 'stroke-width': 2, opacity: 0.7 }),
  circle(210, 236, 46, { fill: 'url(#coin)', stroke: '#7a5426', 'stroke-width': 3 }),
  box(194, 220, 32, 32, 3, { fill: DARK_RED, stroke: '#7a5426', 'stroke-width': 3 }),
]); // prettier-ignore

/** An unlit paper lantern, which hangs where nobody has come yet. */
const lantern = draw(100, 124, [
  `<defs>${radial('paper', [[0, '#4d4878'], [0.7, '#34305a'], [1, '#241f42']])}${linear('cap', [[0, '#8d86b8'], [1, '#454070']])}</defs>`,
  path('M49 0h2v12h-2Z', { fill: '#8d86b8' }),
  path('M32 18H68Q98 38 96 60Q94 84 68 100H32Q6 84 4 60Q2 38 32 18Z', { fill: 'url(#paper)', stroke: '#7a73a8', 'stroke-width': 2 }),
  ...[2, 28, 72, 98].map((x) => path(`M50 20Q${x} 60 50 98`, { fill: 'none', stroke: '#1d1938', 'stroke-width': 1.4, opacity: 0.7 })),
  box(30, 11, 40, 9, 3, { fill: 'url(#cap)' }),
  box(30, 98, 40, 8, 3, { fill: 'url(#cap)' }),
  path('M44 106v14M50 106v18M56 106v14', { fill: 'none', stroke: '#5d5788', 'stroke-width': 2 }),
]); // prettier-ignore

export default [picture('sprite/xdzd/packet', packet), picture('sprite/xdzd/lantern', lantern, 1.5)];
