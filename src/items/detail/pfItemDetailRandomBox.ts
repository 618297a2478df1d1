/*
 * Shows the goods a box can give and writes under each its share of the total weight as a
 * percentage.
 */
import { EXlsName, gxls } from '@/game';
import { fill, UIBase } from '@/ui';
import type { GoodsRowView } from '../kit';

/** What a random box may give, and how likely each thing is. */
export class PfItemDetailRandomBox extends UIBase {
  goods!: GoodsRowView;

  override init({ id }: { id: number }): void {
    const { effectPara } = gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id) ?? {};
    const rewards = gxls.getter.getRewardById(Number(effectPara)) ?? [];
    // A reward's third value is its weight, or 1 if left out. Weights of 1, 1 and 2 give 25%, 25%
    // and 50%.
    const weights = rewards.map(([, , weight = 1]) => weight);
    const total = weights.reduce((sum, weight) => sum + weight, 0);
    this.goods.show(rewards);
    this.goods.cells.forEach((cell, index) => {
      // Number drops trailing zeros after the rounding: 25.00 becomes 25, while a third stays
      // 33.33.
      fill(cell, { chance: `${Number(((weights[index]! / total) * 100).toFixed(2))}%` });
    });
    this.node.height = this.goods.node.height + TITLE;
  }
}

/**
 * The caption's height, equal to the row's top in the prefab.
 */
const TITLE = 44;
