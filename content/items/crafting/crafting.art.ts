import { circle, draw, path } from '../../art/draw/shapes';
import { backdrop, emblem } from '../../art/scenes/screenArt';
import { atlas } from '../../art/source';

export default [
  atlas('alchemy', {
    /** The cord that the grade tabs are strung on. It has the curve of `TabArc`. */
    cord: draw(672, 72, [
      path('M6 8Q336 106 666 8', { fill: 'none', stroke: '#b78f4c', 'stroke-width': 2.5 }),
      ...[6, 666].map((x) => circle(x, 8, 5, { fill: '#e3c98c' })),
    ]),
  }),
  backdrop('furnaceRoom', { color: '#7d4429', light: '#ffcf8f', setting: 'cave' }),
  backdrop('smelter', { color: '#45407f', light: '#d9c8ff', setting: 'cave' }),
  emblem('alchemy', 'cauldron.gold'),
  emblem('refining', 'anvil.iron'),
  emblem('hammer', '3d-hammer.gold'),
  emblem('smelter', 'cauldron.iron'),
];
