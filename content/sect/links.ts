import { EShopId, EShopItemLimitType, EShopRefreshType } from '@/items/shop/shopTypes';
import { idsOf } from '../ids';
import { goods, shop } from '../items/shops/define';
import { guildLink } from '../items/shops/links';
import { layer, layers, links } from '../shell/link';
import { t } from '../table';
import { MERIT_BAR } from './magic/links';

const id = idsOf('sect');
const LEVEL = 24;
const MERIT = 211;
const { WEEK } = EShopRefreshType;

export default links([
  {
    id: 2017,
    key: 'lyZMMain',
    opening: {
      id: 37,
      icon: 'temple-gate',
      name: t('界盟', 'Sect'),
      desc: t('山上有灯，灯下有人。', 'There is light on the hill, and company.'),
      door: [
        'lyDFMain',
        'sect',
        t(
          '独行的路走完了。挑一个界盟，里头有人帮你。',
          'You need not walk alone. Choose a sect: its people will help you.',
        ),
      ],
    },
    name: t('界盟', 'Sect'),
    level: LEVEL,
    rule: t(
      '祭祀、互助与营建皆为界盟添砖加瓦。界盟升级后，全员修炼更快，可容纳更多同门。为界盟出力可得功勋，用于修习秘阵与购买货品。离开界盟后须等候数小时方可加入别盟，秘阵等级予以保留。',
      'Sacrifices, help and building tasks add to the construction of the sect. With each level everybody cultivates faster, and there is room for more members. Whatever you do for the sect earns merit, which pays for magic and for the goods of its shops. After leaving you must wait some hours before you can join another sect. Your magic stays with you.',
    ),
  },
  {
    id: 5001,
    key: 'lyZMSearch',
    name: t('诸盟', 'Sects'),
    level: LEVEL,
    source: t(
      '界盟频道只有同门可见。加入一盟，便有人与你谈天说地。',
      'Only members read the sect channel. Join a sect, and there will be somebody to talk to.',
    ),
  },
  guildLink(5003, EShopId.SHOP7, t('界盟杂货', 'Sect store'), LEVEL),
  guildLink(5014, EShopId.SHOP16, t('界盟宝库', 'Sect treasury'), LEVEL),
]);

export const frames = layers([layer('lyZMMain', 2017), layer('lyZMSearch', 5001)]);

/** Everyday materials for merit. */
export const store = [
  shop({ id: EShopId.SHOP7, refreshType: WEEK, moneyBarId: MERIT_BAR }),
  ...goods(EShopId.SHOP7, id, [
    [10, [3001, 200], [MERIT, 40], { maxNum: 20 }],
    [11, [3002, 5], [MERIT, 60]],
    [12, [3101, 10], [MERIT, 30]],
    [13, [3102, 5], [MERIT, 40]],
    [14, [3104, 10], [MERIT, 40]],
    [15, [1201, 2], [MERIT, 30]],
    [16, [1004, 1], [MERIT, 180], { maxNum: 3 }],
    [17, [1101, 1], [MERIT, 150], { maxNum: 5 }],
  ], { refreshType: WEEK, maxNum: 10 }),
]; // prettier-ignore

/** Rare things for who has served the sect for long. */
export const treasury = [
  shop({ id: EShopId.SHOP16, refreshType: WEEK, moneyBarId: MERIT_BAR }),
  ...goods(EShopId.SHOP16, id, [
    [30, [3003, 5], [MERIT, 200], { maxNum: 10 }],
    [31, [3005, 1], [MERIT, 400]],
    [32, [1102, 1], [MERIT, 450], { maxNum: 3 }],
    [33, [1302, 1], [MERIT, 260]],
    [34, [3004, 1], [MERIT, 420], { limit: [[EShopItemLimitType.SERVER_DAY, 5]] }],
    [35, [1303, 1], [MERIT, 1200], { maxNum: 1, limit: [[EShopItemLimitType.SERVER_DAY, 8]] }],
  ], { refreshType: WEEK, maxNum: 2 }),
]; // prettier-ignore
