/** Backgrounds and marks of task and gift rows. */
import { linear } from '../draw/paints';
import { gold, night } from '../draw/palette';
import { box, diamond, draw, path, rim } from '../draw/shapes';
import { atlas } from '../source';

/** A row with a tinted band behind its title, between two diamonds. It stretches between its corners. */
function plate(band: string, body: string, edge: number) {
  return draw(
    320,
    120,
    [
      `<defs>${linear(
        'band',
        [
          [0, band],
          [1, band, 0.1],
        ],
        [0, 0, 1, 0],
      )}</defs>`,
      box(0, 0, 320, 120, 12, { fill: body, opacity: 0.93 }),
      path('M0 12A12 12 0 0 1 12 0H308A12 12 0 0 1 320 12V58H0Z', { fill: 'url(#band)' }),
      box(0, 57.5, 320, 1, 0, { fill: gold.main, opacity: 0.22 }),
      rim(0, 0, 320, 120, 12, 1.6, { stroke: 'url(#gold-line)', opacity: edge }),
      diamond(8, 29, 5, { fill: gold.main, opacity: edge }),
      diamond(312, 29, 5, { fill: gold.main, opacity: edge }),
    ],
    [62, 20, 16, 20],
  );
}

const stampInk = '#e8806c';

export default atlas('ui', {
  plate: plate('#2f574d', night.ink, 0.4),
  'plate-lit': plate('#7d6430', '#232a1d', 1),
  'plate-gift': plate('#74302a', '#1f1c1a', 0.7),
  stamp: draw(132, 52, [
    rim(1, 1, 130, 50, 7, 3, { stroke: stampInk, opacity: 0.85 }),
    rim(6.5, 6.5, 119, 39, 3, 1, { stroke: stampInk, opacity: 0.7 }),
  ]),
  'stamp-filled': draw(132, 52, [
    box(0, 0, 132, 52, 8, { fill: '#a5382b' }),
    rim(4.5, 4.5, 123, 43, 4, 1.5, { stroke: '#ffd9c4', opacity: 0.75 }),
  ]),
  'cell-shade': draw(48, 48, box(0, 0, 48, 48, 12, { fill: night.deep, opacity: 0.62 }), 16),
});
