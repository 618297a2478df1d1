/** How fast cultivation grows. The screens and the realm both compute with these functions. */
import type { GrowthOptions } from '@/battle/attributes/growthOptions';
import { getXiuLianAdd, getXiuLianValue } from '@/battle/attributes/perks';
import { gxls } from '@/config/gxls';
import type { ItemRow } from '@/config/rows/items';
import { EXlsName } from '@/config/xlsName';
import { EResourceId } from '@/core/constants/goods';
import { EBagUseType } from '@/items/itemTypes';
import { EXiuLianAddType } from './cultivationCodes';

declare module '@/config/tables' {
  interface Tables {
    levelAddition: { id: EXiuLianAddType; link?: number; txtDesc: number };
  }
  interface GlobalParams {
    xiuWeiInterval: number;
  }
}

/** The growth data that bonuses are computed from. */
export type BonusSources = Pick<
  GrowthOptions,
  'jm' | 'roleLv' | 'worldAvg' | 'xianShu' | 'lingBao' | 'npc' | 'recharge'
>;

export interface BonusItem {
  id: number;
  /** Where the bonus is raised; 0 for nowhere. */
  link: number;
  txtDesc: number;
  /** The bonus in parts of 10000, and a flat bonus per interval. */
  jc: number;
  jcAbs: number;
}

export interface CultivationBonus {
  allJc: number;
  allJcAbs: number;
  items: BonusItem[];
}

const WHOLE = 10000;
const DEFAULT_INTERVAL = 10;

const fieldsOfBonus: Partial<Record<EXiuLianAddType, (keyof BonusSources)[]>> = {
  [EXiuLianAddType.JM]: ['jm'],
  [EXiuLianAddType.WORLD_AVG]: ['roleLv', 'worldAvg'],
  [EXiuLianAddType.XIAN_SHU]: ['xianShu', 'lingBao'],
  [EXiuLianAddType.NPC]: ['npc'],
  [EXiuLianAddType.BATTLE_PASS]: ['recharge'],
};

export const levelRow = (lv: number) => gxls.getter.getByIdAndName(EXlsName.ACTOR_LEVEL, lv);

/** Seconds between two gains. */
export const intervalSeconds = (): number => gxls.getter.getGlobalParamById('xiuWeiInterval') || DEFAULT_INTERVAL;

/** The cultivation that the next level costs; 0 at the top level. */
export const needOf = (lv: number): number => levelRow(lv)?.levelSpend?.[0]?.[1] ?? 0;

export const baseGainOf = (lv: number): number => levelRow(lv)?.xiuWei ?? 0;

/** The share of a bar; a need of 0 is a full bar. */
export const shareOf = (held: number, need: number): number => (need > 0 ? Math.min(1, held / need) : 1);

export function bonusOf(sources: BonusSources): CultivationBonus {
  const { getter } = gxls;
  const items = Object.values(getter.getConfigByName(EXlsName.LEVEL_ADDITION) ?? {}).map(
    ({ id, link = 0, txtDesc }) => {
      const own: BonusSources = Object.fromEntries((fieldsOfBonus[id] ?? []).map((field) => [field, sources[field]]));
      return { id, link, txtDesc, jc: getXiuLianAdd(getter, own), jcAbs: getXiuLianValue(getter, own) };
    },
  );
  const sum = (field: 'jc' | 'jcAbs') => items.reduce((total, item) => total + item[field], 0);
  return { allJc: sum('jc'), allJcAbs: sum('jcAbs'), items };
}

type Sums = Pick<CultivationBonus, 'allJc' | 'allJcAbs'>;

/** Returns the cultivation credited in each interval, rounded down. */
export function gainPerInterval(lv: number, { allJc, allJcAbs }: Sums): number {
  const base = baseGainOf(lv);
  return base + Math.floor((base * allJc) / WHOLE) + allJcAbs;
}

/** The bonus per interval as the bonus displays show it, rounded to the nearest number. */
export const shownBonus = (lv: number, { allJc, allJcAbs }: Sums): number =>
  Math.round((baseGainOf(lv) * allJc) / WHOLE) + allJcAbs;

/** Seconds until the next level can be paid for; nothing if cultivation does not grow. */
export function secondsToNextLevel(lv: number, xiuWei: number, bonus: Sums): number | undefined {
  const missing = Math.max(0, needOf(lv) - xiuWei);
  const gain = gainPerInterval(lv, bonus);
  if (!missing) return 0;
  return gain > 0 ? Math.ceil(missing / gain) * intervalSeconds() : undefined;
}

/** The cultivation that one pill gives; 0 for any other item. Talents add `bonus` parts of 10000 to the daily pills. */
export function pillGain(
  { effect, effectPara }: Pick<ItemRow, 'effect' | 'effectPara'>,
  lv: number,
  bonus = 0,
): number {
  if (effect === EBagUseType.PAY_XIU_WEI_DAN) return Math.floor((Number(effectPara ?? 0) / 10) * baseGainOf(lv));
  const [id, num = 0] = Array.isArray(effectPara) ? (effectPara[0] ?? []) : [];
  return effect === EBagUseType.XIU_LIAN && id === EResourceId.XIU_WEI ? num + Math.floor((num * bonus) / WHOLE) : 0;
}
