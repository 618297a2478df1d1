import { getNumById, gui, gutil_char, type PendingRequest } from '@/game';
import { type ETileListView, fill, part, type TileNode, UIBase, UIType } from '@/ui';
import { FigureView } from '@/cards/kit';
import { gotoItemSource } from '@/items/cells/showItemDetail';
import { drawShopCell } from '@/items/kit';
import { goodRowOf } from '@/items/shop/shopTerms';
import type { RoadPlace } from '../map/roadModel';
import { type MarketGood, qiuXianMgr } from '../qiuXianMgr';
import { QiuXianEvent, QiuXianProto } from '../qiuXianProto';
import { roadEventOf } from '../qiuXianRules';
import { EQiuXianEventType } from '../qiuXianTypes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyQXFangShi: RoadPlace;
  }
}

const HOST = 5101;

/** A market on the road. The player enters it, buys, and leaves for good. */
export class LyQXFangShi extends UIBase {
  protected override _uiType = UIType.NORMAL_BLOCK;
  grid!: ETileListView<MarketGood>;

  private _place!: RoadPlace;

  private get isEntered(): boolean {
    return this._place.eventIdx === this._place.idx;
  }

  override init(place: RoadPlace): void {
    this._place = { ...place };
    part(this, 'figure', FigureView).show(HOST);
    fill(this, {
      heading: { tid: 'QX_MARKET' },
      btnEnter: () => this.enter(),
      btnLeave: () => gui.confirm(gutil_char('LYQXMAIN_11'), () => this.leave()),
    });
    this.on(QiuXianEvent.GOU_MAI, ({ isGiveUp }) => (isGiveUp ? gui.closeLayer(this) : this.showGoods()));
    this.on(QiuXianEvent.XUAN_ZE, ({ eventId }) => {
      if (roadEventOf(eventId)?.eventType === EQiuXianEventType.SHOP) this.onEntered();
    });
    this.on(QiuXianEvent.QING_QIU_SHU_JU, this.onEntered);
    this.refresh();
  }

  private onEntered(): void {
    const row = qiuXianMgr.getQuiXianInfo()?.rowList?.[this._place.row];
    if (row?.isFinish) return gui.closeLayer(this);
    this._place.eventIdx = row?.eventIdx ?? -1;
    this.refresh();
  }

  private refresh(): void {
    const { isEntered } = this;
    fill(this, { btnLeave: isEntered, btnEnter: !isEntered, tip: !isEntered });
    this.showGoods();
  }

  private showGoods(): void {
    this.grid.setRows(qiuXianMgr.getFangShitems(this._place), (cell, good) => this.drawGood(cell, good), {
      keepPos: true,
    });
  }

  private drawGood(cell: TileNode, good: MarketGood): void {
    const { isEntered } = this;
    const tenths = parseInt(good.discount, 10);
    const row = { ...good, discount: tenths };
    drawShopCell(cell, { row, bought: 0, isSoldOut: good.bMask, isLocked: false }, () => this.buy(good), '');
    fill(cell, { btn: { grey: !isEntered || good.bMask } });
    if (tenths === 10) fill(cell, { discount: { show: true, tid: 'QX_FULL_PRICE' } });
  }

  private enter(): void {
    const { idx, eventId, bCanSel } = this._place;
    if (!bCanSel) gui.tidTip('LYQXFANGSHI_6');
    else this.send(() => qiuXianMgr.ask(QiuXianProto.XUAN_ZE, { idx, eventId }));
  }

  private leave(): void {
    if (this._place.bCanSel) this.send(() => qiuXianMgr.ask(QiuXianProto.GOU_MAI, { isGiveUp: true }));
  }

  private buy({ id, bMask }: MarketGood): void {
    if (!this.isEntered) return gui.tidTip('QX_ENTER_FIRST');
    const [currency, amount] = goodRowOf(id)?.price?.[0] ?? [0, 0];
    if (getNumById(currency) < amount) gotoItemSource({ id: currency });
    else if (bMask) gui.tidTip('LYSHANGHUISELECT_13');
    else this.send(() => qiuXianMgr.ask(QiuXianProto.GOU_MAI, { id }));
  }

  private send(request: () => PendingRequest): void {
    if (!this.isWaiting) this.waitFor(request());
  }
}
