import type { MonsterRow } from '@/config/rows/monsters';
import { EXlsName } from '@/config/xlsName';
import { table, type TableSource } from '../../table';
import type { Foe } from './tale';

type Factors = NonNullable<MonsterRow['attr']>;

/** The common monsters that follow a leader in each world. */
const FOLLOWERS = [
  [1001, 1004, 1007, 1018, 1006],
  [1003, 1010, 1015, 1009, 1011],
  [1012, 1008, 1013, 1002, 1014],
];
/** The leader stands in the middle of the front row. */
const PLACES = [1, 4, 0, 2, 3, 5];
/** A boss has twice the health of its kind. */
const BOSS: Factors = [[2, 20000]];
/** The leaders of the first chapter fall quickly, so they hit three times as hard to be felt at all. */
const FIRST_CHAPTER: Factors = [[1, 30000]];

interface Strength {
  worldId: number;
  level: number;
  isBoss?: boolean;
}

/** The share of a card's attributes that a monster has, of 10000. It starts low, so that the first battles are short. */
const rateAt = (level: number) => Math.min(1800 + 1100 * level, 7000 + 200 * level, 9500);

/** A monster with its followers. Early teams are small and weak, so that a player's first three cards can beat them. */
export function foeTeam(id: number, [name, card]: Foe, { worldId, level, isBoss }: Strength): TableSource[] {
  const members = [id, ...FOLLOWERS[worldId - 1]!].slice(0, Math.min(2 + Math.floor(level / 5), PLACES.length));
  const cards = PLACES.map((_, place) => members[PLACES.indexOf(place)] ?? 0);
  const attr = [...(isBoss ? BOSS : []), ...(level === 1 ? FIRST_CHAPTER : [])];
  const strength = { lv: level, star: 2 + Math.floor(level / 12), rate: rateAt(level) };
  return [
    table(EXlsName.GLOBAL_MONSTER, [{ id, card, txtmonster: id, ...(attr.length > 0 && { attr }) }], {
      card: EXlsName.CARD_BASE,
    }),
    table(EXlsName.TXT_MONSTER, [{ id, name }]),
    table(EXlsName.MONSTER_TEAM, [{ id, ...strength, cards, bossId: id, ...(isBoss && { isBoss: 1 as const }) }], {
      cards: EXlsName.GLOBAL_MONSTER,
    }),
  ];
}
