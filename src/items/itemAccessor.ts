/*
 * Adds a smelting calculation to the config accessors, which reads the time and the products of
 * each item from its row.
 */
import { registerAccessor, TableAccessor } from '@/config/accessor';
import type { GoodsItem } from '@/config/accessors/goodsAccessor';
import { EXlsName } from '@/config/xlsName';

/** Computes the time and the products of smelting items. */
export class Item extends TableAccessor {
  /**
   * An item with a consume of 5 and a num of 3 adds 15 to the time, and its products are
   * multiplied by 3 before they are summed up by id.
   */
  getItemSmelt(items: readonly GoodsItem[]): { time: number; product: GoodsItem[]; smeltItems: GoodsItem[] } {
    const rowOf = ({ id }: GoodsItem) => this.xlsMethod.getByIdAndName(EXlsName.GLOBAL_ITEM, id);
    // Items without a row, or whose consume is missing or 0, drop out here. The non-null
    // assertions below rely on it.
    const smeltItems = items.filter((item) => rowOf(item)?.consume);
    return {
      time: smeltItems.reduce((sum, item) => sum + rowOf(item)!.consume! * item.num, 0),
      product: this.xlsMethod.accIdNumByXlsGoods(
        smeltItems.flatMap((item) => this.xlsMethod.arrayMultiplyByTimes(rowOf(item)!.acquire, item.num)),
      ),
      smeltItems,
    };
  }
}

registerAccessor('Item', Item);

/**
 * Gives the Accessors type the methods of Item; registerAccessor above supplies them at run time.
 */
declare module '@/config/accessor' {
  interface Accessors extends Item {}
}
