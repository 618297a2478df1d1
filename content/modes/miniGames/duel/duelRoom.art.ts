import { linear } from '../../../art/draw/paints';
import { box, diamond, draw, notched } from '../../../art/draw/shapes';
import { backdrop, emblem } from '../../../art/scenes/screenArt';
import { picture } from '../../../art/source';

const GOLD = '#b78f4c';
const CELLS = [0, 1, 2].flatMap((row) => [0, 1, 2].map((column) => [15 + 149 * column, 17 + 191 * row] as const));

/** The table top, with an inlay for each card. */
const table = draw(474, 610, [
  `<defs>${linear('wood', [[0, '#6b3d28'], [0.5, '#4c2a1d'], [1, '#351c14']])}</defs>`,
  box(0, 0, 474, 610, 26, { fill: '#1a0f0b' }),
  box(5, 5, 464, 600, 22, { fill: 'url(#wood)' }),
  ...Array.from({ length: 14 }, (_, at) => box(8, 22 + at * 42, 458, 1.5, 0, { fill: '#1a0f0b', opacity: 0.35 })),
  box(9, 9, 456, 592, 19, { fill: 'none', stroke: GOLD, 'stroke-width': 2 }),
  ...CELLS.map(([x, y]) => notched(x, y, 146, 194 - 8, 12, { fill: '#1c100c', stroke: GOLD, 'stroke-width': 1.2, 'fill-opacity': 0.55, 'stroke-opacity': 0.6 })),
  ...CELLS.map(([x, y]) => diamond(x + 73, y + 93, 9, { fill: GOLD, opacity: 0.35 })),
]); // prettier-ignore

export default [
  backdrop('duelRoom', { color: '#3f6a7a', ground: '#6a3a2f', light: '#ffe6c0', setting: 'hall' }),
  emblem('duelWon', 'laurel-crown.gold'),
  emblem('duelLost', 'card-discard.azure'),
  picture('sprite/duel/table', table, 1.5),
];
