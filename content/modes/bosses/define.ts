import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { type TableSource, table } from '../../table';
import { id as trialId } from '../trials/define';

/** The boss events take the ids from 70000 to 79999 of the trials' block. */
export const id = (offset: number): number => trialId(70_000 + offset);

/** Nobody is meant to fell these bosses: the damage is the score. Their blows end a fight after some rounds. */
const ENDLESS: [number, number][] = [[1, 16_000], [2, 20_000_000]]; // prettier-ignore

/** A boss that stands alone and follows the player's level. Monster and team share the id. */
export const loneBoss = (bossId: number, card: number, name: string): TableSource[] => [
  table(EXlsName.GLOBAL_MONSTER, [{ id: bossId, card, txtmonster: bossId, attr: ENDLESS }], {
    card: EXlsName.CARD_BASE,
  }),
  table(EXlsName.TXT_MONSTER, [{ id: bossId, name }]),
  table(EXlsName.MONSTER_TEAM, [
    { id: bossId, lv: -1, star: 0, rate: 10000, cards: [0, bossId, 0, 0, 0, 0], bossId, isBoss: 1 },
  ]),
];

const LAST_RANKS = [1, 2, 3, 10, 20, 50, 9999];

/** Rank bands whose rewards take the ids from `firstId` on. `goodsOf` gets a weight from 10 for the winner down to 2. */
export const rankBands = (firstId: number, goodsOf: (weight: number) => Goods[]) =>
  LAST_RANKS.map((rankMax, index) => ({
    rankMin: (LAST_RANKS[index - 1] ?? 0) + 1,
    rankMax,
    reward: firstId + index,
    goods: goodsOf([10, 8, 7, 5, 4, 3, 2][index]!),
  }));

export const rewardRows = (list: readonly { reward: number; goods: Goods[] }[]): TableSource =>
  table(
    EXlsName.GLOBAL_REWARD,
    list.map(({ reward, goods }) => ({ id: reward, reward: goods })),
    { reward: EXlsName.GLOBAL_ITEM },
  );

export const parameterRows = <Params extends object>(values: Params) =>
  Object.entries(values).map(([key, content]) => ({ id: key as keyof Params & string, content }));
