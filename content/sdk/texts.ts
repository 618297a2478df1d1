import { t, texts } from '../table';

/** What the platform adapters tell the player. */
export default texts({
  // The local game server's test cashier
  TESTPAY_0: t('测试支付', 'Test payment'),
  TESTPAY_1: t(
    "<size=34>%s</size>\n<color=#b06a12><size=44>¥%s</size></color>\n本地测试服务器不会真正扣款",
    "<size=34>%s</size>\n<color=#b06a12><size=44>¥%s</size></color>\nThis is the local test server. No money is taken.",
  ),
  TESTPAY_2: t('模拟付款', 'Pretend to pay'),
  TESTPAY_3: t('测试支付失败，请重试', 'The test payment failed. Please try again'),
});
