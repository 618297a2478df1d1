import { type Goods, gui, hasEnoughSpends, sprintf_g } from '@/game';
import { createDialog, fill, type Layers, type Node, UIBase } from '@/ui';
import { priceArgsOf } from '../kit/floorInfo';
import { liLianMgr } from '../liLianMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** The level to sweep, the free and buyable runs left, and the price of a number of bought runs. */
    lyLLZiYuanFuBenSaoDangTips: { sdID: number; free: number; buy: number; costFunc(num: number): Goods[] };
  }
}

/** Sweeps a level with all free runs, and asks how many to buy on top. */
export class LyLLZiYuanFuBenSaoDangTips extends UIBase {
  content!: Node;

  private _offer!: Layers['lyLLZiYuanFuBenSaoDangTips'];

  override init(offer: Layers['lyLLZiYuanFuBenSaoDangTips']): void {
    this._offer = offer;
    createDialog({ content: this.content, host: this, tid: 'LYLLZIYUANFUBTN_QUICK' });
    fill(this, { btnNo: () => gui.closeLayer(this) });
    this.choose(offer.buy);
  }

  private choose(num: number): void {
    const { free, buy: most, costFunc } = this._offer;
    const least = free ? 0 : 1;
    if (num < least || num > most) return;
    const [icon] = priceArgsOf(costFunc(1));
    const step = (to: number, end: number) => ({ grey: num === end, click: () => this.choose(to) });
    fill(this, {
      summary: sprintf_g('LYLLZIYUANFUBTN_24', free, num, icon, costFunc(num)[0]?.[1] ?? 0),
      num: `<color=#0E7C35>${num}</color>/${most}`,
      min: step(least, least),
      sub: step(num - 1, least),
      add: step(num + 1, most),
      max: step(most, most),
      btnYes: () => this.sweep(num),
    });
  }

  private sweep(buyTimes: number): void {
    const { sdID: id, costFunc } = this._offer;
    if (!hasEnoughSpends(costFunc(buyTimes))) return;
    liLianMgr.reqQuickSaoDangResource({ id, buyTimes });
    gui.closeLayer(this);
  }
}
