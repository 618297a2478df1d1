import { foundAt } from '../../items/sources';
import { layer, layers, type Link, links, tab } from '../../shell/link';
import { t } from '../../table';
import { STONES } from '../goods';
import { MONEY_BAR } from '../links';

/** In the order of the screen's tabs. */
const tabs: Omit<Link, 'key'>[] = [
  { id: 2018, notice: 1, news: t('每天来签到，都有一份礼。', 'A present for every day that you come.'), name: t('签到', 'Sign in'), level: 2, rule: t('每日签到一次，漏签不会中断进度。当日有充值可再签一次。每签满30天开始新的一轮，宝箱随之重置。', 'Sign in once a day; a missed day loses nothing. On a day with a recharge you can sign twice. After 30 signed days a new round begins, and the boxes are reset.') },
  { id: 8510, name: t('境界礼', 'Levels'), level: 2 },
  { id: 3170, name: t('订阅', 'Patron'), level: 2 },
  { id: 8511, name: t('日累充', 'Today'), level: 10 },
  { id: 8512, name: t('积天', 'Days'), level: 10 },
]; // prettier-ignore

export default links([
  ...tabs.map((link, index) => ({ ...link, key: 'lyFLMain', param: tab(index) })),
  { id: 2106, key: 'lyYuShuMain', notice: 1, news: t('玉树一摇，仙石满地。', 'One shake, and stones rain down.'), name: t('玉树', 'Jade tree'), level: 4, source: t('摇动玉树', 'Shake the jade tree'), rule: t('每日可摇20次，前2次免费。每次有16%的几率得双倍，4%的几率得五倍。次数与宝箱每日重置。', 'You can shake the tree 20 times a day, the first 2 for free. A shake has a 16% chance to pay double and a 4% chance to pay five times over. Shakes and chests are reset each day.') },
]); // prettier-ignore

// Only the first three tabs have a money bar.
export const frames = layers([
  {
    ...layer(
      'lyFLMain',
      tabs.map(({ id }) => id),
    ),
    itemMonitor: [1, 1, MONEY_BAR, 0, 0],
  },
  layer('lyYuShuMain', 2106),
]);

export const sources = foundAt('lyYuShuMain', [STONES]);
