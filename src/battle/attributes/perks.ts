/*
 * Turns source classes into functions that answer one question each, such as how much faster
 * cultivation runs or how many extra tries a dungeon gets. A call builds the listed sources from
 * the table lookups and the caller's options, reads the same member from each and adds up the
 * answers. Nothing is kept between calls, so a result depends on the options passed in at that
 * moment, and a system left out of them is not counted.
 */
import type { Accessors } from '@/config/accessor';
import type { AttributeMap } from '@/config/accessors/attributeAccessor';
import { addBaseAttr } from '@/core/math/attributes';
import type { GrowthOptions } from './growthOptions';
import type { SourceClass } from './source';
import { Jm, WorldAvg, WorldNpc } from './sources/cultivation';
import { LingBao } from './sources/lingBao';
import { Recharge } from './sources/recharge';
import { Vip } from './sources/vip';
import { XianShu } from './sources/xianShu';
import { Xshd } from './sources/xshd';

/**
 * A perk is a bonus that another system queries: `getXiuLianAdd(gxls.getter, { jm, xianShu, … })`. To get one source's
 * share, pass only that source's fields.
 */
type Perk<Result> = (xls: Accessors, options: GrowthOptions) => Result;

/**
 * The name has to be a numeric member of each listed class, and the type parameter enforces this
 * at compile time. It follows the spelling in the class, which can differ from the exported
 * function's name.
 */
function sum<Name extends string>(name: Name, ...sources: SourceClass<Record<Name, number>>[]): Perk<number> {
  // Bonuses add up from 0 and do not multiply. A source without data must answer 0, as `Jm` does
  // with `?? 0`, because one undefined would turn the whole total into NaN.
  return (xls, options) => sources.reduce((total, Source) => total + new Source(xls, options)[name], 0);
}

/** Creates a perk that sums records of numbers, such as products by id. */
function sums<Name extends string>(
  name: Name,
  ...sources: SourceClass<Record<Name, AttributeMap>>[]
): Perk<AttributeMap> {
  // The total is a new record for each call, since `addBaseAttr` writes into its first argument
  // and a source's own record must not collect the others' values.
  return (xls, options) => {
    const total: AttributeMap = {};
    for (const Source of sources) addBaseAttr(total, new Source(xls, options)[name]);
    return total;
  };
}

// Cultivation
export const getXiuLianAdd = sum('xiuLian', XianShu, LingBao, Jm, WorldAvg, WorldNpc, Recharge);
export const getXiuLianValue = sum('xiuLianValue', XianShu, LingBao);
export const getXiuWeiDanAdd = sum('xiuWeiDanAdd', XianShu);
export const getXiuWeiDanNum = sum('xiuWeiDanNum', XianShu);

// God travel
export const getShenYouFreeNum = sum('shenYouFreeNum', Recharge, Xshd);
export const getShenYouBuyNum = sum('shenYouBuyNum', Recharge, Xshd);
export const getShenYouTimeAdd = sum('shenYouTime', Vip);
export const getShenYouRewardAdd = sums('shenYouProduct', XianShu, Vip);

// Dispatches
export const getDispatchDiscount = sum('dispatchDiscount', Xshd);
/**
 * A list cannot go through `sum` or `sums`. The spread gives the caller an array of its own to
 * sort or extend, though the entries in it are still shared.
 */
export const getDispatchCountQuality: Perk<{ count: number; quality: number }[]> = (xls, options) => [
  ...new Recharge(xls, options).dispatchCountQuality,
];

// Dungeons, events and towers
export const getHuanJingFreeCountAdd = sum('huanJinFreeCount', Xshd);
export const getHuanJingPayCountAdd = sum('huanJingPayCount', Vip, Xshd);
export const getYfykBuyNum = sum('yfykBuyNum', Recharge);
export const getYfykAdd = sum('yfykAdd', Recharge);
export const getDongTianFreeNum = sum('dongTianFreeNum', Recharge);
export const getLxysAdd = sum('lxysAdd', Vip);
export const getBuZhouShanRewardAdd = sum('buZhouShanRewardAdd', Recharge);
export const getDyzsRewardAdd = sum('dyzsRewardAdd', Recharge);
export const getCampTowerSaoDangFreeAdd = sum('campTowerSaoDangFreeAdd', Recharge);

// Shops and bags
export const getShopRefreshCountAdd = sums('shopRefreshCount', Vip);
export const getBagMaxNumAdd = sums('bagNumCount', Vip);
export const getStarPrayDiscount = sum('starPrayDiscount', Vip);

/** No source raises it yet. */
export const getFeatureAdd: Perk<number> = () => 0;
