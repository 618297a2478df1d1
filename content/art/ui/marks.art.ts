/** Light, shadow, ink and ribbons that screens lay behind and over things. */
import { cardFrame } from '../draw/cells';
import { cinnabar, gold } from '../draw/palette';
import { blur } from '../draw/paints';
import { box, circle, diamond, draw, element, group, path, rim } from '../draw/shapes';
import { atlas } from '../source';

/**
 * Builds decorative frames for the `ui` atlas: glows, brush strokes, ribbons, rays and card
 * frames. Small factories take colours and sizes and return complete drawings, which the export at
 * the end collects under their names. Several drawings carry their own `<defs>` with fixed ids,
 * and those from one factory repeat the same id with other colours. They therefore rely on each
 * drawing being an SVG document of its own.
 */
const glow = (colour: string, width: number, height = width) => ({
  ...draw(width, height, [
    `<defs><radialGradient id="glow"><stop stop-color="${colour}"/><stop offset=".35" stop-color="${colour}" stop-opacity=".45"/><stop offset=".7" stop-color="${colour}" stop-opacity=".1"/><stop offset="1" stop-color="${colour}" stop-opacity="0"/></radialGradient></defs>`,
    element('ellipse', { cx: width / 2, cy: height / 2, rx: width / 2, ry: height / 2, fill: 'url(#glow)' }),
  ]),
  room: 12,
});

/** One sweep of a loaded brush: full at the start, dry hairs towards the end. */
function stroke(width: number, height: number, colour: string): ReturnType<typeof draw> {
  const middle = height / 2;
  // The blunt left end is measured in heights, so it keeps its shape at any width, while the rest
  // scales with the width. The negative control points only pull the curve: it stays about 0.05
  // heights inside the left edge, some 3 units at height 64.
  const body =
    `M${height * 0.4} ${middle * 0.55}C${width * 0.2} ${height * 0.02} ${width * 0.6} ${height * 0.2} ${width * 0.93} ${height * 0.12}` +
    `C${width * 0.985} ${height * 0.3} ${width * 0.9} ${height * 0.5} ${width * 0.99} ${height * 0.62}C${width * 0.9} ${height * 0.7} ${width * 0.94} ${height * 0.85} ${width * 0.84} ${height * 0.88}` +
    `C${width * 0.5} ${height * 0.82} ${width * 0.3} ${height * 1.02} ${height * 0.5} ${height * 0.9}C${-height * 0.12} ${height * 0.8} ${-height * 0.05} ${height * 0.4} ${height * 0.4} ${middle * 0.55}Z`;
  const hairs = Array.from({ length: 9 }, (_, hair) => {
    const y = height * (0.18 + hair * 0.075);
    // A remainder scatters the starts instead of a random number, so every build gives the same
    // picture. At width 360, hair 0 starts at 198 and hair 1 at 261; none starts beyond 288.
    const start = width * (0.55 + ((hair * 37) % 23) / 80);
    return path(
      `M${start} ${y + 2}C${start + width * 0.1} ${y} ${width * 0.9} ${y - 1} ${width} ${y + ((hair * 13) % 5) - 2}L${width} ${y + 1.4 + (hair % 3)}C${width * 0.9} ${y + 2} ${start + width * 0.1} ${y + 3} ${start} ${y + 2}Z`,
      { fill: '#000' },
    );
  }).join('');
  // In the mask white shows and black hides, so the hairs are cut out of the body as transparent
  // gaps and whatever lies behind shows through.
  return draw(width, height, [
    `<defs><mask id="dry"><rect width="${width}" height="${height}" fill="#fff"/>${hairs}</mask></defs>`,
    group({ mask: 'url(#dry)' }, path(body, { fill: colour })),
  ]);
}

const frames = Object.fromEntries(
  [1, 2, 3, 4, 5, 6, 7].map((quality) => [`card-frame-${quality}`, cardFrame(quality)]),
);

/**
 * The tails are painted first, then the dark folds, then the band over both. The side margins of
 * 48 contain the tails and folds, which end at 34, so only the plain middle of 144 units
 * stretches. The two edge lines each lie 4 units inside the band.
 */
const ribbon = (light: string, dark: string, edge: string) =>
  draw(
    240,
    56,
    [
      `<defs><linearGradient id="rb" x2="0" y2="1"><stop stop-color="${light}"/><stop offset="1" stop-color="${dark}"/></linearGradient></defs>`,
      path('M0 14H34V54H0L13 34Z', { fill: dark }),
      path('M240 14H206V54H240L227 34Z', { fill: dark }),
      path('M22 46L34 54V46ZM218 46L206 54V46Z', { fill: '#0a0605' }),
      box(22, 2, 196, 44, 2, { fill: 'url(#rb)' }),
      box(22, 6, 196, 1.2, 0, { fill: edge, opacity: 0.7 }),
      box(22, 40.8, 196, 1.2, 0, { fill: edge, opacity: 0.7 }),
    ],
    [10, 48, 12, 48],
  );

/**
 * A `room` of 12 keeps neighbours in the atlas away from the glows and the ring. The ring's
 * diamonds sit at radius 93.5, halfway between its circles of 97 and 90, one every 45 degrees.
 */
export default atlas('ui', {
  glow: glow('#ffffff', 128),
  'glow-gold': glow('#f3cf7f', 160),
  shadow: glow('#000000', 160, 48),
  /** The selection frame, which is transparent inside. */
  'select-frame': draw(
    84,
    84,
    [
      `<defs>${blur('soft', 3)}</defs>`,
      rim(5, 5, 74, 74, 14, 5, { stroke: '#f3cf7f', filter: 'url(#soft)', opacity: 0.9 }),
      rim(6, 6, 72, 72, 13, 2.4, { stroke: '#fff0c8' }),
    ],
    28,
  ),
  rays: draw(256, 256, [
    '<defs><radialGradient id="ray" gradientUnits="userSpaceOnUse" cx="128" cy="128" r="126"><stop stop-color="#ffe7ae" stop-opacity=".75"/><stop offset=".5" stop-color="#f3cf7f" stop-opacity=".3"/><stop offset="1" stop-color="#f3cf7f" stop-opacity="0"/></radialGradient></defs>',
    Array.from({ length: 18 }, (_, ray) => {
      const middle = (ray / 18) * Math.PI * 2;
      // In radians: wide and narrow rays alternate, so the number of rays must stay even.
      const half = ray % 2 ? 0.05 : 0.1;
      const point = (angle: number) =>
        `${(128 + Math.cos(angle) * 128).toFixed(1)} ${(128 + Math.sin(angle) * 128).toFixed(1)}`;
      // The far side of a wedge is a straight chord, at least 127 units from the centre. The
      // gradient is already transparent at 126, so that cut never shows.
      return path(`M128 128L${point(middle - half)}L${point(middle + half)}Z`, { fill: 'url(#ray)' });
    }).join(''),
  ]),
  'ink-stroke': stroke(360, 64, '#0b1210'),
  'ink-stroke-red': stroke(360, 64, '#8f2d22'),
  'ink-stroke-gold': stroke(360, 64, '#b78f4c'),
  ribbon: ribbon('#c4553f', '#7c251b', '#f3cf7f'),
  /** Hangs over a corner: discount, new, limited. */
  'corner-tag': draw(
    72,
    40,
    [
      path('M0 8A8 8 0 0 1 8 0H72L60 20L72 40H0Z', { fill: 'url(#red)' }),
      path('M2 38V9A7 7 0 0 1 9 2H68', { fill: 'none', stroke: cinnabar.light, 'stroke-width': 1.4 }),
    ],
    [10, 20, 10, 12],
  ),
  /** A square seal. Its text is a separate label. */
  seal: draw(56, 56, [
    box(1, 1, 54, 54, 7, { fill: '#b23a2b' }),
    rim(5, 5, 46, 46, 4, 2, { stroke: '#f3e3cd', opacity: 0.85 }),
  ]),
  'ring-gold': {
    ...draw(200, 200, [
      circle(100, 100, 97, { fill: 'none', stroke: 'url(#gold-line)', 'stroke-width': 2.4 }),
      circle(100, 100, 90, { fill: 'none', stroke: gold.main, 'stroke-width': 1, opacity: 0.5 }),
      Array.from({ length: 8 }, (_, at) =>
        diamond(100 + Math.cos((at * Math.PI) / 4) * 93.5, 100 + Math.sin((at * Math.PI) / 4) * 93.5, at % 2 ? 3 : 5, {
          fill: gold.main,
        }),
      ).join(''),
    ]),
    room: 12,
  },
  ...frames,
});
