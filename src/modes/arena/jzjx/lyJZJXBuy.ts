import { colorStr, getNumById, gui, gutil_char, gxls, sprintf_g } from '@/game';
import { createDialog, fill, type Node, part, type PfSlider, UIBase } from '@/ui';
import { BagEvent } from '@/items/bag/bagData';
import { getItemNameByID } from '@/items/cells/itemLooks';
import { gotoItemSource } from '@/items/cells/showItemDetail';
import { UserEvent } from '@/player/userEvents';
import { PfLongTouch } from '@/ui/controls/buttons/pfLongTouch';
import { priceArgsOf } from '../../trials/kit/floorInfo';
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
  slider!: PfSlider;

  private onBuy!: (num: number) => void;
  private count = 1;
  private readonly price = gxls.getter.getYyzcBaseConfig().jzjxPaySpend?.[0] ?? [0, 0];

  override init({ cb }: { cb(num: number): void }): void {
    this.onBuy = cb;
    createDialog({ content: this.content, host: this, tid: 'LYJZJXBUY_0' });
    this.on([BagEvent.BAG_CHANGE, UserEvent.USERINFO_CHANGE], () => this.choose(this.count));
    for (const [name, by] of [['sub', -1], ['add', 1]] as const) {
      const button = part(this, name);
      button.addComponent(PfLongTouch).init(button, () => {
        if (by < 0 || this.count < this.affordable) this.choose(this.count + by);
      });
    } // prettier-ignore
    fill(this, {
      min: () => this.choose(1),
      max: () => this.choose(this.affordable),
      btnOk: () => this.confirm(),
    });
    this.choose(1);
  }

  private get most(): number {
    return challengesForSale(jzjxgr.data);
  }

  private get affordable(): number {
    return Math.min(this.most, Math.floor(getNumById(this.price[0]) / Math.max(1, this.price[1])));
  }

  private choose(wanted: number): void {
    const { most, affordable, slider, price } = this;
    const count = (this.count = Math.min(most, Math.max(1, wanted)));
    slider.init({ minNum: 1, maxNum: most, defaule: count, cb: () => this.choose(slider.curNum) });
    fill(this, {
      count: colorStr(count, '#0f7b34') + colorStr(`/${most}`, '#644e3d'),
      cost: sprintf_g('LYJZJXBUY_1', ...priceArgsOf([[price[0], count * price[1]]]), count),
      sub: { grey: count <= 1 },
      min: { disabled: count <= 1 },
      add: { grey: count >= affordable },
      max: { disabled: count >= affordable },
    });
  }

  private confirm(): void {
    const [item, unit] = this.price;
    if (!this.most) return gui.tidTip('LYSHANGHUISELECT_22');
    gui.closeLayer(this);
    if (getNumById(item) >= this.count * unit) return this.onBuy(this.count);
    gui.showTips(sprintf_g('sameless_7', getItemNameByID(item) || gutil_char('NULL')));
    gotoItemSource({ id: item });
  }
}
