import type { PerkOptions } from '@/battle/attributes/growthOptions';
import { getCampTowerSaoDangFreeAdd } from '@/battle/attributes/perks';
import { ECampTowerType, EFightSubType } from '@/battle/sim/kinds/fightTypes';
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import type { PriceList } from '@/items/prices';
import type { TowerRow } from '../trialRows';
import { NORMALCAMP, SLMJCAMPTYPES, type TowerRecord } from '../trialTypes';

const weekdayParams = {
  [ECampTowerType.WIND]: 'campTowerType3',
  [ECampTowerType.FIRE]: 'campTowerType4',
  [ECampTowerType.WATER]: 'campTowerType5',
  [ECampTowerType.SOIL]: 'campTowerType6',
} as const;

/** Floor n is at index n − 1. */
export const floorsOf = (camp: ECampTowerType): TowerRow[] =>
  gxls.getter.getTempByIdAndName(EXlsName.TEMP_CAMP_TOWER, camp) ?? [];

/** The `subType` of a tower's stage tasks. */
export const stageGroupOf = (camp: ECampTowerType): number => SLMJCAMPTYPES.indexOf(camp) + 2;

/** The days on which a spirit tower opens, from Monday 1 to Sunday 7. */
export function weekdaysOf(camp: ECampTowerType): number[] {
  const names: Partial<Record<ECampTowerType, (typeof weekdayParams)[keyof typeof weekdayParams]>> = weekdayParams;
  const flags = names[camp] ? gxls.getter.xlxItem2Array(gxls.getter.getGlobalParamById(names[camp])) : [];
  return flags.flatMap((flag, index) => (flag ? index + 1 : []));
}

export const isTowerOpen = ({ startTs, endTs = 0 }: TowerRecord, now: number): boolean =>
  !startTs || (startTs <= now && now <= endTs);

/** The spirit towers grow with the days that the server has been open. */
export function unlockedFloors(camp: ECampTowerType, openDay: number): number {
  const perDay = camp === NORMALCAMP ? Infinity : (gxls.getter.getGlobalParamById('campTowerLimit') ?? Infinity);
  return Math.min(floorsOf(camp).length, perDay * openDay);
}

/** Returns the reason why the player can't fight a tower's next floor, if there is one. */
export function obstacleOf(camp: ECampTowerType, tower: TowerRecord, now: number, openDay: number) {
  const { maxFloor = 1 } = tower;
  if (maxFloor > floorsOf(camp).length) return 'top';
  if (!isTowerOpen(tower, now)) return 'closed';
  return maxFloor > unlockedFloors(camp, openDay) ? 'limit' : undefined;
}

export function campBuffOf(camp: ECampTowerType): { skill: number; textIndex: number } | undefined {
  const entry = gxls.getter.getGlobalParamById('campTowerBuff')?.find(([each]) => each === camp);
  return entry && { skill: entry[1], textIndex: entry[2] };
}

export const freeSweeps = (perks: PerkOptions): number =>
  (gxls.getter.getGlobalParamById('campTowerFree') ?? 0) + getCampTowerSaoDangFreeAdd(gxls.getter, perks);

export const sweepsLeft = ({ buy = 0, saoDangNum = 0 }: TowerRecord, perks: PerkOptions): number =>
  Math.max(0, freeSweeps(perks) + buy - saoDangNum);

export const sweepPrices: PriceList = (bought) => {
  const prices = gxls.getter.getGlobalParamById('campTowerSpends') ?? [];
  return prices.slice(0, bought + 1).slice(-1);
};

/** The battle sub-types of the spirit towers are numbered in the order of their camps. */
export const spiritSubTypeOf = (camp: ECampTowerType): EFightSubType =>
  EFightSubType.SI_LING_FENG + SLMJCAMPTYPES.indexOf(camp);
