import { EXlsName } from '@/config/xlsName';
import { RechargeLink } from '@/recharge/rechargeTypes';
import { idsOf } from '../ids';
import { layer, layers, type Link, links, tab } from '../shell/link';
import { t, table } from '../table';
import { JADE, VOUCHER } from './goods';

export const MONEY_BAR = idsOf('recharge')(1);

/** In the order of the screen's tabs. */
const tabs: Omit<Link, 'key'>[] = [
  { id: RechargeLink.DAILY_DEAL, name: t('特惠', 'Deals') },
  { id: RechargeLink.RECHARGE, name: t('充值', 'Recharge'), source: t('购买仙玉与仙王玉', "Buy jade and king's jade") },
  { id: RechargeLink.MONTH_CARD, name: t('月卡', 'Cards'), rule: t('购买当日起每日可领取一次奖励，未领取的不会补发。续费会延长剩余天数。', 'From the day of purchase you can claim the reward once a day. Missed days are not made up. Buying again adds to the days left.') },
  { id: RechargeLink.PRIVILEGE, name: t('特权', 'Tokens') },
  { id: RechargeLink.VIP, name: 'VIP', rule: t('每实际支付¥1获得10点VIP经验，使用仙王玉不重复计算。每级礼包限购一次。持有任一月卡时，每日可领取VIP奖励，未领取的不会补发。', "Every ¥1 paid earns 10 VIP points; spending king's jade earns none again. Each level's gift can be bought once. While any month card runs, you can claim a VIP reward each day. Missed days are not made up.") },
  { id: 8501, name: t('抢购', 'Flash') },
  { id: 8502, name: t('尊享', 'Honours'), rule: t('月卡生效期间，每日可领取一次奖励，未领取的不会补发。', 'While a card runs, you can claim its reward once a day. Missed days are not made up.') },
  { id: 8503, name: t('基金', 'Funds'), level: 10 },
]; // prettier-ignore

export default links(tabs.map((link, index) => ({ ...link, key: 'lyCZMain', param: tab(index) })));

export const frame = layers([
  {
    ...layer(
      'lyCZMain',
      tabs.map(({ id }) => id),
      MONEY_BAR,
    ),
    linkId: RechargeLink.RECHARGE,
    lowestLinkId: RechargeLink.RECHARGE,
  },
]);

export const moneyBar = table(EXlsName.ITEM_MONITOR, [{ id: MONEY_BAR, items: [VOUCHER, JADE], pos: [[0, 0]] }]);
