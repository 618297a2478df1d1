/** The land that the sects fight for, by cold moonlight: ink-green grass, gates of grey stone, and fog like wool. */
import { linear, radial } from '../../art/draw/paints';
import { gold } from '../../art/draw/palette';
import { box, circle, draw, ellipse, icon, path } from '../../art/draw/shapes';
import { randomFrom } from '../../art/random';
import { atlas, type Drawing, picture } from '../../art/source';
import { lantern, paints, pole, roof, shine, storey, terrace, trace } from '../../shell/home/hall';

/** A tile of the map, and the piece of ground that repeats: eight half tiles each way. */
const TILE = { width: 148, height: 104 };
const [STEP_X, STEP_Y] = [TILE.width / 2, TILE.height / 2];
const GROUND = { width: 8 * STEP_X, height: 8 * STEP_Y };

const diamond = (x: number, y: number, grow: number, fill: string, opacity = 1) =>
  path(`M${x - STEP_X - grow} ${y}L${x} ${y - STEP_Y - grow * 0.7}L${x + STEP_X + grow} ${y}L${x} ${y + STEP_Y + grow * 0.7}Z`, { fill, opacity }); // prettier-ignore

// --- Ground

/** Repeats a shape over the edges, so that the ground has no seams. */
const wrapped = (shape: (x: number, y: number) => string, x: number, y: number): string =>
  [-1, 0, 1].flatMap((c) => [-1, 0, 1].map((r) => shape(x + c * GROUND.width, y + r * GROUND.height))).join('');

function ground(): Drawing {
  const draws = randomFrom(7);
  const at = () => [draws() * GROUND.width, draws() * GROUND.height] as const;
  const tiles: string[] = [];
  for (let a = 0; a <= 8; a++)
    for (let b = 0; b <= 8; b++)
      if ((a + b) % 2 === 0 && a % 2 === 0) tiles.push(diamond(a * STEP_X, b * STEP_Y, 0, '#3a594a', 0.5));
  const patches = Array.from({ length: 12 }, () => {
    const [x, y] = at();
    const [wide, tall] = [60 + draws() * 110, 26 + draws() * 40];
    const colour = draws() < 0.5 ? '#4a6f5a' : '#213a31';
    return wrapped((px, py) => ellipse(px, py, wide, tall, colour, 0.16), x, y);
  });
  const tufts = Array.from({ length: 150 }, () => {
    const [x, y] = at();
    const tall = 5 + draws() * 7;
    const lean = draws() * 5 - 2.5;
    const colour = draws() < 0.3 ? '#8fb09a' : '#5b8069';
    return wrapped(
      (px, py) =>
        trace(`M${px - 3} ${py}q0 ${-tall * 0.6} ${lean - 3} ${-tall * 0.8}M${px} ${py}q0 ${-tall * 0.7} ${lean} ${-tall}M${px + 3} ${py}q0 ${-tall * 0.5} ${lean + 3} ${-tall * 0.7}`, 1.2, 0.55, colour),
      x, y,
    ); // prettier-ignore
  });
  const stones = Array.from({ length: 16 }, () => {
    const [x, y] = at();
    const size = 2 + draws() * 4;
    return wrapped((px, py) => ellipse(px, py, size, size * 0.55, '#7d9496', 0.5), x, y);
  });
  const edges = Array.from({ length: 17 }, (_, line) => {
    const x = (line - 8) * TILE.width;
    return trace(`M${x + STEP_X} 0L${x + STEP_X + GROUND.width} ${GROUND.height}M${x + STEP_X + GROUND.width} 0L${x + STEP_X} ${GROUND.height}`, 1, 0.2, '#0f1f19'); // prettier-ignore
  });
  const base = box(0, 0, GROUND.width, GROUND.height, 0, { fill: '#2f4a3c' });
  return draw(GROUND.width, GROUND.height, [base, ...tiles, ...patches, ...edges, ...stones, ...tufts]);
}

// --- Gates and towers

const WIDTH = 180;
const HEIGHT = 160;
const X = WIDTH / 2;
const Y = 130;

// Of two gradients with one name the last one counts.
const stone =
  `<defs>${linear('tiles', [[0, '#6f8f88'], [0.5, '#3d5a53'], [1, '#1b2b27']])}` +
  `${linear('stone', [[0, '#9aa9aa'], [0.3, '#5d6e72'], [1, '#2a3438']])}</defs>`; // prettier-ignore
const unlit = `<defs>${linear('lamp', [
  [0, '#1a2529'],
  [1, '#0d1416'],
])}</defs>`;

const shadow = ellipse(X, Y + 4, 74, 20, '#0a100e', 0.42);
const place = (...parts: string[]): Drawing => draw(WIDTH, HEIGHT, [paints, stone, shadow, ...parts]);

/** The nearer to the middle, the grander. */
const gates: string[][] = [
  [terrace(X, Y - 6, 44, 1), storey(X, Y - 6, 30, 30, 3), roof(X, Y - 38, 50, 30, 22)],
  [
    terrace(X, Y - 8, 50, 2),
    ...[-42, 42].map((at) => storey(X + at, Y - 8, 13, 24, 1) + roof(X + at, Y - 33, 23, 14, 6)),
    storey(X, Y - 8, 26, 38, 2),
    roof(X, Y - 47, 44, 28, 18),
  ],
  [
    terrace(X, Y - 8, 56, 2),
    ...[-48, 48].map((at) => storey(X + at, Y - 8, 14, 40, 1) + roof(X + at, Y - 49, 25, 18, 5)),
    storey(X, Y - 8, 32, 34, 3),
    roof(X, Y - 42, 46, 14, 26),
    storey(X, Y - 54, 20, 16, 2),
    roof(X, Y - 71, 34, 24, 12),
  ],
  [
    terrace(X, Y - 12, 58, 3),
    ...[-50, 50].map((at) => storey(X + at, Y - 12, 15, 46, 1) + roof(X + at, Y - 59, 27, 20, 4)),
    storey(X, Y - 12, 36, 36, 3),
    roof(X, Y - 48, 54, 16, 30),
    storey(X, Y - 62, 24, 20, 3),
    roof(X, Y - 83, 42, 30, 12),
  ],
];
const palace = [
  terrace(X, Y - 12, 62, 3),
  ...[-54, 54].map((at) => storey(X + at, Y - 12, 14, 54, 1) + roof(X + at, Y - 67, 26, 22, 2)),
  storey(X, Y - 12, 40, 32, 5),
  roof(X, Y - 44, 60, 16, 34),
  storey(X, Y - 58, 28, 20, 3),
  roof(X, Y - 78, 44, 14, 22),
  storey(X, Y - 90, 17, 14, 1),
  roof(X, Y - 105, 32, 24, 3),
  circle(X, Y - 133, 4, { fill: gold.light }),
];
const looks = [...gates, palace, palace, palace];

const glow = shine(X, Y - 26, 88, 56);
const weeds = [-52, 40].map((at) => icon('high-grass', X + at, Y - 6, 26, '#54735f')).join('');
const flag = (colour: string): Drawing =>
  draw(34, 60, [
    paints,
    pole(6, 58, 56),
    path('M8 4q14 -5 24 2l-5 9l5 10q-12 -5 -24 0Z', { fill: colour }),
    trace('M8 4q14 -5 24 2', 1.2, 0.7, '#fff3d6'),
  ]);

const ruin = place(
  path(`M${X - 54} ${Y - 6}l10 -30l9 12l6 -34l12 22l10 -12l6 30l14 -22l8 20l10 -6l10 20Z`, { fill: '#1b2223' }),
  trace(`M${X - 54} ${Y - 6}l10 -30l9 12l6 -34l12 22l10 -12l6 30l14 -22l8 20l10 -6l10 20`, 1.4, 0.5, '#7c8a8c'),
  ellipse(X, Y - 8, 46, 10, '#ff8a4a', 0.16),
  [[-30, -16], [-6, -26], [18, -12], [34, -20], [6, -8]].map(([x, y]) => circle(X + x!, Y + y!, 1.8, { fill: '#ff9a5c' })).join(''),
  [[-20, -40, 15], [8, -56, 20], [26, -76, 13]].map(([x, y, r]) => ellipse(X + x!, Y + y!, r!, r! * 0.7, '#9aa8ab', 0.18)).join(''),
); // prettier-ignore

const tower = (floors: number) => {
  const parts = [terrace(X, Y - 8, 34, 2)];
  let y = Y - 8;
  for (let floor = 0; floor < floors; floor++) {
    const half = 22 - floor * 4;
    parts.push(storey(X, y, half, 24 - floor * 2, 2));
    y -= 24 - floor * 2;
    parts.push(roof(X, y, half + 14, floor === floors - 1 ? 22 : 11, half - 8));
    y -= 10;
  }
  return parts;
};
const fire = (x: number, y: number, size: number) =>
  shine(x, y, size * 2.4, size * 2) + icon('small-fire', x, y, size * 1.5, '#ffcf7d');

// --- Scenery

const crown = (x: number, y: number, width: number, colour: string) =>
  path(`M${x - width} ${y}Q${x - width * 0.5} ${y - 8} ${x} ${y - width * 1.5}Q${x + width * 0.5} ${y - 8} ${x + width} ${y}Q${x} ${y + 7} ${x - width} ${y}Z`, { fill: colour }); // prettier-ignore
const pineAt = (x: number, y: number, size: number) =>
  box(x - 2 * size, y - 10 * size, 4 * size, 12 * size, 0, { fill: '#141c19' }) +
  crown(x, y - 6 * size, 22 * size, '#1d352c') + crown(x, y - 20 * size, 18 * size, '#27463a') + crown(x, y - 34 * size, 13 * size, '#3a5f50') +
  trace(`M${x - 6 * size} ${y - 42 * size}L${x} ${y - 53 * size}`, 1.2, 0.7, '#a9c6bb'); // prettier-ignore
const rockAt = (x: number, y: number, size: number) =>
  path(`M${x - 24 * size} ${y}l7 ${-17 * size}l14 ${-9 * size}l15 ${5 * size}l12 ${21 * size}q-22 ${7 * size} -48 0Z`, { fill: '#46575a' }) +
  path(`M${x - 17 * size} ${y - 17 * size}l14 ${-9 * size}l15 ${5 * size}l-13 ${9 * size}Z`, { fill: '#8ea1a4', opacity: 0.85 }); // prettier-ignore
const peakAt = (x: number, y: number, size: number) =>
  path(`M${x - 52 * size} ${y}L${x - 20 * size} ${y - 48 * size}L${x - 6 * size} ${y - 40 * size}L${x + 12 * size} ${y - 74 * size}L${x + 54 * size} ${y}Q${x} ${y + 12 * size} ${x - 52 * size} ${y}Z`, { fill: '#33464a' }) +
  path(`M${x + 12 * size} ${y - 74 * size}L${x + 54 * size} ${y}Q${x + 30 * size} ${y + 4 * size} ${x + 14 * size} ${y + 4 * size}L${x + 20 * size} ${y - 30 * size}Z`, { fill: '#1e2c2f' }) +
  path(`M${x + 12 * size} ${y - 74 * size}L${x - 4 * size} ${y - 44 * size}L${x + 8 * size} ${y - 50 * size}L${x + 16 * size} ${y - 42 * size}L${x + 28 * size} ${y - 46 * size}Z`, { fill: '#dfe8e8' }); // prettier-ignore
const thing = (...parts: string[]): Drawing =>
  draw(TILE.width, 120, [paints, ellipse(74, 92, 46, 13, '#0a100e', 0.3), ...parts]);

const scenery: Record<string, Drawing> = {
  pine: thing(pineAt(50, 92, 1), pineAt(94, 96, 1.15), pineAt(72, 104, 0.8)),
  bare: thing(
    trace('M74 98C72 78 78 66 70 44M73 74Q56 66 48 46M75 66Q92 58 98 38M70 52Q62 42 64 30M88 52Q100 50 108 54M58 60Q46 60 40 66', 4, 1, '#26302f'),
    trace('M72 76C73 66 76 58 70 44M88 52Q94 46 98 38', 1.2, 0.6, '#a3b6b8'),
  ),
  rock: thing(rockAt(60, 94, 1.15), rockAt(102, 102, 0.7)),
  cairn: thing([[0, 20], [-9, 15], [-17, 11], [-24, 7]].map(([up, half], step) => ellipse(74 + (step % 2) * 3, 94 + up!, half!, 6, '#3b4b4e') + ellipse(73 + (step % 2) * 3, 92 + up!, half! * 0.8, 3.4, '#91a3a6', 0.8)).join('')),
  peak: thing(peakAt(74, 98, 1.02)),
  pond: thing(ellipse(74, 88, 52, 22, '#16282c'), ellipse(74, 87, 47, 18, '#3f6270'), ellipse(84, 82, 22, 6, '#cfe0e6', 0.55), icon('lotus-flower', 52, 88, 17, '#d9b8c4')),
  reeds: thing(icon('high-grass', 56, 84, 46, '#54755f'), icon('high-grass', 92, 90, 40, '#41604e')),
  banner: thing(pole(70, 100, 74), path('M72 28q18 -6 32 2l-4 34l-8 -5l-6 9l-6 -8l-8 3Z', { fill: '#5d4a4a' }), trace('M72 28q18 -6 32 2', 1.2, 0.6, '#cfc3b4')),
  bones: thing(icon('ribcage', 66, 90, 34, '#a8b0a6'), icon('broken-arrow', 98, 96, 26, '#87938f')),
  torch: thing(shine(74, 66, 70, 52), box(72, 66, 4, 32, 1, { fill: '#2a1d18' }), fire(74, 58, 12)),
}; // prettier-ignore

// --- Fog

/** Wool by moonlight, from its lit top to its foot. */
const woolPaint = (name: string, light: string, middle: string, dark: string, top = 0.25) =>
  radial(
    name,
    [
      [0, light],
      [0.5, middle],
      [1, dark],
    ],
    [0.45, top, 0.75],
  );
const wool = `<defs>${woolPaint('wool', '#dfe8ea', '#aebdc2', '#74888f')}</defs>`;
const puffs = [
  [38, 62, 40, 27], [112, 62, 42, 28], [76, 44, 46, 30], [60, 80, 44, 25], [98, 82, 42, 24], [77, 90, 36, 21], [78, 64, 50, 32],
]; // prettier-ignore

const fog = {
  /** Lies under the wool, so that no ground shows through. Its round edge doesn't show either while the wool is thin. */
  'fog-base': draw(TILE.width + 20, TILE.height + 14, [
    diamond(84, 59, 3, '#8fa1a9'),
    ...[
      [84, 34, 58, 32],
      [84, 84, 58, 32],
      [42, 59, 41, 27],
      [126, 59, 41, 27],
    ].map(([x, y, rx, ry]) => ellipse(x!, y!, rx!, ry!, '#8fa1a9')),
  ]),
  fog: draw(152, 116, [
    wool,
    ...puffs.map(([x, y, rx, ry]) => ellipse(x! + 1, y! + 5, rx!, ry!, '#4d6068', 0.28)),
    ...puffs.map(([x, y, rx, ry]) => ellipse(x!, y!, rx!, ry!, 'url(#wool)')),
  ]),
};

/** Where the rings below change, in tenths of their width. Screens scale them so that this lies where they want it. */
const EDGE = 0.16;
const ring = (...stops: [number, string, number][]): Drawing =>
  draw(512, 512, `<defs>${radial('ring', stops)}</defs>${box(0, 0, 512, 512, 0, { fill: 'url(#ring)' })}`);

/** The colours of the sea of fog, from the outside to the land. */
const seaWool = [
  ['#7d929b', '#677d87', '#4f646e'],
  ['#9db0b8', '#7f949d', '#5c717b'],
  ['#c0ced3', '#98aab2', '#687d86'],
  ['#dfe8ea', '#aebdc2', '#74888f'],
] as const;

/** The sea of fog in a corner beyond the land. The other side's is its mirror image, and the northern ones are upside down. */
function beyond(isNorth: boolean): Drawing {
  const draws = randomFrom(11);
  const [width, height] = [684, 481];
  const down = isNorth ? -1 : 1;
  const paint = seaWool.map(([light, middle, dark], at) =>
    woolPaint(`sea${at}`, light, middle, dark, isNorth ? 0.75 : 0.25),
  );
  const puff = (x: number, y: number, size: number, light: number) =>
    ellipse(x, y + down * size * 0.16, size * 1.4, size * 0.9, '#3c4e57', 0.3) +
    ellipse(x, y, size * 1.4, size * 0.88, `url(#sea${light})`);
  // The further out, the darker. A puff is as large as one of the fog's over the land.
  const rows = Array.from({ length: 14 }, (_, row) =>
    Array.from({ length: 34 }, (_each, index) => {
      const x = ((index + (row % 2) / 2) / 33) * width * 1.05 - 20 + draws() * 12;
      return puff(x, (x / width) * height + 6 + row * 14 + draws() * 8, 10 + draws() * 6, Math.max(0, 3 - Math.floor(row / 3)));
    }).join(''),
  ); // prettier-ignore
  const sea = path(`M-40 -8L${width} ${height + 20}H-40Z`, { fill: '#566b75' });
  // What stands lower on the screen lies before the rest.
  return draw(width, height, [`<defs>${paint.join('')}</defs>`, sea, ...(isNorth ? rows.toReversed() : rows)]);
}

export default [
  picture('sprite/landscape/warBeyond', beyond(false), 1),
  picture('sprite/landscape/warBeyondNorth', beyond(true), 1),
  /** The ash of the nights before, outside the edge. */
  picture('sprite/landscape/warAsh', ring([0, '#14181a', 0], [EDGE - 0.02, '#14181a', 0], [EDGE + 0.01, '#1a1c1c', 0.62], [1, '#14181a', 0.72])),
  /** What falls tonight smoulders like paper. */
  picture('sprite/landscape/warEmbers', ring([0, '#ff8a3c', 0], [EDGE - 0.005, '#ff8a3c', 0], [EDGE, '#ffd08a', 0.7], [EDGE + 0.004, '#ff7a3c', 0.4], [EDGE + 0.02, '#b8462a', 0.16], [1, '#8a2e1c', 0.14])),
  atlas(
    'warLand',
    {
      ground: ground(),
      ...fog,
      ...Object.fromEntries(
        looks.flatMap((look, night) => [
          [`gate${night}`, place(glow, ...look, lantern(X - 16, Y - 36, 0.7), lantern(X + 16, Y - 36, 0.7))],
          [`gate${night}-free`, place(unlit, ...look, weeds)],
        ]),
      ),
      ruin,
      tower0: place(...tower(2), fire(X, Y - 92, 11)),
      tower1: place(...tower(3), fire(X, Y - 118, 12)),
      'flag-own': flag('#4f9a78'),
      'flag-enemy': flag('#b5483a'),
      ...scenery,
    },
    1,
  ),
]; // prettier-ignore
