/** Buttons, tabs, sliders and check boxes. */
import { cinnabar, gold, jade, night } from '../draw/palette';
import { box, circle, diamond, draw, path, rim } from '../draw/shapes';
import { atlas } from '../source';

/**
 * Draws the controls that a player taps or drags as SVG frames for the `ui` atlas. Push buttons
 * are generated: each set of metal colours goes through `plate` twice, for a normal and a small
 * size. The other controls are written out one by one from basic shapes. Both end up in one record
 * of frames, whose names must be unique in the whole atlas, also against other files that add to
 * it.
 */
interface Metal {
  /**
   * The `url(#...)` values refer to gradients by id, so the SVG that a plate ends up in has to
   * define them.
   */
  fill: string;
  shine: string;
  edge: string;
  /**
   * Used twice: nearly solid for the slab below the face, and faint for the engraved line.
   */
  lip: string;
}

/**
 * The keys become part of frame names: `gold` gives `button-gold` and `button-gold-small`.
 * Renaming a key therefore renames two frames.
 */
const metals: Record<string, Metal> = {
  gold: { fill: 'url(#gold)', shine: '#fffaea', edge: '#f7e9c4', lip: '#5d4520' },
  jade: { fill: 'url(#jade)', shine: '#b9dccb', edge: jade.light, lip: '#14261f' },
  plain: { fill: 'url(#plain)', shine: '#7fa597', edge: '#5f7f73', lip: '#0b1311' },
  red: { fill: 'url(#red)', shine: '#ffd0c4', edge: cinnabar.light, lip: '#3d120c' },
  off: { fill: 'url(#grey)', shine: '#a7b3ad', edge: '#8a968f', lip: '#1f2724' },
};

/** A plate of metal: a dark lip below, a bright rim, a fine line engraved inside. */
function plate(width: number, height: number, radius: number, { fill, shine, edge, lip }: Metal): string {
  // The order is the paint order, since later SVG elements cover earlier ones. Lip and face have
  // the same size, but the lip sits 3 units lower: at height 68 the face covers 0 to 65 and the
  // lip shows from 65 to 68. The engraved line lies 4 units inside the face, hence `height - 11`,
  // and its radius shrinks by the same 4 to stay parallel to the rim, so `radius` must be more
  // than 4. The shine spans only the straight part of the top, 20 to 60 for a width of 80.
  return (
    box(0, 3, width, height - 3, radius, { fill: lip, opacity: 0.9 }) +
    box(0, 0, width, height - 3, radius, { fill }) +
    rim(0, 0, width, height - 3, radius, 1.6, { stroke: edge, opacity: 0.9 }) +
    rim(4, 4, width - 8, height - 11, radius - 4, 1, { stroke: lip, opacity: 0.28 }) +
    path(`M${radius} 2.6H${width - radius}`, {
      stroke: shine,
      'stroke-width': 1.4,
      opacity: 0.3,
      'stroke-linecap': 'round',
    })
  );
}

/**
 * The four numbers are the margins that keep their shape when a button is stretched, in the order
 * top, right, bottom, left. They must exceed the corner radius: 26 and 28 against 20 leave a
 * middle of 24 by 16 units. The small plate keeps 16 by 12.
 */
const buttons = Object.fromEntries(
  Object.entries(metals).flatMap(([name, metal]) => [
    [`button-${name}`, draw(80, 68, plate(80, 68, 20, metal), [26, 28, 26, 28])],
    [`button-${name}-small`, draw(56, 48, plate(56, 48, 15, metal), [18, 20, 18, 20])],
  ]),
);

/**
 * The states of a control share one size, so that swapping or stacking them moves nothing: both
 * tabs are 64 by 60, and `radio-on` has the same centre as `radio`. The tab outlines are left open
 * at the foot, so no line separates a tab from what is below it. In `check-on` the dark stroke of
 * 8 comes first and the light one of 4 covers its middle, which leaves 2 units of dark on each
 * side. The bars' margins of 8 hold their round ends of radius 6, and only the 16 units between
 * them stretch.
 */
export default atlas('ui', {
  ...buttons,
  tab: draw(
    64,
    60,
    [
      path('M1 60V14A12 12 0 0 1 13 1H51A12 12 0 0 1 63 14V60', { fill: night.shade, opacity: 0.85 }),
      path('M1 60V14A12 12 0 0 1 13 1H51A12 12 0 0 1 63 14V60', {
        fill: 'none',
        stroke: night.mist,
        'stroke-width': 1.2,
        opacity: 0.9,
      }),
    ],
    [20, 20, 8, 20],
  ),
  'tab-on': draw(
    64,
    60,
    [
      path('M0 60V13A13 13 0 0 1 13 0H51A13 13 0 0 1 64 13V60Z', { fill: 'url(#gold)' }),
      path('M1 60V13A12 12 0 0 1 13 1H51A12 12 0 0 1 63 13V60', {
        fill: 'none',
        stroke: gold.light,
        'stroke-width': 1.6,
      }),
    ],
    [20, 20, 8, 20],
  ),
  /** A round button beside the screen's edge. */
  round: draw(76, 76, [
    circle(38, 38, 37, { fill: '#16241f', opacity: 0.88 }),
    circle(38, 38, 36, { fill: 'none', stroke: 'url(#gold-line)', 'stroke-width': 1.8 }),
    circle(38, 38, 31.5, { fill: 'none', stroke: gold.main, 'stroke-width': 0.8, opacity: 0.4 }),
  ]),
  /** The same for one that has nothing new. */
  'round-quiet': draw(76, 76, [
    circle(38, 38, 37, { fill: '#16241f', opacity: 0.8 }),
    circle(38, 38, 36, { fill: 'none', stroke: jade.light, 'stroke-width': 1.4, opacity: 0.6 }),
  ]),
  /** The same for the one to tap next. */
  'round-next': draw(76, 76, [
    circle(38, 38, 37, { fill: 'url(#gold)' }),
    circle(38, 38, 36, { fill: 'none', stroke: gold.light, 'stroke-width': 1.8 }),
    circle(38, 38, 29, { fill: '#16241f' }),
    circle(38, 38, 29, { fill: 'none', stroke: gold.text, 'stroke-width': 1.2, opacity: 0.7 }),
  ]),
  'round-on': draw(76, 76, [
    circle(38, 38, 37, { fill: 'url(#gold)' }),
    circle(38, 38, 36, { fill: 'none', stroke: gold.light, 'stroke-width': 1.8 }),
    circle(38, 38, 31.5, { fill: 'none', stroke: gold.text, 'stroke-width': 0.8, opacity: 0.4 }),
  ]),
  badge: draw(24, 24, [
    circle(12, 12, 11, { fill: '#fff3e6' }),
    circle(12, 12, 9.2, { fill: 'url(#red)' }),
    circle(12, 12, 9.2, { fill: '#e2503e', opacity: 0.55 }),
  ]),
  'badge-number': draw(
    36,
    30,
    [box(0, 0, 36, 30, 15, { fill: '#fff3e6' }), box(2, 2, 32, 26, 13, { fill: '#d94c3b' })],
    [14, 16, 14, 16],
  ),
  track: draw(
    32,
    16,
    [
      box(0, 0, 32, 16, 8, { fill: '#070c0b', opacity: 0.8 }),
      rim(0, 0, 32, 16, 8, 1, { stroke: night.haze, opacity: 0.45 }),
    ],
    [7, 10, 7, 10],
  ),
  'bar-gold': draw(
    32,
    12,
    [box(0, 0, 32, 12, 6, { fill: 'url(#gold)' }), box(4, 2, 24, 2.4, 1.2, { fill: '#fff', opacity: 0.45 })],
    [5, 8, 5, 8],
  ),
  'bar-jade': draw(
    32,
    12,
    [
      box(0, 0, 32, 12, 6, { fill: '#58b08a' }),
      box(0, 6, 32, 6, 3, { fill: '#2f7d5d', opacity: 0.6 }),
      box(4, 2, 24, 2.4, 1.2, { fill: '#fff', opacity: 0.4 }),
    ],
    [5, 8, 5, 8],
  ),
  'bar-red': draw(
    32,
    12,
    [
      box(0, 0, 32, 12, 6, { fill: '#d85a48' }),
      box(0, 6, 32, 6, 3, { fill: '#8a2e24', opacity: 0.6 }),
      box(4, 2, 24, 2.4, 1.2, { fill: '#fff', opacity: 0.4 }),
    ],
    [5, 8, 5, 8],
  ),
  'bar-blue': draw(
    32,
    12,
    [
      box(0, 0, 32, 12, 6, { fill: '#5f9fd4' }),
      box(0, 6, 32, 6, 3, { fill: '#2d5b8a', opacity: 0.6 }),
      box(4, 2, 24, 2.4, 1.2, { fill: '#fff', opacity: 0.4 }),
    ],
    [5, 8, 5, 8],
  ),
  knob: draw(36, 36, [
    circle(18, 19, 17, { fill: '#0a1210', opacity: 0.6 }),
    circle(18, 18, 16.5, { fill: 'url(#gold)' }),
    circle(18, 18, 15.6, { fill: 'none', stroke: gold.light, 'stroke-width': 1.6 }),
    diamond(18, 18, 5, { fill: gold.deep, opacity: 0.7 }),
  ]),
  check: draw(36, 36, [
    box(1, 1, 34, 34, 7, { fill: '#0a1210', opacity: 0.2 }),
    rim(1, 1, 34, 34, 7, 2, { stroke: gold.dark }),
  ]),
  /** Lies over the box. Its dark edge keeps it visible on paper. */
  'check-on': draw(
    36,
    36,
    [
      { stroke: '#2c2111', 'stroke-width': 8 },
      { stroke: gold.light, 'stroke-width': 4 },
    ].map((line) =>
      path('M9 18.5L16 25.5L28 11', { fill: 'none', 'stroke-linecap': 'round', 'stroke-linejoin': 'round', ...line }),
    ),
  ),
  radio: draw(36, 36, [
    circle(18, 18, 17, { fill: '#0a1210', opacity: 0.55 }),
    circle(18, 18, 16, { fill: 'none', stroke: gold.dark, 'stroke-width': 2 }),
  ]),
  'radio-on': draw(36, 36, circle(18, 18, 9, { fill: 'url(#gold)' })),
  switch: draw(76, 40, [
    box(0, 0, 76, 40, 20, { fill: '#0a1210', opacity: 0.7 }),
    rim(0, 0, 76, 40, 20, 1.5, { stroke: night.haze, opacity: 0.7 }),
  ]),
  'switch-on': draw(76, 40, [
    box(0, 0, 76, 40, 20, { fill: 'url(#jade)' }),
    rim(0, 0, 76, 40, 20, 1.5, { stroke: jade.light }),
  ]),
  dot: draw(14, 14, diamond(7, 7, 5.5, { fill: night.haze, opacity: 0.5 })),
  'dot-on': draw(14, 14, diamond(7, 7, 7, { fill: gold.main })),
});
