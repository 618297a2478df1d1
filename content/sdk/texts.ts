import { PRICE_ICON } from '../priceIcon';
import { t, texts } from '../table';

/** The messages of the platform adapters. */
export default texts({
  SDK_REPAIRED: t('修复成功！', 'Repaired'),
  SDK_COPIED: t('复制成功！', 'Copied'),

  // The local game server's test cashier
  TESTPAY_0: t('测试支付', 'Test payment'),
  TESTPAY_1: t(
    '<size=30>%s</size>\n<color=#b06a12><size=40>¥%s</size></color>\n本地测试服务器不会真正扣款',
    '<size=30>%s</size>\n<color=#b06a12><size=40>¥%s</size></color>\nA local test: no money is taken.',
  ),
  TESTPAY_2: t('模拟付款', 'Pay'),
  TESTPAY_3: t('测试支付失败，请重试', 'The test payment failed. Please try again'),

  // Mini-game hosts and publishers
  WX_UPDATE_TIPS_0: t('发现新版本，正在下载', 'A new version is on its way'),
  WX_UPDATE_TIPS_1: t('新版本已经准备好，请重启游戏', 'The new version is ready. The game will restart.'),
  WX_CHONGZHITITLE: t('点击此处充值', 'Tap here to pay'),
  PAY_ERROR: t('支付失败：%s（%s）', 'The payment failed: %s (%s)'),
  AD_ERROR: t('广告暂时无法播放：%s', 'No advertisement can be shown now: %s'),
  ALIPAY_0: t('iOS 设备暂不支持支付', 'Payments are not possible on iOS'),
  ALIPAY_1: t('支付宝版本过低，请升级后再试', 'Please update the Alipay app to pay'),
  LARSU_CHONG_ZHI_TIP: t('当前应用版本过低，请升级后再充值', 'Please update the app to pay'),
  FORBIDDEN_WORDS_0: t('内容未通过审核，请修改后重试', 'This text was not accepted. Please change it'),
  FORBIDDEN_WORDS_1: t('内容含有违规信息，请修改后重试', 'This text breaks the rules of the site'),
  FORBIDDEN_WORDS_2: t('发言过于频繁，请稍后再试', 'You are writing too fast. Please wait a little'),

  // Rewards of the platforms
  LYADDDESKTOPICON_0: t('请从桌面图标进入游戏领取奖励', 'Start the game from your desktop to claim the reward'),
  LYADDDESKTOPICON_1: t('添加到桌面', 'Add to desktop'),
  LYADDDESKTOPICON_2: t('桌面仙缘', 'From your desktop'),
  LYADDDESKTOPICON_3: t(
    '将游戏添加到桌面\n从图标进入即可领取好礼',
    'Put the game on your desktop and start it from there to receive a gift.',
  ),
  LYDROPDOWNREWARD_0: t('订阅下拉入口，即可领取订阅好礼', 'Subscribe to the pull-down entry to receive a gift.'),
  LYDROPDOWNREWARD_1: t(
    '每日从下拉入口进入游戏可领取一次\n已领取 %s/7',
    'A gift for each day that you come by it.\nClaimed: %s/7',
  ),
  LYDROPDOWNREWARD_2: t('请从下拉入口进入游戏后领取', 'Start the game from the pull-down entry to claim it'),
  LYDROPDOWNREWARD_3: [t('领取奖励', 'Claim'), t('从下拉入口进入', 'Use the entry'), t('立即订阅', 'Subscribe')],
  LYDROPDOWNREWARD_4: t('下拉有礼', 'Pull-down gifts'),
  LYDROPDOWNREWARD_5: t('常从下拉入口来，七日皆有礼', 'Seven days of gifts for coming back.'),
  LYVIPENTERREWARD_0: t('请从游戏盒子启动游戏后领取', 'Start the game from the game box to claim it'),
  LYVIPENTERREWARD_1: t('盒子特权', 'Game box privilege'),
  LYVIPENTERREWARD_2: t(
    '每日从游戏盒子启动游戏\n可领取一份特权好礼',
    'Start the game from the game box for a gift each day.',
  ),
  LYTAPTAPJUMP_0: t('道友留步', 'One moment, friend'),
  LYTAPTAPJUMP_1: t(
    '若喜欢这方天地\n愿到商店页留下一句评语',
    'If you like this world, leave a word on its page in the store.',
  ),
  LYTAPTAPJUMP_2: t('前往评价', 'To the store'),

  // Missed cultivation
  LYRESOURCERECOVERY_0: t('修为找回', 'Lost cultivation'),
  LYRESOURCERECOVERY_1: `${PRICE_ICON} %s`,
  LYRESOURCERECOVERY_2: t('神游', 'God travel'),
  LYRESOURCERECOVERY_3: t('丹药', 'Pills'),
  LYRESOURCERECOVERY_4: t('免费次数', 'Free'),
  LYRESOURCERECOVERY_5: t('付费次数', 'Bought'),
  LYRESOURCERECOVERY_6: t('可找回修为', 'Cultivation'),
  LYRESOURCERECOVERY_7: t('昨日错过的修行，今日可一并补回', 'Make up today for what you missed yesterday.'),
  LYRESOURCERECOVERY_8: t('一键找回', 'Recover all'),
});
