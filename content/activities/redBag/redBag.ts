import { t, texts } from '../../table';

export default texts({
  EXPAND_TITLE: t('膨胀红包', 'Growing packets'),
  EXPAND_OPEN: t('开启', 'Open'),
  EXPAND_SMALL: t('小红包', 'Small packet'),
  EXPAND_BIG: t('大红包', 'Big packet'),
  EXPAND_AMOUNT: t('仙王玉\n×%s', 'King’s jade\n×%s'),
  EXPAND_TODAY: t('今日已领取，请明日再来', 'You have opened it today. Come again tomorrow'),
  EXPAND_SHORT: t('请累计充值%s个仙王玉再来领取', 'Recharge %s king’s jade in all to open it'),
  EXPAND_HELP_1: t('1.小膨胀红包激活：累计充值%s个仙王玉', '1. The small packet needs a recharge of %s king’s jade in all.'),
  EXPAND_HELP_2: t('2.大膨胀红包激活：累计充值%s个仙王玉', '2. The big packet needs a recharge of %s king’s jade in all.'),
  EXPAND_HELP_3: t('3.膨胀红包最高返利10倍', '3. A packet can hold up to ten times as much.'),
  EXPAND_HELP_4: t('4.小膨胀红包膨胀概率如下:', '4. Chances of the small packet:'),
  EXPAND_HELP_5: t('5.大膨胀红包概率如下：', '5. Chances of the big packet:'),
  EXPAND_ODDS: t('  仙王玉*%s  %s%%', '  King’s jade ×%s  %s%%'),
}); // prettier-ignore
