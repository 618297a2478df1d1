import { night } from '../art/draw/palette';
import { box, draw } from '../art/draw/shapes';
import { atlas } from '../art/source';

const SIDE = 64;

/** A shade that is darkest at one edge and clear at the opposite one. `line` is the gradient's start and end. */
function shade(line: string, opacity: number) {
  const stops = [1, 0.9, 0.62, 0.22, 0].map(
    (share, index) => `<stop offset="${index / 4}" stop-color="${night.deep}" stop-opacity="${share * opacity}"/>`,
  );
  const fade = `<defs><linearGradient id="fade" ${line}>${stops.join('')}</linearGradient></defs>`;
  return draw(SIDE, SIDE, [fade, box(0, 0, SIDE, SIDE, 0, { fill: 'url(#fade)' })]);
}

export default [
  atlas('worldHud', {
    'shade-top': shade('x1="0" y1="0" x2="0" y2="1"', 0.88),
    'shade-bottom': shade('x1="0" y1="1" x2="0" y2="0"', 0.8),
    'shade-left': shade('x1="0" y1="0" x2="1" y2="0"', 0.62),
    'shade-right': shade('x1="1" y1="0" x2="0" y2="0"', 0.62),
  }),
];
