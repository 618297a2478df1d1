import { linear, mix, radial } from '../../art/draw/paints';
import { box, draw, element, path } from '../../art/draw/shapes';
import { backdrop, emblem } from '../../art/scenes/screenArt';
import { picture } from '../../art/source';

const oval = (cx: number, cy: number, rx: number, ry: number, paint: Record<string, string | number>) =>
  element('ellipse', { cx, cy, rx, ry, ...paint });

/** A ledge of rock. Its top catches the candlelight, and stalactites hang below. */
const ledge = draw(200, 120, [
  `<defs>${linear('top', [[0, '#8d6a43'], [1, '#c79a5f']])}${linear('rock', [[0, '#6b4a2c'], [0.5, '#38261a'], [1, '#1c130e']])}</defs>`,
  path('M6 34L20 62L36 58L48 96L62 66L84 72L100 118L114 74L134 68L150 92L162 58L182 60L194 34Z', { fill: 'url(#rock)' }),
  path('M48 96L54 50M100 118L98 56M150 92L146 50', { fill: 'none', stroke: '#120c08', 'stroke-width': 2, opacity: 0.5 }),
  oval(100, 32, 95, 23, { fill: 'url(#top)', stroke: '#e9c98c', 'stroke-width': 1.5 }),
  oval(92, 28, 60, 10, { fill: '#f3d79c', opacity: 0.22 }),
]); // prettier-ignore

/** The round stone before a way out. */
const altar = draw(200, 120, [
  `<defs>${linear('top', [[0, '#7d6248'], [1, '#b08a5c']])}${linear('side', [[0, '#5f4630'], [1, '#1c130e']])}</defs>`,
  path('M4 34V58Q100 116 196 58V34Z', { fill: 'url(#side)' }),
  path('M4 46Q100 104 196 46', { fill: 'none', stroke: '#b78f4c', 'stroke-width': 2, opacity: 0.6 }),
  oval(100, 34, 96, 28, { fill: 'url(#top)', stroke: '#e9c98c', 'stroke-width': 2 }),
  oval(100, 34, 74, 20, { fill: 'none', stroke: '#e3c98c', 'stroke-width': 1.5, opacity: 0.7 }),
  oval(100, 34, 44, 11, { fill: 'none', stroke: '#e3c98c', 'stroke-width': 1.5, opacity: 0.5 }),
]); // prettier-ignore

/** Stepping stones from one place to the next row: aslant, and straight up. */
const stones = (across: number) =>
  draw(130, 100, [0.1, 0.36, 0.62, 0.88].flatMap((way) => {
    const [x, y] = [65 + across * (way - 0.5), 100 - 100 * way];
    return [
      oval(x, y + 3, 13 - 3 * way, 6 - way, { fill: '#140d09', opacity: 0.8 }),
      oval(x, y, 13 - 3 * way, 5.5 - way, { fill: '#d6ab6c' }),
    ];
  })); // prettier-ignore

const candleHolder = draw(64, 30, [
  path('M10 10Q32 30 54 10L48 22Q32 32 16 22Z', { fill: '#8a6a35' }),
  oval(32, 10, 25, 7, { fill: '#e3c98c' }),
  oval(32, 10, 18, 4.5, { fill: '#8a6a35' }),
]);
const wax = draw(26, 70, [
  `<defs>${linear('wax', [[0, '#fff6dc'], [0.3, '#f0dcae'], [1, '#b9935c']])}</defs>`,
  box(2, 0, 22, 70, 5, { fill: 'url(#wax)' }),
  path('M2 6Q7 26 8 8Q14 20 16 6', { fill: '#fffaf0', opacity: 0.8 }),
], [16, 4, 6, 4]); // prettier-ignore
const flame = draw(40, 60, [
  `<defs>${radial('heart', [[0, '#ffffff'], [0.4, '#ffe79a'], [1, '#ff9a3a']], [0.5, 0.72, 0.6])}</defs>`,
  path('M20 2C30 20 36 32 32 46C29 56 25 59 20 59C15 59 11 56 8 46C4 32 14 22 20 2Z', { fill: 'url(#heart)' }),
]); // prettier-ignore

/** What the candle doesn't reach. The picture is stretched over the map, with its hole above the player. */
const darkness = draw(300, 300, [
  `<defs>${radial('dark', [[0, '#0c0705', 0], [0.2, '#0c0705', 0.05], [0.55, '#0c0705', 0.62], [1, '#0c0705', 0.82]])}</defs>`,
  box(0, 0, 300, 300, 0, { fill: 'url(#dark)' }),
]); // prettier-ignore

/** As many flames as the floor's number, red on the hard way. */
const lamp = (floor: number, color: string) =>
  draw(96, 48, [
    path('M6 34Q48 56 90 34L84 44Q48 58 12 44Z', { fill: mix(color, '#20140c', 0.35) }),
    ...Array.from({ length: floor }, (_, index) => {
      const x = 48 + 24 * (index - (floor - 1) / 2);
      return path(`M${x} 4C${x + 9} 18 ${x + 10} 26 ${x + 7} 32Q${x} 40 ${x - 7} 32C${x - 10} 26 ${x - 8} 20 ${x} 4Z`, { fill: color });
    }),
  ]); // prettier-ignore

export default [
  backdrop('seekers', { color: '#8a5a34', light: '#ffe0a0', setting: 'cave' }),
  backdrop('seekersHard', { color: '#7c3226', light: '#ffb08a', setting: 'cave' }),
  emblem('trial-seekers', 'candlebright.gold'),
  picture('sprite/seekers/ledge', ledge, 1.5),
  picture('sprite/seekers/altar', altar, 1.5),
  picture('sprite/seekers/aslant', stones(86), 1.5),
  picture('sprite/seekers/straight', stones(0), 1.5),
  picture('sprite/seekers/holder', candleHolder, 1.5),
  picture('sprite/seekers/wax', wax, 1.5),
  picture('sprite/seekers/flame', flame, 1.5),
  picture('sprite/seekers/dark', darkness, 1),
  ...[1, 2, 3].flatMap((floor) => [
    picture(`sprite/seekers/floor${floor}`, lamp(floor, '#ffd884'), 1.5),
    picture(`sprite/seekers/hard${floor}`, lamp(floor, '#ff7a5a'), 1.5),
  ]),
];
