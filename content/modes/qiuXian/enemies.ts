import { EXlsName } from '@/config/xlsName';
import { monsterCards } from '../../monsters/monsters';
import { table } from '../../table';
import { id } from './define';

/** The number of each team, and its monsters as they stand: three in front, then three behind. The second one leads. */
const packs = [
  [101, 1003, 1016, 1004, 1006, 1009, 1001],
  [102, 1017, 1011, 1015, 1010, 1005, 1018],
  [103, 1013, 1014, 1004, 1012, 1007, 1002],
  [104, 1008, 1006, 1016, 1018, 1001, 1005],
  [105, 1015, 1013, 1003, 1002, 1010, 1009],
  [106, 1004, 1017, 1011, 1007, 1012, 1008],
  [107, 1016, 1009, 1014, 1001, 1018, 1006],
  [108, 1011, 1005, 1013, 1010, 1002, 1007],
];
/** Two lords for each floor. */
const lords = [
  [150, 1016, 2002, 1017, 1018, 1007, 1001],
  [151, 1004, 2003, 1008, 1006, 1005, 1002],
  [152, 1011, 2001, 1015, 1010, 1009, 1018],
  [153, 1013, 2004, 1014, 1012, 1002, 1007],
  [154, 1003, 2005, 1016, 1001, 1007, 1006],
  [155, 1017, 2006, 1011, 1005, 1010, 1012],
];

const teamOf = ([number, ...cards]: number[], isLord: boolean) => ({
  id: id(number!),
  // The realm fits each team to the player's level when a floor begins.
  lv: -1,
  star: 0,
  rate: 10_000,
  cards,
  bossId: cards[1]!,
  showId: monsterCards[cards[1]!]!,
  ...(isLord && { isBoss: 1 as const }),
});

const packRows = packs.map((team) => teamOf(team, false));
const lordRows = lords.map((team) => teamOf(team, true));

export const PACKS = packRows.map((row) => row.id);
export const lordsOf = (floor: number): number[] => lordRows.slice(2 * floor - 2, 2 * floor).map((row) => row.id);

export default table(EXlsName.MONSTER_TEAM, [...packRows, ...lordRows], {
  cards: EXlsName.GLOBAL_MONSTER,
  bossId: EXlsName.GLOBAL_MONSTER,
  showId: EXlsName.CARD_BASE,
});
