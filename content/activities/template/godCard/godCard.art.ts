import { linear, radial } from '../../../art/draw/paints';
import { draw, group, icon, path } from '../../../art/draw/shapes';
import { backdrop } from '../../../art/scenes/screenArt';
import { atlas } from '../../../art/source';

// The sleeping dragon is the path. His body meanders up the page, and every chapter is a bend. Two pictures lie over one
// another: the dark one, and one that glows, of which the screen shows as much as the player has climbed.

const WIDTH = 640;
const HEIGHT = 800;
/** The bends are this far apart, counted from the lower edge. */
const BEND = 130;
const SWING = 1.62;
/** Five, and the neck. */
const BENDS = 5.2;

interface Rib {
  x: number;
  y: number;
  /** Across the body. */
  nx: number;
  ny: number;
  radius: number;
  along: number;
}

/** The body from the tip of the tail to the neck: a meander, whose direction swings evenly along its length. */
function spine(): Rib[] {
  const steps = 900;
  const points: { x: number; y: number; angle: number }[] = [];
  let [x, y] = [0, 0];
  for (let step = 0; step <= steps; step++) {
    const angle = SWING * Math.cos((Math.PI * BENDS * step) / steps);
    points.push({ x, y, angle });
    x += Math.sin(angle);
    y += Math.cos(angle);
  }
  const perBend = points.at(-1)!.y / BENDS;
  const scale = BEND / perBend;
  const xs = points.map((point) => point.x);
  const middle = (Math.min(...xs) + Math.max(...xs)) / 2;
  return points.map((point, index) => {
    const along = index / steps;
    const swell = Math.min(1, along * 3.2) ** 0.7 * (1 - 0.32 * Math.max(0, along - 0.5) * 2);
    return {
      x: WIDTH / 2 + (point.x - middle) * scale,
      y: HEIGHT - 8 - point.y * scale,
      nx: Math.cos(point.angle),
      ny: Math.sin(point.angle),
      radius: 3 + 29 * swell,
      along,
    };
  });
}

const ribs = spine();
const dot = ({ x, y, nx, ny, radius }: Rib, side: number) =>
  `${(x + nx * radius * side).toFixed(1)} ${(y + ny * radius * side).toFixed(1)}`;
const every = (count: number) => ribs.filter((_, index) => index % count === 0);

const outline = (width: number) =>
  `M${every(6).map((rib) => dot(rib, width)).join('L')}L${every(6).toReversed().map((rib) => dot(rib, -width)).join('L')}Z`; // prettier-ignore

/** Plates across the back, each bulging towards the tail. */
const plates = every(9)
  .slice(4)
  .map((rib) => {
    const { x, y, nx, ny, radius } = rib;
    const [bx, by] = [x - ny * radius * 0.55, y + nx * radius * 0.55];
    return `M${dot(rib, 0.86)}Q${bx.toFixed(1)} ${by.toFixed(1)} ${dot(rib, -0.86)}`;
  })
  .join('');

/** Flames of the mane along one side. */
const mane = every(18)
  .slice(2)
  .map((rib, index) => {
    const { x, y, nx, ny, radius } = rib;
    const length = radius * (0.75 + 0.25 * (index % 2));
    const tip = `${(x + nx * (radius + length) + ny * 12).toFixed(1)} ${(y + ny * (radius + length) - nx * 12 + 12).toFixed(1)}`;
    const next = ribs[Math.min(ribs.length - 1, Math.round(rib.along * 900) + 11)]!;
    return `M${dot(rib, 0.9)}L${tip}L${dot(next, 0.9)}Z`;
  })
  .join('');

interface Look {
  body: [edge: string, middle: string];
  line: string;
  mane: string;
  head: string;
}

function dragon({ body: [edge, middle], line, mane: flames, head }: Look) {
  const { x, y } = ribs.at(-1)!;
  return draw(WIDTH, HEIGHT, [
    path(mane, { fill: flames }),
    path(outline(1), { fill: edge, stroke: line, 'stroke-width': 1.6 }),
    path(outline(0.55), { fill: middle, opacity: 0.55 }),
    path(plates, { fill: 'none', stroke: line, 'stroke-width': 1.8, 'stroke-linecap': 'round' }),
    group({ transform: `translate(${(x - 46).toFixed(1)} ${(y - 30).toFixed(1)}) scale(-1 1)` }, icon('spiked-dragon-head', 0, 0, 176, head)),
  ]); // prettier-ignore
}

// --- Lamps along the way

const METAL = linear('metal', [[0, '#f2d79a'], [0.5, '#b8894a'], [1, '#5a3a1c']]); // prettier-ignore

/** A stone lamp of a chapter: burning, waiting or closed. */
const lamp = (state: 'on' | 'off' | 'shut') => {
  const glass = {
    on: radial('glass', [[0, '#fffbe0'], [0.5, '#ffc45a'], [1, '#c2501e']], [0.5, 0.6, 0.6]),
    off: radial('glass', [[0, '#5b4a52'], [1, '#2a1f2c']]),
    shut: radial('glass', [[0, '#3b4450'], [1, '#1b222c']]),
  }[state]; // prettier-ignore
  const rim = state === 'shut' ? '#5f6a74' : 'url(#metal)';
  return draw(112, 132, [
    `<defs>${METAL}${glass}</defs>`,
    path('M56 4Q64 12 64 18H48Q48 12 56 4ZM20 44Q34 18 56 18Q78 18 92 44L104 50Q84 56 56 56Q28 56 8 50Z', { fill: rim, stroke: '#1a100c', 'stroke-width': 1.4 }),
    path('M24 56H88L82 108H30Z', { fill: 'url(#glass)', stroke: '#1a100c', 'stroke-width': 1.4 }),
    path('M40 56L43 108M72 56L69 108', { fill: 'none', stroke: rim, 'stroke-width': 3 }),
    path('M22 106H90L98 126H14Z', { fill: rim, stroke: '#1a100c', 'stroke-width': 1.4 }),
  ]); // prettier-ignore
};

/** The small bowls of a chapter's fights. */
const bowl = (flame: '' | 'low' | 'high') =>
  draw(84, 92, [
    `<defs>${METAL}${radial('fire', [[0, '#fffbe0'], [0.45, '#ffc45a'], [1, '#d2481e']], [0.5, 0.75, 0.75])}</defs>`,
    flame === 'high' ? path('M42 2Q46 20 56 30Q68 46 58 60Q52 68 42 68Q32 68 26 60Q18 44 30 30Q32 38 36 40Q34 18 42 2Z', { fill: 'url(#fire)' }) : '',
    flame === 'low' ? path('M42 34Q50 46 50 56Q50 66 42 66Q34 66 34 56Q34 46 42 34Z', { fill: 'url(#fire)' }) : '',
    path('M10 60H74Q72 80 54 84V90H30V84Q12 80 10 60Z', { fill: flame ? 'url(#metal)' : '#4b5560', stroke: '#1a100c', 'stroke-width': 1.4 }),
  ]); // prettier-ignore

/** The sky, the ground and the light of each turn's element. */
const THEMES = [
  { color: '#3f7a66', ground: '#3a3a5a', light: '#e0ffd8' },
  { color: '#24506a', ground: '#4a2a3a', light: '#ffb87a' },
  { color: '#2f5a9a', ground: '#3a2f5a', light: '#d0ecff' },
  { color: '#7a6238', ground: '#2f4a4a', light: '#fff0b8' },
];

export default [
  ...THEMES.map((colours, index) => backdrop(`godCard${index + 1}`, { setting: 'peaks', ...colours })),
  atlas(
    'godCard',
    {
      dragon: dragon({ body: ['#262838', '#3b3c52'], line: '#75758e', mane: '#34303f', head: '#55566e' }),
      'dragon-lit': dragon({ body: ['#8a2f1c', '#e8863a'], line: '#ffdf9a', mane: '#d2602a', head: '#ffb45a' }),
      'lamp-on': lamp('on'),
      'lamp-off': lamp('off'),
      'lamp-shut': lamp('shut'),
      'bowl-high': bowl('high'),
      'bowl-low': bowl('low'),
      'bowl-cold': bowl(''),
    },
    1.25,
  ),
]; // prettier-ignore
