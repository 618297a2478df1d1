import { colorStr, convertNum, getNumById, gui, gutil_char } from '@/game';
import { createDialog, fill, type Node, part, type PfSlider, UIBase } from '@/ui';
import { UserEvent } from '@/player/userEvents';
import { PfLongTouch } from '@/ui/controls/buttons/pfLongTouch';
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
  slider!: PfSlider;

  private _request!: PurchaseRequest;
  private _purchase!: Purchase;
  private priceId = 0;
  private priceNum = 0;
  /** The slider reaches `max`; the step buttons stop at `buyMax`, which the player can pay for. */
  private readonly sliderNum = { cur: 1, max: 1, buyMax: 1 };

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
    this.updateLimits();
    const { REFRESH, REFRESH_AUTO, BUY } = ShangHuiEvent;
    this.on([BagEvent.BAG_CHANGE, UserEvent.USERINFO_CHANGE, REFRESH, REFRESH_AUTO, BUY], this.updateLimits);
    this.bindStep('sub', -1);
    this.bindStep('add', 1);
    fill(this, {
      min: () => this.setCount(1),
      max: () => this.setCount(this.sliderNum.buyMax),
      btnGo: () => this.confirm(),
    });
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
    const { sliderNum, priceNum } = this;
    // The shop may have been restocked since the dialog opened.
    const { maxNum, bought } = purchaseKinds[this._request.type]?.(this._request) ?? this._purchase;
    const affordable = priceNum ? Math.floor(this.hasNumTotal / priceNum) : Infinity;
    const stock = maxNum ? Math.max(0, maxNum - bought) : this._request.maxNum || (priceNum && affordable) || 1;
    sliderNum.max = Math.min(stock, MOST_AT_ONCE);
    sliderNum.buyMax = Math.min(affordable, sliderNum.max);
    fill(this, { tKuCun: maxNum ? convertNum(stock) : gutil_char('LYSHANGHUISELECT_21') });
    this.setCount(sliderNum.cur);
  }

  private bindStep(name: string, by: number): void {
    const button = part(this, name);
    button.addComponent(PfLongTouch).init(button, () => {
      const { cur, buyMax } = this.sliderNum;
      if (by < 0 || cur < buyMax) this.setCount(cur + by);
    });
  }

  private setCount(count: number): void {
    const { sliderNum, slider, hasNumTotal } = this;
    const { max, buyMax } = sliderNum;
    const cur = (sliderNum.cur = Math.min(max, Math.max(1, count)));
    const total = cur * this.priceNum;
    const held = colorStr(convertNum(hasNumTotal), hasNumTotal >= total ? ENOUGH : SHORT);
    slider.init({ minNum: 1, maxNum: max, defaule: cur, cb: () => this.setCount(slider.curNum) });
    fill(this, {
      'slider/num': cur,
      tTotalPrice: `${this.unit}${held}/${convertNum(total)}`,
      sub: { grey: cur <= 1 },
      min: { disabled: cur <= 1 },
      add: { grey: cur >= buyMax },
      max: { disabled: cur >= buyMax },
    });
  }

  private confirm(): void {
    const { cur, max } = this.sliderNum;
    if (max <= 0) return gui.tidTip('LYSHANGHUISELECT_22');
    gui.closeLayer(this);
    if (this.hasNumTotal >= cur * this.priceNum) return this._request.cb(cur);
    gui.tidTip('sameless_7', getItemNameByID(this.priceId));
    gotoItemSource({ id: this.priceId });
  }
}
