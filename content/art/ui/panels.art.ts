/** Nine-slice backgrounds and frames: panels, dialogs, rows and bars. */
import { gold, night, paper } from '../draw/palette';
import { box, diamond, draw, notched, path, rim } from '../draw/shapes';
import { atlas } from '../source';

/**
 * Draws the backgrounds that screens and dialogs are built on, as frames for the `ui` atlas. Most
 * are small tiles with margins: the corners keep their size while the middle stretches to fit the
 * content. `doubleLine` and `corners` return SVG text for ornaments that several tiles share, and
 * the export stacks these on filled boxes, from back to front. The gold outline refers to a
 * gradient by id, which has to be defined wherever the drawing is rendered, whereas gradients used
 * by one frame alone are defined inside that frame.
 */
const line = 'url(#gold-line)';

/** Two thin gold lines, the inner one cut in at the corners. */
const doubleLine = (width: number, height: number, opacity = 1) =>
  rim(1, 1, width - 2, height - 2, 12, 1.5, { stroke: line, opacity: 0.85 * opacity }) +
  notched(7, 7, width - 14, height - 14, 8, {
    fill: 'none',
    stroke: gold.main,
    'stroke-width': 1,
    opacity: 0.45 * opacity,
  });

/**
 * Places the same diamond at all four corners, `inset` units from both edges. With a size of 96
 * and an inset of 10.5 the centres lie at 10.5 and 85.5. The inset plus the radius has to stay
 * below the tile's margin, or stretching would distort the diamonds: in `dialog` that is 13.5
 * against 32.
 */
const corners = (width: number, height: number, inset: number, radius: number, fill: string) =>
  [
    [inset, inset],
    [width - inset, inset],
    [inset, height - inset],
    [width - inset, height - inset],
  ]
    .map(([x, y]) => diamond(x, y, radius, { fill }))
    .join('');

/**
 * A single number at the end of `draw` is a margin for all four sides: 24 on a tile of 72 leaves a
 * middle of 24 to stretch. Whatever must keep its shape has to lie within the margins. In
 * `tip-band` the fade ends at 22% of 320, about 70 units, well inside the side margin of 120, so a
 * longer text widens only the even part. The gold lines of `title-bar` and `foot-bar` likewise lie
 * within their margins of 20 and stay thin at any height. The opacity given to `doubleLine` scales
 * both lines: 0.75 turns 0.85 into about 0.64.
 */
export default atlas('ui', {
  /** The background of most screens' content. */
  panel: draw(72, 72, [box(0, 0, 72, 72, 13, { fill: night.ink, opacity: 0.9 }), doubleLine(72, 72, 0.75)], 24),
  /** A recessed section inside a panel, without a gold border. */
  'panel-soft': draw(
    48,
    48,
    [
      box(0, 0, 48, 48, 10, { fill: '#0a1210', opacity: 0.42 }),
      rim(0, 0, 48, 48, 10, 1, { stroke: night.mist, opacity: 0.4 }),
    ],
    16,
  ),
  'panel-line': draw(72, 72, doubleLine(72, 72), 24),
  /** The dark dialog background. */
  dialog: draw(
    96,
    96,
    [
      box(0, 0, 96, 96, 14, { fill: night.shade }),
      box(2, 2, 92, 92, 12, { fill: night.ink, opacity: 0.55 }),
      rim(1, 1, 94, 94, 13, 2, { stroke: line }),
      notched(8, 8, 80, 80, 10, { fill: 'none', stroke: gold.main, 'stroke-width': 1, opacity: 0.55 }),
      corners(96, 96, 10.5, 3, gold.main),
    ],
    32,
  ),
  /** Dialogs on paper, for the dark text colours. */
  'dialog-paper': draw(
    96,
    96,
    [
      box(0, 0, 96, 96, 14, { fill: '#4a3a1f' }),
      box(2, 2, 92, 92, 12, { fill: paper.main }),
      rim(2, 2, 92, 92, 12, 2, { stroke: gold.dark }),
      notched(9, 9, 78, 78, 10, { fill: 'none', stroke: gold.dark, 'stroke-width': 1.2, opacity: 0.6 }),
      corners(96, 96, 11.5, 3, gold.dark),
    ],
    32,
  ),
  'paper-inset': draw(
    48,
    48,
    [box(0, 0, 48, 48, 9, { fill: paper.shade, opacity: 0.6 }), rim(0, 0, 48, 48, 9, 1, { stroke: paper.edge })],
    16,
  ),
  /** Across the top of a screen. */
  'title-bar': draw(
    64,
    128,
    [
      '<defs><linearGradient id="bar" x2="0" y2="1"><stop stop-color="#14201d"/><stop offset="1" stop-color="#24443f"/></linearGradient></defs>',
      box(0, 0, 64, 126, 0, { fill: 'url(#bar)' }),
      box(0, 121, 64, 1, 0, { fill: gold.main, opacity: 0.3 }),
      box(0, 125, 64, 2, 0, { fill: gold.dark, opacity: 0.9 }),
    ],
    [20, 8, 20, 8],
  ),
  /** Behind a dialog's title: fades out to both sides. */
  'title-plate': draw(320, 56, [
    '<defs><linearGradient id="plate"><stop stop-color="#24443f" stop-opacity="0"/><stop offset=".25" stop-color="#24443f"/><stop offset=".75" stop-color="#24443f"/><stop offset="1" stop-color="#24443f" stop-opacity="0"/></linearGradient></defs>',
    box(0, 4, 320, 48, 0, { fill: 'url(#plate)' }),
    box(20, 4, 280, 1.2, 0, { fill: 'url(#gold-fade)' }),
    box(20, 51, 280, 1.2, 0, { fill: 'url(#gold-fade)' }),
  ]),
  row: draw(
    64,
    64,
    [
      box(0, 0, 64, 64, 10, { fill: 'url(#plain)', opacity: 0.8 }),
      rim(0, 0, 64, 64, 10, 1, { stroke: night.mist, opacity: 0.7 }),
    ],
    20,
  ),
  'row-on': draw(64, 64, [box(0, 0, 64, 64, 10, { fill: '#3a4a36' }), rim(0, 0, 64, 64, 10, 2, { stroke: line })], 20),
  'row-paper': draw(
    64,
    64,
    [box(0, 0, 64, 64, 10, { fill: paper.light }), rim(0, 0, 64, 64, 10, 1, { stroke: paper.edge })],
    20,
  ),
  tip: draw(
    48,
    48,
    [
      box(0, 0, 48, 48, 12, { fill: '#0a1210', opacity: 0.88 }),
      rim(0, 0, 48, 48, 12, 1, { stroke: gold.dark, opacity: 0.8 }),
    ],
    16,
  ),
  /** A line of text over the picture, fading out to both sides. */
  'tip-band': draw(
    320,
    64,
    [
      '<defs><linearGradient id="band"><stop stop-color="#0a1210" stop-opacity="0"/><stop offset=".22" stop-color="#0a1210" stop-opacity=".85"/><stop offset=".78" stop-color="#0a1210" stop-opacity=".85"/><stop offset="1" stop-color="#0a1210" stop-opacity="0"/></linearGradient></defs>',
      box(0, 0, 320, 64, 0, { fill: 'url(#band)' }),
      box(20, 1, 280, 1, 0, { fill: 'url(#gold-fade)', opacity: 0.8 }),
      box(20, 62, 280, 1, 0, { fill: 'url(#gold-fade)', opacity: 0.8 }),
    ],
    [10, 120, 10, 120],
  ),
  /** A number with its sign: money, tickets. */
  money: draw(
    64,
    44,
    [
      box(0, 0, 64, 44, 22, { fill: '#0a1210', opacity: 0.5 }),
      rim(0, 0, 64, 44, 22, 1.2, { stroke: gold.dark, opacity: 0.7 }),
    ],
    [20, 24, 20, 24],
  ),
  edit: draw(
    48,
    48,
    [
      box(0, 0, 48, 48, 8, { fill: '#0a1210', opacity: 0.65 }),
      rim(0, 0, 48, 48, 8, 1.2, { stroke: night.haze, opacity: 0.6 }),
    ],
    16,
  ),
  divider: draw(320, 12, [
    box(0, 5.4, 320, 1.2, 0, { fill: 'url(#gold-fade)' }),
    diamond(160, 6, 4, { fill: gold.main }),
    diamond(146, 6, 2, { fill: gold.dark }),
    diamond(174, 6, 2, { fill: gold.dark }),
  ]),
  /** Plain white, to be tinted. */
  white: draw(8, 8, box(0, 0, 8, 8, 0, { fill: '#fff' }), 2),
  /** The foot of a screen, behind its buttons. */
  'foot-bar': draw(
    64,
    96,
    [
      '<defs><linearGradient id="foot" x2="0" y2="1"><stop stop-color="#1c2d28"/><stop offset="1" stop-color="#0d1513"/></linearGradient></defs>',
      box(0, 1, 64, 95, 0, { fill: 'url(#foot)' }),
      box(0, 0, 64, 1.5, 0, { fill: gold.dark }),
    ],
    [20, 8, 20, 8],
  ),
  'foot-on': draw(144, 112, [
    '<defs><linearGradient id="on" x2="0" y2="1"><stop stop-color="#b78f4c" stop-opacity=".55"/><stop offset="1" stop-color="#b78f4c" stop-opacity="0"/></linearGradient></defs>',
    box(0, 0, 144, 112, 0, { fill: 'url(#on)' }),
    path('M0 1.5H144', { stroke: gold.main, 'stroke-width': 3 }),
  ]),
});
