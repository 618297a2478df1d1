import { convertNum, getNumById, type Goods, gui, gxls, type PendingRequest } from '@/game';
import { type CountSliderView, createDialog, fill, type Node, part, UIBase } from '@/ui';
import { input } from '@/engine/input/input';
import { getItemNameByID, getItemSpriteFrameById } from '@/items/cells/itemLooks';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { gotoItemSource } from '@/items/cells/showItemDetail';
import { NormalActivityEvent } from '../activityEvents';
import { activityNormal } from '../normal/activityNormal';
import { MOST_POINTS_AT_ONCE, pointsToGo, TRIAL_POINT } from './trialRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyActivitySXSLBuy: { sureCb: (num: number) => PendingRequest; cancelCb: () => void };
  }
}

/** How many points the player may buy, and can use. */
export function pointsForSale(): number {
  const { buyCount = 0, jf } = activityNormal.getSXSLData() ?? {};
  return Math.min(gxls.getter.getSxslPara().sxslBuyItemLimit - buyCount, pointsToGo(jf));
}

/** Buys points for the trial, up to a hundred at a time. It stays open for the next purchase. */
export class LyActivitySXSLBuy extends UIBase {
  content!: Node;
  slider!: CountSliderView;

  private sureCb!: (num: number) => PendingRequest;
  private most = 1;

  override init({ sureCb }: { sureCb: (num: number) => PendingRequest }): void {
    this.sureCb = sureCb;
    createDialog({ content: this.content, host: this, tid: 'LYACTIVITYSXSLBUY_0' });
    this.on(NormalActivityEvent.SXSL_BUY_JF, () => this.readValues());
    // What is left to buy also changes at midnight.
    this.on([NormalActivityEvent.CHANGE, NormalActivityEvent.DATA], () => this.readValues(this.slider.count));
    this.slider.onChange = () => this.showTotal();
    fill(this, { btnCancel: () => gui.closeLayer(this), btnSure: () => this.confirm() });
    this.readValues();
  }

  private get price(): Goods {
    return gxls.getter.getSxslPara().sxslBuyItem[0]!;
  }

  private readValues(count = 1): void {
    const left = pointsForSale();
    if (left <= 0) return gui.closeLayer(this);
    const [item, num] = this.price;
    const icon = { frame: getItemSpriteFrameById(item) };
    setItemInfo({ item: part(this, 'showItem'), id: TRIAL_POINT });
    fill(this, {
      showItemName: getItemNameByID(TRIAL_POINT),
      'price/num': convertNum(num),
      'price/icon': icon,
      'totalSpend/icon': icon,
      limitNum: left,
    });
    this.most = Math.min(MOST_POINTS_AT_ONCE, left);
    this.slider.show(this.most, count);
    this.showTotal();
  }

  private showTotal(): void {
    const { count } = this.slider;
    fill(this, { 'slider/num': `${count}/${this.most}`, 'totalSpend/num': convertNum(count * this.price[1]) });
  }

  private confirm(): void {
    const [item, num] = this.price;
    const { count } = this.slider;
    if (getNumById(item) < num * count) return gotoItemSource({ id: item });
    // The second click of a double click must not buy another point.
    if (!this.isWaiting) this.waitFor(this.sureCb(count), () => input.cover());
  }
}
