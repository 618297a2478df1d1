import type { GoodsItem } from '@/config/accessors/goodsAccessor';
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';

/** Which cards one tap composes: from the fragments in their order, as many as there is room for. `num` counts cards. */
export function composePlan(fragments: readonly GoodsItem[], room: number): GoodsItem[] {
  let budget = Math.min(room, gxls.getter.getGlobalParamById('cardMixMax') ?? 10);
  return fragments.flatMap(({ id, num: owned }) => {
    const needed = gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id)?.effectSpend || 1;
    const num = Math.min(Math.floor(owned / needed), budget);
    if (num < 1) return [];
    budget -= num;
    return { id, num };
  });
}
