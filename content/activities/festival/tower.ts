// The prayer tower: its floors, what a prayer costs, what the number of prayers earns, and its packs.
import { FestivalLink } from '@/activities/festival/festivalTypes';
import type { PrayFloorRow } from '@/activities/festival/tower/towerRows';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EBagType } from '@/core/constants/bagTypes';
import { ERechargeType } from '@/core/constants/recharge';
import { EShopId, EShopRefreshType } from '@/items/shop/shopTypes';
import { ELimitTimeType } from '@/recharge/rechargeTypes';
import { items } from '../../items/items';
import { goods } from '../../items/shops/define';
import { foundAt } from '../../items/sources';
import { CASKET, CHOICE, CORE, ELIXIR, JADE, LAMP, LANTERN, STAR_SOUL, STONES } from '../../recharge/goods';
import { rewards, sales, type Sale } from '../../recharge/sale';
import { layer, layers, links } from '../../shell/link';
import { t, table, texts } from '../../table';
import { CRACKERS, id, LEAF, SLIP } from './define';

const [STRING, ROCKET, GREAT] = CRACKERS;
const TOWER_BAR = id(1);

/** The floors from the top down, with their odds in percent. The first one also names the price of a prayer. */
const plan: [floor: number, odds: number, rewards: PrayFloorRow['rewards']][] = [
  [0, 3, [[CHOICE, 2, 20], [LEAF, 5, 35], [JADE, 500, 45]]],
  [1, 9, [[CHOICE, 1, 15], [LEAF, 2, 30], [GREAT, 2, 30], [JADE, 150, 25]]],
  [2, 18, [[GREAT, 1, 30], [STAR_SOUL, 3, 30], [LAMP, 2, 40]]],
  [3, 30, [[ROCKET, 2, 30], [CASKET, 1, 20], [LEAF, 1, 15], [CORE, 1500, 35]]],
  [4, 40, [[STRING, 3, 40], [LANTERN, 2, 25], [STONES, 60_000, 35]]],
]; // prettier-ignore
const floorId = (floor: number) => id(1010 + floor);

/** The tower's part lists its floors with their weights. */
export const towerFloors = plan.map(([floor, odds]) => [floorId(floor), odds]);

const counted: [number: number, prayers: number, prizes: Goods[]][] = [
  [1030, 5, [[SLIP, 1], [STONES, 50_000]]],
  [1031, 10, [[SLIP, 2], [LAMP, 1]]],
  [1032, 20, [[LEAF, 3]]],
  [1033, 35, [[SLIP, 3], [ELIXIR, 1]]],
  [1034, 50, [[CHOICE, 1], [JADE, 100]]],
  [1035, 80, [[CHOICE, 2], [LEAF, 5]]],
]; // prettier-ignore

/** They count the prayers of the turn. */
export const prayerTasks = counted.map(([number, para]) => ({
  id: id(number),
  point: 0,
  para,
  itemReward: id(number),
}));

const { DAY, ACTIVITY } = ELimitTimeType;
const packs: (Omit<Sale, 'id' | 'type'> & { number: number })[] = [
  { number: 1050, name: t('寺中施签', 'Alms of the temple'), money: 0, limit: 1, limitType: DAY, goods: [[SLIP, 2]] },
  { number: 1051, name: t('香客袋', "Pilgrim's purse"), money: 6, limit: 2, limitType: DAY, goods: [[SLIP, 3], [JADE, 60]] },
  { number: 1052, name: t('长明匣', 'Box of long light'), money: 68, limit: 3, limitType: ACTIVITY, goods: [[SLIP, 22], [JADE, 680], [LEAF, 3]] },
]; // prettier-ignore
export const prayerPacks = packs.map(({ number, ...pack }): Sale => ({
  ...pack,
  id: id(number),
  type: ERechargeType.DXJRHD_QIYUAN_LIBAO,
}));

export default [
  table(
    'greatFestiPray',
    plan.map(([floor, , prizes]) => ({ id: floorId(floor), rewards: prizes })),
    { rewards: EXlsName.GLOBAL_ITEM },
  ),
  table(
    EXlsName.TEMPLATE_LOTTERY,
    [{ id: floorId(0), rewards: [], singleItem: [[SLIP, 1]] as Goods[], multiItem: [[SLIP, 10]] as Goods[] }],
    { singleItem: EXlsName.GLOBAL_ITEM, multiItem: EXlsName.GLOBAL_ITEM },
  ),
  table(EXlsName.TEMPLATE_POINT_TASK, prayerTasks, { itemReward: EXlsName.GLOBAL_REWARD }),
  rewards(counted.map(([number, , prizes]) => ({ id: id(number), goods: prizes }))),
  ...sales(prayerPacks),
  ...items([
    {
      id: SLIP,
      type: EBagType.PROP,
      quality: 5,
      icon: 'tied-scroll.cinnabar',
      link: [FestivalLink.PRAY_TOWER, FestivalLink.TASKS],
      name: t('祈愿签', 'Prayer slip'),
      desc: t(
        '灯节祈愿塔下焚一签，塔灯便登一次楼。可留待下届灯节。',
        'Burn one below the prayer tower, and its light climbs once. It keeps until the next festival.',
      ),
    },
  ]),
  ...goods(EShopId.SHOP11, id, [[1060, [SLIP, 1], [JADE, 60]]], { refreshType: EShopRefreshType.WEEK, maxNum: 10 }),
  foundAt(FestivalLink.PRAY_TOWER, [...CRACKERS, LEAF]),
  table(EXlsName.ITEM_MONITOR, [{ id: TOWER_BAR, items: [SLIP, JADE], pos: [[0, 0]] as [[number, number]] }]),
  ...links([
    {
      id: FestivalLink.PRAY_TOWER,
      key: 'lyFestivalActivityPrayTower',
      level: 33,
      openDay: 22,
      name: t('祈愿塔', 'Prayer tower'),
      source: t('在祈愿塔下祈愿', 'Pray at the tower'),
      rule: t(
        '每次祈愿消耗一枚祈愿签，塔灯停在哪一层，便得那一层的一份赐礼。\n越高的楼层赐礼越珍贵。各层灯亮的机会自塔顶起为3%、9%、18%、30%、40%。\n祈愿次数在本届灯节内累计，达成后可领累计之礼。',
        'A prayer costs one slip. You get one gift of the floor on which the light stops.\nThe higher the floor, the finer its gifts. From the top down, the light stops there in 3%, 9%, 18%, 30% and 40% of all prayers.\nYour prayers are counted through the festival and earn further gifts.',
      ),
    },
  ]),
  layers([layer('lyFestivalActivityPrayTower', FestivalLink.PRAY_TOWER, TOWER_BAR)]),
  texts({
    LYFESTIVALACTIVITY_30: '<color=%s>%s</color>/%s',
    LYFESTIVALACTIVITY_31: t('各层赐礼', 'Gifts of the floors'),
    LYFESTIVALACTIVITY_32: t('百分比为该层之内的机会', 'The shares are those within a floor'),
    LYFESTIVALACTIVITY_33: t('自顶第%s层', 'Floor %s from the top'),
    PRAYTOWER_ONCE: t('祈愿一次', 'Pray once'),
    PRAYTOWER_TEN: t('祈愿十次', 'Pray ten times'),
    PRAYTOWER_GIFTS: t('香火礼', 'Alms'),
    PRAYTOWER_ODDS: t('赐礼', 'Gifts'),
    PRAYTOWER_HINT: t('灯停得越高，赐礼越珍贵', 'The higher the light stops, the finer the gift'),
    PRAYTOWER_COUNT: t('已祈愿', 'Prayers'),
  }),
];
