import { night } from '../art/draw/palette';
import { box, draw } from '../art/draw/shapes';
import { atlas } from '../art/source';

const fade =
  '<defs><linearGradient id="fade" x1="0" y1="0" x2="0" y2="1">' +
  `<stop stop-color="${night.deep}" stop-opacity=".9"/><stop offset=".5" stop-color="${night.deep}" stop-opacity=".55"/>` +
  `<stop offset="1" stop-color="${night.deep}" stop-opacity="0"/></linearGradient></defs>`;

export default [
  // The shade keeps the player's header legible over bright ground.
  atlas('worldHud', { shade: draw(16, 128, [fade, box(0, 0, 16, 128, 0, { fill: 'url(#fade)' })]) }),
];
