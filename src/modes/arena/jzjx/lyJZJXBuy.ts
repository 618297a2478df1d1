import { colorStr, getNumById, gui, gutil_char, gxls, priceArgsOf, sprintf_g } from '@/game';
import { type CountSliderView, createDialog, fill, type Node, UIBase } from '@/ui';
import { BagEvent } from '@/items/bag/bagData';
import { getItemNameByID } from '@/items/cells/itemLooks';
import { gotoItemSource } from '@/items/cells/showItemDetail';
import { UserEvent } from '@/player/userEvents';
import { jzjxgr } from './jzjxMgr';
import type { EBuyTime } from './jzjxProto';
import { challengesForSale } from './jzjxRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyJZJXBuy: { type: EBuyTime; cb(num: number): void };
  }
}

/** Lets the player choose how many further challenges to buy. */
export class LyJZJXBuy extends UIBase {
  content!: Node;
  slider!: CountSliderView;

  private onBuy!: (num: number) => void;
  private readonly price = gxls.getter.getYyzcBaseConfig().jzjxPaySpend?.[0] ?? [0, 0];

  override init({ cb }: { cb(num: number): void }): void {
    this.onBuy = cb;
    createDialog({ content: this.content, host: this, tid: 'LYJZJXBUY_0' });
    this.on([BagEvent.BAG_CHANGE, UserEvent.USERINFO_CHANGE], this.updateLimits);
    this.slider.onChange = () => this.showCost();
    fill(this, { btnOk: () => this.confirm() });
    this.updateLimits();
  }

  private get most(): number {
    return challengesForSale(jzjxgr.data);
  }

  private updateLimits(): void {
    const { most, slider, price } = this;
    const affordable = Math.floor(getNumById(price[0]) / Math.max(1, price[1]));
    slider.show(most, slider.count, Math.min(most, affordable));
    this.showCost();
  }

  private showCost(): void {
    const { most, price } = this;
    const { count } = this.slider;
    fill(this, {
      count: colorStr(count, '#0f7b34') + colorStr(`/${most}`, '#644e3d'),
      cost: sprintf_g('LYJZJXBUY_1', ...priceArgsOf([[price[0], count * price[1]]]), count),
    });
  }

  private confirm(): void {
    const [item, unit] = this.price;
    const { count } = this.slider;
    if (!this.most) return gui.tidTip('LYSHANGHUISELECT_22');
    gui.closeLayer(this);
    if (getNumById(item) >= count * unit) return this.onBuy(count);
    gui.showTips(sprintf_g('sameless_7', getItemNameByID(item) || gutil_char('NULL')));
    gotoItemSource({ id: item });
  }
}
