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

export default [picture('sprite/xdzd/packet', packet)];
