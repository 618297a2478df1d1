import { EXlsName, getTxt, goodsOf, gxls } from '@/game';
import { fill, part, UIBase } from '@/ui';
import { getItemNameByID } from '../../cells/itemLooks';
import type { GoodsRowView } from '../../kit';
import { boxOdds } from '../../previews/odds';

/** The room above the goods, for the box's description and the caption. */
const HEAD = 108;
/** More goods than fit into this height scroll, so that the buttons below them stay on the screen. */
const MOST_HEIGHT = 480;

/** Shows what a random box may give, and the chance of each item. */
export class PfItemDetailRandomBox extends UIBase {
  goods!: GoodsRowView;

  override init({ id }: { id: number }): void {
    const { effectPara, txtItem } = gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id) ?? {};
    const rewards = goodsOf(Number(effectPara));
    const odds = boxOdds(rewards);
    fill(this, { des: getTxt(EXlsName.TXT_ITEM, txtItem, 'desc') });
    this.goods.show(rewards);
    this.goods.cells.forEach((cell, index) => {
      fill(cell, { name: getItemNameByID(rewards[index]![0]), randomNum: odds[index]! });
    });
    const height = Math.min(this.goods.node.height, MOST_HEIGHT);
    part(this, 'window').height = height;
    this.goods.node.y = height / 2;
    this.node.height = height + HEAD;
  }
}
