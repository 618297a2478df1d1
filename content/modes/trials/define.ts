import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EResourceId } from '@/core/constants/goods';
import { idsOf } from '../../ids';
import { table, type TableSource } from '../../table';

export const id = idsOf('trials');

const amountOf =
  (item: number) =>
  (num: number): Goods => [item, Math.round(num)];

export const stones = amountOf(EResourceId.XIAN_SHI);
export const jade = amountOf(EResourceId.XIAN_YU);
export const energy = amountOf(EResourceId.LING_QI);
export const cores = amountOf(3001);
export const thresholdStones = amountOf(3002);
export const starSouls = amountOf(3003);
export const darkIron = amountOf(3101);
export const lanterns = amountOf(1101);
export const deepLamps = amountOf(1102);

/** GLOBAL_REWARD rows, from pairs of an id and its goods. */
export const rewards = (list: readonly (readonly [id: number, goods: Goods[]])[]): TableSource =>
  table(
    EXlsName.GLOBAL_REWARD,
    list.map(([rewardId, reward]) => ({ id: rewardId, reward })),
    { reward: EXlsName.GLOBAL_ITEM },
  );

/** The references of every table of floors. Their enemies are steps of the shared road of monster teams. */
export const floorReferences = { monsterTeam: EXlsName.MONSTER_TEAM, reward: EXlsName.GLOBAL_REWARD };
