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

/** Tasks and goods are numbered within their theme. */
type Task = [number: number, point: EPointKey, target: number, tokens: number];

interface Content {
  id: number;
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
  [2, [LAMP, 1], [TOKEN, 40]],
  [3, [LANTERN, 1], [TOKEN, 12], { maxNum: 10 }],
  [4, [JADE, 20], [TOKEN, 15]],
  [5, [STONES, 50_000], [TOKEN, 6], { maxNum: 20 }],
]; // prettier-ignore

const themes: Content[] = [
  { id: 1,
    name: t('鲲鹏集', 'The Peng’s market'),
    text: t('大鹏所过，万里来市。神游愈多，所得愈丰。', 'Where the great bird passes, the far lands come to trade. Travel as a god to earn tokens.'),
    greeting: t('风起开市，风停收摊。\n要换什么，快些！', 'Open while the wind blows, gone when it drops. Be quick!'),
    perk: t('集市期间，每日多一次免费快速神游，另可多购两次。', 'Each day: 1 more free quick travel, and 2 more to buy.'),
    link: 'lySYRewards',
    model: 'eagle-emblem',
    tasks: [[0, 'shenYouNum', 2, 10], [1, 'shenYouNum', 5, 20], [2, 'shenYouNum', 10, 30], [3, 'shenYouNum', 18, 40], [4, 'shenYouNum', 28, 50], [5, 'shenYouNum', 40, 60]],
    goods: [[0, [CHOICE, 1], [TOKEN, 160], { maxNum: 1 }], [1, [ELIXIR, 1], [TOKEN, 60], { maxNum: 2 }], ...common],
    ranking: t('神游榜', 'Travellers'),
  },
  { id: 2,
    name: t('玉树集', 'Jade tree market'),
    text: t('玉树摇处，落英成市。摇动玉树，可得流光令。', 'Where the jade tree sheds its blossom, a market gathers. Shake the tree to earn tokens.'),
    greeting: t('花落在谁肩上，\n谁就是今日的贵客。', 'Whoever the blossom lands on is my guest. Today that is you.'),
    link: 'lyYuShuMain',
    model: 'dryad',
    tasks: [[0, 'lxysNum', 2, 10], [1, 'lxysNum', 8, 20], [2, 'lxysNum', 14, 30], [3, 'lxysNum', 25, 40], [4, 'lxysNum', 45, 50], [5, 'lxysNum', 70, 60]],
    goods: [[0, [CHOICE, 1], [TOKEN, 160], { maxNum: 1 }], [1, [STAR_SOUL, 10], [TOKEN, 50], { maxNum: 3 }], ...common],
    ranking: t('玉树榜', 'Friends of the tree'),
  },
  { id: 3,
    name: t('行商集', 'The caravan'),
    text: t('驼铃入夜，千里无声。派遣神魔，可得流光令。', 'Bells in the night, and a thousand miles unheard. Complete dispatches to earn tokens.'),
    greeting: t('白日歇脚，夜里买卖。\n跟着灯走就是。', 'We rest by day and trade by night. Follow the lantern.'),
    perk: t('集市期间，加速派遣只收半价。', 'Meanwhile, finishing a dispatch at once costs half.'),
    link: 'lyMissionsMain',
    model: 'caravaneer',
    tasks: [[0, 'dispatchTaskNum', 2, 10], [1, 'dispatchTaskNum', 6, 20], [2, 'dispatchTaskNum', 12, 30], [3, 'dispatchTaskNum', 20, 40], [4, 'dispatchTaskPurpleAbove', 3, 50], [5, 'dispatchTaskNum', 30, 60]],
    goods: [[0, [CHOICE, 1], [TOKEN, 160], { maxNum: 1 }], [1, [SWAP_MIRROR, 5], [TOKEN, 45], { maxNum: 3 }], ...common],
    ranking: t('行商榜', 'Caravan masters'),
  },
  { id: 4,
    name: t('地宝集', 'Cellar bazaar'),
    text: t('土公开窖，珍奇满地。挑战资源幻境，可得流光令。', 'Grandfather Earth opens his cellars. Enter the resource mirages to earn tokens.'),
    greeting: t('都是自家地里长的，\n不讲价，只讲缘分。', 'All grown in my own cellar. No haggling, only fate.'),
    perk: t('集市期间，每处资源幻境每日多一次免费挑战，另可多购一次。', 'Each mirage, each day: 1 more free run, and 1 more to buy.'),
    link: 'lyLLZiYuanFuBen',
    model: 'old-man',
    tasks: [[0, 'resource', 3, 10], [1, 'resource', 8, 20], [2, 'resource', 15, 30], [3, 'resource', 25, 40], [4, 'resource', 40, 50], [5, 'resource', 60, 60]],
    goods: [[0, [CHOICE, 1], [TOKEN, 160], { maxNum: 1 }], [1, [THRESHOLD, 60], [TOKEN, 30], { maxNum: 5 }], ...common],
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

const themeOf = (theme: number) => exchangeThemes[theme]!;

export const rows = [
  table(
    EXlsName.XSHD,
    themes.map(({ id, model, goods }) => ({
      id,
      shopId: themeOf(id).shopId,
      reward: [goods.slice(0, 4).map(([, [item]]) => item)],
      propId: TOKEN,
      lihui: model,
      task: themeOf(id).task,
    })),
    { shopId: EXlsName.SHOP_GROUP, propId: EXlsName.GLOBAL_ITEM },
  ),
  ...tasks(
    themes.flatMap(({ id: theme, link, tasks: list }) =>
      list.map(([number, key, para, tokens]) => ({
        id: id(2900 + 100 * theme + number),
        type: themeOf(theme).task,
        point: pointId(key, EPointCycleType.MONTHLY),
        para,
        linkId: link,
        goods: [[TOKEN, tokens]] satisfies Goods[],
        text: { desc: conditionOf(key) },
      })),
    ),
  ),
  ...themes.flatMap(({ id: theme, goods: list }) => [
    shop({
      id: themeOf(theme).shopId,
      type: EShopType.ACTIVITY,
      refreshType: EShopRefreshType.PERIOD,
      linkId: themeOf(theme).shop,
      moneyBarId: themeOf(theme).pageBar,
    }),
    ...goods(themeOf(theme).shopId, (number) => id(3350 + 50 * theme + number), list, {
      refreshType: EShopRefreshType.PERIOD,
      maxNum: 5,
    }),
  ]),
  foundAt(ANY_MARKET, [TOKEN]),
];

const rankRewards = themes.map(({ id: theme, ranking }) => {
  const bands = rankBands(id(3690 + 10 * theme), (weight) => [
    [TOKEN, 10 * weight],
    [CORE, 500 * weight],
    [SAND, weight],
  ]);
  return { ranking, bands, mail: themeOf(theme).mail };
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
  ...themes.flatMap(({ id: theme, name, text, perk, ranking }) => {
    const { page, tasks: taskLink, shop: shopLink, ranking: rankLink, rankingType } = themeOf(theme);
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
  themes.flatMap(({ id: theme }) =>
    [themeOf(theme).pageBar, themeOf(theme).tasksBar].map((barId) => ({
      id: barId,
      items: [TOKEN, JADE],
      pos: [[0, 0]] as [[number, number]],
    })),
  ),
);

const { page, tasks: taskPage, pageBar, tasksBar } = themeOf(1);
export const frames = layers([
  { ...layer('lyActivityXSDH', [page, taskPage, taskPage]), itemMonitor: [pageBar, tasksBar, tasksBar] },
  // The shop's own links are open during their theme only.
  layer('lyActivityXSDHShop', page, pageBar),
]);

export default texts({
  XSDH_GREETINGS: themes.toSorted((one, other) => one.id - other.id).map(({ greeting }) => greeting),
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
