/*
 * Builds the tables of a boss event that is held on certain days of the week and pays in a
 * currency of its own. Single fights, daily ranks and the joint damage of the server all give
 * `HORN`, and the shop at the end takes it as its price. The lists of ranks, fights and tiers are
 * made first, each row with its limit, its reward id and its goods. The default export stores the
 * goods in the reward table, while the parameters and the mails point at those rows by id.
 */
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';
import { EShopId, EShopRefreshType } from '@/items/shop/shopTypes';
import type { ShangGuParams } from '@/modes/trials/trialRows';
import { artifactFragments } from '../../growth/shenQi/artifacts';
import { rarePacks } from '../../growth/treasures/fragments';
import { items } from '../../items/items';
import { goods, shop } from '../../items/shops/define';
import { guildLink } from '../../items/shops/links';
import { foundAt } from '../../items/sources';
import { layer, layers, links } from '../../shell/link';
import { t, table } from '../../table';
import { cores, darkIron, deepLamps, jade, lanterns, starSouls, stones } from '../trials/define';
import { id, loneBoss, parameterRows, rankBands, rewardRows } from './define';

/**
 * The main layer, the source of the horns and the battlefield row refer to this link too.
 */
const LINK = 1062;
const BOSS = id(1);
/**
 * The same number as `BOSS`, without a clash, because one is the id of a monster and the other of
 * an item. The monitor row and the description text use id(1) as well, each in its own table.
 */
const HORN = id(1);
/**
 * Serves for prizes and for shop prices alike.
 */
const horns = (num: number): Goods => [HORN, num];

/**
 * The winner gets horns(600) and jade(150), the last band horns(120) and jade(30). The offsets 10
 * to 16 are used here, 20 to 25 by the fights, 30 to 34 by the tiers and 40 by the lucky prize; a
 * longer list must not run into the next one.
 */
const ranks = rankBands(id(10), (weight) => [horns(60 * weight), jade(15 * weight)]);
/**
 * The prizes climb from horns(20) and stones(5000) to horns(70) and stones(30000). The last limit
 * is the largest integer that a number holds exactly, so even damage far above 4,000,000 still
 * lies within the list.
 */
const fights = [150_000, 300_000, 600_000, 1_500_000, 4_000_000, Number.MAX_SAFE_INTEGER].map((harm, step) => ({
  harm,
  reward: id(20 + step),
  goods: [horns(20 + 10 * step), stones(5000 * (step + 1))],
}));
/** A server reaches the last tier after three weeks, and fills its bar after two months. */
const tiers = [30e6, 45e6, 100e6, 300e6, 500e6].map((harm, step) => ({
  harm,
  reward: id(30 + step),
  goods: [horns(40 * (step + 1)), cores(200 * (step + 1))],
}));
/**
 * One row serves all winners; `xsrqLuckyPrizeAmount` sets their number, which the rule text gives
 * as three.
 */
const lucky = { reward: id(40), goods: [deepLamps(1), jade(100)] };

/**
 * `xsrqChallengeAward` puts the reward id before the damage, the same order as in the mails.
 * `xsrqRankMax` is the damage of the last tier, 500,000,000, so the tiers have to stay in rising
 * order and the list must not be empty. The server mail puts [0, 0] before the tiers, which moves
 * the first tier to index 1.
 */
const parameters: ShangGuParams = {
  xsrqDay: [[2, 4, 6, 7]],
  xsrqOpenTime: [[10, 0, 0], [23, 0, 0]],
  xsrqFree: 3,
  xsrqBuy: 2,
  xsrqBuyExpend: [jade(50)],
  xsrqChallenge: [[1, BOSS]],
  xsrqChallengeAward: fights.map(({ reward, harm }) => [reward, harm]),
  xsrqLuckyPrizeAmount: 3,
  xsrqRankMax: tiers.at(-1)!.harm,
}; // prettier-ignore

export default [
  table(EXlsName.SHANG_GU_PARA, parameterRows(parameters)),
  ...loneBoss(BOSS, 7301, t('无面邪神', 'The faceless god')),
  rewardRows([...ranks, ...fights, ...tiers, lucky]),
  table(EXlsName.TXT_LOG, [
    {
      id: ELogId.MAIL_XSRQ_RANKING,
      title: t('邪神入侵排名奖励', 'Evil god ranking'),
      _desc: t('道友讨伐邪神，位列第%s名。', 'You finished at rank %s in the fight against the evil god.'),
      rankingReward: ranks.map(({ reward, rankMax }): [number, number] => [reward, rankMax]),
    },
    {
      id: ELogId.MAIL_XSRQ_HARM,
      title: t('邪神入侵全服奖励', 'Evil god: server reward'),
      _desc: t('全服道友合力，对邪神造成了%s点伤害。', 'Together, your server dealt %s damage to the evil god.'),
      rankingReward: [[0, 0], ...tiers.map(({ reward, harm }): [number, number] => [reward, harm])],
    },
    {
      id: ELogId.MAIL_XSRQ_LUCKY,
      title: t('邪神入侵幸运奖', 'Evil god: lucky prize'),
      _desc: t('邪神退去时遗落一宝，恰被道友拾得。', 'The evil god dropped a treasure as it fled, and you found it.'),
      reward: lucky.reward,
    },
  ]),

  ...links([
    {
      id: LINK,
      key: 'lyXSRQMain',
      notice: 1,
      news: t('古战场上，邪神苏醒。', 'An old evil wakes on the battlefield.'),
      name: t('邪神入侵', 'The evil god'),
      level: 28,
      rule: t(
        '开放日内可挑战邪神，扫荡按上次的伤害结算。\n当日伤害累计排名，结束后以邮件发放排名奖励与全服奖励，另有三位参与者获得幸运奖。',
        'Fight the evil god on its days. A sweep repeats the damage of your last fight.\nThe damage of a day adds up. When the day ends, your rank and the damage of your server are paid by mail, and three fighters win a lucky prize.',
      ),
    },
    { id: 7970, key: 'lyActivityXSRQRank', name: t('邪神伤害榜', 'Damage ranking'), level: 28 },
    guildLink(3114, EShopId.SHOP25, t('诛邪铺', 'Godslayer'), 28),
  ]),
  layers([layer('lyXSRQMain', LINK), layer('lyActivityXSRQRank', 7970)]),
  table(EXlsName.SHANG_GU_ZHAN_CHANG, [{ id: 3, type: 3, linkId: LINK, txtDesc: id(1), reward: [[HORN, 1102, 202]] }]),
  table(EXlsName.TXT_DESC, [{ id: id(1), source2: t('全服合力，共诛邪神', 'One server against one god') }]),

  ...items([
    {
      id: HORN,
      type: 1,
      icon: 'bull-horns.cinnabar',
      quality: 5,
      name: t('邪神角', 'Evil horn'),
      desc: t('从邪神身上斩落，可在诛邪铺换物。', 'Cut from the evil god. The godslayer shop takes it.'),
    },
  ]),
  foundAt(LINK, [HORN]),
  table(EXlsName.ITEM_MONITOR, [{ id: id(1), items: [HORN], pos: [[0, 0]] }]),
  shop({ id: EShopId.SHOP25, linkId: 3114, moneyBarId: id(1) }),
  ...goods(
    EShopId.SHOP25,
    id,
    [
      [1, deepLamps(1), horns(700)],
      [2, lanterns(1), horns(140)],
      [3, starSouls(5), horns(160)],
      [4, darkIron(100), horns(100)],
      [5, cores(1000), horns(70)],
      [6, stones(50_000), horns(70)],
      ...rarePacks(artifactFragments, HORN, { 7004: 7, 7006: 8, 7008: 9, 7003: 10, 7010: 11 }),
    ],
    { maxNum: 5, refreshType: EShopRefreshType.WEEK },
  ),
];
