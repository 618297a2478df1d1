import { box, draw, path, rim } from '../art/draw/shapes';
import { atlas } from '../art/source';

export default atlas('ui', {
  /** The quieter button on paper, for dark blue text. */
  'button-pale': draw(
    80,
    68,
    [
      '<defs><linearGradient id="pale" x2="0" y2="1"><stop stop-color="#f4f3ec"/><stop offset=".5" stop-color="#d9dcd9"/><stop offset="1" stop-color="#b4bcbd"/></linearGradient></defs>',
      box(0, 3, 80, 65, 20, { fill: '#4b4f58', opacity: 0.75 }),
      box(0, 0, 80, 65, 20, { fill: 'url(#pale)' }),
      rim(0, 0, 80, 65, 20, 1.6, { stroke: '#8d949c' }),
      rim(4, 4, 72, 57, 16, 1, { stroke: '#6d7484', opacity: 0.3 }),
      path('M20 2.6H60', { stroke: '#ffffff', 'stroke-width': 1.6, 'stroke-linecap': 'round' }),
    ],
    [26, 28, 26, 28],
  ),
});
