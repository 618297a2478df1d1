/** When living soil can be refined and what that costs, by the quality of its item. */
import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import type { XiRangEntry } from '../gear/gearTypes';

declare module '@/config/tables' {
  interface GlobalParams {
    xiRangRemouldOpen: [quality: number, devourLv: number][];
    xiRangRemould: [quality: number, item: number, num: number][];
    xiRangRemouldLock: [quality: number, item: number, num: number][];
  }
}

function ruleOf<Rule extends number[]>(rules: readonly Rule[] | undefined, { id }: XiRangEntry): Rule | undefined {
  const quality = gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id)?.quality;
  return rules?.find(([each]) => each === quality);
}

const openLevelOf = (xiRang: XiRangEntry) => ruleOf(gxls.getter.getGlobalParamById('xiRangRemouldOpen'), xiRang)?.[1];

function priceOf(key: 'xiRangRemould' | 'xiRangRemouldLock', xiRang: XiRangEntry): Goods | [] {
  const rule = ruleOf(gxls.getter.getGlobalParamById(key), xiRang);
  return rule ? [rule[1], rule[2]] : [];
}

export const xiRangUnLockXiLian = (xiRang: XiRangEntry): boolean =>
  (xiRang.devourLv ?? 0) >= (openLevelOf(xiRang) ?? Infinity);

/** The devour level at which refining opens; 0 for soil that can't be refined. */
export const xiRangGetOpenTime = (xiRang: XiRangEntry): number => openLevelOf(xiRang) ?? 0;

export const xiRangGetXiLianSpends = (xiRang: XiRangEntry) => priceOf('xiRangRemould', xiRang);

/** The price of locking one line while refining. */
export const xiRangGetXiLianLockSpends = (xiRang: XiRangEntry) => priceOf('xiRangRemouldLock', xiRang);
