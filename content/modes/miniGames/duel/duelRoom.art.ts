import { linear } from '../../../art/draw/paints';
import { box, diamond, draw, notched } from '../../../art/draw/shapes';
import { backdrop, emblem } from '../../../art/scenes/screenArt';
import { atlas, picture } from '../../../art/source';

const GOLD = '#b78f4c';
const CELLS = [0, 1, 2].flatMap((row) => [0, 1, 2].map((column) => [15 + 149 * column, 17 + 191 * row] as const));

const wood = `<defs>${linear('wood', [
  [0, '#6b3d28'],
  [0.5, '#4c2a1d'],
  [1, '#351c14'],
])}</defs>`;
const hollow = { fill: '#1c100c', stroke: GOLD, 'stroke-width': 1.2 };

/** A tray of the table's wood, which stretches between its corners, and its inlay for a card. */
const tray = draw(120, 120, [
  wood,
  box(0, 0, 120, 120, 22, { fill: '#1a0f0b' }),
  box(4, 4, 112, 112, 18, { fill: 'url(#wood)' }),
  box(8, 8, 104, 104, 15, { fill: 'none', stroke: GOLD, 'stroke-width': 2 }),
  notched(16, 16, 88, 88, 10, { ...hollow, 'fill-opacity': 0.72, 'stroke-opacity': 0.5 }),
], 40); // prettier-ignore
const inlay = draw(130, 170, [
  notched(1, 1, 128, 168, 12, { ...hollow, 'fill-opacity': 0.8, 'stroke-opacity': 0.8 }),
  diamond(65, 85, 10, { fill: GOLD, opacity: 0.5 }),
]);

/** The table top, with an inlay for each card. */
const table = draw(474, 610, [
  wood,
  box(0, 0, 474, 610, 26, { fill: '#1a0f0b' }),
  box(5, 5, 464, 600, 22, { fill: 'url(#wood)' }),
  ...Array.from({ length: 14 }, (_, at) => box(8, 22 + at * 42, 458, 1.5, 0, { fill: '#1a0f0b', opacity: 0.35 })),
  box(9, 9, 456, 592, 19, { fill: 'none', stroke: GOLD, 'stroke-width': 2 }),
  ...CELLS.map(([x, y]) => notched(x, y, 146, 194 - 8, 12, { ...hollow, 'fill-opacity': 0.55, 'stroke-opacity': 0.6 })),
  ...CELLS.map(([x, y]) => diamond(x + 73, y + 93, 9, { fill: GOLD, opacity: 0.35 })),
]); // prettier-ignore

export default [
  backdrop('duelRoom', { color: '#3f6a7a', ground: '#6a3a2f', light: '#ffe6c0', setting: 'hall' }),
  emblem('duelWon', 'laurel-crown.gold'),
  emblem('duelLost', 'card-discard.azure'),
  picture('sprite/duel/table', table, 1.5),
  atlas('duelTrays', { tray, inlay }),
];
