import { EXlsName } from '@/config/xlsName';
import { EShopId, EShopRefreshType } from '@/items/shop/shopTypes';
import { hubCards } from '../../activities/define';
import { goods, shop } from '../../items/shops/define';
import { guildLink } from '../../items/shops/links';
import { foundAt } from '../../items/sources';
import { layer, layers, type Link, links } from '../../shell/link';
import { t, table } from '../../table';
import { cores, darkIron, deepLamps, lanterns, starSouls, stones } from '../trials/define';
import { DUEL_LETTER, id, RENOWN, renown } from './define';

const LEVEL = 39;
const ARENA = 1016;
const SHOP = 3026;

const rule = t(
  '每日可免费论剑五次，用尽后可持战书再战。胜则得分，败则失分；胜强者得分更多。\n每季自周一至周日23:00，开服第四日起跨服论剑。每日21:00与季末按排名发放奖励。\n别忘了布下防守阵容，他人随时会来挑战。',
  'Five duels a day are free, and a duelling letter buys another. You gain points for a victory, more against strong opponents, and lose some in defeat.\nA season runs from Monday to Sunday 23:00. From the fourth day of your server on, you duel across servers. Ranks are paid every day at 21:00 and at the end of the season.\nOthers can challenge you at any time, so set up your defence.',
);

const screens: Link[] = [
  {
    id: 1004,
    key: 'lyLLArenaMain',
    opening: {
      id: 38,
      icon: 'crossed-swords',
      name: t('论剑台', 'Duelling terrace'),
      desc: t('灯火满座，只等对手。', 'The lamps are lit. Only a rival is missing.'),
      door: [
        'lyLLMain',
        'arena',
        t(
          '来论剑吧，胜负都有剑名可得。别忘了布好防守阵容。',
          'Come and duel. You earn renown even when you lose, but set up your defence first.',
        ),
      ],
    },
    name: t('论剑台', 'Duelling terrace'),
    level: LEVEL,
    icon: RENOWN,
    showType: 0,
  },
  { id: 1012, key: 'lyLLArenaMain', name: t('论剑阵容', 'Duelling team'), level: LEVEL },
  { id: ARENA, key: 'lyLLArenaNormalMain', name: t('论剑', 'Duels'), level: LEVEL, rule },
  { id: 8101, key: 'lyLLArenaNormalMain', name: t('论剑榜', 'Ranking'), level: LEVEL, rule },
  { id: 8102, key: 'lyLLArenaNormalMain', name: t('战绩', 'Record'), level: LEVEL, rule },
];

export default [
  ...links([...screens, guildLink(SHOP, EShopId.SHOP8, t('论剑铺', 'Duellists'), LEVEL)]),
  layers([layer('lyLLArenaMain', 1004), layer('lyLLArenaNormalMain', [ARENA, 8101, 8102])]),
  foundAt(ARENA, [DUEL_LETTER, RENOWN]),

  table(EXlsName.ITEM_MONITOR, [{ id: id(1), items: [RENOWN], pos: [[0, 0]] }]),
  shop({ id: EShopId.SHOP8, linkId: SHOP, moneyBarId: id(1) }),
  ...goods(
    EShopId.SHOP8,
    id,
    [
      [1, deepLamps(1), renown(260)],
      [2, lanterns(1), renown(60)],
      [3, starSouls(5), renown(70)],
      [4, darkIron(100), renown(45)],
      [5, cores(1000), renown(30)],
      [6, stones(50_000), renown(30)],
      [7, [52005, 1], renown(600), { maxNum: 1 }],
    ],
    { maxNum: 5, refreshType: EShopRefreshType.WEEK },
  ),
];

export const cards = hubCards([
  {
    id: 26,
    page: 'daily',
    link: ARENA,
    icon: 'crossed-swords',
    reward: [RENOWN, 201],
    desc: t('每日五次，以剑会友。', 'Five duels a day.'),
  },
]);
