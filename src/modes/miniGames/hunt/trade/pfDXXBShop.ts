import { convertNum, EXlsName, goodsOf, gui, gutil_char, gxls, hasEnoughSpends, sprintf_g } from '@/game';
import { type ETileListView, fill, part, TapPage, type TileNode } from '@/ui';
import type { Goods } from '@/config/tables';
import { getItemSpriteFrameById } from '@/items/cells/itemLooks';
import { showItemDetail } from '@/items/cells/showItemDetail';
import { ITEM_DETAIL_TYPE } from '@/items/itemTypes';
import { GoodsRowView } from '@/items/kit';
import { chongZhiMgr } from '@/recharge/chongZhiMgr';
import { ChongZhiEvent } from '@/recharge/rechargeProto';
import { priceText } from '@/recharge/rechargeUtils';
import { TimeTriggerEvent } from '@/shell/time/timeTriggerMgr';
import { DanXueXunBaoMgr } from '../danXueXunBaoMgr';
import { BOX_KEY, huntParam } from '../huntRules';
import { PfDXXBStyle, type StyleParams } from './pfDXXBStyle';

interface Pack {
  id: number;
  limit: number;
  price: readonly Goods[];
  money: number;
  reward: readonly Goods[];
  num: number;
  iconIdx: number;
}

/** Packs with keys, for amber or for money. */
export class PfDXXBShop extends TapPage<StyleParams> {
  list!: ETileListView<Pack>;

  override init(params: StyleParams): void {
    part(this, 'pfDXXBStyle', PfDXXBStyle).init(params);
    this.on([ChongZhiEvent.RECHARGE_SUCCEED, TimeTriggerEvent.H_24], () => this.refresh());
    this.refresh(false);
  }

  private refresh(keepPos = true): void {
    const packs = huntParam('dxxbGiftRecharge').flatMap(([id, iconIdx]): Pack[] => {
      const row = gxls.getter.getByIdAndName(EXlsName.RECHARGE, id);
      if (!row) return [];
      const { num } = chongZhiMgr.getRecordInfoByPayId(id);
      const { xianYu: price = [], money = 0 } = row;
      return [{ id, limit: Number(row.limit), price, money, reward: goodsOf(row.reward), num, iconIdx }];
    });
    this.list.setRows(packs, this.drawPack, { keepPos });
  }

  private drawPack(cell: TileNode, { id, limit, price, money, reward, num, iconIdx }: Pack): void {
    const isSoldOut = num >= limit;
    const [cost] = price;
    const text = cost ? convertNum(cost[1]) : money ? priceText(money) : gutil_char('FREE');
    part(cell, 'goods', GoodsRowView).show(reward, {
      onTap(index) {
        const [item] = reward[index]!;
        if (item === BOX_KEY) showItemDetail(item, ITEM_DETAIL_TYPE.SELFNUM, DanXueXunBaoMgr.keyNum);
        else showItemDetail(item);
      },
    });
    fill(cell, {
      icon: { frame: `hunt:pack-${iconIdx}`, grey: isSoldOut },
      left: sprintf_g('sameless_191', limit - num),
      coin: { show: !!cost, frame: cost ? getItemSpriteFrameById(cost[0]) : null },
      price: text,
      soldOut: isSoldOut,
      btn: { grey: isSoldOut, click: () => this.buy(id, price, isSoldOut) },
      dot: !isSoldOut && !cost && !money,
    });
  }

  private buy(id: number, price: readonly Goods[], isSoldOut: boolean): void {
    if (isSoldOut) gui.tidTip('PFDXXBPROPSHOP_1');
    else if (hasEnoughSpends(price)) chongZhiMgr.chong(id, id);
  }
}
