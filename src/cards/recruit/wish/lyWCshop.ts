/*
 * Lists the packs of one wish shop in a dialog. init builds the dialog, and its show function
 * reads the packs from wcDataMgr afresh, at the start and on each recharge event.
 */
import { gutil_char, sprintf_g } from '@/game';
import { createDialog, type ETileListView, type Node, part, type TileNode, UIBase } from '@/ui';
import { GiftRowView } from '@/items/kit';
import { ChongZhiEvent } from '@/recharge/rechargeProto';
import { priceText } from '@/recharge/rechargeUtils';
import { wcDataMgr, type WishShop } from './wcDataMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyWCshop: WishShop;
  }
}

type Pack = ReturnType<typeof wcDataMgr.getLibaoShopList>[number];

/** The packs of the wish event. */
export class LyWCShop extends UIBase {
  content!: Node;
  list!: ETileListView<Pack>;

  override init(kind: WishShop): void {
    // Kinds count from 1 and the titles from 0, so kind 1 takes the first title.
    createDialog({ content: this.content, host: this, tid: 'WISH_PACKS', rows: this.list }).setTitle(
      gutil_char<string[]>('WISH_SHOPS')[kind - 1]!,
    );
    // drawPack is handed over as a bare function, so it must not use this. A refresh asks to keep
    // the scroll position.
    const show = (keepPos: boolean) => this.list.setRows(wcDataMgr.getLibaoShopList(kind), this.drawPack, { keepPos });
    this.on([ChongZhiEvent.REFRESH_XINYUAN_STORE, ChongZhiEvent.CHANGE], () => show(true));
    show(false);
  }

  private drawPack(cell: TileNode, { id, pay, title, reward, price, limit, limitType, bought }: Pack): void {
    const period = gutil_char<string[]>('LYWKWISHCARDTITLE17')[limitType];
    // With 1 of 3 bought the count is green, with 3 of 3 red; a limit of 0 shows no count.
    const color = bought < limit ? '#63e172' : '#cd4f4f';
    part(cell, '.', GiftRowView).show({
      title,
      goods: reward,
      price: price ? priceText(price) : undefined,
      limit,
      bought,
      limitText: limit ? sprintf_g('LYWKWISHCARDTITLE13', period, color, bought, limit) : '',
      onBuy: () => wcDataMgr.createOrder(pay, id),
    });
  }
}
