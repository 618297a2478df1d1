import { itemGround } from '../draw/cells';
import { cinnabar, gold } from '../draw/palette';
import { circle, diamond, draw, icon, path } from '../draw/shapes';
import { atlas } from '../source';

const star = (fill: string, edge: string) =>
  draw(
    24,
    24,
    path('M12 1.2L15.2 8.2L22.8 9.1L17.2 14.3L18.7 21.8L12 18L5.3 21.8L6.8 14.3L1.2 9.1L8.8 8.2Z', {
      fill,
      stroke: edge,
      'stroke-width': 1.5,
      'stroke-linejoin': 'round',
    }),
  );

const grounds = Object.fromEntries(
  [0, 1, 2, 3, 4, 5, 6, 7].map((quality) => [`q_${quality}`, itemGround(112, quality)]),
);

const half = (fill: string, name: string) =>
  draw(32, 32, [
    circle(16, 16, 15, { fill }),
    circle(16, 16, 14.2, { fill: 'none', stroke: 'url(#gold-line)', 'stroke-width': 1.4 }),
    icon(name, 16, 16, 20, '#fbf4de'),
  ]);

/** The backgrounds and marks of item cells. The items' own icons are generated from the tables. */
export default atlas('items', {
  ...grounds,
  star_1: star('url(#gold)', '#5d4212'),
  star_2: star('#b98be6', '#43256b'),
  star_3: star('#f08a55', '#6a2a10'),
  star_5: star('#f7f2ff', '#5b57b0'),
  suiPian: draw(36, 36, [
    path('M0 12A12 12 0 0 1 12 0H36L0 36Z', { fill: '#0c1412', opacity: 0.8 }),
    icon('jigsaw-piece', 13, 13, 20, gold.main),
  ]),
  yin: half('#33406b', 'moon'),
  yang: half(cinnabar.dark, 'sun'),
  empty: draw(112, 112, diamond(56, 56, 10, { fill: 'none', stroke: gold.dark, 'stroke-width': 1.5, opacity: 0.4 })),
});
