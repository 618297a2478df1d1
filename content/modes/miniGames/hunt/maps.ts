import { getIdByPos, SIDE } from '@/modes/miniGames/hunt/huntMap';
import type { HuntMapRow } from '@/modes/miniGames/hunt/huntTypes';
import { table } from '../../../table';

/**
 * The mazes: "#" is rock, "@" the entrance, "o" a box of wood, "j" one of jade, and "G" the place of the great box. A
 * closed box blocks its cell, so boxes stand in niches, where they are in nobody's way. Each begins with its number.
 */
const layouts: [number: number, ...lines: string[]][] = [
  // A corridor that winds inwards.
  [
    1,
    '............',
    '.####o####j.',
    '.#........#.',
    '.o.#j##o#.#.',
    '.#.#....#.o.',
    '.#.o.##.#.#.',
    '.#.#.#G...#.',
    '.o.#....#.#.',
    '.#.##o#j#.#.',
    '.#........j.',
    '.#.#o######.',
    '@...........',
  ],
  // Four courts around a closed one.
  [
    2,
    'o...#o.#...j',
    '....#..#....',
    '..o.#..#.o..',
    '....#..#....',
    '##.##..##.##',
    'o..........j',
    '#....##....#',
    '##.###G##.##',
    '....#...#...',
    '.j......#..o',
    '....o...j...',
    '@...#####..o',
  ],
  // A hall of pillars.
  [
    3,
    'j...o#....#o',
    '.#.#...#.#..',
    '.....#.....j',
    '#.#.o.#.#.#.',
    'o...#.......',
    '.#.#.#G#.#.j',
    '......#.....',
    '#.#.#...#.#.',
    'j.....#....o',
    '.#.#.#..#.#.',
    '.....o..#...',
    '@.#o..#....o',
  ],
  // Two halls, divided by a dry river.
  [
    4,
    'o..#j....#.o',
    '...#.....#..',
    '.o....##....',
    '...#.###.#.j',
    '####..#..###',
    '.j......o...',
    '.....##.....',
    '###.##G#.###',
    'o...#....#..',
    '..#....#...o',
    '.j#..o.#....',
    '@..........o',
  ],
  // Corridors like branches.
  [
    5,
    'o#j.#o#j.#.o',
    '.#..#.#..#..',
    '............',
    '.####.####.#',
    '.#o.#.#.j#.o',
    '.#......#...',
    '.##.#G#.##.#',
    '....###....o',
    '.##..#..##..',
    '.#o.....o#.#',
    '.#######.#.j',
    '@..........#',
  ],
  // Terraces above each other.
  [
    6,
    '@....#.....o',
    '.###.#.###..',
    '.#o#...#j#..',
    '.#.#####.#..',
    '......o.....',
    '####.....###',
    'jo..#.G#..oj',
    '....#.##....',
    '.##......##.',
    '.#j.##.#..#o',
    '.#..#o.#.#..',
    '.......#...o',
  ],
];

const FAR = SIDE - 1;

/** Each layout also comes mirrored, turned round, and both, so that the player has to find his way anew. */
const variants: ((x: number, y: number) => [x: number, y: number])[] = [
  (x, y) => [x, y],
  (x, y) => [y, x],
  (x, y) => [FAR - x, FAR - y],
  (x, y) => [FAR - y, FAR - x],
];

/** The ids of the first six layouts lie side by side for each variant. */
const mapId = (variant: number, layout: number) => (layout > 6 ? 100 * variant : 6 * variant) + layout;

function mapOf(layout: readonly string[], id: number, place: (typeof variants)[number]): HuntMapRow {
  const cellsWith = (sign: string) =>
    layout.flatMap((line, row) =>
      Array.from(line).flatMap((each, column) => (each === sign ? getIdByPos(...place(column, FAR - row)) : [])),
    );
  return {
    id,
    start: cellsWith('@')[0]!,
    shrine: cellsWith('G')[0]!,
    walls: cellsWith('#'),
    wood: cellsWith('o'),
    jade: cellsWith('j'),
  };
}

// Neighbours in the table have different layouts.
export default table(
  'dxxbMap',
  variants.flatMap((place, variant) =>
    layouts.map(([number, ...layout]) => mapOf(layout, mapId(variant, number), place)),
  ),
);
