import { layer, layers, links } from '../../shell/link';
import { t, texts } from '../../table';

const LINK = 8609;

export const way = links([{ id: LINK, key: 'lyCrashBack', name: t('洛水返利', 'River of return') }]);
export const frame = layers([layer('lyCrashBack', LINK)]);

export default texts({
  CASH_BACK_TITLE: t('测试充值返利', 'Rebate of the test'),
  LYCRASHBACK_2: t('测试期间累计充值¥%s，今日尽数奉还。', 'You spent ¥%s during the test. All of it comes back to you today.'),
  LYCRASHBACK_3: t('返利已领取', 'You have claimed the rebate'),
  LYCRASHBACK_4: t('返利仅可领取一次，将发放至角色“%s”。', 'The rebate can be claimed only once. It goes to “%s”.'),
  LYCRASHBACK_5: [t('领取返利', 'Claim the rebate'), t('已领取', 'Claimed')],
}); // prettier-ignore
