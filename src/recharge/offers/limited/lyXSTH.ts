import { EXlsName, gd, goodsOf, gui, gutil_char, gxls, sprintf_g } from '@/game';
import { CountdownView, type ETapButtonGroup, fill, type Layers, part, UIBase } from '@/ui';
import { input } from '@/engine/input/input';
import { NormalActivityEvent } from '@/activities/activityEvents';
import { GoodsRowView } from '@/items/kit';
import { activityNormal } from '@/activities/normal/activityNormal';
import { checkHasConditionGift, checkHasConditionGiftOne } from '@/activities/normal/claimRules';
import { chongZhiMgr } from '../../chongZhiMgr';
import { BestGoodView } from '../../kit/bestGood';
import { ChongZhiEvent } from '../../rechargeProto';
import { rechargeRow } from '../../rechargeRules';
import { priceText, RechargeUtils } from '../../rechargeUtils';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** The offer to begin with. */
    lyXSTH: { id: number } | void;
  }
}

interface Offer {
  id: number;
  type?: number;
  showTag: number;
  refreshTs: number;
  options: { pay: number; discount: number }[];
}

/** The type of offer that shows first when the opener names none. */
const DEFAULT_TYPE = 6;

/** The running offers that have a pack left, the one that ends soonest first. */
function runningOffers(): Offer[] {
  const offers = activityNormal.getConditionGift().flatMap(({ id, refreshTs = 0 }) => {
    const row = gxls.getter.getByIdAndName(EXlsName.CONDITION_GIFT, id);
    if (!row || refreshTs <= gd.sysTs || !checkHasConditionGiftOne(id)) return [];
    const discounts = gxls.getter.xlxItem2Array(row.discount);
    const options = gxls.getter.xlxItem2Array(row.pay).map((pay, index) => ({ pay, discount: discounts[index] ?? 0 }));
    return { id, type: row.type, showTag: row.showTag ?? 1, refreshTs, options };
  });
  return offers.sort((a, b) => a.refreshTs - b.refreshTs);
}

/** The limited-time offers, one a page, each with up to three price options. */
export class LyXSTH extends UIBase {
  pays!: ETapButtonGroup;

  private _offers: Offer[] = [];
  private _page = 0;
  private _firstId: number | undefined;

  override init(params: Layers['lyXSTH']): void {
    this._firstId = params ? params.id : undefined;
    this.on(NormalActivityEvent.CONDITION_GIFT_REFRESH, () => this.scheduleOnce(this.loadOffers, 0.5));
    this.on(ChongZhiEvent.REFRESH_RECORDINFO, () => {
      if (checkHasConditionGift()) this.showOption(this.pays.selectIdx);
      else gui.closeLayer(this);
    });
    this.loadOffers();
  }

  private loadOffers(): void {
    this._offers = runningOffers();
    if (!this._offers.length) return this.scheduleOnce(() => gui.closeLayer(this));
    const first = this._offers.findLastIndex(({ id, type }) =>
      this._firstId ? id === this._firstId : type === DEFAULT_TYPE,
    );
    this.showPage(Math.max(first, 0));
  }

  private showPage(page: number): void {
    this._page = page;
    // At either end the arrow vanishes, and a second click would hit the ground beside the dialog and close it.
    if (page === 0 || page === this._offers.length - 1) input.cover();
    const { showTag, refreshTs, options } = this._offers[page]!;
    part(this, 'countdown', CountdownView).until(refreshTs, { template: gutil_char('LY_XSTH_1') });
    fill(this, {
      headline: gutil_char<string[]>('LY_XSTH_TITLES')[showTag - 1] ?? '',
      btn_left: { show: page > 0, click: () => this.showPage(page - 1) },
      btn_right: { show: page < this._offers.length - 1, click: () => this.showPage(page + 1) },
    });
    const prices = options.map(({ pay }) => priceText(chongZhiMgr.getPrice(pay)));
    this.pays.setTabs(prices, (index) => this.showOption(index));
  }

  private showOption(index: number): void {
    const offer = this._offers[this._page];
    if (!offer) return;
    const { pay, discount } = offer.options[index]!;
    const isOnSale = chongZhiMgr.checkLimit(pay);
    const goods = goodsOf(rechargeRow(pay)?.reward);
    part(this, 'goods', GoodsRowView).show(goods);
    part(this, 'best', BestGoodView).show(goods);
    fill(this, {
      discount: { show: discount > 0, text: sprintf_g('LY_XSTH_3', discount) },
      img_out: !isOnSale,
      btn_buy: {
        show: isOnSale,
        text: RechargeUtils.localizedPrice(sprintf_g('LY_XSTH_0', chongZhiMgr.getPrice(pay))),
        click: () => chongZhiMgr.chong(pay, offer.id),
      },
    });
  }
}
