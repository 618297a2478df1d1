import { KIND_PLACES, MAP_HEIGHT, MAP_WIDTH, slotPlaces } from '@/modes/mines/map/minePlaces';
import { range } from '../../numbers';
import { linear, mix, radial } from '../../art/draw/paints';
import { qualities } from '../../art/draw/palette';
import { box, circle, draw, element, ellipse, icon, path } from '../../art/draw/shapes';
import { randomFrom } from '../../art/random';
import { backdrop } from '../../art/scenes/screenArt';
import { atlas, picture } from '../../art/source';

const [ROCK, JADE, LIGHT, DARK] = ['#5a4634', '#2f7a6a', '#a8ffe0', '#0a1210'];
const WOOD = '#8a6440';
/** The crystals' colours by quality, from 1 to 8. */
const GEMS = [1, 2, 3, 4, 5, 6, 6, 7].map((quality, index) =>
  mix(index === 6 ? '#e2557f' : qualities[quality]!, LIGHT, 0.16),
);

/** One crystal that rises from (x, y) at an angle. */
function shard(x: number, y: number, width: number, height: number, angle: number, color: string): string {
  const half = width / 2;
  const shoulder = -height * 0.74;
  const facets = [
    path(`M${-half} 0L${-half * 0.86} ${shoulder}L${-half * 0.1} ${-height}L${-half * 0.1} 0Z`, { fill: mix(color, '#ffffff', 0.22) }),
    path(`M${-half * 0.1} 0V${-height}L${half * 0.86} ${shoulder}L${half} 0Z`, { fill: mix(color, DARK, 0.32) }),
    path(`M${half * 0.42} 0L${half * 0.36} ${shoulder * 1.08}L${half * 0.86} ${shoulder}L${half} 0Z`, { fill: mix(color, DARK, 0.52) }),
    path(`M${-half * 0.1} 0V${-height}L${-half * 0.86} ${shoulder}`, { fill: 'none', stroke: '#ffffff', 'stroke-width': 1.4, opacity: 0.75 }),
  ]; // prettier-ignore
  return element(
    'g',
    { transform: `translate(${x.toFixed(1)} ${y.toFixed(1)}) rotate(${angle.toFixed(1)})` },
    facets.join(''),
  );
}

/** A cluster of crystals, the tallest in the middle and in front. */
function crystals(seed: number, count: number, cx: number, ground: number, reach: number, color: string): string {
  const random = randomFrom(seed);
  const list = range(0, count).map((index) => {
    const side = count > 1 ? (index / (count - 1)) * 2 - 1 : 0;
    const height = reach * (1 - 0.55 * Math.abs(side)) * (0.84 + random() * 0.3);
    return { side, height, x: cx + side * reach * 0.62, width: reach * (0.2 + random() * 0.08) };
  });
  return list
    .sort((a, b) => Math.abs(b.side) - Math.abs(a.side))
    .map(({ side, height, x, width }) => shard(x, ground - 4 * (1 - Math.abs(side)), width, height, side * 34, color))
    .join('');
}

const rubble = (seed: number, cx: number, y: number, half: number) => {
  const random = randomFrom(seed);
  return range(0, 9)
    .map((index) => {
      const x = cx - half + (index / 8) * 2 * half;
      const [rx, ry] = [half * (0.16 + random() * 0.1), half * (0.09 + random() * 0.07)];
      return ellipse(x, y, rx, ry, mix(ROCK, DARK, 0.35 + random() * 0.3)) + ellipse(x, y - ry * 0.35, rx * 0.7, ry * 0.4, mix(ROCK, '#ffffff', 0.18), 0.5);
    })
    .join('');
}; // prettier-ignore

const beam = (x: number, y: number, width: number, height: number) =>
  box(x, y, width, height, 3, { fill: mix(WOOD, DARK, 0.3) }) +
  box(x, y, width, Math.min(height, width) * 0.32, 3, { fill: mix(WOOD, '#ffe2b0', 0.25) }) +
  box(x, y, width, height, 3, { fill: 'none', stroke: DARK, 'stroke-width': 2, opacity: 0.7 });

/** The timbered mouth of a kind, with its crystals inside. The deeper the kind, the more there are. */
function mouth(level: number): ReturnType<typeof draw> {
  const color = GEMS[Math.ceil(level / 2) - 1]!;
  return draw(230, 200, [
    `<defs>${radial('shine', [[0, color, 0.95], [0.55, color, 0.4], [1, DARK, 0]])}${linear('hole', [[0, mix(color, DARK, 0.72)], [1, DARK]])}</defs>`,
    path('M20 176Q10 90 46 50Q76 18 115 18Q154 18 184 50Q220 90 210 176Z', { fill: mix(ROCK, DARK, 0.42) }),
    path('M20 176Q10 90 46 50Q76 18 115 18Q154 18 184 50Q220 90 210 176', { fill: 'none', stroke: mix(ROCK, '#ffffff', 0.3), 'stroke-width': 2, opacity: 0.5 }),
    box(42, 52, 146, 124, 6, { fill: 'url(#hole)' }),
    ellipse(115, 128, 84, 66, 'url(#shine)'),
    crystals(level * 7, 3 + Math.ceil(level / 2), 115, 170, 54 + 2.6 * level, color),
    rubble(level * 3, 115, 174, 74),
    beam(34, 48, 16, 130),
    beam(180, 48, 16, 130),
    beam(24, 38, 182, 18),
    ...(level > 7 ? [beam(44, 22, 142, 14), ...[40, 115, 190].map((x) => circle(x, 47, 4.5, { fill: '#e3c98c' }))] : []),
    path('M92 200L102 176M138 200L128 176', { fill: 'none', stroke: '#9aa7a0', 'stroke-width': 3, opacity: 0.8 }),
    ...[184, 194].map((y) => box(115 - (y - 160) * 0.72, y, (y - 160) * 1.44, 3, 1, { fill: WOOD })),
  ]); // prettier-ignore
}

/** The vein of a slot. */
const vein = (seed: number, color: string, width: number, height: number, count: number) =>
  draw(width, height, [
    `<defs>${radial('shine', [[0, color, 0.8], [0.5, color, 0.28], [1, color, 0]])}</defs>`,
    ellipse(width / 2, height * 0.62, width * 0.5, height * 0.38, 'url(#shine)'),
    ellipse(width / 2, height * 0.86, width * 0.44, height * 0.1, DARK, 0.6),
    crystals(seed, count, width / 2, height * 0.87, height * 0.68, color),
    rubble(seed + 1, width / 2, height * 0.88, width * 0.36),
  ]); // prettier-ignore

/** A lamp on its hook. Its light tells who is there. */
const lamp = (light?: string) =>
  draw(60, 92, [
    ...(light ? [`<defs>${radial('halo', [[0, light, 0.95], [0.4, light, 0.35], [1, light, 0]])}</defs>`, circle(30, 58, 30, { fill: 'url(#halo)' })] : []),
    path('M8 92V14Q8 6 16 6H30V30', { fill: 'none', stroke: WOOD, 'stroke-width': 5 }),
    path('M22 44L26 32H34L38 44V72H22Z', { fill: light ? mix(light, '#ffffff', 0.5) : '#2b3733' }),
    box(19, 41, 22, 5, 2, { fill: '#b78f4c' }),
    box(19, 70, 22, 6, 2, { fill: '#b78f4c' }),
    path('M30 46V70', { fill: 'none', stroke: '#6b4a1c', 'stroke-width': 1.5, opacity: 0.6 }),
  ]); // prettier-ignore

/** A mark on the guards, for each attack that they have beaten off. */
const mark = (isLit: boolean) =>
  draw(30, 30, [
    circle(15, 15, 13.5, { fill: isLit ? '#5d1f1a' : '#1a2824' }),
    circle(15, 15, 13, { fill: 'none', stroke: isLit ? '#f0a08c' : '#4c6259', 'stroke-width': 1.5 }),
    path('M9 7L13 23M15 6L18 24M21 8L22 21', { fill: 'none', stroke: isLit ? '#ffb9a6' : '#3c5049', 'stroke-width': 2.4, 'stroke-linecap': 'round' }),
  ]); // prettier-ignore

const sign = (silhouette: string, color: string) =>
  draw(56, 56, [
    circle(28, 28, 26, { fill: mix(color, DARK, 0.62) }),
    circle(28, 28, 25, { fill: 'none', stroke: color, 'stroke-width': 2.5 }),
    icon(silhouette, 28, 28, 36, mix(color, '#ffffff', 0.55)),
  ]);

/** A board for a name, nailed to the rock. It stretches between its nails. */
const board = draw(96, 56, [
  `<defs>${linear('plank', [[0, '#4a3524'], [0.5, '#33241a'], [1, '#241913']])}</defs>`,
  box(0, 0, 96, 56, 7, { fill: DARK, opacity: 0.75 }),
  box(2, 2, 92, 52, 5, { fill: 'url(#plank)' }),
  box(2, 2, 92, 2, 1, { fill: mix(WOOD, '#ffe2b0', 0.3), opacity: 0.8 }),
  box(2, 2, 92, 52, 5, { fill: 'none', stroke: WOOD, 'stroke-width': 2 }),
  ...[10, 86].map((x) => circle(x, 28, 3, { fill: '#e3c98c' })),
], 20); // prettier-ignore

const fog = draw(330, 290, [
  `<defs>${radial('haze', [[0, '#9fb8ae', 0.92], [0.55, '#5f7a70', 0.72], [1, '#3c5049', 0]])}</defs>`,
  ...[[110, 110, 104, 74], [214, 104, 106, 78], [92, 186, 90, 66], [168, 168, 130, 96], [240, 190, 88, 68]].map(
    ([cx, cy, rx, ry]) => ellipse(cx!, cy!, rx!, ry!, 'url(#haze)'),
  ),
]); // prettier-ignore

// --- The maps

type Spot = { x: number; y: number };
const onPicture = ({ x, y }: Spot): Spot => ({ x, y: MAP_HEIGHT / 2 - y });

/** A gallery between two places, with rails on its floor. */
function gallery(from: Spot, to: Spot, bend: number, width: number): [hollow: string, rails: string] {
  const [dx, dy] = [to.x - from.x, to.y - from.y];
  const mid = { x: (from.x + to.x) / 2 - dy * bend, y: (from.y + to.y) / 2 + dx * bend };
  const d = `M${from.x} ${from.y}Q${mid.x} ${mid.y} ${to.x} ${to.y}`;
  const line = { fill: 'none', 'stroke-linecap': 'round' };
  const at = (t: number) => ({
    x: (1 - t) ** 2 * from.x + 2 * t * (1 - t) * mid.x + t ** 2 * to.x,
    y: (1 - t) ** 2 * from.y + 2 * t * (1 - t) * mid.y + t ** 2 * to.y,
  });
  const steps = Math.round(Math.hypot(dx, dy) / 17);
  const sleepers = range(1, steps).map((step) => {
    const [a, b] = [at((step - 0.5) / steps), at((step + 0.5) / steps)];
    const length = Math.hypot(b.x - a.x, b.y - a.y) || 1;
    const [nx, ny] = [(-(b.y - a.y) / length) * 15, ((b.x - a.x) / length) * 15];
    return `M${a.x - nx} ${a.y - ny}L${a.x + nx} ${a.y + ny}`;
  });
  return [
    path(d, { ...line, stroke: mix(ROCK, '#ffffff', 0.16), 'stroke-width': width + 8, opacity: 0.35 }) +
      path(d, { ...line, stroke: mix(ROCK, DARK, 0.66), 'stroke-width': width }),
    path(sleepers.join(''), { ...line, stroke: mix(WOOD, DARK, 0.3), 'stroke-width': 5 }) +
      path(d, { ...line, stroke: '#8d9a94', 'stroke-width': 19, opacity: 0.5 }) +
      path(d, { ...line, stroke: mix(ROCK, DARK, 0.66), 'stroke-width': 14 }) +
      path(sleepers.join(''), { ...line, stroke: mix(WOOD, DARK, 0.45), 'stroke-width': 4, opacity: 0.7 }),
  ];
}

/** A cut through the mountain: rock on the left, more and more jade towards the right. */
function mountain(name: string, seed: number, spots: readonly Spot[], roads: readonly [number, number][], hollow: number) {
  const random = randomFrom(seed);
  const places = spots.map(onPicture);
  const galleries = roads.map(([from, to]) => gallery(places[from]!, places[to]!, (random() - 0.5) * 0.5, 66));
  const cracks = range(0, 160).map(() => {
    const [x, y, size] = [random() * MAP_WIDTH, random() * MAP_HEIGHT, 26 + random() * 90];
    const share = x / MAP_WIDTH;
    const isJade = random() < 0.12 + share * 0.5;
    const points = range(0, 5).map((step) => `${(x + (step - 2) * size * 0.5).toFixed(0)} ${(y + (random() - 0.5) * size).toFixed(0)}`);
    return path(`M${points.join('L')}`, {
      fill: 'none',
      stroke: isJade ? mix(JADE, LIGHT, 0.45) : mix(ROCK, DARK, 0.72),
      'stroke-width': isJade ? 2 + random() * 3.5 : 3,
      opacity: isJade ? 0.34 + share * 0.4 : 0.6,
    });
  });
  const boulders = range(0, 80).map(() => {
    const [x, y, r] = [random() * MAP_WIDTH, random() * MAP_HEIGHT, 40 + random() * 110];
    const tone = mix(ROCK, JADE, Math.min(1, (x / MAP_WIDTH) * 1.1));
    return path(`M${x - r} ${y + r * 0.3}L${x - r * 0.5} ${y - r * 0.5}L${x + r * 0.4} ${y - r * 0.6}L${x + r} ${y}L${x + r * 0.5} ${y + r * 0.6}Z`, { fill: mix(tone, DARK, 0.26 + random() * 0.3), opacity: 0.6 });
  });
  const drawing = draw(MAP_WIDTH, MAP_HEIGHT, [
    `<defs>${linear('ground', [[0, mix(ROCK, DARK, 0.34)], [0.5, mix(mix(ROCK, JADE, 0.5), DARK, 0.36)], [1, mix(JADE, DARK, 0.3)]], [0, 0, 1, 0])}${radial('deep', [[0, LIGHT, 0.34], [0.5, JADE, 0.22], [1, JADE, 0]])}${radial('room', [[0, mix(ROCK, DARK, 0.5)], [0.8, mix(ROCK, DARK, 0.68)], [1, mix(ROCK, DARK, 0.7), 0]])}</defs>`,
    box(0, 0, MAP_WIDTH, MAP_HEIGHT, 0, { fill: 'url(#ground)' }),
    ...boulders,
    ...cracks,
    ellipse(MAP_WIDTH * 0.86, MAP_HEIGHT * 0.42, 620, 700, 'url(#deep)'),
    ...galleries.map(([cave]) => cave),
    ...places.map(({ x, y }) => ellipse(x, y + 8, hollow * 1.1, hollow * 0.86, 'url(#room)')),
    ...galleries.map(([, rails]) => rails),
  ]);
  return picture(`sprite/mines/${name}`, drawing, 0.65);
} // prettier-ignore

const kindRoads: [number, number][] = [[0, 1], [1, 2], [2, 3], [3, 4], [4, 5], [4, 6], [1, 7], [6, 7], [7, 8], [6, 9], [9, 8], [9, 10], [10, 11], [11, 12], [12, 13], [13, 14], [10, 13]]; // prettier-ignore
const slotRoads: [number, number][] = [[0, 1], [1, 2], [0, 3], [3, 4], [1, 10], [10, 6], [10, 5], [2, 5], [4, 7], [6, 8], [5, 9], [8, 9], [4, 6]]; // prettier-ignore

export default [
  backdrop('mines', { color: JADE, ground: ROCK, light: LIGHT, setting: 'shaft' }),
  mountain('map', 41, KIND_PLACES, kindRoads, 150),
  mountain('hall', 87, slotPlaces({ num: 11 }, true), slotRoads, 165),
  atlas('mines', {
    ...Object.fromEntries(range(1, 15).map((level) => [`kind-${level}`, mouth(level)])),
    ...Object.fromEntries(GEMS.map((color, index) => [`slot-${index + 1}`, vein(index * 5 + 3, color, 190, 160, 5)])),
    huge: vein(77, LIGHT, 330, 290, 11),
    'event-2': sign('crystal-growth', LIGHT),
    'event-3': sign('mining', '#e3c98c'),
    'event-4': sign('temple-gate', '#8fb4ff'),
    lamp: lamp(LIGHT),
    'lamp-own': lamp('#ffd27a'),
    'lamp-out': lamp(),
    mark: mark(false),
    'mark-on': mark(true),
    board,
    fog,
  }),
];
