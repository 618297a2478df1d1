/*
 * Draws the artwork for `godTravel`: the night sky, the ring of trigrams, the sea of clouds, the
 * seated spirit and the small frames of its atlas. The scenery is scattered by seeded random
 * numbers, so a build repeats the same picture, but adding or moving a random call shifts whatever
 * is drawn after it. Each function returns shapes in painting order, from back to front. Gradients
 * are defined in the drawing that uses them and are found by id, so ids must be unique within one
 * drawing.
 */
import { linear, radial } from '../../art/draw/paints';
import { box, circle, draw, element, group, icon, path, rim } from '../../art/draw/shapes';
import { randomFrom } from '../../art/random';
import { emblem } from '../../art/scenes/screenArt';
import { atlas, picture } from '../../art/source';
import { range } from '../../numbers';

const WHITE = '#ffffff';
/**
 * The faint blue of stars and constellation lines, also used for the outlines of the stick.
 */
const STARLIGHT = '#dfe6ff';

/**
 * Gradients and clip paths placed in here are not painted themselves; shapes refer to them by
 * `url(#id)`.
 */
const defs = (...paints: string[]) => `<defs>${paints.join('')}</defs>`;
/**
 * The round caps extend an open line by half its width at both ends, which has to be allowed for
 * where two strokes nearly meet.
 */
const line = (width: number, opacity = 1, stroke = WHITE) => ({ fill: 'none', stroke, 'stroke-width': width, 'stroke-linecap': 'round', opacity }); // prettier-ignore
const haze = (id: string, color: string, opacity: number) => radial(id, [[0, color, opacity], [0.5, color, opacity * 0.4], [1, color, 0]]); // prettier-ignore
const ellipse = (cx: number, cy: number, rx: number, ry: number, fill: string, angle = 0) =>
  element('ellipse', { cx, cy, rx, ry, fill, transform: `rotate(${angle} ${cx} ${cy})` });
/**
 * These drawings keep their origin at the top left, so the centre is passed in and used for both x
 * and y. Copies run clockwise.
 */
const around = (count: number, centre: number, shape: (index: number) => string) =>
  range(0, count).map((index) => group({ transform: `rotate(${(360 * index) / count} ${centre} ${centre})` }, shape(index))); // prettier-ignore

/** A night sky with a river of stars across it and a few constellations. */
function sky(width: number, height: number, seed: number): string[] {
  // One stream feeds the whole sky. The seed decides the layout, so the banner and the landscape
  // look different because they pass different seeds.
  const random = randomFrom(seed);
  // Gives a random point near the river. `spread` is the full width of the scatter, so a point
  // strays by at most half of it on each axis.
  const onRiver = (spread: number) => {
    const along = random();
    // The river climbs from 85% of the height at the left edge to 15% at the right. On a sky of
    // 720 by 1440, `along` at 0.5 gives the middle, (360, 720), before the scatter.
    return [width * along + (random() - 0.5) * spread, height * (0.85 - 0.7 * along) + (random() - 0.5) * spread] as const;
  };
  // The area in units of 100 by 100, which scales the number of hazes, stars and constellations.
  // The landscape comes to about 104 and the banner to about 12, so both look equally dense.
  const area = (width * height) / 10000;
  // The fourth power keeps most stars tiny: a random value of 0.5 gives a radius of about 0.6,
  // while the largest approach 2.2.
  const star = (x: number, y: number) => circle(x, y, 0.5 + random() ** 4 * 1.7, { fill: STARLIGHT, opacity: 0.25 + random() * 0.7 });
  const constellation = () => {
    // `x` and `y` are the running position, which the next step moves on from point to point.
    let [x, y] = [random() * width, random() * height];
    // x grows by 20 to 70 each time while y strays by up to 55 either way, so the line wanders but
    // does not turn back on itself. The assignments happen inside the pair, so each point starts
    // from the one before.
    const points = range(0, 5).map(() => [(x += 20 + random() * 50), (y += (random() - 0.5) * 110)] as const);
    // The line goes down first, so the halos and white dots cover its joints. Each point becomes
    // "x,y" when joined, which a path accepts.
    return path(`M${points.join('L')}`, line(1, 0.2, STARLIGHT)) + points.map(([px, py]) => circle(px, py, 12, { fill: 'url(#star)' }) + circle(px, py, 2, { fill: WHITE })).join('');
  };
  // The order matters twice: it stacks haze over the dark ground and stars over haze, and it also
  // fixes the order in which random numbers are used up.
  return [
    defs(linear('void', [[0, '#0b0f2a'], [0.5, '#1b2252'], [1, '#0c1630']]), haze('violet', '#8a62d8', 0.2), haze('teal', '#46a8c8', 0.17), haze('star', STARLIGHT, 0.5)),
    box(0, 0, width, height, 0, { fill: 'url(#void)' }),
    ...range(0, 6 + Math.round(area / 7)).map((index) => ellipse(...onRiver(height / 4), 140 + random() * 220, 70 + random() * 120, index % 3 ? 'url(#violet)' : 'url(#teal)', -50 + random() * 30)),
    ...range(0, Math.round(area * 4)).map(() => star(random() * width, random() * height)),
    ...range(0, Math.round(area * 3)).map(() => star(...onRiver(height / 5))),
    ...range(0, Math.ceil(area / 18)).map(constellation),
  ];
} // prettier-ignore

/** The eight trigrams between rings. It is white, so that it can be tinted. */
function array() {
  const bar = (y: number, isBroken: boolean) => path(isBroken ? `M262 ${y}h31M307 ${y}h31` : `M262 ${y}h76`, line(6, 0.8));
  // Each straight line joins the top of the circle of radius 186 to its rightmost point, a quarter
  // turn away. Repeated at steps of 45 degrees, these chords form two crossed squares with a dot
  // at each corner.
  return draw(600, 600, [
    circle(300, 300, 294, line(2.5)),
    circle(300, 300, 268, line(1, 0.7)),
    circle(300, 300, 186, line(1.5, 0.8)),
    circle(300, 300, 112, line(1, 0.6)),
    ...around(72, 300, (index) => path(`M300 12v${index % 3 ? 7 : 15}`, line(1.5, 0.7))),
    ...around(8, 300, (trigram) => range(0, 3).map((at) => bar(57 + 16 * at, !!(trigram & (1 << at)))).join('')),
    ...around(8, 300, () => path('M300 114L486 300', line(1, 0.45)) + circle(300, 114, 4, { fill: WHITE })),
  ]);
} // prettier-ignore

/** The sea of clouds below the sky, out of which the monsters rise. */
function clouds(width: number, height: number) {
  // Draws one layer of cloud: a flat body with a row of puffs along its upper edge. `id` names the
  // layer's own gradient and must differ between banks, since all of them share one drawing.
  const bank = (id: string, y: number, lit: string, body: string) => {
    // The seed comes from the height, so banks at different heights get different outlines.
    const random = randomFrom(y + 3);
    // The puffs are centred 4 to 20 units below the top of the box and are at least 24 high on
    // each side, so they rise above its straight edge and hide it. Their gradient ends in the
    // body's colour, which lets them melt into it.
    return [
      defs(linear(id, [[0, lit], [0.6, body]])),
      box(0, y + 30, width, height - y - 30, 0, { fill: body }),
      ...range(0, 15).map((index) => ellipse(index * 54 + random() * 24 - 18, y + 34 + random() * 16, 44 + random() * 34, 24 + random() * 14, `url(#${id})`)),
    ];
  };
  // The banks go from far to near, each lower and darker, so a nearer one covers the foot of the
  // one behind.
  return draw(width, height, [
    ...bank('far', 0, '#7683d6', '#333d86'),
    ...bank('middle', 62, '#5a66b8', '#262f6c'),
    ...bank('near', 136, '#3f4a94', '#171e4a'),
  ]);
} // prettier-ignore

/** The player's spirit, seated on a lotus. Without `hasLongHair` it wears a topknot. */
function spirit(hasLongHair: boolean) {
  // Only the trim depends on the argument here; hair and skin colours are the same for both
  // figures.
  const [hair, skin, trim] = ['#1a1c3c', '#fbeed6', hasLongHair ? '#d9718f' : '#4f86b8'];
  // The petal is drawn upright and then tilted about (70, 150), near its base, so the petals fan
  // out from one point.
  const petal = (angle: number, fill: string) =>
    group({ transform: `rotate(${angle} 70 150)` }, path('M70 152C52 138 56 112 70 98C84 112 88 138 70 152Z', { fill, stroke: '#f6e6bd', 'stroke-width': 1 }));
  // The long hair comes before the robe so that it hangs behind the shoulders, while the fringe
  // comes after the face to lie over the forehead. The lotus is last and covers the lower edge of
  // the robe. The outer petals, at 88 degrees, precede those at 64, which overlap them.
  return draw(140, 164, [
    defs(linear('robe', [[0, '#ffffff'], [1, '#b9c6ee']]), linear('petal', [[0, '#fff1c8'], [1, '#d9a04a']])),
    circle(70, 42, 33, line(2, 0.9, '#f6e6bd')),
    path('M48 66C20 44 8 74 20 90S14 118 4 112M92 66C120 44 132 74 120 90S126 118 136 112', line(4, 0.9, trim)),
    hasLongHair ? path('M54 36C46 58 48 78 42 90H98C92 78 94 58 86 36Z', { fill: hair }) : '',
    path('M70 58C56 58 48 64 44 76L30 110C20 116 22 130 38 132H102C118 130 120 116 110 110L96 76C92 64 84 58 70 58Z', { fill: 'url(#robe)' }),
    path('M61 60L72 82L79 60M52 96H88', line(3.5, 1, trim)),
    path('M50 82C46 100 52 112 66 112M90 82C94 100 88 112 74 112', line(1.5, 0.8, '#7f8fc4')),
    ellipse(70, 111, 8, 4.5, skin),
    ellipse(70, 44, 14, 16, skin),
    path('M55 44C52 20 88 20 85 44C80 38 74 34 70 31C66 34 60 38 55 44Z', { fill: hair }),
    hasLongHair ? circle(58, 25, 7, { fill: hair }) + circle(82, 25, 7, { fill: hair }) : circle(70, 20, 7, { fill: hair }),
    path('M58 22H82', line(2, 1, '#e3c98c')),
    path('M61 47q3 2.5 6 0M73 47q3 2.5 6 0', line(1.2, 1, hair)),
    ...[-88, 88, -64, 64].map((angle) => petal(angle, 'url(#petal)')),
    ellipse(70, 144, 30, 11, 'url(#petal)'),
  ]);
} // prettier-ignore

/** A flying sword that points up. */
const sword = draw(28, 92, [
  path('M14 1L19 16L18 64H10L9 16Z', { fill: '#f4fbff' }),
  path('M14 1L19 16L18 64H14Z', { fill: '#a9d4f5' }),
  path('M3 63Q14 69 25 63L22 70H6Z', { fill: 'url(#gold)' }),
  box(11.5, 69, 5, 16, 2, { fill: '#b78f4c' }),
  circle(14, 87, 3.5, { fill: '#f6e6bd' }),
]);

/**
 * The trail is brightest at the top and fades to nothing at its lower point, so its top is the end
 * to put against whatever is moving.
 */
const trail = draw(36, 160, [
  defs(linear('trail', [[0, WHITE, 0.9], [1, WHITE, 0]])),
  path('M18 0C36 30 28 90 18 160C8 90 0 30 18 0Z', { fill: 'url(#trail)' }),
]); // prettier-ignore

/** Tongues of dark flame, which turn behind a monster. */
const miasma = draw(160, 160, [
  ...around(9, 80, (index) => path(`M58 46C56 ${24 + (index % 3) * 3} 76 ${16 + (index % 3) * 4} 96 ${4 + (index % 3) * 6}C86 22 104 30 102 48Z`, { fill: WHITE, opacity: 0.55 + (index % 2) * 0.3 })),
  circle(80, 80, 48, { fill: WHITE }),
]); // prettier-ignore

export default [
  picture('sprite/landscape/godTravel', draw(720, 1440, sky(720, 1440, 11)), 1.25),
  picture(
    'sprite/godTravel/banner',
    draw(592, 200, [
      defs(element('clipPath', { id: 'corners' }, box(0, 0, 592, 200, 14, {})), haze('shade', '#0b0f2a', 1)),
      group({ 'clip-path': 'url(#corners)' }, ...sky(592, 200, 5), ellipse(390, 100, 330, 170, 'url(#shade)')),
      rim(0, 0, 592, 200, 14, 2, { stroke: '#b78f4c' }),
    ]),
    1.5,
  ),
  picture('sprite/godTravel/array', array(), 1.5),
  picture('sprite/godTravel/clouds', clouds(720, 240), 1.25),
  emblem('travelChest', 'open-treasure-chest.gold'),
  emblem('travelSwift', 'sands-of-time.gold'),
  emblem('travelVein', 'mountains.jade'),
  emblem('travelSpirit', 'meditation.gold'),
  atlas('godTravel', {
    male: spirit(false),
    female: spirit(true),
    sword,
    trail,
    miasma,
    light: draw(96, 96, [defs(haze('light', WHITE, 1)), circle(48, 48, 48, { fill: 'url(#light)' })]),
    disc: draw(96, 96, circle(48, 48, 47, { fill: WHITE })),
    ring: draw(128, 128, [circle(64, 64, 58, line(9, 0.25)), circle(64, 64, 58, line(3))]),
    slash: draw(160, 24, path('M0 12Q80 -2 160 12Q80 20 0 12Z', { fill: WHITE })),
    pointer: draw(44, 28, path('M2 2L22 26L42 2L22 11Z', { fill: '#f6e6bd' })),
    stick: draw(220, 220, [
      circle(110, 110, 106, { fill: '#0b0f2a', opacity: 0.45 }),
      circle(110, 110, 106, line(2, 0.7, STARLIGHT)),
      ...around(4, 110, () => path('M100 26L110 15L120 26', line(3, 0.8, STARLIGHT))),
    ]),
    knob: draw(76, 76, [circle(38, 38, 36, { fill: 'url(#gold)' }), icon('yin-yang', 38, 38, 58, '#6b4a1c')]),
  }),
];
