// The hunt for boxes: keys, boxes and what they hold, the two shops, packs, tasks and ways in.
import { BOX_KEY, type HuntParams, huntShopLinks } from '@/modes/miniGames/hunt/huntRules';
import { EHuntBox, type HuntBoxRow, type HuntGiftRow } from '@/modes/miniGames/hunt/huntTypes';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EBagType } from '@/core/constants/bagTypes';
import { ERechargeType } from '@/core/constants/recharge';
import { EShopId } from '@/core/constants/shops';
import { EStatusCode } from '@/core/constants/statusCode';
import { EShopRefreshType, EShopType } from '@/items/shop/shopTypes';
import { ELimitTimeType } from '@/recharge/rechargeTypes';
import { EPointCycleType, type EPointKey } from '@/shell/points/pointKeys';
import { ETaskType } from '@/social/tasks/taskTypes';
import { hubCards, parametersIn } from '../../../activities/define';
import { SWAP_MIRROR } from '../../../cards/recruit/items';
import { idsOf } from '../../../ids';
import { items } from '../../../items/items';
import { goods, type GoodContent, shop } from '../../../items/shops/define';
import { foundAt } from '../../../items/sources';
import {
  CASKET,
  CHOICE,
  CORE,
  ELIXIR,
  JADE,
  LAMP,
  LANTERN,
  SAND,
  STAR_SOUL,
  STONES,
  THRESHOLD,
} from '../../../recharge/goods';
import { rewards, sales } from '../../../recharge/sale';
import { layer, layers, links, tab } from '../../../shell/link';
import { conditionOf, pointId } from '../../../shell/points';
import { tasks } from '../../../social/tasks/define';
import { PRICE_ICON } from '../../../priceIcon';
import { t, table, texts, type LinkId } from '../../../table';

const id = (number: number) => idsOf('miniGames')(20_000 + number);
const LINK = 8901;
/** The pages on which keys are to be had. */
const [KEYS, TASKS] = [8912, 8913];
const OPEN_DAY = 29;
export const AMBER = id(1);

export const things = items([
  {
    id: BOX_KEY,
    type: EBagType.ACTIVITY,
    icon: 'house-keys.gold',
    quality: 4,
    name: t('宝匣钥匙', 'Box key'),
    desc: t('能开琥珀洞中任何一只宝匣，用过即化。每过两小时，洞口便生出一把。', 'Opens any box in the amber caves and melts away. A new one grows at their mouth every two hours.'),
  },
  {
    id: AMBER,
    type: EBagType.ACTIVITY,
    icon: 'fire-gem.gold',
    quality: 4,
    name: t('琥珀', 'Amber'),
    desc: t('洞中凝了万年的一滴光。洞口的行商只认此物，留到下回寻宝仍可用。', 'A drop of light, ten thousand years old. The trader at the cave takes nothing else, and it keeps until the next hunt.'),
  },
]); // prettier-ignore

const key: [number, number] = [BOX_KEY, 1];

const boxes: HuntBoxRow[] = [
  {
    id: EHuntBox.WOOD,
    spend: [key],
    sureReward: [[AMBER, 4]],
    luckReward: [[STONES, 30_000, 30], [CORE, 300, 24], [LANTERN, 1, 18], [THRESHOLD, 4, 12], [JADE, 10, 10], [BOX_KEY, 1, 6]],
  },
  {
    id: EHuntBox.JADE,
    spend: [key],
    sureReward: [[AMBER, 8]],
    luckReward: [[STONES, 75_000, 28], [CORE, 750, 22], [LANTERN, 2, 18], [JADE, 25, 14], [SAND, 1, 10], [LAMP, 1, 8]],
  },
  {
    id: EHuntBox.GREAT,
    sureReward: [[AMBER, 40], [JADE, 30]],
    luckReward: [[LAMP, 2, 40], [STAR_SOUL, 10, 30], [ELIXIR, 1, 20], [CHOICE, 1, 10]],
  },
]; // prettier-ignore

export const found = table('dxxbBox', boxes, {
  spend: EXlsName.GLOBAL_ITEM,
  sureReward: EXlsName.GLOBAL_ITEM,
  luckReward: EXlsName.GLOBAL_ITEM,
});

// --- Packs

const { DAY, ACTIVITY } = ELimitTimeType;
const payOfPack = (pack: number) => id(99 + pack);
const payOfGift = (gift: number) => id(199 + gift);

/** Ten keys bring about a hundred amber, the great box included. Keys for amber cost more than that, or they would pay for themselves. */
const packs: { id: number; name: string; icon: number; limit: number; daily?: boolean; price?: Goods[]; money?: number; goods: Goods[] }[] = [
  { id: 1, name: t('晨露', 'Morning dew'), icon: 1, limit: 1, daily: true, goods: [[BOX_KEY, 1]] },
  { id: 2, name: t('琥珀换匙', 'Keys for amber'), icon: 2, limit: 3, daily: true, price: [[AMBER, 25]], goods: [[BOX_KEY, 2]] },
  { id: 3, name: t('一串钥匙', 'A ring of keys'), icon: 3, limit: 2, price: [[AMBER, 180]], goods: [[BOX_KEY, 15], [LANTERN, 2]] },
  { id: 4, name: t('寻宝行囊', 'Hunter’s pack'), icon: 2, limit: 3, money: 6, goods: [[BOX_KEY, 12], [JADE, 60]] },
  { id: 5, name: t('寻宝木箱', 'Hunter’s crate'), icon: 3, limit: 3, money: 30, goods: [[BOX_KEY, 50], [JADE, 300]] },
  { id: 6, name: t('寻宝金箱', 'Hunter’s coffer'), icon: 4, limit: 2, money: 98, goods: [[BOX_KEY, 140], [JADE, 980]] },
]; // prettier-ignore

export const packRows = sales(
  packs.map(({ id: pack, name, limit, daily, price, money = 0, goods: contents }) => ({
    id: payOfPack(pack),
    name,
    money,
    limit,
    goods: contents,
    ...(price && { price }),
    type: ERechargeType.XUN_BAO_PLAY_GIFT,
    limitType: daily ? DAY : ACTIVITY,
  })),
);

/** The same packs in the lists of the earlier hunt. */
export const packList = table(
  EXlsName.BZ_RECHARGE,
  packs.map(({ id: pack, limit, daily }) => ({
    id: pack,
    pay: payOfPack(pack),
    reward: payOfPack(pack),
    limit,
    limitType: daily ? DAY : ACTIVITY,
  })),
  { pay: EXlsName.RECHARGE, reward: EXlsName.GLOBAL_REWARD },
);

/** Packs in which the player picks one of each list. */
const gifts: { id: number; name: string; money: number; goods: Goods[]; picks: [Goods[], Goods[], Goods[]] }[] = [
  { id: 1,
    name: t('三选小匣', 'Small casket of choice'),
    money: 12,
    goods: [[JADE, 120]],
    picks: [
      [[LANTERN, 5], [BOX_KEY, 10], [THRESHOLD, 30]],
      [[STONES, 250_000], [CORE, 2500]],
      [[AMBER, 30], [LAMP, 1]],
    ],
  },
  { id: 2,
    name: t('三选玉匣', 'Jade casket of choice'),
    money: 68,
    goods: [[JADE, 680]],
    picks: [
      [[LAMP, 4], [BOX_KEY, 45], [THRESHOLD, 120]],
      [[STONES, 1_000_000], [CORE, 10_000], [STAR_SOUL, 20]],
      [[AMBER, 120], [ELIXIR, 1], [CASKET, 1]],
    ],
  },
  { id: 3,
    name: t('三选宝函', 'Great casket of choice'),
    money: 128,
    goods: [[JADE, 1280]],
    picks: [
      [[LAMP, 8], [BOX_KEY, 90], [THRESHOLD, 240]],
      [[STAR_SOUL, 40], [CORE, 20_000], [SWAP_MIRROR, 10]],
      [[CHOICE, 1], [AMBER, 240], [ELIXIR, 2]],
    ],
  },
]; // prettier-ignore

const pickId = (gift: number, slot: number, index: number) => id(270 + 30 * gift + 10 * slot + index);

export const giftRows = [
  ...sales(
    gifts.map(({ picks: _picks, id: gift, ...sale }) => ({
      id: payOfGift(gift),
      limit: 1,
      limitType: ACTIVITY,
      type: ERechargeType.XUN_BAO_OPTIONAL_GIFT,
      ...sale,
    })),
  ),
  rewards(
    gifts.flatMap(({ id: gift, picks }) =>
      picks.flatMap((list, slot) => list.map((one, index) => ({ id: pickId(gift, slot, index), goods: [one] }))),
    ),
  ),
  table(
    EXlsName.DXXB_OPTIONAL_RECHARGE,
    gifts.map(({ id: gift, picks }): HuntGiftRow => {
      const idsOfSlot = (slot: number) => [picks[slot]!.map((_, index) => pickId(gift, slot, index))];
      return {
        id: payOfGift(gift),
        bg: gift,
        optionalReward1: idsOfSlot(0),
        optionalReward2: idsOfSlot(1),
        optionalReward3: idsOfSlot(2),
      };
    }),
    { id: EXlsName.RECHARGE },
  ),
];

export const giftList = table(
  EXlsName.OPTIONAL_RECHARGE,
  gifts.map(({ id: gift, picks: [optionalReward1, optionalReward2, optionalReward3] }) => ({
    id: gift,
    pay: payOfGift(gift),
    reward: payOfGift(gift),
    limit: 1,
    optionalReward1,
    optionalReward2,
    optionalReward3,
  })),
  { pay: EXlsName.RECHARGE, reward: EXlsName.GLOBAL_REWARD },
);

export const terms = parametersIn<HuntParams>(EXlsName.DXXB_PARA, {
  dxxbFirstOpenTime: OPEN_DAY,
  dxxbBoxKeyLimit: 12,
  dxxbGetHighBoxTime: 10,
  dxxbBoxOpenNumber: 10,
  dxxbResetExpend: [[STONES, 20_000]],
  dxxbGiftRecharge: packs.map(({ id: pack, icon }) => [payOfPack(pack), icon]),
});

// --- The trader, whose goods change with each hunt

const common: GoodContent[] = [
  [3, [LAMP, 1], [AMBER, 60], { maxNum: 4 }],
  [4, [LANTERN, 1], [AMBER, 15], { maxNum: 10 }],
  [5, [JADE, 20], [AMBER, 20], { maxNum: 10 }],
  [6, [CORE, 1000], [AMBER, 10], { maxNum: 10 }],
  [7, [THRESHOLD, 20], [AMBER, 12], { maxNum: 10 }],
  [8, [STONES, 50_000], [AMBER, 8], { maxNum: 20 }],
]; // prettier-ignore
/** Goods are numbered within their shop. */
const stalls: [shopId: EShopId, firstGood: number, goods: GoodContent[]][] = [
  [EShopId.DXXB1, 500, [[0, [CHOICE, 1], [AMBER, 240], { maxNum: 1 }], [1, [STAR_SOUL, 10], [AMBER, 75], { maxNum: 3 }], [2, [CASKET, 1], [AMBER, 20], { maxNum: 3 }], ...common]],
  [EShopId.DXXB2, 550, [[0, [ELIXIR, 1], [AMBER, 120], { maxNum: 2 }], [1, [SWAP_MIRROR, 5], [AMBER, 70], { maxNum: 3 }], [2, [SAND, 10], [AMBER, 30], { maxNum: 5 }], ...common]],
]; // prettier-ignore

const BAR = id(2);
export const bar = table(EXlsName.ITEM_MONITOR, [{ id: BAR, items: [AMBER, JADE], pos: [[0, 0]] }]);

export const shops = stalls.flatMap(([shopId, firstGood, list], index) => [
  shop({
    id: shopId,
    type: EShopType.ACTIVITY,
    refreshType: EShopRefreshType.PERIOD,
    linkId: huntShopLinks[index]!,
    moneyBarId: BAR,
  }),
  ...goods(shopId, (number) => id(firstGood + number), list, { refreshType: EShopRefreshType.PERIOD }),
]);

// --- Tasks, which begin anew each day

const daily: [number: number, point: EPointKey, target: number, link: LinkId, goods: Goods[]][] = [
  [600, 'loginDay', 1, 'lyDFMain', [[BOX_KEY, 1]]],
  [601, 'anyTreasure', 5, LINK, [[AMBER, 5]]],
  [602, 'campTowerNum', 3, 'lyLLClimbingTower', [[BOX_KEY, 1]]],
  [603, 'dispatchTaskNum', 3, 'lyMissionsMain', [[BOX_KEY, 1]]],
  [604, 'resource', 3, 'lyLLZiYuanFuBen', [[BOX_KEY, 1]]],
  [605, 'anyTreasure', 12, LINK, [[AMBER, 10], [JADE, 10]]],
]; // prettier-ignore

export const taskRows = tasks(
  daily.map(([number, point, para, linkId, reward]) => ({
    id: id(number),
    type: ETaskType.DXXB,
    para,
    linkId,
    goods: reward,
    point: pointId(point, EPointCycleType.DAILY),
    text: { desc: point === 'loginDay' ? t('今日登录', 'Log in today') : conditionOf(point) },
  })),
);

// --- Ways in

const shared = { level: 51, openDay: OPEN_DAY };
const name = t('琥珀寻宝', 'Amber hunt');
export const ways = links([
  {
    ...shared,
    id: LINK,
    key: 'lyDXXBMain',
    name,
    rule: t(
      '点选一处，便提灯前往；走到宝匣旁，用一把钥匙打开。\n洞口每两小时生出一把钥匙，最多攒到十二把。\n开满十只宝匣，岩壁后的大宝匣便会现身，开它不用钥匙。\n开过大宝匣，即可花仙石换一处新洞。\n亲手开过十只宝匣后，可让灯自己引路。\n琥珀与没用完的钥匙，下回寻宝仍然有效。',
      'Tap a place to walk there with your lamp. Each box takes one key.\nA key grows back every two hours, up to twelve.\nOnce ten boxes are open, the great box comes out of the rock. It needs no key.\nAfter that you can pay spirit stones for another cave.\nHaving opened ten boxes yourself, you may let the lamp lead the way.\nAmber and unused keys are good for the next hunt.',
    ),
    source: t('在琥珀洞中开启宝匣', 'Boxes in the amber caves'),
  },
  { ...shared, id: KEYS, key: 'lyDXXBMain', param: tab(1), name: t('洞口的钥匙', 'Keys at the cave’s mouth') },
  { ...shared, id: TASKS, key: 'lyDXXBMain', param: tab(4), name: t('寻宝任务', 'Tasks of the hunt') },
  ...huntShopLinks.map((link) => ({
    ...shared,
    id: link,
    key: 'lyDXXBMain',
    param: tab(2),
    name: t('琥珀行商', 'Amber trader'),
  })),
]);
export const sources = [foundAt(LINK, [AMBER]), foundAt(KEYS, [BOX_KEY]), foundAt(TASKS, [BOX_KEY])];
export const frame = layers([layer('lyDXXBMain', [LINK, LINK, LINK, LINK, LINK], BAR)]);
export const card = hubCards([
  { id: 109, page: 'fuYuan', link: LINK, icon: 'open-treasure-chest', desc: t('剩余%s', '%s left'), reward: [LAMP, CHOICE, AMBER] },
]); // prettier-ignore

export const codes = table(EXlsName.RC, [
  { id: EStatusCode.HUNT_NO_KEY, type: 0, txt: t('没有钥匙了', 'You have no keys left') },
]);

export default texts({
  PFDXXBMAIN_2: t('宝匣 <color=#e3c98c>%s</color>/%s', 'Boxes <color=#e3c98c>%s</color>/%s'),
  PFDXXBMAIN_3: t('没有钥匙了', 'You have no keys left'),
  PFDXXBMAIN_4: t('请先停下脚步', 'Stand still first'),
  PFDXXBMAIN_5: t(`花费${PRICE_ICON}%s，另寻一处新洞？`, `Pay ${PRICE_ICON}%s and look for another cave?`),
  PFDXXBMAIN_6: t('洞中已无宝匣', 'No box is left in this cave'),
  PFDXXBMAIN_7: t('此处无路可通', 'No way leads there'),
  PFDXXBPROPSHOP_1: t('已售罄', 'Sold out'),
  PFDXXBGIFT_0: t('¥%s', '¥%s'),
  PFDXXBGIFT_4: t('请先选好三样', 'Choose all three first'),
  PFACTIVITYCANGBAOLIST_0: t('限购%s次', 'Limit %s'),
  PFACTIVITYCANGBAOLIST_1: t('剩余%s次', '%s left'),
  PFACTIVITYCANGBAOLIST_2: t('请先选择一样', 'Choose one first'),
  PFACTIVITYCANGBAOLIST_3: t('请先选好三样', 'Choose all three first'),
  PFACTIVITYCANGBAOLIST_4: t('剩余%s次', '%s left'),
  LYACTIVITYSYXSGIFT_0: t('购买次数已用完', 'You have bought all you can'),
  DXXB_MAP: t('寻宝', 'Hunt'),
  DXXB_KEYS: t('钥匙', 'Keys'),
  DXXB_TRADE: t('兑换', 'Trade'),
  DXXB_GIFTS: t('礼匣', 'Gifts'),
  DXXB_TASKS: t('任务', 'Tasks'),
  DXXB_OVER: t('寻宝已结束', 'The hunt is over'),
  DXXB_AUTO: t('引路', 'Lead me'),
  DXXB_STOP: t('停下', 'Stop'),
  DXXB_RESET: t('换洞', 'New cave'),
  DXXB_GREAT: t('大宝匣现身了！', 'The great box has appeared!'),
});
