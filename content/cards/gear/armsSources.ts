/** Where equipment, jades, weapons and tools are earned, and the constants of their screens. */
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EShopId, EShopRefreshType } from '@/items/shop/shopTypes';
import { idsOf } from '../../ids';
import { type GoodContent, goods } from '../../items/shops/define';
import { range } from '../../numbers';
import { parameters } from '../../parameters';
import { addTo } from '../../table';
import { equipmentOf } from './equipment';
import { TOOL_PARTS, toolOf } from './faQi';
import { jadeOf } from './fuBao';
import { weapons } from './hunQi';
import { JADE, JADE_LOCK, JADE_MARROW, SOUL_STONE, STONES, WEAPON_SHARD } from './materials';
import { passiveKinds } from './passives';

const id = idsOf('gear');
const { DAY, WEEK } = EShopRefreshType;
const WEAPON_SHOP_LINK = 3033;

const DEEP_LAMP = 1102;

const fullSet = (first: number, tier: number, price: Goods): GoodContent[] =>
  range(1, 4).map((slot) => [first + slot - 1, [equipmentOf(slot, tier), 1], price]);

/** The numbers of the goods that sell weapons, by card. A card that isn't listed has the number of its weapon. */
const weaponGoods: Record<number, number> = {
  1101: 401, 1201: 402, 1301: 403, 1401: 404, 2101: 405, 2201: 406, 2301: 407, 2401: 408, 3101: 409, 3201: 410, 3301: 411, 3401: 412,
  4101: 413, 4201: 414, 4301: 415, 4401: 416, 5101: 417, 5201: 418, 5301: 419, 5401: 420, 6101: 421, 6201: 422, 6301: 423, 6401: 424,
  7101: 425, 7201: 426, 7301: 427, 7401: 428, 1202: 429, 1302: 430, 2102: 431, 2202: 432, 3202: 433, 3402: 434, 4202: 435, 4402: 436,
  5202: 437, 5302: 438, 6202: 439, 6402: 440, 7202: 441, 7402: 442,
}; // prettier-ignore

export default [
  ...goods(EShopId.SHOP1, id, [...fullSet(100, 0, [STONES, 1000]), [104, [jadeOf(2), 1], [STONES, 3000]]], { refreshType: DAY, maxNum: 10 }),
  ...goods(EShopId.SHOP6, id, [
    ...fullSet(200, 1, [STONES, 3000]), ...fullSet(204, 3, [JADE, 60]), ...fullSet(208, 6, [JADE, 600]),
    [212, [jadeOf(3), 1], [STONES, 12000]], [213, [jadeOf(4), 1], [JADE, 150]],
  ], { weight: 3, maxNum: 1 }),
  ...goods(EShopId.SHOP11, id, [
    [300, [JADE_LOCK, 5], [JADE, 50]], [301, [JADE_MARROW, 1], [JADE, 80]], [302, [WEAPON_SHARD, 1], [JADE, 500], { maxNum: 3 }],
    [303, [WEAPON_SHARD, 1], [SOUL_STONE, 1500], { maxNum: 5 }], [304, [DEEP_LAMP, 1], [SOUL_STONE, 2000], { maxNum: 5 }],
    [305, [jadeOf(5), 1], [JADE, 600], { maxNum: 2 }], [306, [jadeOf(6), 1], [JADE, 2400], { maxNum: 1 }],
  ], { refreshType: WEEK, maxNum: 10 }),
  ...goods(EShopId.SHOP10, id, [
    [400, [WEAPON_SHARD, 1], [JADE, 450], { weight: 12 }],
    ...weapons.map(({ id, card }): GoodContent => [weaponGoods[card.id] ?? 20000 + card.id, [id, 1], [JADE, 100 * card.quality], { weight: 9 - card.quality }]),
  ], { maxNum: 1 }),
  ...goods(EShopId.SHOP13, id, passiveKinds.map(({ number }) => [500 + number, [toolOf(number), TOOL_PARTS], [JADE, 200]]), { weight: 10, maxNum: 2 }),

  // The two material caskets, which tasks and dungeons give, now and then hold gear.
  addTo(EXlsName.GLOBAL_REWARD, [
    { id: 1301, reward: range(1, 4).map((slot) => [equipmentOf(slot, 1), 1, 5]) },
    { id: 1302, reward: [[jadeOf(3), 1, 12], [jadeOf(4), 1, 4], [JADE_LOCK, 3, 9]] },
  ]),

  parameters({
    faQiSlots: [[], [6, 9], [6, 8, 10], [6, 8, 10, 13]],
    equipmentLink: equipmentOf(1, 0),
    jadeLink: jadeOf(2),
    weaponLink: WEAPON_SHOP_LINK,
    shenBingFragmentId: WEAPON_SHARD,
    weaponRecycleSpend: [[JADE, 50]],
  }),
]; // prettier-ignore
