/*
 * Builds the vector drawings for the compass and its talent screen as strings of shapes. The
 * helpers draw a part pointing straight up from the centre and `around` repeats it by rotation,
 * which works because `centred` moves the origin to the middle of the square. Later shapes paint
 * over earlier ones, so the order of the arguments is the stacking order. Cells are matched by
 * index to their sectors, tint gradients and medals. The default export registers the results
 * under the paths and frame names that the skeletons refer to.
 */
import { gold } from '../../art/draw/palette';
import { linear, mix, radial } from '../../art/draw/paints';
import { box, circle, diamond, draw, group, icon, path } from '../../art/draw/shapes';
import { randomFrom } from '../../art/random';
import { backdrop } from '../../art/scenes/screenArt';
import { atlas, picture } from '../../art/source';
import { range } from '../../numbers';
import { type Cell, cells } from './cells';

const LACQUER = '#141a3c';

/** A square drawing whose origin is its centre. */
const centred = (size: number, paints: string[], ...shapes: string[]) =>
  draw(size, size, [
    `<defs>${paints.join('')}</defs>`,
    group({ transform: `translate(${size / 2} ${size / 2})` }, ...shapes),
  ]);

/**
 * The stroke lies half on each side of the radius. A hoop of radius 299 and width 42 therefore
 * covers 278 to 320, which is the plate's band of trigrams.
 */
const hoop = (radius: number, width: number, stroke = gold.main, opacity = 1) =>
  circle(0, 0, radius, { fill: 'none', stroke, 'stroke-width': width, opacity });

/**
 * SVG rotates clockwise for positive angles, so the minus sign is what makes `around` run
 * anticlockwise.
 */
const turned = (degrees: number, ...shapes: string[]) => group({ transform: `rotate(${-degrees})` }, ...shapes);

/** Draws something that points up `count` times, anticlockwise around the centre. */
const around = (count: number, shape: (index: number) => string, offset = 0) =>
  range(0, count - 1)
    .map((index) => turned(offset + (360 * index) / count, shape(index)))
    .join('');

/**
 * The y axis points down, so both radii are negated to draw upwards from the centre.
 */
const spoke = (from: number, to: number, width: number, stroke = gold.main, opacity = 1) =>
  path(`M0 ${-from}V${-to}`, { fill: 'none', stroke, 'stroke-width': width, opacity });

/** An eighth of a ring that points up. */
function sector(inner: number, outer: number, fill: string): string {
  // Half of 45 degrees, so the sector reaches 22.5 degrees to either side of straight up. Eight of
  // them close the ring, and parts placed with an offset of 22.5 fall on their borders.
  const [sin, cos] = [Math.sin(Math.PI / 8), Math.cos(Math.PI / 8)];
  // `side` is -1 for the left corner and 1 for the right. A radius of 278 puts the right corner at
  // about (106.4, -256.8).
  const corner = (radius: number, side: number) => `${side * radius * sin} ${-radius * cos}`;
  const outerArc = `M${corner(outer, -1)}A${outer} ${outer} 0 0 1 ${corner(outer, 1)}`;
  // The inner arc runs back from right to left, so its sweep flag is 0 where the outer one has 1.
  // With equal flags it would bulge towards the centre instead of following the ring.
  return path(`${outerArc}L${corner(inner, 1)}A${inner} ${inner} 0 0 0 ${corner(inner, -1)}Z`, { fill });
}

/**
 * Index 0 is the line nearest the centre, and each further one lies 9 units outwards.
 */
const trigram = ({ lines }: Cell, radius: number) =>
  lines
    .map((isWhole, index) => {
      // A whole line is one bar from -28 to 28. A broken one is two bars of 23, from -28 to -5 and
      // from 5 to 28, so both kinds have the same total width.
      const bar = (x: number, width: number) => box(x, -radius - 9 * index - 5, width, 5.5, 1.5, { fill: gold.light });
      return isWhole ? bar(-28, 56) : bar(-28, 23) + bar(5, 23);
    })
    .join('');

/**
 * Two mirrored curls: the second half negates the horizontal moves and flips the sweep flags of
 * the first.
 */
const cloud = (radius: number) =>
  path(
    `M-44 ${-radius + 9}h18a9 9 0 1 1 9 -9a4.5 4.5 0 0 1 -9 0M44 ${-radius + 9}h-18a9 9 0 1 0 -9 -9a4.5 4.5 0 0 0 9 0`,
    {
      fill: 'none',
      stroke: gold.dark,
      'stroke-width': 2,
      'stroke-linecap': 'round',
    },
  );

/**
 * A drawing that fills with `url(#bronze)` must list this among its paints, because the id is
 * looked up in that drawing's own definitions.
 */
const bronze = linear('bronze', [[0, '#fff1c4'], [0.25, gold.main], [0.5, '#8f6a30'], [0.72, '#e0bd72'], [1, '#6b4a1f']], [0.2, 0, 0.8, 1]); // prettier-ignore
const night = radial('lacquer', [[0, '#2c3a7c'], [0.6, LACQUER], [1, '#090c20']]); // prettier-ignore

const plate = centred(
  700,
  [
    bronze,
    night,
    ...cells.map(({ color }, index) =>
      linear(`tint${index}`, [
        [0, color, 0.5],
        [1, color, 0.04],
      ]),
    ),
  ],
  around(8, () => diamond(0, -335, 13, { fill: 'url(#gold)' }), 22.5),
  circle(0, 0, 338, { fill: 'url(#bronze)' }),
  hoop(337, 1.5, '#3d2a10'),
  around(120, (index) => spoke(321, index % 5 ? 327 : 333, index % 5 ? 1 : 2, '#4a3312')),
  circle(0, 0, 320, { fill: 'url(#lacquer)' }),
  hoop(299, 42, '#070918', 0.7),
  around(8, (index) => sector(164, 278, `url(#tint${index})`) + trigram(cells[index]!, 287)),
  around(8, () => spoke(164, 278, 1.5, gold.main, 0.7) + cloud(299) + diamond(0, -299, 6, { fill: gold.main }), 22.5),
  hoop(278, 3, 'url(#bronze)'),
  hoop(273, 1, gold.main, 0.4),
  hoop(164, 7, 'url(#bronze)'),
);

/** A few linked stars, between two radii. */
function constellation(seed: number, inner: number, outer: number): string {
  // The seed fixes the shape, so the same index gives the same stars on each build. Positions are
  // drawn before sizes from one stream, and swapping them would change the picture.
  const random = randomFrom(seed + 5);
  // The stars start 13 apart and shift by at most 3 either way, so neighbours stay at least 7
  // apart and the line runs from left to right without doubling back.
  const stars = [-26, -13, 0, 13, 26].map((x) => [x + random() * 6 - 3, -inner - random() * (outer - inner)] as const);
  // Joining turns each pair into "x,y", which is already valid path syntax.
  const line = path(`M${stars.join('L')}`, { fill: 'none', stroke: '#a9c0ff', 'stroke-width': 1, opacity: 0.6 });
  return line + stars.map(([x, y]) => circle(x, y, 1.6 + random() * 1.4, { fill: '#eef3ff' })).join('');
}

/**
 * One tick in eight is longer and thicker, which marks the eight directions at steps of 45
 * degrees.
 */
const dial = centred(
  330,
  [bronze, night],
  circle(0, 0, 159, { fill: 'url(#lacquer)' }),
  around(64, (index) => spoke(index % 8 ? 150 : 143, 157, index % 8 ? 1 : 2.5, gold.main, 0.85)),
  hoop(140, 1.2, gold.main, 0.7),
  around(9, (index) => constellation(index, 102, 130), 20),
  hoop(92, 2.5, 'url(#bronze)'),
  around(24, () => diamond(0, -81, 3.5, { fill: gold.dark })),
  hoop(70, 1.2, gold.main, 0.7),
);

/**
 * The pivot is the origin, not the middle of the shape: the tip reaches 186 up and the tail 128
 * down. Turning the frame about its centre therefore turns the needle about its pivot. The outline
 * comes last to cover the seams between the four facets.
 */
const needle = centred(
  380,
  [],
  path('M0 -186L20 -40L0 0Z', { fill: '#b23224' }),
  path('M0 -186L-20 -40L0 0Z', { fill: '#ff7a5c' }),
  path('M0 128L15 36L0 0Z', { fill: gold.deep }),
  path('M0 128L-15 36L0 0Z', { fill: gold.main }),
  path('M0 -186L20 -40L15 36L0 128L-15 36L-20 -40Z', { fill: 'none', stroke: gold.light, 'stroke-width': 2 }),
);

/**
 * The path takes the right half of a circle of radius 43, adds a small half circle at the lower
 * left and cuts one out at the upper right. Each dot sits at 21.5, the centre of one of those
 * small circles, in the opposite tone.
 */
const hub = centred(
  112,
  [bronze],
  circle(0, 0, 54, { fill: 'url(#bronze)' }),
  circle(0, 0, 46, { fill: LACQUER }),
  path('M0 -43a43 43 0 0 1 0 86a21.5 21.5 0 0 1 0 -43a21.5 21.5 0 0 0 0 -43', { fill: 'url(#emblem)' }),
  circle(0, -21.5, 6.5, { fill: gold.light }),
  circle(0, 21.5, 6.5, { fill: LACQUER }),
);

/**
 * The icon is drawn twice. The dark copy comes first and 2.5 lower, so it shows as a shadow under
 * the bright one.
 */
const medal = ({ color, icon: name }: Cell) =>
  centred(
    104,
    [bronze, radial('enamel', [[0, mix(color, '#ffffff', 0.12)], [1, mix(color, '#05060f', 0.7)]], [0.5, 0.3, 0.7])], // prettier-ignore
    circle(0, 0, 50, { fill: 'url(#bronze)' }),
    circle(0, 0, 45.5, { fill: 'url(#enamel)' }),
    icon(name, 0, 2.5, 62, mix(color, '#000000', 0.75)),
    icon(name, 0, 0, 62, 'url(#emblem)'),
  );

/**
 * The origin is the middle of the bottom edge, so the frame has to be turned about that point to
 * sweep around the compass. Radii 166 to 277 fit just inside the plate's sectors, which run from
 * 164 to 278.
 */
const beam = draw(220, 290, [
  `<defs>${linear('beam', [[0, '#ffffff', 0.85], [1, '#ffffff', 0.1]])}</defs>`, // prettier-ignore
  group({ transform: 'translate(110 290)' }, sector(166, 277, 'url(#beam)')),
]);

/**
 * The petals reach from 59 to 93, but the disc of radius 80 hides their inner part, which leaves a
 * scalloped edge.
 */
const button = centred(
  190,
  [bronze, radial('face', [[0, '#fff6d6'], [0.6, gold.main], [1, gold.dark]], [0.5, 0.3, 0.7])], // prettier-ignore
  around(16, () => circle(0, -76, 17, { fill: gold.deep, stroke: gold.main, 'stroke-width': 2 })),
  circle(0, 0, 80, { fill: 'url(#bronze)' }),
  circle(0, 0, 72, { fill: 'url(#face)', stroke: gold.deep, 'stroke-width': 2 }),
  hoop(65, 1, gold.deep, 0.6),
);

const orbit = centred(
  240,
  [],
  hoop(108, 1.5, gold.light, 0.6),
  around(8, () => diamond(0, -108, 8, { fill: gold.light })),
);

/**
 * `rim` may be a plain colour or a reference to a gradient. Bronze is listed in either case so
 * that the reference resolves.
 */
const socket = (ground: string, rim: string) =>
  centred(
    96,
    [bronze, radial('enamel', [[0, ground], [1, mix(ground, '#05060f', 0.7)]], [0.5, 0.3, 0.7])], // prettier-ignore
    circle(0, 0, 46, { fill: rim }),
    circle(0, 0, 42, { fill: 'url(#enamel)' }),
  );

/** The sky behind the talent tree. */
const starChart = centred(
  1400,
  [],
  ...[262, 420, 560, 680].map((radius) => hoop(radius, 2, '#a9c0ff', 0.22)),
  around(8, () => spoke(210, 680, 2, '#a9c0ff', 0.14), 22.5),
  around(96, (index) => spoke(index % 4 ? 670 : 656, 680, 2, '#a9c0ff', 0.35)),
  around(20, (index) => constellation(index, 585, 645)),
);

/**
 * The atlas keys are the frame names, and medals count from `cell0`. Renaming a key or a path also
 * means changing whatever looks it up, such as the skeletons.
 */
export default [
  backdrop('compass', { color: '#33357f', light: '#cdb8ff', setting: 'clouds' }),
  backdrop('compassTalents', { color: '#161c45', light: '#3c4a96', setting: 'peaks' }),
  picture('sprite/compass/plate', plate, 1.5),
  picture('sprite/compass/starChart', starChart, 0.8),
  atlas('compass', {
    dial,
    needle,
    hub,
    beam,
    button,
    orbit,
    learned: socket('#4a56b8', 'url(#bronze)'),
    unlearned: socket('#23264a', '#4b4d72'),
    ...Object.fromEntries(cells.map((cell, index) => [`cell${index}`, medal(cell)])),
  }),
];
