import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';
import { EShopId, EShopRefreshType } from '@/items/shop/shopTypes';
import { PRICE_ICON } from '../../priceIcon';
import { items } from '../../items/items';
import { goods, shop } from '../../items/shops/define';
import { guildLink } from '../../items/shops/links';
import { foundAt } from '../../items/sources';
import { layer, layers, links } from '../../shell/link';
import { t, table, texts } from '../../table';
import { rankBands, rewardRows } from '../bosses/define';
import { cores, darkIron, deepLamps, jade, lanterns, starSouls, stones } from '../trials/define';
import { id } from './define';

const LINK = 1086;
const SHOP = 3165;
const [LEVEL, DAY] = [96, 29];
const CLOUD = id(3001);
const clouds = (num: number): Goods => [CLOUD, num];

const prizes = [
  {
    mail: ELogId.MAIL_JZJX,
    title: t('决战九霄赛季奖励', 'War in the nine heavens: season'),
    text: t('九霄之战已歇，道友位列第%s名。', 'The war in the nine heavens pauses. You stand on step %s.'),
    goodsOf: (weight: number) => [clouds(50 * weight), jade(25 * weight)],
  },
  {
    mail: ELogId.MAIL_JZJX_DAY,
    title: t('决战九霄每日奖励', 'War in the nine heavens: daily reward'),
    text: t('今日九霄，道友位列第%s名。', 'You stand on step %s today.'),
    goodsOf: (weight: number) => [clouds(14 * weight), stones(4000 * weight)],
  },
];

const parameters = {
  jzjxFreeTime: 5,
  jzjxPayTime: 5,
  jzjxPaySpend: [jade(60)],
  jzjxWinReward: [clouds(16), stones(4000)],
  jzjxLoseReward: [clouds(6), stones(1500)],
};

export default [
  table(
    EXlsName.YYZC_BASE,
    Object.entries(parameters).map(([key, content]) => ({ id: key, content })),
  ),
  ...links([
    {
      id: LINK,
      key: 'lyJZJXMain',
      opening: {
        id: 52,
        icon: 'cloud-ring',
        name: t('决战九霄', 'War in the nine heavens'),
        desc: t('一阶一名，步步争先。', 'One name on every step.'),
        door: [
          'lyLLMain',
          'crossServer',
          t(
            '诸服高手都在那道石阶上。胜过谁，就站到谁的位置。',
            'The best of all servers stand on that stair. Beat one, and his step is yours.',
          ),
        ],
      },
      name: t('决战九霄', 'War in the nine heavens'),
      level: LEVEL,
      openDay: DAY,
      rule: t(
        '自周一08:00至周日22:00，诸服道友同登九霄。每日可免费挑战五次。\n胜过位次在上者，即与其互换位次。他人也会来争道友的石阶。\n一键挑战将用尽剩余次数，按得胜发放奖励，位次不变。每日21:30与赛季结束时按位次发放奖励。',
        'From Monday 08:00 to Sunday 22:00 all servers climb the same steps. Five challenges a day are free.\nWhoever beats somebody higher changes places with him. Others will come for your step, too.\nA sweep uses all challenges that are left. Each pays like a victory, but nobody moves. Ranks are paid every day at 21:30 and at the end of the season.',
      ),
    },
    guildLink(SHOP, EShopId.SHOP30, t('九霄铺', 'Nine heavens shop'), LEVEL),
  ]),
  layers([layer('lyJZJXMain', LINK), layer('lyJZJXRank', [LINK, LINK, LINK])]),
  ...items([
    {
      id: CLOUD,
      type: 1,
      icon: 'cloud-ring.azure',
      quality: 5,
      name: t('九霄云符', 'Cloud token'),
      desc: t('登九霄者所得，可在九霄铺换物。', 'Earned on the high steps. The nine heavens shop takes it.'),
    },
  ]),
  foundAt(LINK, [CLOUD]),
  table(EXlsName.ITEM_MONITOR, [{ id: id(3001), items: [CLOUD], pos: [[0, 0]] }]),
  shop({ id: EShopId.SHOP30, linkId: SHOP, moneyBarId: id(3001) }),
  ...goods(
    EShopId.SHOP30,
    id,
    [
      [3001, deepLamps(1), clouds(240)],
      [3002, lanterns(1), clouds(55)],
      [3003, starSouls(5), clouds(65)],
      [3004, darkIron(150), clouds(60)],
      [3005, cores(2000), clouds(50)],
      [3006, stones(100_000), clouds(50)],
      [3007, [52005, 1], clouds(560), { maxNum: 2 }],
    ],
    { maxNum: 5, refreshType: EShopRefreshType.WEEK },
  ),
  ...prizes.flatMap(({ mail, title, text, goodsOf }, index) => {
    const bands = rankBands(id(3010 + 10 * index), goodsOf);
    const rankingReward = bands.map(({ reward, rankMax }): [number, number] => [reward, rankMax]);
    return [rewardRows(bands), table(EXlsName.TXT_LOG, [{ id: mail, title, _desc: text, rankingReward }])];
  }),
];

export const words = texts({
  LYJZJXMAIN_0: t('我的位次：%s', 'Your step: %s'),
  LYJZJXMAIN_1: t('第%s阶', 'Step %s'),
  LYJZJXMAIN_4: t('每周%s时开启', 'Opens every %s:00'),
  LYJZJXMAIN_10: t('点赞', 'Like'),
  LYJZJXMAIN_6: t('一键挑战', 'Sweep'),
  LYJZJXMAIN_7: t('英杰', 'Leaders'),
  LYJZJXMAIN_8: t('石阶上空无一人', 'The steps are empty'),
  LYJZJXBUY_0: t('购买挑战次数', 'More challenges'),
  LYJZJXBUY_1: t(`花费${PRICE_ICON}%s购买%s次挑战`, `Price: ${PRICE_ICON}%s. Challenges: %s`),
  LYJZJXBUY_2: t('距结束 %s', 'Ends in %s'),
  LYJZJXBUY_3: t('距开启 %s', 'Starts in %s'),
  LYJZJXBUY_4: t('剩余挑战：%s', 'Challenges left: %s'),
  LYJZJXBUY_5: t('当日有效，零点清空', 'Challenges that are left lapse at midnight'),
  LYJZJXBUY_6: t('今日购买次数已用尽', 'No more challenges for sale today'),
  LYJZJXRANK_1: [t('位次', 'Step'), t('道友', 'Player'), t('区服', 'Server')],
  LYJZJXRANK_2: [t('位次榜', 'Steps'), t('赛季奖励', 'Season'), t('每日奖励', 'Daily')],
  LYXDZDMRANK_2: [t('位次', 'Rank'), t('奖励', 'Reward')],
});
