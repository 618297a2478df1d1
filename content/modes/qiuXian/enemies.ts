import { EXlsName } from '@/config/xlsName';
import { monsterCards } from '../../monsters/monsters';
import { table } from '../../table';
import { id } from './define';

/** Teams as they stand: three in front, then three behind. The second one leads. */
const packs = [
  [1003, 1016, 1004, 1006, 1009, 1001],
  [1017, 1011, 1015, 1010, 1005, 1018],
  [1013, 1014, 1004, 1012, 1007, 1002],
  [1008, 1006, 1016, 1018, 1001, 1005],
  [1015, 1013, 1003, 1002, 1010, 1009],
  [1004, 1017, 1011, 1007, 1012, 1008],
  [1016, 1009, 1014, 1001, 1018, 1006],
  [1011, 1005, 1013, 1010, 1002, 1007],
];
/** Two lords for each floor. */
const lords = [
  [1016, 2002, 1017, 1018, 1007, 1001],
  [1004, 2003, 1008, 1006, 1005, 1002],
  [1011, 2001, 1015, 1010, 1009, 1018],
  [1013, 2004, 1014, 1012, 1002, 1007],
  [1003, 2005, 1016, 1001, 1007, 1006],
  [1017, 2006, 1011, 1005, 1010, 1012],
];

const teamOf = (cards: number[], index: number, isLord: boolean) => ({
  id: id((isLord ? 150 : 101) + index),
  // The realm fits each team to the player's level when a floor begins.
  lv: -1,
  star: 0,
  rate: 10_000,
  cards,
  bossId: cards[1]!,
  showId: monsterCards[cards[1]!]!,
  ...(isLord && { isBoss: 1 as const }),
});

const packRows = packs.map((cards, index) => teamOf(cards, index, false));
const lordRows = lords.map((cards, index) => teamOf(cards, index, true));

export const PACKS = packRows.map((row) => row.id);
export const lordsOf = (floor: number): number[] => lordRows.slice(2 * floor - 2, 2 * floor).map((row) => row.id);

export default table(EXlsName.MONSTER_TEAM, [...packRows, ...lordRows], {
  cards: EXlsName.GLOBAL_MONSTER,
  bossId: EXlsName.GLOBAL_MONSTER,
  showId: EXlsName.CARD_BASE,
});
