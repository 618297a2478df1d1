/*
 * Puts an arena mode and its shop into the config tables: the links that open them, their screens,
 * the currency display, the stock, the rank rewards and the mail that goes with them. `SCALE` ties
 * the parts together, since the rank bands pay it and the shop takes it as its price. The bands
 * are computed once and used twice, for the reward rows and for the mail that points at those
 * rows. The hub card is exported apart from the tables.
 */
import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';
import { EShopId, EShopRefreshType } from '@/items/shop/shopTypes';
import { hubCards } from '../../activities/define';
import { goods, shop } from '../../items/shops/define';
import { guildLink } from '../../items/shops/links';
import { foundAt } from '../../items/sources';
import { layer, layers, links } from '../../shell/link';
import { t, table } from '../../table';
import { rankBands, rewardRows } from '../bosses/define';
import { cores, darkIron, deepLamps, jade, lanterns, starSouls, stones } from '../trials/define';
import { id } from './define';
import { ROPE, SCALE, scales } from './xldc';

/**
 * The link, both layers, the source of `SCALE` and the hub card all refer to this id, so it must
 * stay the same in each of them.
 */
const LADDER = 1114;
const SHOP = 3172;
/**
 * Both links get this level and this day, so the shop does not open apart from the mode it belongs
 * to.
 */
const [LEVEL, OPEN_DAY] = [76, 17];

/**
 * The hours, the five free matches and the hidden teams are plain words here and not computed from
 * settings. A change of those rules has to be repeated in both languages.
 */
const rule = t(
  '每周一08:00开启，周日22:00结算，诸服同场。\n布下三阵，与对手三阵逐一交锋，先胜两阵者得胜，积分随之增减。\n排名越高，隐去的阵容越多：前十隐两阵，前五十隐一阵。出战前可拖动神魔或整阵换位。\n每日五次免费挑战，用尽后每次消耗一束渡索。挑战次数可开宝箱，胜场可领任务奖励，结算时排名奖励以邮件发放。',
  'The gorge is open from Monday 08:00 to Sunday 22:00, for the players of all servers.\nYour three teams meet three others, one after another. Whoever wins two battles wins the match, and both scores change.\nThe best hide some of their teams: the first ten two, the first fifty one. Before a match you can drag cards or whole teams to other places.\nFive matches a day are free, and each further one takes a crossing rope. Matches open chests, victories fulfil tasks, and ranks are paid by mail at the end.',
);

/**
 * Seven bands with the reward ids from id(2040) up to six above it. The winner has weight 10 and
 * gets scales(500) and jade(250); ranks 51 to 9999 have weight 2 and get scales(100) and jade(50).
 */
const bands = rankBands(id(2040), (weight) => [scales(50 * weight), jade(25 * weight)]);

/**
 * id(2001) has to agree in three places: the main layer, the monitor row that lists `SCALE`, and
 * the shop's `moneyBarId`. The rope carries its own `maxNum` of 3 beside the 5 given for the whole
 * shop. The mail lists its pairs with the reward first and the last rank of the band second, in
 * rising order of rank.
 */
export default [
  ...links([
    {
      id: LADDER,
      key: 'lyXLDCMain',
      opening: {
        id: 47,
        icon: 'dragon-head',
        name: t('凶犁斗场', 'Arena of Xiongli'),
        desc: t('三桥横渡，三阵争锋。', 'Three bridges over the gorge, one for each of your teams.'),
        door: [
          'lyLLMain',
          'arena',
          t(
            '论剑台后有一道深峡，要三阵齐出才能渡过。先把人手分好。',
            'Behind the terrace lies a gorge that takes three teams to cross. Share out your cards well.',
          ),
        ],
      },
      name: t('凶犁斗场', 'Arena of Xiongli'),
      level: LEVEL,
      openDay: OPEN_DAY,
      rule,
    },
    { ...guildLink(SHOP, EShopId.SHOP32, t('斗场铺', 'Gorge shop'), LEVEL), openDay: OPEN_DAY },
  ]),
  layers([layer('lyXLDCMain', LADDER, id(2001)), layer('lyXLDCFightReady', LADDER)]),
  foundAt(LADDER, [SCALE]),
  foundAt(SHOP, [ROPE]),

  table(EXlsName.ITEM_MONITOR, [{ id: id(2001), items: [SCALE], pos: [[0, 0]] }]),
  shop({ id: EShopId.SHOP32, linkId: SHOP, moneyBarId: id(2001) }),
  ...goods(
    EShopId.SHOP32,
    id,
    [
      [2001, deepLamps(1), scales(300)],
      [2002, lanterns(1), scales(70)],
      [2003, starSouls(8), scales(110)],
      [2004, darkIron(150), scales(70)],
      [2005, cores(2000), scales(60)],
      [2006, stones(100_000), scales(60)],
      [2007, [ROPE, 1], scales(80), { maxNum: 3 }],
    ],
    { maxNum: 5, refreshType: EShopRefreshType.WEEK },
  ),

  rewardRows(bands),
  table(EXlsName.TXT_LOG, [
    {
      id: ELogId.MAIL_XLDC,
      title: t('凶犁斗场排名奖励', 'Arena of Xiongli: rank reward'),
      _desc: t('本周斗场已终，道友位列第%s名。', 'The gorge is closed for this week. Your final rank is %s.'),
      rankingReward: bands.map(({ reward, rankMax }): [number, number] => [reward, rankMax]),
    },
  ]),
];

export const cards = hubCards([
  {
    id: 27,
    page: 'daily',
    link: LADDER,
    icon: 'rope-coil',
    reward: [SCALE, 201],
    desc: t('三阵对三阵，先胜两阵。', 'Three teams a side. Win two battles.'),
  },
]);
