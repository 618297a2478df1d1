// The spirit in the street: the firecrackers that drive it off, the coins that it drops, and what they buy.
import { FestivalLink } from '@/activities/festival/festivalTypes';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EBagType } from '@/core/constants/bagTypes';
import { ELogId } from '@/core/constants/logIds';
import { ERechargeType } from '@/core/constants/recharge';
import { EShopId, EShopRefreshType, EShopType } from '@/items/shop/shopTypes';
import { ELimitTimeType } from '@/recharge/rechargeTypes';
import { items } from '../../items/items';
import { goods, shop } from '../../items/shops/define';
import { foundAt } from '../../items/sources';
import { rankBands, rewardRows } from '../../modes/bosses/define';
import { CASKET, CHOICE, CORE, ELIXIR, JADE, LAMP, STAR_SOUL, STONES } from '../../recharge/goods';
import { sales, type Sale } from '../../recharge/sale';
import { layer, layers, links } from '../../shell/link';
import { t, table, texts } from '../../table';
import { parametersIn } from '../define';
import { COIN, CRACKERS, id, LEAF, SLIP } from './define';

const [STRING, ROCKET, GREAT] = CRACKERS;
const COIN_BAR = id(2);

const cracker = (item: number, quality: number, icon: string, name: string, desc: string) => ({
  id: item,
  type: EBagType.PROP,
  quality,
  icon,
  name,
  desc,
  link: item === GREAT ? [] : [FestivalLink.TASKS],
});

const { DAY, ACTIVITY } = ELimitTimeType;
const packs: (Omit<Sale, 'id' | 'type'> & { number: number })[] = [
  { number: 1250, name: t('街坊的爆竹', 'From the neighbours'), money: 0, limit: 1, limitType: DAY, goods: [[STRING, 2], [STONES, 25_000]] },
  { number: 1251, name: t('响天匣', 'Box of thunder'), money: 6, limit: 2, limitType: DAY, goods: [[ROCKET, 3], [JADE, 60]] },
  { number: 1252, name: t('火树匣', 'Box of burning trees'), money: 30, limit: 3, limitType: ACTIVITY, goods: [[GREAT, 4], [JADE, 300], [LAMP, 2]] },
  { number: 1253, name: t('银花匣', 'Box of silver flowers'), money: 98, limit: 2, limitType: ACTIVITY, goods: [[GREAT, 14], [JADE, 980], [LEAF, 3]] },
]; // prettier-ignore
export const crackerPacks = packs.map(({ number, ...pack }): Sale => ({
  ...pack,
  id: id(number),
  type: ERechargeType.DXJRHD_QXCS_LIBAO,
}));

const bands = rankBands(id(1270), (weight) => [
  [JADE, 30 * weight],
  [SLIP, weight],
  [STAR_SOUL, Math.ceil(weight / 2)],
]);

const shared = { level: 33, openDay: 22 };

export default [
  parametersIn(EXlsName.GREAT_FESTI_BASE, {
    integralConsume: CRACKERS.map((item): Goods => [item, 1]),
    integralGet: [[COIN, 10], [COIN, 25], [COIN, 60]] satisfies Goods[],
  }),
  ...items([
    cracker(STRING, 3, 'firework-rocket.cinnabar', t('串爆竹', 'String of crackers'), t('噼啪作响，邪祟退避。', 'It crackles, and evil spirits take a step back.')),
    cracker(ROCKET, 4, 'rocket.violet', t('窜天炮', 'Sky rocket'), t('一声尖啸，照亮半条街。', 'One shriek, and half the street is bright.')),
    cracker(GREAT, 5, 'firework-rocket.gold', t('火树银花', 'Tree of fire'), t('满天花火，邪祟无处藏身。', 'When the whole sky is in bloom, no spirit finds a shadow to hide in.')),
    {
      id: COIN, type: EBagType.PROP, quality: 4, icon: 'crown-coin.gold', link: [FestivalLink.EXCHANGE],
      name: t('厌胜钱', 'Charm coin'),
      desc: t('邪祟逃走时落下的铜钱，可在灯节的年货摊换取珍品。', 'Fleeing spirits drop them. The stall at the lantern festival takes them for fine things.'),
    },
  ]),
  shop({
    id: EShopId.DXJRHD, type: EShopType.ACTIVITY, refreshType: EShopRefreshType.PERIOD,
    linkId: FestivalLink.EXCHANGE_SHOP, moneyBarId: COIN_BAR, reward: [[STRING, 2]],
  }),
  ...goods(
    EShopId.DXJRHD,
    id,
    [
      [1210, [LEAF, 1], [COIN, 60], { maxNum: 5, mustBuy: 1 }],
      [1211, [CHOICE, 1], [COIN, 200], { maxNum: 2 }],
      [1212, [SLIP, 1], [COIN, 40], { maxNum: 10 }],
      [1213, [LAMP, 1], [COIN, 50], { maxNum: 10, discount: 8 }],
      [1214, [STAR_SOUL, 5], [COIN, 30], { maxNum: 10 }],
      [1215, [CASKET, 1], [COIN, 15], { maxNum: 5 }],
      [1216, [ELIXIR, 1], [COIN, 50], { maxNum: 5 }],
      [1217, [CORE, 5000], [COIN, 20], { maxNum: 3, refreshType: EShopRefreshType.DAY }],
      [1218, [STONES, 50_000], [COIN, 10], { maxNum: 5, refreshType: EShopRefreshType.DAY }],
    ],
    { refreshType: EShopRefreshType.PERIOD },
  ),
  foundAt(FestivalLink.EXCHANGE_SHOP, [LEAF, SLIP]),
  ...sales(crackerPacks),
  rewardRows(bands),
  table(EXlsName.TXT_LOG, [
    {
      id: ELogId.G_FSINGLE,
      title: t('驱祟榜', 'Driving off the spirit'),
      _desc: t('邪祟已退，长街安宁。道友位列第%s名。', 'The spirit is gone and the street is quiet. You came in at place %s.'),
      rankingReward: bands.map(({ reward, rankMax }): [number, number] => [reward, rankMax]),
    },
  ]),
  table(EXlsName.ITEM_MONITOR, [{ id: COIN_BAR, items: [COIN], pos: [[0, 0]] as [[number, number]] }]),
  ...links([
    {
      ...shared, id: FestivalLink.EXCHANGE, key: 'lyFestivalActivityQXCHMain', name: t('驱祟', 'Drive off the spirit'),
      source: t('在灯节街头驱祟', 'Drive off the spirit at the festival'),
      rule: t(
        '点燃爆竹惊走邪祟，它会落下厌胜钱。爆竹越响，落钱越多。\n所得厌胜钱计入驱祟榜，灯节结束时按名次由信使送达奖励。\n厌胜钱可在年货摊换取物品，花掉不影响名次。',
        'Firecrackers frighten the spirit, and it drops charm coins. The louder the crackers, the more it drops.\nThe coins that you earn count for the ranking, whose rewards are mailed when the festival ends.\nThe stall takes the coins. Spending them costs you no place.',
      ),
    },
    { ...shared, id: FestivalLink.EXCHANGE_SHOP, key: 'lyFestivalActivityQXCHShangHui', name: t('年货摊', 'Festival stall') },
  ]),
  layers([
    layer('lyFestivalActivityQXCHMain', FestivalLink.EXCHANGE, COIN_BAR),
    layer('lyFestivalActivityQXCHShangHui', FestivalLink.EXCHANGE_SHOP, COIN_BAR),
  ]),
  texts({
    LYFESTIVALACTIVITYQXCH_0: t('%s后收摊', 'Closes in %s'),
    LYFESTIVALACTIVITYQXCH_8: t('名次', 'Rank'),
    LYFESTIVALACTIVITYQXCH_9: t('姓名', 'Name'),
    LYFESTIVALACTIVITYQXCH_10: t('厌胜钱', 'Coins'),
    QXCH_ONCE: t('驱祟一次', 'Light one'),
    QXCH_EIGHT: t('驱祟八次', 'Light eight'),
    QXCH_WORTH: t('可得 %s', 'Drops %s'),
    QXCH_HELD: t('持有 %s', 'You have %s'),
    QXCH_TIME: t('邪祟还会徘徊%s', 'The spirit prowls for %s'),
    QXCH_GIFTS: t('爆竹礼', 'Crackers'),
    QXCH_SHOP: t('年货摊', 'Stall'),
    QXCH_RANK: t('驱祟榜', 'Ranking'),
    QXCH_GREETING: t('厌胜钱？好东西！看看想换点什么。', 'Charm coins? Lovely! Have a look at what I keep for those.'),
  }),
]; // prettier-ignore
