import { colorStr, convertNum, getNumById, gui, gutil_char } from '@/game';
import { type CountSliderView, createDialog, fill, type Node, part, UIBase } from '@/ui';
import { UserEvent } from '@/player/userEvents';
import { BagEvent } from '../../bag/bagData';
import { getItemNameByID, getItemSpriteFrameById } from '../../cells/itemLooks';
import { setItemInfo } from '../../cells/setItemInfo';
import { gotoItemSource } from '../../cells/showItemDetail';
import { MOST_AT_ONCE } from '../../prices';
import { EShopId, ShangHuiEvent } from '../shopTypes';
import { type Purchase, purchaseKinds, type PurchaseRequest } from './purchaseKinds';

const [ENOUGH, SHORT] = ['#0f7b34', '#cd4f4f'];

/** Lets the player choose how many of something to buy, checks the price, and hands the count to the caller. */
export class LyShangHuiSelect extends UIBase {
  content!: Node;
  slider!: CountSliderView;

  private _request!: PurchaseRequest;
  private _purchase!: Purchase;
  private priceId = 0;
  private priceNum = 0;
  private most = 1;

  override init(request: PurchaseRequest): void {
    const purchase = purchaseKinds[request.type]?.(request);
    const shopTitle = request.shopId === EShopId.SHOP29 ? 'sameless_62' : 'LYSHANGHUISELECT_3';
    createDialog({ content: this.content, host: this, tid: purchase?.isTries ? 'LYSHANGHUISELECT_15' : shopTitle });
    this.content.active = !!purchase;
    if (!purchase) return;
    this._request = request;
    this._purchase = purchase;
    [this.priceId, this.priceNum] = purchase.price?.[0] ?? [0, 0];
    this.showGood();
    this.slider.onChange = () => this.showTotal();
    this.updateLimits();
    const { REFRESH, REFRESH_AUTO, BUY } = ShangHuiEvent;
    this.on([BagEvent.BAG_CHANGE, UserEvent.USERINFO_CHANGE, REFRESH, REFRESH_AUTO, BUY], this.updateLimits);
    fill(this, { btnGo: () => this.confirm() });
  }

  private get hasNumTotal(): number {
    return this._purchase.score?.() ?? getNumById(this.priceId);
  }

  private get unit(): string {
    return this._purchase.score ? gutil_char('sameless_70') : '';
  }

  private showGood(): void {
    const { items, score, isTries } = this._purchase;
    const [id, num] = items[0] ?? [0, 0];
    const icon = { show: !score && !!this.priceNum, frame: getItemSpriteFrameById(this.priceId) };
    setItemInfo({ item: part(this, 'showItem'), id, num });
    fill(this, {
      showItemName: getItemNameByID(id),
      tDanjia: this.priceNum ? this.unit + convertNum(this.priceNum) : gutil_char('FREE'),
      tDanjiaIcon: icon,
      pricIcon: icon,
      priceHasNum: { tid: isTries ? 'LYSHANGHUISELECT_14' : 'LYSHANGHUISELECT_2' },
      total: !!this.priceNum,
    });
  }

  private updateLimits(): void {
    const { priceNum, slider } = this;
    // The shop may have been restocked since the dialog opened.
    const { maxNum, bought } = purchaseKinds[this._request.type]?.(this._request) ?? this._purchase;
    const affordable = priceNum ? Math.floor(this.hasNumTotal / priceNum) : Infinity;
    const stock = maxNum ? Math.max(0, maxNum - bought) : this._request.maxNum || (priceNum && affordable) || 1;
    this.most = Math.min(stock, MOST_AT_ONCE);
    fill(this, { tKuCun: maxNum ? convertNum(stock) : gutil_char('LYSHANGHUISELECT_21') });
    slider.show(this.most, slider.count, Math.min(affordable, this.most));
    this.showTotal();
  }

  private showTotal(): void {
    const { hasNumTotal } = this;
    const total = this.slider.count * this.priceNum;
    const held = colorStr(convertNum(hasNumTotal), hasNumTotal >= total ? ENOUGH : SHORT);
    fill(this, { tTotalPrice: `${this.unit}${held}/${convertNum(total)}` });
  }

  private confirm(): void {
    const { count } = this.slider;
    if (this.most <= 0) return gui.tidTip('LYSHANGHUISELECT_22');
    gui.closeLayer(this);
    if (this.hasNumTotal >= count * this.priceNum) return this._request.cb(count);
    gui.tidTip('sameless_7', getItemNameByID(this.priceId));
    gotoItemSource({ id: this.priceId });
  }
}
