import { linear, mix, radial } from '../../art/draw/paints';
import { box, circle, draw, group, icon, path } from '../../art/draw/shapes';
import { backdrop } from '../../art/scenes/screenArt';
import { atlas, picture } from '../../art/source';

const [WIDTH, HEIGHT] = [200, 250];
const GOLD = '#e3c07a';

/** The outline of a lantern's paper, around x 100 from y 62 to y 192, and the height of its lower cap. */
const bodies = {
  round: ['M66 66C14 84 14 170 66 188H134C186 170 186 84 134 66Z', 188],
  tall: ['M58 62Q48 126 58 192H142Q152 126 142 62Z', 192],
  pagoda: ['M100 50L118 72H146L154 88H140V112H158L168 130H152V188H48V130H32L42 112H60V88H46L54 72H82Z', 188],
  house: ['M44 84L64 64H136L156 84V176L138 190H62L44 176Z', 190],
  drum: ['M40 76Q100 54 160 76Q176 126 160 178Q100 200 40 178Q24 126 40 76Z', 186],
  lotus: ['M100 52C124 74 130 92 128 106C144 88 160 84 176 88C176 130 156 182 100 190C44 182 24 130 24 88C40 84 56 88 72 106C70 92 76 74 100 52Z', 188],
  gourd: ['M100 58C130 58 142 74 136 96C132 108 134 112 146 122C172 146 160 190 100 190C40 190 28 146 54 122C66 112 68 108 64 96C58 74 70 58 100 58Z', 188],
} as const; // prettier-ignore

const lanterns: Record<string, [body: keyof typeof bodies, color: string, silhouette: string]> = {
  pass: ['tall', '#d3823f', 'calendar'],
  tower: ['pagoda', '#c2a03c', 'pagoda'],
  blessing: ['house', '#c0568a', 'quill-ink'],
  exchange: ['drum', '#d04a3a', 'firework-rocket'],
  tasks: ['round', '#4f92b8', 'footsteps'],
  gifts: ['gourd', '#a05fc0', 'present'],
  tree: ['lotus', '#5aa878', 'tree-branch'],
};

/** A paper lantern whose candle throws the shadow of what waits behind it. Unlit, it hangs grey in the dark. */
function lantern([body, color, silhouette]: (typeof lanterns)[string], isLit: boolean) {
  const [outline, foot] = bodies[body];
  const paper = isLit ? color : '#46525a';
  const light = isLit ? '#fff3cf' : '#6b7a80';
  const metal = isLit ? GOLD : '#7d8a86';
  const paints =
    radial('glow', [
      [0.35, color, 0.55],
      [1, color, 0],
    ]) +
    radial('paper', [
      [0, light],
      [0.45, mix(light, paper, 0.55)],
      [1, mix(paper, '#1a1016', 0.25)],
    ]);
  const cap = (y: number, width: number) => box(100 - width / 2, y, width, 9, 3, { fill: metal });
  return draw(WIDTH, HEIGHT, [
    `<defs>${paints}<clipPath id="edge"><path d="${outline}"/></clipPath></defs>`,
    isLit ? circle(100, 126, 99, { fill: 'url(#glow)' }) : '',
    path('M100 0V56', { fill: 'none', stroke: metal, 'stroke-width': 2.5 }),
    path(outline, { fill: 'url(#paper)', stroke: metal, 'stroke-width': 3 }),
    group(
      { 'clip-path': 'url(#edge)' },
      ...[-42, -21, 0, 21, 42].map((x) =>
        path(`M100 40Q${100 + x * 2} 126 100 210`, { fill: 'none', stroke: mix(paper, '#1a1016', 0.5), opacity: 0.35, 'stroke-width': 1.5 }),
      ),
      icon(silhouette, 100, 130, 78, isLit ? mix(color, '#1a0f14', 0.72) : '#2b3338'),
    ),
    cap(52, 48),
    cap(foot - 2, 56),
    path(`M100 ${foot + 7}V${foot + 20}M94 ${foot + 20}h12l4 32h-20Z`, { fill: isLit ? '#c8452f' : '#555f62', stroke: metal, 'stroke-width': 1.5 }),
  ]); // prettier-ignore
}

/** A string of small lights from house to house. */
const garland = draw(720, 120, [
  `<defs>${radial('bulb', [
    [0, '#fff0c0'],
    [0.3, '#ffcf8a', 0.8],
    [1, '#ffcf8a', 0],
  ])}</defs>`,
  path('M0 12Q360 150 720 12', { fill: 'none', stroke: '#2a1c22', 'stroke-width': 3 }),
  ...Array.from({ length: 15 }, (_, at) => {
    const x = 24 + at * 48;
    const share = x / 720;
    const y = 12 + 276 * share * (1 - share);
    return circle(x, y + 6, 15, { fill: 'url(#bulb)' }) + circle(x, y + 6, 4, { fill: '#fff6dc' });
  }),
]);

/** The festival's letter: red paper with a golden seam, closed by a seal or open. */
function envelope(isOpen: boolean) {
  const paints =
    linear('red', [
      [0, '#c4503c'],
      [1, '#8a2a24'],
    ]) +
    linear('flap', [
      [0, '#d8614a'],
      [1, '#a53a2e'],
    ]) +
    linear('sheet', [
      [0, '#fffaea'],
      [1, '#ecdcb4'],
    ]);
  const back = box(10, 130, 460, 290, 14, { fill: isOpen ? '#6d1f1c' : 'url(#red)', stroke: GOLD, 'stroke-width': 3 });
  const pocket = path('M12 170L240 310L468 170V406Q468 418 456 418H24Q12 418 12 406Z', {
    fill: 'url(#red)',
    stroke: GOLD,
    'stroke-width': 2.5,
  });
  const clouds = [70, 410].map((x) => icon('curly-wing', x, 372, 58, '#e3a070', { opacity: 0.5 }));
  const flap = isOpen
    ? path('M12 140L240 8L468 140Z', { fill: 'url(#flap)', stroke: GOLD, 'stroke-width': 3 })
    : path('M12 140Q12 132 24 132H456Q468 132 468 140L252 300Q240 308 228 300Z', {
        fill: 'url(#flap)',
        stroke: GOLD,
        'stroke-width': 3,
      });
  const seal = isOpen
    ? ''
    : circle(240, 286, 50, { fill: '#d9a94a', stroke: '#8f6428', 'stroke-width': 3 }) +
      circle(240, 286, 39, { fill: 'none', stroke: '#8f6428', 'stroke-width': 1.5 }) +
      icon('asian-lantern', 240, 286, 58, '#7a4f1c');
  return draw(480, 430, [`<defs>${paints}</defs>`, ...(isOpen ? [flap, back] : [back, pocket, flap]), ...(isOpen ? [] : clouds), seal]); // prettier-ignore
}

/** The front of the open envelope, which lies over the letter's lower edge. */
const front = draw(480, 260, [
  `<defs>${linear('red', [
    [0, '#c4503c'],
    [1, '#8a2a24'],
  ])}</defs>`,
  path('M12 4L240 144L468 4V240Q468 252 456 252H24Q12 252 12 240Z', { fill: 'url(#red)', stroke: GOLD, 'stroke-width': 3 }),
  ...[70, 410].map((x) => icon('curly-wing', x, 206, 58, '#e3a070', { opacity: 0.5 })),
]); // prettier-ignore

/** A strip of paper for a wish, on its thread; the player's own is golden. */
const strip = (paper: string, line: string, glow: string) =>
  draw(
    96,
    70,
    [
      box(2, 10, 92, 50, 8, { fill: paper, stroke: line, 'stroke-width': 2 }),
      box(7, 15, 82, 40, 5, { fill: 'none', stroke: glow, 'stroke-width': 1, opacity: 0.7 }),
      circle(14, 35, 4, { fill: line }),
      circle(82, 35, 4, { fill: line }),
    ],
    [0, 28, 0, 28],
  );

/** The stand's beam and the boards that hang from it. */
const wood = linear('wood', [
  [0, '#5a2f24'],
  [1, '#3a1d1a'],
]);
const beam = draw(
  80,
  26,
  [`<defs>${wood}</defs>`, box(0, 1, 80, 24, 6, { fill: 'url(#wood)', stroke: GOLD, 'stroke-width': 1.5 })],
  [0, 20, 0, 20],
);
const sign = draw(
  120,
  120,
  [
    `<defs>${wood}</defs>`,
    box(2, 2, 116, 116, 16, { fill: 'url(#wood)', stroke: GOLD, 'stroke-width': 2.5 }),
    box(9, 9, 102, 102, 10, { fill: '#241418', opacity: 0.55, stroke: '#a8703a', 'stroke-width': 1 }),
  ],
  30,
);

/** A wish on its thread, written from top to bottom. */
const hanging = (paper: string, line: string, brush: string) =>
  draw(34, 110, [
    path('M17 0V22', { fill: 'none', stroke: line, 'stroke-width': 1.5 }),
    box(3, 22, 28, 84, 3, { fill: paper, stroke: line, 'stroke-width': 1.5 }),
    ...[0, 1, 2, 3].map((at) =>
      path(`M11 ${34 + at * 17}h12m-6 -4v12m-5 -1l5 -4l5 4`, { fill: 'none', stroke: brush, 'stroke-width': 2 }),
    ),
  ]);

export default [
  backdrop('festival', { color: '#3a4a86', ground: '#8a3a34', light: '#ffcf8a', setting: 'street' }),
  atlas('festival', {
    ...Object.fromEntries(Object.entries(lanterns).map(([name, plan]) => [name, lantern(plan, true)])),
    ...Object.fromEntries(Object.entries(lanterns).map(([name, plan]) => [`${name}-off`, lantern(plan, false)])),
    'letter-closed': envelope(false),
    'letter-open': envelope(true),
    'letter-front': front,
    beam,
    sign,
    'paper-0': hanging('#d9cdb0', '#8f7a52', '#4a3a2a'),
    'paper-1': hanging('#d8a8a0', '#8a4a48', '#4a2024'),
    'paper-own': hanging('#ffe9a8', '#c8902f', '#a03a2a'),
    'wish-0': strip('#3d2738', '#c98a9a', '#e8b8c4'),
    'wish-1': strip('#26364e', '#7fa4c8', '#b8d0e8'),
    'wish-own': strip('#6a4a1c', '#ffdc8a', '#fff0c0'),
  }),
  picture('sprite/festival/garland', garland, 1.5),
];
