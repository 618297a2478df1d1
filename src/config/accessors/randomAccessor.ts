import { getRandomWeight } from '@/core/math/random';
import { registerAccessor, TableAccessor } from '../accessor';
import type { Goods } from '../tables';

export interface WeightedGoods {
  id: number;
  num: number;
  weight: number;
  ext?: number;
}

/** Weighted random draws for the client's own use. Rewards are always drawn by the server. */
export class Random extends TableAccessor {
  getRandomGoodsItemsByWeight(goods: readonly Goods[], count = 1): WeightedGoods[] {
    return getRandomWeight(goods.map(candidate), count);
  }

  getRandomItemsByWeight(goods: readonly Goods[], count = 1): [id: number, num: number][] {
    return this.getRandomGoodsItemsByWeight(goods, count).map(({ id, num }) => [id, num]);
  }

  getRandomItemsByRewardId(id: number): [id: number, num: number] | undefined {
    return this.getRandomItemsByWeight(this.xlsMethod.getRewardById(id) ?? [])[0];
  }
}

/** Entries are [id, weight] or [id, count, weight, extra]. */
function candidate([id, second, weight, ext]: Goods): WeightedGoods {
  return weight ? { id, num: second, weight, ext } : { id, num: 1, weight: second };
}

registerAccessor('Random', Random);

declare module '../accessor' {
  interface Accessors extends Random {}
}
