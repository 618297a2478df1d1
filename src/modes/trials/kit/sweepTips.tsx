import { type Goods, gui, hasEnoughSpends, priceArgsOf, sprintf_g } from '@/game';
import { createDialog, fill, type Node, UIBase } from '@/ui';
import { ink, Panel, Rich, size, TextButton } from '@/ui/kit';

/** The level to sweep, the runs left and those for sale, and the price of a number of bought runs. */
export interface SweepOffer {
  sdID: number;
  free: number;
  buy: number;
  costFunc(num: number): Goods[];
}

/** Sweeps a level with all runs that are left, and asks how many to buy on top. */
export abstract class SweepTips<Offer extends SweepOffer = SweepOffer> extends UIBase {
  content!: Node;

  /** A text with places for the runs left and bought, and for the price's icon and number. */
  protected abstract readonly summary: string;
  private _offer!: Offer;

  protected abstract sweep(offer: Offer, num: number): void;

  override init(offer: Offer): void {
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
      summary: sprintf_g(this.summary, free, num, icon, costFunc(num)[0]?.[1] ?? 0),
      num: `<color=#0E7C35>${num}</color>/${most}`,
      min: step(least, least),
      sub: step(num - 1, least),
      add: step(num + 1, most),
      max: step(most, most),
      btnYes: () => this.confirm(num),
    });
  }

  private confirm(num: number): void {
    if (!hasEnoughSpends(this._offer.costFunc(num))) return;
    this.sweep(this._offer, num);
    gui.closeLayer(this);
  }
}

const step = { small: true, metal: 'jade', y: 0, width: 76 } as const;

/** The content of a `SweepTips`. */
export const SweepTipsContent = () => (
  <node name="content" width={560} height={340}>
    <Rich name="summary" imageAtlas="items" y={104} width={520} color={ink.dark} />
    <TextButton name="min" text="«" x={-216} {...step} />
    <TextButton name="sub" text="-" x={-128} {...step} />
    <Panel ground="inset" width={156} height={52}>
      <Rich name="num" size={size.large} color={ink.dark} />
    </Panel>
    <TextButton name="add" text="+" x={128} {...step} />
    <TextButton name="max" text="»" x={216} {...step} />
    <TextButton name="btnNo" tid="CANCLE" metal="jade" x={-130} y={-114} />
    <TextButton name="btnYes" tid="LYLLZIYUANFUBTN_21" x={130} y={-114} />
  </node>
);
