import { range } from '../../../numbers';
import { linear, mix, radial } from '../../../art/draw/paints';
import { box, circle, draw, element, ellipse, path } from '../../../art/draw/shapes';
import { randomFrom } from '../../../art/random';
import { backdrop } from '../../../art/scenes/screenArt';
import { atlas, picture } from '../../../art/source';

const [ROCK, AMBER, LIGHT, DARK] = ['#a8842f', '#ffb52e', '#fff0a8', '#140c04'];
/** A cell's diamond, and how far rock rises above it. */
const [WIDE, TALL, RISE] = [170, 84, 46];
const STONE = '#6a5230';

const diamondAt = (y: number, inset = 0) =>
  `M${WIDE / 2} ${y + inset / 2}L${WIDE - inset} ${y + TALL / 2}L${WIDE / 2} ${y + TALL - inset / 2}L${inset} ${y + TALL / 2}Z`;

/** A floor slab, each worn in another way. */
function slab(seed: number) {
  const random = randomFrom(seed);
  const tone = mix(STONE, DARK, 0.04 + 0.14 * random());
  const crack = range(0, 2).map(() => {
    const [x, y] = [50 + random() * 60, 26 + random() * 26];
    return path(`M${x} ${y}l${12 + random() * 14} ${(random() - 0.5) * 14}l${6 + random() * 10} ${(random() - 0.3) * 12}`, {
      fill: 'none',
      stroke: DARK,
      'stroke-width': 1.6,
      opacity: 0.5,
    });
  });
  return draw(WIDE, TALL, [
    `<defs>${linear('slab', [[0, mix(tone, LIGHT, 0.13)], [1, mix(tone, DARK, 0.16)]])}</defs>`,
    path(diamondAt(0), { fill: mix(tone, DARK, 0.55) }),
    path(diamondAt(0, 5), { fill: 'url(#slab)' }),
    path(`M5 42L85 2.5L165 42`, { fill: 'none', stroke: mix(tone, LIGHT, 0.4), 'stroke-width': 1.5, opacity: 0.55 }),
    ...crack,
  ]);
} // prettier-ignore

/** The light that a slab keeps once a box has been opened nearby. */
const amber = draw(WIDE, TALL, [
  `<defs>${linear('amber', [
    [0, LIGHT, 0.85],
    [1, AMBER, 0.8],
  ])}</defs>`,
  path(diamondAt(0, 5), { fill: 'url(#amber)' }),
]);

/** What lies on some slabs. */
const litter = [
  draw(WIDE, TALL, [ellipse(66, 50, 6, 3.4, DARK, 0.4), ellipse(66, 48, 5, 3, mix(ROCK, LIGHT, 0.25)), ellipse(108, 34, 4, 2.6, mix(ROCK, DARK, 0.2))]),
  draw(WIDE, TALL, [
    `<defs>${radial('spark', [[0, AMBER, 0.7], [1, AMBER, 0]])}</defs>`,
    ellipse(58, 38, 18, 10, 'url(#spark)'),
    path('M54 41L56 30L60 27L63 41Z', { fill: mix(AMBER, LIGHT, 0.35) }),
    path('M60 27L63 41L66 40L64 33Z', { fill: mix(AMBER, DARK, 0.3) }),
  ]),
  draw(WIDE, TALL, [path('M92 52q10 -9 22 -4q-6 8 -22 4ZM88 50q4 -11 14 -13q0 10 -14 13Z', { fill: '#5c7a3f', opacity: 0.7 })]),
  draw(WIDE, TALL, [ellipse(0, 0, 0.5, 0.5, DARK, 0.01)]),
]; // prettier-ignore

/** A block of rock with a vein of amber. */
function rock(seed: number) {
  const random = randomFrom(seed * 13);
  const lift = 8 * random();
  const jag = () => (random() - 0.5) * 9;
  const top = RISE * 0.28 - lift;
  const peak = [
    [14 + jag(), top + 40 + jag() * 0.5],
    [52 + jag(), top + 20 + jag() * 0.6],
    [88 + jag(), top + 8 + jag() * 0.5],
    [124 + jag(), top + 22 + jag() * 0.6],
    [156 + jag(), top + 42 + jag() * 0.5],
    [118 + jag(), top + 58 + jag() * 0.5],
    [84 + jag(), top + 74 + jag() * 0.4],
    [46 + jag(), top + 58 + jag() * 0.5],
  ].map(([x, y]) => `${x!.toFixed(1)} ${y!.toFixed(1)}`);
  const [left, , , , right, , front] = peak;
  const tone = mix(ROCK, DARK, 0.3 + 0.1 * random());
  const veinX = 44 + random() * 26;
  return draw(WIDE, TALL + RISE, [
    `<defs>${linear('left', [[0, mix(tone, DARK, 0.2)], [1, mix(tone, DARK, 0.72)]])}${linear('right', [[0, mix(tone, DARK, 0.45)], [1, mix(tone, DARK, 0.84)]])}${linear('top', [[0, mix(tone, LIGHT, 0.36)], [1, mix(tone, LIGHT, 0.04)]])}${linear('vein', [[0, LIGHT], [1, AMBER, 0.25]])}</defs>`,
    path(`M${left}L0 88L85 130L${front}Z`, { fill: 'url(#left)' }),
    path(`M${right}L170 88L85 130L${front}Z`, { fill: 'url(#right)' }),
    path(`M${peak.join('L')}Z`, { fill: 'url(#top)' }),
    path(`M${peak[0]}L${peak[7]}L${peak[6]}L${peak[5]}L${peak[4]}`, { fill: 'none', stroke: mix(tone, LIGHT, 0.5), 'stroke-width': 1.6, opacity: 0.7 }),
    path(`M${peak[2]}L${peak[7]}M${peak[3]}L${peak[5]}`, { fill: 'none', stroke: DARK, 'stroke-width': 1.5, opacity: 0.28 }),
    path(`M${veinX} ${top + 64}l5 13l-7 11l6 14`, { fill: 'none', stroke: 'url(#vein)', 'stroke-width': 3.4 }),
    path(`M${104 + random() * 20} ${top + 66}l-4 12l5 9`, { fill: 'none', stroke: 'url(#vein)', 'stroke-width': 2.6 }),
  ]);
} // prettier-ignore

/** The chest of a kind, closed with light behind its keyhole, or open. The name keeps the paints of several apart. */
function chestShapes([wood, metal]: Kind, isOpen: boolean, name = 'wood'): string {
  const band = { fill: metal, stroke: DARK, 'stroke-width': 1.2 };
  const body = { fill: `url(#${name})`, stroke: DARK, 'stroke-width': 2 };
  const shapes = [
    `<defs>${linear(name, [[0, mix(wood, '#ffffff', 0.22)], [1, mix(wood, DARK, 0.42)]])}${radial('gleam', [[0, '#ffffff'], [0.35, LIGHT], [1, AMBER, 0]])}</defs>`,
    ellipse(55, 98, 48, 9, DARK, 0.55),
    ...(isOpen
      ? [
          path('M12 46Q14 14 55 12Q96 14 98 46L90 52H20Z', { fill: mix(wood, DARK, 0.55), stroke: DARK, 'stroke-width': 2 }),
          path('M20 50Q22 24 55 22Q88 24 90 50Z', { fill: mix(wood, DARK, 0.78) }),
          ellipse(55, 54, 40, 24, 'url(#gleam)', 0.9),
        ]
      : [path('M10 56V44Q12 20 55 18Q98 20 100 44V56Z', body), path('M26 56V26Q30 22 36 21V56ZM84 56V26Q80 22 74 21V56Z', band)]),
    path('M10 56H100L96 98H14Z', body),
    path('M26 56H36L38 98H29ZM84 56H74L72 98H81Z', band),
    box(8, 53, 94, 8, 3, band),
    ...(isOpen
      ? [box(45, 54, 20, 18, 4, band)]
      : [
          box(42, 48, 26, 26, 6, band),
          circle(55, 58, 15, { fill: 'url(#gleam)' }),
          circle(55, 57, 4.5, { fill: '#ffffff' }),
          path('M53 58H57L59 68H51Z', { fill: '#ffffff' }),
        ]),
  ];
  return shapes.join('');
} // prettier-ignore

const chest = (kind: Kind, isOpen: boolean) => draw(110, 110, chestShapes(kind, isOpen));

type Kind = [wood: string, metal: string];
const kinds: Kind[] = [
  ['#8a5a2e', '#d8b45e'],
  ['#3f7f68', '#e3c98c'],
  ['#a8392c', '#ffd873'],
];

const beam = draw(120, 300, [
  `<defs>${linear('rise', [[0, LIGHT, 0], [0.55, LIGHT, 0.2], [1, LIGHT, 0.75]])}${linear('core', [[0, '#ffffff', 0], [1, '#ffffff', 0.7]])}</defs>`,
  path('M56 300L8 0H112L64 300Z', { fill: 'url(#rise)' }),
  path('M58 300L44 60H76L62 300Z', { fill: 'url(#core)' }),
]); // prettier-ignore

const fog = draw(256, 160, [
  `<defs>${radial('mist', [[0, '#1a1007', 1], [0.55, '#1a1007', 0.8], [1, '#1a1007', 0]])}</defs>`,
  ellipse(128, 80, 128, 80, 'url(#mist)'),
]); // prettier-ignore

/** The lamp that the player carries. */
const lamp = draw(48, 70, [
  `<defs>${radial('flame', [[0, '#ffffff'], [0.5, LIGHT], [1, AMBER]])}</defs>`,
  path('M24 2V14', { fill: 'none', stroke: '#7c5526', 'stroke-width': 3 }),
  path('M12 22L18 14H30L36 22V54H12Z', { fill: 'url(#flame)', stroke: '#5a3a16', 'stroke-width': 2 }),
  box(8, 19, 32, 6, 3, { fill: '#b78f4c' }),
  box(8, 52, 32, 7, 3, { fill: '#b78f4c' }),
  path('M24 25V52M17 25V52M31 25V52', { fill: 'none', stroke: '#7c5526', 'stroke-width': 1.4, opacity: 0.7 }),
]); // prettier-ignore

/** Where the player is going. */
const goal = draw(WIDE, TALL, [
  path(diamondAt(0, 12), { fill: LIGHT, opacity: 0.16 }),
  path(diamondAt(0, 12), { fill: 'none', stroke: LIGHT, 'stroke-width': 3.5 }),
]);

/** The sign on the rock behind which the great box waits. */
const seal = draw(130, 90, [
  `<defs>${radial('ember', [[0, LIGHT, 0.9], [0.5, '#ff7a3a', 0.5], [1, '#ff7a3a', 0]])}</defs>`,
  ellipse(65, 45, 65, 45, 'url(#ember)'),
  element('ellipse', { cx: 65, cy: 45, rx: 42, ry: 23, fill: 'none', stroke: '#ffd873', 'stroke-width': 4 }),
  element('ellipse', { cx: 65, cy: 45, rx: 30, ry: 16, fill: '#7c2418', stroke: '#ffd873', 'stroke-width': 2 }),
  path('M65 33L76 45L65 57L54 45Z', { fill: '#fff0a8' }),
  ...range(0, 8).map((index) => {
    const turn = (index * Math.PI) / 4;
    return ellipse(65 + 36 * Math.cos(turn), 45 + 19.5 * Math.sin(turn), 3, 2, '#fff8e0');
  }),
]); // prettier-ignore

/** The cliff on which the maze stands. */
const cliff = draw(2100, 1150, [
  `<defs>${linear('wall', [[0, mix(ROCK, DARK, 0.6)], [1, DARK, 0]])}${linear('wall2', [[0, mix(ROCK, DARK, 0.72)], [1, DARK, 0]])}</defs>`,
  path('M10 520L1050 1036V1150L10 700Z', { fill: 'url(#wall)' }),
  path('M2090 520L1050 1036V1150L2090 700Z', { fill: 'url(#wall2)' }),
  path('M1050 4L2090 520L1050 1036L10 520Z', { fill: mix(ROCK, DARK, 0.7) }),
  path('M10 520L1050 1036L2090 520', { fill: 'none', stroke: mix(ROCK, LIGHT, 0.3), 'stroke-width': 5, opacity: 0.7 }),
]); // prettier-ignore

const at = (x: number, y: number, scale: number, angle: number, shapes: string) =>
  element('g', { transform: `translate(${x} ${y}) rotate(${angle}) scale(${scale})` }, shapes);

/** A key that hangs from its bow. */
const keyShape = (x: number, y: number, angle: number, scale = 1) =>
  at(x, y, scale, angle, [
    path('M0 0a18 18 0 1 0 .1 0ZM0 10a8 8 0 1 1 -.1 0Z', { ...golden, 'fill-rule': 'evenodd' }),
    path('M-4 35H4V92H18V82H10V76H16V68H4', golden),
    path('M-12 8Q-6 2 2 3', { fill: 'none', stroke: '#fff8e0', 'stroke-width': 2, opacity: 0.8 }),
  ].join('')); // prettier-ignore
const golden = { fill: 'url(#gold)', stroke: '#4a2f0c', 'stroke-width': 1.5 };

/** What each page is about, in a niche of amber. */
const niche = (...shapes: string[]) =>
  draw(400, 250, [
    `<defs>${radial('amber', [[0, LIGHT, 0.95], [0.4, AMBER, 0.5], [1, AMBER, 0]])}${radial('lamp', [[0, '#ffffff'], [0.3, LIGHT], [1, AMBER, 0]])}</defs>`,
    ellipse(200, 130, 200, 118, 'url(#amber)'),
    ...shapes,
  ]); // prettier-ignore

const ringOfKeys = niche(
  path('M200 0V36', { fill: 'none', stroke: '#5a3a16', 'stroke-width': 5 }),
  ...[-62, -34, 34, 62, 0].map((angle) => keyShape(200 + 0.55 * angle, 62 - 0.28 * Math.abs(angle), -angle * 0.55, 1.55)),
  circle(200, 60, 32, { fill: 'none', stroke: '#4a2f0c', 'stroke-width': 10 }),
  circle(200, 60, 32, { fill: 'none', stroke: 'url(#gold)', 'stroke-width': 7 }),
); // prettier-ignore

/** The trader's booth, with amber on the counter. */
const gem = (x: number, y: number, size: number) =>
  path(`M${x} ${y}l${-size} ${-size * 0.9}l${size * 0.5} ${-size * 0.8}h${size}l${size * 0.5} ${size * 0.8}Z`, { fill: AMBER, stroke: '#7a4a10', 'stroke-width': 1.5 }) +
  path(`M${x} ${y}l${-size * 0.4} ${-size * 0.9}l${size * 0.1} ${-size * 0.8}h${size * 0.5}Z`, { fill: LIGHT, opacity: 0.85 }); // prettier-ignore
const booth = niche(
  path('M112 78H124V206H112ZM276 78H288V206H276Z', { fill: '#5a3a1c', stroke: DARK, 'stroke-width': 1.5 }),
  path('M70 82Q100 78 122 44H278Q300 78 330 82L318 92H82Z', { fill: '#8f3a30', stroke: DARK, 'stroke-width': 2 }),
  path('M116 54H284M100 70H300', { fill: 'none', stroke: '#d8b45e', 'stroke-width': 2.5, opacity: 0.8 }),
  ...[146, 254].map((x) => circle(x, 112, 30, { fill: 'url(#lamp)' }) + box(x - 9, 100, 18, 24, 7, { fill: '#ffdf8a', stroke: '#7c5526', 'stroke-width': 2 })),
  path('M92 168H308L298 226H102Z', { fill: '#7a4f28', stroke: DARK, 'stroke-width': 2 }),
  path('M92 168H308V178H92Z', { fill: '#d8b45e' }),
  ...[[150, 167, 15], [184, 167, 20], [222, 167, 17], [254, 167, 13]].map(([x, y, size]) => gem(x!, y!, size!)),
); // prettier-ignore

const threeChests = niche(
  at(48, 92, 1.15, 0, chestShapes(kinds[0]!, false, 'left')),
  at(228, 92, 1.15, 0, chestShapes(kinds[1]!, false, 'right')),
  at(120, 60, 1.5, 0, chestShapes(kinds[2]!, true, 'middle')),
);

const notice = niche(
  path('M124 34H276V214Q200 226 124 214Z', { fill: 'url(#paper)', stroke: '#6b5326', 'stroke-width': 2 }),
  box(108, 22, 184, 18, 9, golden),
  box(108, 206, 184, 18, 9, golden),
  ...[66, 94, 122, 150].map((y, row) => path(`M146 ${y}H${row % 2 ? 232 : 250}`, { fill: 'none', stroke: '#5a4422', 'stroke-width': 5, opacity: 0.75 })),
  box(222, 160, 34, 34, 4, { fill: '#b8402f' }),
  path('M230 168H248M230 177H248M230 186H248M239 168V186', { fill: 'none', stroke: '#f6e2c0', 'stroke-width': 2.5 }),
); // prettier-ignore

/** A pack: as many keys as it is large, before a chest. */
function pack(level: number) {
  const [wood, metal] = kinds[Math.max(0, level - 2)]!;
  const keys = range(0, level).map((index) => keyShape(60 + 24 * (index - (level - 1) / 2), 14 + 5 * Math.abs(index - (level - 1) / 2), 9 * (index - (level - 1) / 2)));
  return draw(120, 120, [
    `<defs>${linear('wood', [[0, mix(wood, '#ffffff', 0.25)], [1, mix(wood, DARK, 0.4)]])}</defs>`,
    ellipse(60, 110, 46, 8, DARK, 0.5),
    ...keys,
    path('M14 72Q60 60 106 72L98 112H22Z', { fill: 'url(#wood)', stroke: DARK, 'stroke-width': 2 }),
    path('M14 72Q60 60 106 72L104 82Q60 70 16 82Z', { fill: metal, stroke: DARK, 'stroke-width': 1.2 }),
    circle(60, 94, 9, { fill: metal, stroke: DARK, 'stroke-width': 1.2 }),
  ]);
} // prettier-ignore

export default [
  backdrop('hunt', { color: ROCK, light: LIGHT, setting: 'cave' }),
  picture('sprite/hunt/cliff', cliff, 0.6),
  atlas('hunt', {
    ...Object.fromEntries(range(0, 4).map((index) => [`item1_${index}`, slab(index * 7 + 3)])),
    ...Object.fromEntries(litter.map((drawing, index) => [`item2_${index}`, drawing])),
    ...Object.fromEntries(range(0, 4).map((index) => [`rock_${index}`, rock(index + 1)])),
    ...Object.fromEntries(
      kinds.flatMap((kind, index) => [
        [`box_${index + 1}`, chest(kind, false)],
        [`box_${index + 1}_open`, chest(kind, true)],
      ]),
    ),
    amber, beam, fog, lamp, goal, seal,
    ...Object.fromEntries(['morning', 'pouch', 'ring', 'coffer'].map((_, index) => [`pack-${index + 1}`, pack(index + 1)])),
    'title-1': ringOfKeys, 'title-2': booth, 'title-3': threeChests, 'title-4': notice,
  }),
]; // prettier-ignore
