import { getConfigByFilter } from '@/config/lookups/tableRows';
import { EXlsName, gd, goodsOf, gui, gutil_char, sprintf_g } from '@/game';
import { ActivityHeaderView, fill, type Node, part, TapPage } from '@/ui';
import { GoodsRowView } from '@/items/kit';
import { ShangHuiEvent } from '@/items/shop/shopTypes';
import { uiLink } from '@/shell/links/uiLink';
import { chongZhiMgr } from '../../chongZhiMgr';
import { ChongZhiEvent } from '../../rechargeProto';
import { hasMerchantGift } from '../../rechargeRedPoints';
import type { DailyDealRow } from '../../rechargeRows';
import { isDealOpen, rechargeRow, renewalOf } from '../../rechargeRules';
import { ELimitTimeType, RechargeLink } from '../../rechargeTypes';
import { priceText, RechargeUtils } from '../../rechargeUtils';

const DEALS = { first: 5001, last: 5005 };

/** The deals of the day: a free one, three to buy, and a bundle of them all. */
export class PfDailyDeal extends TapPage {
  override init(): void {
    this.on([ChongZhiEvent.CHANGE, ShangHuiEvent.RECEIVE_FREE_REWARD], this.refresh);
    fill(this, { btnShop: () => uiLink.check('lyShangHuiMain', true) && uiLink.open(RechargeLink.GIFT_SHOP) });
    this.refresh();
  }

  private refresh(): void {
    const deals = getConfigByFilter(EXlsName.DAILY_DEAL, ({ id }) => id >= DEALS.first && id <= DEALS.last);
    const singles = deals.filter(({ contain }) => !contain);
    part(this, 'deals').children.forEach((panel, index) => this.drawDeal(panel, singles[index]));
    this.drawBundle(
      part(this, 'bundle'),
      deals.find(({ contain }) => contain),
    );
    part(this, 'header', ActivityHeaderView).show({
      text: gutil_char('PFDAILYDEAL_1'),
      endTs: renewalOf(ELimitTimeType.DAY, gd.sysTs),
      template: gutil_char('LYCZMAIN_21'),
      ended: '',
    });
    fill(this, { btnShop: { dot: hasMerchantGift() } });
  }

  private drawDeal(panel: Node, deal: DailyDealRow | undefined): void {
    panel.active = !!deal;
    if (!deal) return;
    const received = chongZhiMgr.getDailyDealReceivedIds().includes(deal.id);
    const text = priceText(deal.price ? chongZhiMgr.getPrice(deal.pay) : 0);
    part(panel, 'goods', GoodsRowView).show(goodsOf(deal.reward), { received });
    fill(panel, {
      title: rechargeRow(deal.pay)?.name ?? '',
      worth: { show: !!deal.price, text: sprintf_g('PFDAILYDEAL_2', deal.price) },
      glow: !received,
      picture: { grey: received },
      btnBuy: { show: !received, text, dot: !deal.price, click: () => this.take(deal) },
      received,
    });
  }

  private drawBundle(panel: Node, bundle: DailyDealRow | undefined): void {
    panel.active = !!bundle;
    if (!bundle) return;
    const receivedIds = chongZhiMgr.getDailyDealReceivedIds();
    const isOpen = isDealOpen(bundle, receivedIds);
    const price = RechargeUtils.localizedPrice(sprintf_g('sameless_196', chongZhiMgr.getPrice(bundle.pay)));
    part(panel, 'goods', GoodsRowView).show(goodsOf(bundle.reward), { received: receivedIds.includes(bundle.id) });
    fill(panel, {
      worth: sprintf_g('PFDAILYDEAL_2', bundle.price),
      btnBundle: {
        text: price + gutil_char('PFDAILYDEAL_6'),
        grey: !isOpen,
        click: () => (isOpen ? this.take(bundle) : gui.tidTip('PFDAILYDEAL_4')),
      },
    });
  }

  private take({ id, pay = 0, price }: DailyDealRow): void {
    if (price) chongZhiMgr.chong(pay, id);
    else if (!this.isWaiting) this.waitFor(chongZhiMgr.getDailyDealFreeReward(id));
  }
}
