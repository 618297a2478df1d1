/** The markers drawn around the avatar and the objects on the map. */
import { cinnabar, gold, jade, night } from '../../art/draw/palette';
import { box, circle, diamond, draw, element, ellipse, icon, path, rim } from '../../art/draw/shapes';
import { line, shape } from '../../art/maps/strokes';
import { atlas } from '../../art/source';

/**
 * The rim is inset by 2 on each side, so a band of the fill stays visible outside it.
 */
const plaque = (fill: string, stroke: string) =>
  draw(38, 38, [box(0, 0, 38, 38, 9, { fill, opacity: 0.92 }), rim(2, 2, 34, 34, 7, 1.4, { stroke })], 12);

/**
 * The radius gives up a whole stroke width although only half the stroke lies outside it, which
 * leaves a margin. At size 38 and width 2 the radius is 17 and the paint ends at 18 of 19.
 */
const disc = (size: number, fill: string, stroke: string, width = 2) =>
  draw(size, size, circle(size / 2, size / 2, size / 2 - width, { fill, stroke, 'stroke-width': width }));

/**
 * A bar and a dot, both scaled by `size` around the given point. For size 7.5 at y 14 the bar runs
 * from 6.5 to about 15.1 and the dot sits at 21.5, with a stroke 3.9 wide.
 */
const exclamation = (x: number, y: number, size: number, colour: string) =>
  line(`M${x} ${y - size}v${size * 1.15}M${x} ${y + size}v0.1`, colour, size * 0.52);

/** A drop that points down at a place. */
const pin = (fill: string, inside: string) =>
  draw(52, 66, [
    path('M26 63C16 48 3 40 3 26a23 23 0 0 1 46 0C49 40 36 48 26 63Z', {
      fill,
      stroke: night.deep,
      'stroke-width': 2.4,
    }),
    inside,
  ]);

/**
 * The centre is fixed at the middle of an 88 by 44 picture, so the ring only suits a drawing of
 * that size. The flattening of 0.45 turns radius 40 into 40 by 18, the same as the dark ellipse
 * under it in `destination`.
 */
const ring = (radius: number, width: number) =>
  element('ellipse', {
    cx: 44,
    cy: 22,
    rx: radius,
    ry: radius * 0.45,
    fill: 'none',
    stroke: gold.light,
    'stroke-width': width,
  });

/**
 * Some sizes depend on each other. A card's paint ends 50 from its middle, and the rims cover 47
 * to 51 and 45.5 to 50.5, so either hides that edge when centred on it. The dash's bar leaves 9
 * units free at each end, which makes gaps of 18 when dashes are laid end to end.
 */
export default atlas('worldMarks', {
  plaque: plaque(night.ink, gold.dark),
  'plaque-locked': plaque('#39433f', '#7f8c86'),
  ribbon: draw(28, 28, box(0, 0, 28, 28, 8, { fill: night.ink, opacity: 0.8 }), 10),
  knot: draw(14, 14, diamond(7, 7, 6, { fill: 'url(#gold)', stroke: night.ink })),
  disc: disc(38, jade.dark, gold.main),
  'disc-gold': disc(38, gold.deep, gold.light),
  'disc-dark': disc(38, night.ink, '#7f8c86'),
  locked: draw(28, 28, icon('padlock', 14, 14, 22, '#c4cfc8')),
  // It is shown four units to the right of the other two.
  seen: draw(28, 28, diamond(10, 14, 9, { fill: jade.light }) + diamond(10, 14, 4, { fill: jade.dark })),
  new: draw(28, 28, circle(14, 14, 14, { fill: cinnabar.main }) + exclamation(14, 14, 7.5, gold.light)),
  task: pin('url(#gold)', exclamation(26, 27, 12, gold.text)),
  boss: pin('url(#red)', icon('horned-skull', 26, 27, 32, gold.light)),
  reward: disc(68, night.pine, 'url(#gold-line)', 3),
  card: disc(102, night.pine, night.deep),
  'card-boss': disc(102, '#5a2420', night.deep),
  rim: disc(106, 'none', 'url(#gold-line)', 4),
  'rim-boss': disc(106, 'none', 'url(#red)', 5),
  dash: draw(42, 14, [
    box(0, 0, 42, 14, 0, { fill: gold.light, opacity: 0.01 }),
    box(9, 2, 24, 10, 5, { fill: gold.light, stroke: gold.deep, 'stroke-width': 1.6 }),
  ]),
  destination: draw(88, 44, ellipse(44, 22, 40, 18, night.ink, 0.25) + ring(40, 2.6) + ring(22, 2)),
  pin: draw(28, 36, path('M14 34L2 8L14 2L26 8Z', { fill: 'url(#gold)', stroke: gold.deep, 'stroke-width': 1.6 })),
  // The ground of an isometric map, to be tinted.
  tile: draw(160, 88, shape('M0 40V48L80 88L160 48V40Z', '#8c8c8c') + shape('M80 0L160 40L80 80L0 40Z', '#ffffff')),
  sword: draw(140, 22, [
    shape('M34 6H120L138 11L120 16H34Z', '#e6f6f4'),
    shape('M34 11H138L120 16H34Z', '#8fc4cc'),
    line('M8 11H30', cinnabar.dark, 6),
    line('M32 3V19M5 11h0.1', gold.main, 5),
  ]),
});
