import { box, draw, path, rim } from '../art/draw/shapes';
import { atlas } from '../art/source';

export default atlas('ui', {
  /** The quieter button on paper: pale jade, for dark blue text. */
  'button-pale': draw(
    80,
    68,
    [
      '<defs><linearGradient id="pale" x2="0" y2="1"><stop stop-color="#e9f2e6"/><stop offset=".5" stop-color="#c6dccd"/><stop offset="1" stop-color="#9cbfae"/></linearGradient></defs>',
      box(0, 3, 80, 65, 20, { fill: '#24443f', opacity: 0.75 }),
      box(0, 0, 80, 65, 20, { fill: 'url(#pale)' }),
      rim(0, 0, 80, 65, 20, 1.6, { stroke: '#5f8a7a' }),
      rim(4, 4, 72, 57, 16, 1, { stroke: '#3f6a5c', opacity: 0.3 }),
      path('M20 2.6H60', { stroke: '#ffffff', 'stroke-width': 1.6, 'stroke-linecap': 'round' }),
    ],
    [26, 28, 26, 28],
  ),
});
