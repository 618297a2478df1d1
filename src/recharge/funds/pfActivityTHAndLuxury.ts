/*
 * Shows one fund at a time with its days in a grid, and lets the player buy it or claim what is
 * due. The host's tab index picks the fund, `FUNDS` gives the keys for its data, parameters, scene
 * and claim call, and `refresh` redraws the page from them. A change of the recharge data redraws
 * the same fund and keeps the scroll position; a tab switch does not keep it.
 */
import { EResourceId, EXlsName, gd, type Goods, gui, gutil_char, gxls, iconNameOf, sprintf_g } from '@/game';
import { ActivityHeaderView, type ETileListView, fill, part, TapPage, type TileNode } from '@/ui';
import { showItemDetail } from '@/items/cells/showItemDetail';
import { GoodsRowView } from '@/items/kit';
import { chongZhiMgr } from '../chongZhiMgr';
import { drawDayCell } from '../kit/dayCell';
import { ChongZhiEvent } from '../rechargeProto';
import { rechargeRow } from '../rechargeRules';
import { priceText } from '../rechargeUtils';
import { dueFundDays, EFundType, fundDayOf } from './fundRules';

type Day = { day: number; goods: Goods };

const FUNDS = {
  [EFundType.TH]: {
    key: 'th',
    value: 'discountFund',
    shown: 'discountFundShow',
    claim: 'getJiJinGuanJiaReceiveTh',
    art: 'flSilver',
  },
  [EFundType.HH]: {
    key: 'hh',
    value: 'luxuryFund',
    shown: 'luxuryFundShow',
    claim: 'getJiJinGuanJiaReceiveHh',
    art: 'flCoins',
  },
} as const;

/** A fund's days. The first two tabs of a host share this page: the discount fund, then the luxury fund. */
export class PfActivityTHAndLuxury extends TapPage {
  grid!: ETileListView<Day>;

  private _type = EFundType.TH;

  override init(data: unknown, index = 0): void {
    this.on(ChongZhiEvent.CHANGE, () => this.refresh(true));
    this.onTap(data, index);
  }

  /**
   * `PfFundMain` reuses one instance of this page for both funds and calls this on the reuse, so
   * the type has to be set before the redraw.
   */
  override onTap(_data: unknown, index: number): void {
    this._type = index ? EFundType.HH : EFundType.TH;
    this.refresh(false);
  }

  private refresh(keepPos: boolean): void {
    const { key, value, shown, art } = FUNDS[this._type];
    // Without data for this fund the empty object reads as not bought: no due days, day 0, the
    // default row and a price on the button.
    const fund = chongZhiMgr.getJijinGuanJiaData()[key] ?? {};
    const row = gxls.getter.getByIdAndName(EXlsName.WELFARE_FUND, fund.id ?? this._type);
    if (!row) return;
    const params = gxls.getter.getFundPara();
    const due = dueFundDays(fund, this._type, gd.sysTs);
    // Capped at the number of rewards, so on day 35 of a fund with 30 rewards the header still
    // gets 30. Before the purchase it is 0, which leaves the header's second line empty.
    const today = Math.min(fundDayOf(fund, gd.sysTs), row.reward.length);

    // Each fund's scene is named like its emblem.
    for (const scene of part(this, 'scenes').children) scene.active = scene.name === art;
    part(this, 'header', ActivityHeaderView).show({
      title: rechargeRow(row.pay)?.name,
      text: `${gutil_char('PFACTIVITYJJGJ_7')}\n${today ? sprintf_g('PFACTIVITYJJGJ_8', today) : ''}`,
      endTs: fund.endTs && fund.endTs > gd.sysTs ? fund.endTs : undefined,
      template: gutil_char('PFACTIVITYJJGJ_1'),
      ended: '',
    });
    part(this, 'shown', GoodsRowView).show(params[shown] ?? []);
    const days = row.reward.map((goods, index) => ({ goods, day: index + 1 }));
    const drawDay = (cell: TileNode, { goods, day }: Day) => {
      const isClaimed = !!fund.receiveDays?.includes(day);
      // A tap on a due day claims it; on any other day it opens the details of the item, whose id
      // is the first entry of the goods.
      const onTap = () => (due.includes(day) ? this.claim(day) : showItemDetail(goods[0]));
      drawDayCell(cell, { day, goods, isLit: due.includes(day), isDimmed: isClaimed, isTicked: isClaimed, onTap });
    };
    this.grid.setRows(days, drawDay, { keepPos });

    const claimAll = () => (due.length ? this.claim() : gui.tidTip('LYBATTLEPASS_8'));
    // Before the purchase the button shows the price and starts the payment. Afterwards it claims
    // all that is due, or shows a tip when nothing is.
    fill(this, {
      'hero/emblem/figure': { frame: `sprite/emblem/${art}` },
      worth: sprintf_g('PFACTIVITYJJGJ_6', iconNameOf(EResourceId.XIAN_YU), params[value] ?? 0),
      btnFund: {
        text: fund.payed ? gutil_char('GETALL') : priceText(chongZhiMgr.getPrice(row.pay)),
        dot: due.length > 0,
        click: fund.payed ? claimAll : () => chongZhiMgr.chong(row.pay, row.id),
      },
    });
  }

  /**
   * The day is undefined when the button claims everything. A tap made while an earlier request is
   * still awaited is dropped, so a double tap sends one request.
   */
  private claim(day?: number): void {
    if (!this.isWaiting) this.waitFor(chongZhiMgr[FUNDS[this._type].claim](day));
  }
}
