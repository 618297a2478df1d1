// The compass's prices, limits and odds, which the screens and the realm share.
import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { eventRow } from '../worldRules';
import type { CompassRow, GridRow, LuckRow, TalentRecord, TalentRow, Wish } from './compassTypes';

type Id = number | undefined;

export const COMPASS_LINK = 2015;
/** The storage key of the chosen multiple. */
export const MULTIPLE_KEY = 'LPMAIN-CURNUM';

export const compassRow = (mapId: Id): CompassRow | undefined =>
  gxls.getter.getByIdAndName(EXlsName.MAP_COMPASS, mapId);
export const gridRow = (id: Id): GridRow | undefined => gxls.getter.getByIdAndName(EXlsName.COMPASS_GRID, id);
export const talentRow = (id: Id): TalentRow | undefined => gxls.getter.getByIdAndName(EXlsName.COMPASS_TALENT, id);
export const luckRow = (id: Id): LuckRow | undefined => gxls.getter.getByIdAndName(EXlsName.GLOBAL_BUFF, id);

export const talentsOfMap = (mapId: number): readonly TalentRow[] =>
  gxls.getter.getTempByIdAndName(EXlsName.TEMP_COMPASS_TALENT, mapId) ?? [];

export function spinCost(turns = 1): Goods {
  const [id, num] = compassRow(1)?.compassCost[0] ?? [0, 0];
  return [id, num * turns];
}

export const highestMultiple = (playerLv: number): number =>
  gxls.getter.getByIdAndName(EXlsName.BIG_LEVEL, 10 * Math.ceil(playerLv / 10))?.compassRate || 1;

export const bagCapacity = (): number => gxls.getter.getGlobalParamById('compassItemMax') ?? 0;

/** Energy returns for everybody at each whole multiple of `everyMs`. */
export const energyRecovery = () => ({
  everyMs: 1000 * (60 * (gxls.getter.getByIdAndName(EXlsName.CRONS, 'recoverJingLi')?.gap ?? 0) || 60),
  amount: gxls.getter.getGlobalParamById('jingLiRecover') ?? 0,
  limit: gxls.getter.getGlobalParamById('jingLiMax') ?? 0,
});

export const wishCost = (): Goods => gxls.getter.getGlobalParamById('compassWishCost')?.[0] ?? [0, 0];

export const wishLimits = () => ({
  free: gxls.getter.getGlobalParamById('compassWishFree') ?? 0,
  paid: gxls.getter.getGlobalParamById('compassWishLimit') ?? 0,
});

export function wishesLeft({ free = 0, buy = 0 }: Wish): { free: number; paid: number } {
  const limits = wishLimits();
  return { free: Math.max(0, limits.free - free), paid: Math.max(0, limits.paid - buy) };
}

export const levelOf = (talents: readonly TalentRecord[], id: number): number =>
  talents.find((talent) => talent.id === id)?.lv ?? 0;

/** The price of the level after `lv`. */
export function talentCost({ spend, spendAdd }: TalentRow, lv: number): Goods {
  const [id, num] = spend[0]!;
  return [id, num + spendAdd * lv];
}

/** A talent that has not been learned meets no prerequisite, not even one of level 0. */
export function meetsPrerequisite(talents: readonly TalentRecord[], talentPre: TalentRow['talentPre']): boolean {
  const [first] = talentPre ?? [];
  return !first || (levelOf(talents, first[0]) || -1) >= first[1];
}

export function goodsOfGrid(gridId: Id): Goods[] {
  const num = gridRow(gridId)?.num;
  return (typeof num === 'number' && gxls.getter.getRewardById(num)) || [];
}

/** The EVENT_BASE ids that a grid can place in an area. */
export function eventsOfGrid(gridId: Id, areaId: number): number[] {
  const num = gridRow(gridId)?.num;
  return Array.isArray(num) ? num.filter(([, area]) => !area || area === areaId).map(([id]) => id) : [];
}

/** `type` is 1 for the goods of an event and 0 for those of an ordinary turn. */
export interface PreviewEntry {
  id: number;
  type: 0 | 1;
}

/**
 * Lists a cell's possible rewards: first the goods of its events, then its ordinary ones, each by descending quality.
 */
export function previewOfCell(mapId: number, areaId: number, cell: number): PreviewEntry[] {
  const row = compassRow(mapId);
  const qualityOf = (id: number) => gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id)?.quality ?? 0;
  const entries = (goods: Goods[], type: 0 | 1) =>
    [...new Set(goods.map(([id]) => id))].sort((a, b) => qualityOf(b) - qualityOf(a)).map((id) => ({ id, type }));
  const events = eventsOfGrid(row?.luckyRewards[cell - 1]?.[0], areaId);
  const eventGoods = events.flatMap((id) => gxls.getter.getRewardById(eventRow(id)?.para ?? 0) ?? []);
  return [...entries(eventGoods, 1), ...entries(goodsOfGrid(row?.rewards[cell - 1]?.[0]), 0)];
}
