// The limited exchange: its four themes with their tasks, shops, rankings and ways in.
import { exchangeThemes } from '@/activities/exchange/exchangeThemes';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EBagType } from '@/core/constants/bagTypes';
import { EShopRefreshType, EShopType } from '@/items/shop/shopTypes';
import { EPointCycleType, type EPointKey } from '@/shell/points/pointKeys';
import { SWAP_MIRROR } from '../../cards/recruit/items';
import { idsOf } from '../../ids';
import { items } from '../../items/items';
import { goods, type GoodContent, shop } from '../../items/shops/define';
import { foundAt } from '../../items/sources';
import { rankBands, rewardRows } from '../../modes/bosses/define';
import { CHOICE, CORE, ELIXIR, JADE, LAMP, LANTERN, SAND, STAR_SOUL, STONES, THRESHOLD } from '../../recharge/goods';
import { layer, layers, links, tab } from '../../shell/link';
import { conditionOf, pointId } from '../../shell/points';
import { tasks } from '../../social/tasks/define';
import { languagesOf, t, table, texts, type LinkId } from '../../table';
import { activityParameters } from '../define';

const id = idsOf('activities');
/** The one currency of all themes, which keeps its worth when the theme changes. */
const TOKEN = id(1);
/** Leads to whichever market is there. */
const ANY_MARKET = 8610;

type Task = [point: EPointKey, target: number, tokens: number];

interface Content {
  name: string;
  text: string;
  /** What the keeper of its shop says. */
  greeting: string;
  /** What the market's system grants on the side; its terms follow below. */
  perk?: string;
  /** Where its tasks are done. */
  link: LinkId;
  model: string;
  tasks: Task[];
  goods: GoodContent[];
  ranking: string;
}

const common: GoodContent[] = [
  [[LAMP, 1], [TOKEN, 40]],
  [[LANTERN, 1], [TOKEN, 12], { maxNum: 10 }],
  [[JADE, 20], [TOKEN, 15]],
  [[STONES, 50_000], [TOKEN, 6], { maxNum: 20 }],
]; // prettier-ignore

const themes: Content[] = [
  {
    name: t('鲲鹏集', 'The Peng’s market'),
    text: t('大鹏所过，万里来市。神游愈多，所得愈丰。', 'Where the great bird passes, the far lands come to trade. Travel as a god to earn tokens.'),
    greeting: t('风起开市，风停收摊。\n要换什么，快些！', 'Open while the wind blows, gone when it drops. Be quick!'),
    perk: t('集市期间，每日多一次免费快速神游，另可多购两次。', 'Each day: 1 more free quick travel, and 2 more to buy.'),
    link: 'lySYRewards',
    model: 'eagle-emblem',
    tasks: [['shenYouNum', 2, 10], ['shenYouNum', 5, 20], ['shenYouNum', 10, 30], ['shenYouNum', 18, 40], ['shenYouNum', 28, 50], ['shenYouNum', 40, 60]],
    goods: [[[CHOICE, 1], [TOKEN, 160], { maxNum: 1 }], [[ELIXIR, 1], [TOKEN, 60], { maxNum: 2 }], ...common],
    ranking: t('神游榜', 'Travellers'),
  },
  {
    name: t('玉树集', 'Jade tree market'),
    text: t('玉树摇处，落英成市。摇动玉树，可得流光令。', 'Where the jade tree sheds its blossom, a market gathers. Shake the tree to earn tokens.'),
    greeting: t('花落在谁肩上，\n谁就是今日的贵客。', 'Whoever the blossom lands on is my guest. Today that is you.'),
    link: 'lyYuShuMain',
    model: 'dryad',
    tasks: [['lxysNum', 2, 10], ['lxysNum', 8, 20], ['lxysNum', 14, 30], ['lxysNum', 25, 40], ['lxysNum', 45, 50], ['lxysNum', 70, 60]],
    goods: [[[CHOICE, 1], [TOKEN, 160], { maxNum: 1 }], [[STAR_SOUL, 10], [TOKEN, 50], { maxNum: 3 }], ...common],
    ranking: t('玉树榜', 'Friends of the tree'),
  },
  {
    name: t('行商集', 'The caravan'),
    text: t('驼铃入夜，千里无声。派遣神魔，可得流光令。', 'Bells in the night, and a thousand miles unheard. Complete dispatches to earn tokens.'),
    greeting: t('白日歇脚，夜里买卖。\n跟着灯走就是。', 'We rest by day and trade by night. Follow the lantern.'),
    perk: t('集市期间，加速派遣只收半价。', 'Meanwhile, finishing a dispatch at once costs half.'),
    link: 'lyMissionsMain',
    model: 'caravaneer',
    tasks: [['dispatchTaskNum', 2, 10], ['dispatchTaskNum', 6, 20], ['dispatchTaskNum', 12, 30], ['dispatchTaskNum', 20, 40], ['dispatchTaskPurpleAbove', 3, 50], ['dispatchTaskNum', 30, 60]],
    goods: [[[CHOICE, 1], [TOKEN, 160], { maxNum: 1 }], [[SWAP_MIRROR, 5], [TOKEN, 45], { maxNum: 3 }], ...common],
    ranking: t('行商榜', 'Caravan masters'),
  },
  {
    name: t('地宝集', 'Cellar bazaar'),
    text: t('土公开窖，珍奇满地。挑战资源幻境，可得流光令。', 'Grandfather Earth opens his cellars. Enter the resource mirages to earn tokens.'),
    greeting: t('都是自家地里长的，\n不讲价，只讲缘分。', 'All grown in my own cellar. No haggling, only fate.'),
    perk: t('集市期间，每处资源幻境每日多一次免费挑战，另可多购一次。', 'Each mirage, each day: 1 more free run, and 1 more to buy.'),
    link: 'lyLLZiYuanFuBen',
    model: 'old-man',
    tasks: [['resource', 3, 10], ['resource', 8, 20], ['resource', 15, 30], ['resource', 25, 40], ['resource', 40, 50], ['resource', 60, 60]],
    goods: [[[CHOICE, 1], [TOKEN, 160], { maxNum: 1 }], [[THRESHOLD, 60], [TOKEN, 30], { maxNum: 5 }], ...common],
    ranking: t('地宝榜', 'Delvers'),
  },
]; // prettier-ignore

export const token = items([
  {
    id: TOKEN,
    type: EBagType.ACTIVITY,
    icon: 'token.azure',
    quality: 4,
    name: t('流光令', 'Drifting token'),
    desc: t('流光集市通用的信物。集市七日一迁，令牌长久有效。', 'Every drifting market takes it. The market moves on after seven days; the tokens stay good.'),
  },
]); // prettier-ignore

export const terms = activityParameters({
  xshdCommonFree: 1,
  xshdSeniorFree: 2,
  xshdTaskSpends: 5000,
  resourcesCommonFree: 1,
  resourcesSeniorFree: 1,
});

const themeOf = (index: number) => exchangeThemes[index + 1]!;

export const rows = [
  table(
    EXlsName.XSHD,
    themes.map(({ model, goods }, index) => ({
      id: index + 1,
      shopId: themeOf(index).shopId,
      reward: [goods.slice(0, 4).map(([[item]]) => item)],
      propId: TOKEN,
      lihui: model,
      task: themeOf(index).task,
    })),
    { shopId: EXlsName.SHOP_GROUP, propId: EXlsName.GLOBAL_ITEM },
  ),
  ...tasks(
    themes.flatMap(({ link, tasks: list }, index) =>
      list.map(([key, para, tokens], at) => ({
        id: id(3000 + 100 * index + at),
        type: themeOf(index).task,
        point: pointId(key, EPointCycleType.MONTHLY),
        para,
        linkId: link,
        goods: [[TOKEN, tokens]] satisfies Goods[],
        text: { desc: conditionOf(key) },
      })),
    ),
  ),
  ...themes.flatMap(({ goods: list }, index) => [
    shop({
      id: themeOf(index).shopId,
      type: EShopType.ACTIVITY,
      refreshType: EShopRefreshType.PERIOD,
      linkId: themeOf(index).shop,
      moneyBarId: themeOf(index).pageBar,
    }),
    ...goods(themeOf(index).shopId, id(3400 + 50 * index), list, { refreshType: EShopRefreshType.PERIOD, maxNum: 5 }),
  ]),
  foundAt(ANY_MARKET, [TOKEN]),
];

const rankRewards = themes.map(({ ranking }, index) => {
  const bands = rankBands(id(3700 + 10 * index), (weight) => [
    [TOKEN, 10 * weight],
    [CORE, 500 * weight],
    [SAND, weight],
  ]);
  return { ranking, bands, mail: themeOf(index).mail };
});

export const rankings = [
  ...rankRewards.map(({ bands }) => rewardRows(bands)),
  table(
    EXlsName.TXT_LOG,
    rankRewards.map(({ bands, mail, ranking }) => ({
      id: mail,
      title: ranking,
      _desc: t(
        '流光集市已启程远行。道友在本期榜中位列第%s名。',
        'The drifting market has moved on. Your final rank is %s.',
      ),
      rankingReward: bands.map(({ reward, rankMax }): [number, number] => [reward, rankMax]),
    })),
  ),
];

/** The tab of the tasks. */
const TASKS = 2;
const LEVEL = 29;
const OPEN_DAY = 8;
const rule = t(
  '流光集市每七日迁往一地，换一种买卖。\n完成当期任务与上榜，可得流光令。\n集市迁走后，已完成的任务仍可领取两日。\n流光令长久有效，可留待下一集市。',
  'The market moves on every week, and brings other goods.\nIts tasks and its ranking pay in tokens.\nFinished tasks can be claimed for two more days.\nTokens stay good, and the next market takes them too.',
);

/** The texts below each other, in each language. */
const inLines = (...parts: string[]) =>
  t(parts.map((text) => languagesOf(text)![0]).join('\n'), parts.map((text) => languagesOf(text)![1]).join('\n'));

export const ways = links([
  {
    id: ANY_MARKET,
    key: 'lyActivityXSDH',
    param: tab(TASKS),
    level: LEVEL,
    openDay: OPEN_DAY,
    name: t('流光集市', 'The drifting market'),
    source: t('完成流光集市的任务', 'Tasks of the drifting market'),
  },
  ...themes.flatMap(({ name, text, perk, ranking }, index) => {
    const { page, tasks: taskLink, shop: shopLink, ranking: rankLink, rankingType } = themeOf(index);
    const shared = { level: LEVEL, openDay: OPEN_DAY, name };
    return [
      { ...shared, id: page, key: 'lyActivityXSDH', desc: inLines(text, ...(perk ? [perk] : []), rule), rule },
      { ...shared, id: taskLink, key: 'lyActivityXSDH', rule },
      { ...shared, id: shopLink, key: 'lyActivityXSDHShop' },
      { ...shared, id: rankLink, key: 'lyDFDaDaoShu', param: JSON.stringify({ idx: 0, data: { type: rankingType } }), name: ranking },
    ];
  }),
]); // prettier-ignore

export const bars = table(
  EXlsName.ITEM_MONITOR,
  themes.flatMap((_, index) =>
    [themeOf(index).pageBar, themeOf(index).tasksBar].map((barId) => ({
      id: barId,
      items: [TOKEN, JADE],
      pos: [[0, 0]] as [[number, number]],
    })),
  ),
);

const { page, tasks: taskPage, pageBar, tasksBar } = themeOf(0);
export const frames = layers([
  { ...layer('lyActivityXSDH', [page, taskPage, taskPage]), itemMonitor: [pageBar, tasksBar, tasksBar] },
  // The shop's own links are open during their theme only.
  layer('lyActivityXSDHShop', page, pageBar),
]);

export default texts({
  XSDH_GREETINGS: themes.map(({ greeting }) => greeting),
  XSDH_EXCHANGE: t('集市', 'Market'),
  XSDH_TASKS: t('任务', 'Tasks'),
  XSDH_EARLIER: t('上期', 'Earlier'),
  XSDH_YOURS: t('所持', 'Yours'),
  XSDH_WANTED: t('珍品', 'Treasure'),
  XSDH_RULES: t('集市规矩', 'How it trades'),
  XSDH_OVER: t('已结束', 'Over'),
  XSDH_OWN_RANK: t('我的排名', 'Your rank'),
  XSDH_GO: t('前往兑换', 'Trade'),
  XSDH_RANKING: t('排行', 'Ranking'),
  XSDH_REWARDS: t('榜单奖励', 'Rank rewards'),
  PFXIANSHISHENGXING_3: t('剩余%s', '%s left'),
  PFACTIVITYEXCHANGETASK_0: t('任务剩余%s', 'Tasks close in %s'),
  XSDH_CLAIM_UNTIL: t('%s后停止领取', 'Claim within %s'),
});
