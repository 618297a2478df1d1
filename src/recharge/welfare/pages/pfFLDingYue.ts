/*
 * Fills the subscription page from the subscription table and the player's recharge data. init
 * sets the texts that stay, then refresh draws what can change: the rewards, and either the two
 * purchase buttons or the running period. It runs again when the subscription changes and at
 * midnight, when a period may have ended.
 */
import { EXlsName, goodsOf, gutil_char, gxls, headIconFrameById, sprintf_g } from '@/game';
import { ActivityHeaderView, fill, part, TapPage } from '@/ui';
import { getItemNameByID } from '@/items/cells/itemLooks';
import { GoodsRowView } from '@/items/kit';
import { uiLink } from '@/shell/links/uiLink';
import { TimeTriggerEvent } from '@/shell/time/timeTriggerMgr';
import { chongZhiMgr } from '../../chongZhiMgr';
import { ChongZhiEvent } from '../../rechargeProto';
import { rechargeRow } from '../../rechargeRules';
import { RechargeUtils } from '../../rechargeUtils';
import { subscriptionHead, subscriptionTerms } from '../welfareRules';
import type { SubscriptionRow } from '../fuLiTypes';

const SHOP_LINK = 3171;

/**
 * An end of -1 stands for a subscription without an end date and gets its own text. Otherwise the
 * two timestamps become four numbers in the device's time zone: 5 March to 4 April gives 3, 5, 4,
 * 4. The 1 is added because getMonth counts from 0.
 */
function periodText(): string {
  const { startTs = 0, endTs = 0 } = chongZhiMgr.rechargeData.subscriptionCard ?? {};
  if (endTs === -1) return gutil_char('PFFLDINGYUE_12');
  const dates = [startTs, endTs].map((ts) => new Date(ts)).flatMap((date) => [date.getMonth() + 1, date.getDate()]);
  return sprintf_g('PFFLDINGYUE_1', ...dates);
}

/** The subscription: what it gives, and its two terms or the period that runs. */
export class PfFLDingYue extends TapPage {
  override init(): void {
    this.on([ChongZhiEvent.REFRESH_DING_YUE, TimeTriggerEvent.H_24], this.refresh);
    // The first entry's first value is the item id of the head frame; an empty list gives 0.
    const [[head = 0] = []] = subscriptionHead();
    const frame = gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, head)?.effectPara;
    part(this, 'header', ActivityHeaderView).show({ text: gutil_char('PFFLDINGYUE_TEXT') });
    fill(this, {
      headFrame: { frame: headIconFrameById(Number(frame)) },
      step1: `1. ${sprintf_g('PFFLDINGYUE_2', getItemNameByID(head))}`,
      step2: `2. ${gutil_char('PFFLDINGYUE_3')}`,
      step3: `3. ${gutil_char('PFFLDINGYUE_4')}`,
      btnShop: () => uiLink.open(SHOP_LINK),
    });
    this.refresh();
  }

  private refresh(): void {
    // The page has room for two terms, and the rewards of the first one stand for both.
    const terms = subscriptionTerms().slice(0, 2);
    const isActive = chongZhiMgr.isDingYueActive();
    if (terms[0]) this.drawContents(terms[0]);
    fill(this, { terms: !isActive, period: { show: isActive, text: periodText() } });
    terms.forEach(({ id }, index) =>
      fill(part(this, `term${index}`), {
        name: rechargeRow(id)?.name ?? '',
        btnBuy: {
          text: sprintf_g('sameless_196', RechargeUtils.localizedMoney(chongZhiMgr.getPrice(id))),
          // The id of a term is also its RECHARGE id, so it serves for the name, the price and the
          // purchase.
          click: () => chongZhiMgr.chong(id, id),
        },
      }),
    );
  }

  /**
   * Entries 0 to 2 show goods, entry 3 the money tree's bonus. That is in parts of 10000, so 2500
   * reads as +25%.
   */
  private drawContents({ limitReward, reward, addReward, langXuanIncrease }: SubscriptionRow): void {
    // The label and goods come from the first threshold in addReward; later ones are not shown.
    const [days = 0, bonus] = addReward[0] ?? [];
    const entries = [
      {
        reward: limitReward,
        label: gutil_char('PFFLDINGYUE_6'),
        received: chongZhiMgr.rechargeData.subscriptionCard?.payed,
      },
      { reward, label: gutil_char('PFFLDINGYUE_7') },
      { reward: bonus, label: sprintf_g('PFFLDINGYUE_8', days) },
    ];
    // Only the first-subscription entry carries a received mark, since the other rewards return
    // with later terms.
    entries.forEach(({ reward, label, received }, index) => {
      const entry = part(this, `entry${index}`);
      const goods = goodsOf(reward).slice(0, 1);
      part(entry, 'goods', GoodsRowView).show(goods, { received });
      fill(entry, { label, name: sprintf_g('PFFLDINGYUE_5', getItemNameByID(goods[0]?.[0] ?? 0)) });
    });
    fill(part(this, 'entry3'), {
      label: { tid: 'PFFLDINGYUE_9' },
      name: { tid: 'PFFLDINGYUE_10' },
      num: `+${langXuanIncrease / 100}%`,
    });
  }
}
