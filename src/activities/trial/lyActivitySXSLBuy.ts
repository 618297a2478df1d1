import { convertNum, getNumById, type Goods, gui, gxls, type PendingRequest } from '@/game';
import { createDialog, fill, type Node, part, type PfSlider, UIBase } from '@/ui';
import { getItemNameByID, getItemSpriteFrameById } from '@/items/cells/itemLooks';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { gotoItemSource } from '@/items/cells/showItemDetail';
import { PfLongTouch } from '@/ui/controls/buttons/pfLongTouch';
import { NormalActivityEvent } from '../activityEvents';
import { activityNormal } from '../normal/activityNormal';
import { TRIAL_POINT } from './trialRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyActivitySXSLBuy: { sureCb: (num: number) => PendingRequest; cancelCb: () => void };
  }
}

const MOST_AT_ONCE = 100;

/** Buys points for the trial, up to a hundred at a time. It stays open for the next purchase. */
export class LyActivitySXSLBuy extends UIBase {
  content!: Node;
  slider!: PfSlider;

  private sureCb!: (num: number) => PendingRequest;
  private readonly sliderNum = { cur: 1, max: 1 };

  override init({ sureCb }: { sureCb: (num: number) => PendingRequest }): void {
    this.sureCb = sureCb;
    createDialog({ content: this.content, host: this, tid: 'LYACTIVITYSXSLBUY_0' });
    this.on(NormalActivityEvent.SXSL_BUY_JF, this.readValues);
    for (const [name, by] of [['sub', -1], ['add', 1]] as const) {
      const button = part(this, name);
      button.addComponent(PfLongTouch).init(button, () => this.setCount(this.sliderNum.cur + by));
    } // prettier-ignore
    fill(this, { btnCancel: () => gui.closeLayer(this), btnSure: () => this.confirm() });
    this.readValues();
  }

  private get price(): Goods {
    return gxls.getter.getSxslPara().sxslBuyItem[0]!;
  }

  private readValues(): void {
    const { buyCount = 0 } = activityNormal.getSXSLData() ?? {};
    const left = gxls.getter.getSxslPara().sxslBuyItemLimit - buyCount;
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
    this.sliderNum.max = Math.min(MOST_AT_ONCE, left);
    this.setCount(1);
  }

  private setCount(count: number): void {
    const { sliderNum, slider } = this;
    const cur = (sliderNum.cur = Math.min(sliderNum.max, Math.max(1, count)));
    slider.init({ minNum: 1, maxNum: sliderNum.max, defaule: cur, cb: () => this.setCount(slider.curNum) });
    fill(this, {
      'slider/num': `${cur}/${sliderNum.max}`,
      'totalSpend/num': convertNum(cur * this.price[1]),
      sub: { grey: cur <= 1 },
      add: { grey: cur >= sliderNum.max },
    });
  }

  private confirm(): void {
    const [item, num] = this.price;
    const { cur } = this.sliderNum;
    if (getNumById(item) < num * cur) return gotoItemSource({ id: item });
    if (!this.isWaiting) this.waitFor(this.sureCb(cur));
  }
}
