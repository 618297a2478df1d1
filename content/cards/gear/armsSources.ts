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
import { TOOL_PARTS, toolIds } from './faQi';
import { jadeOf } from './fuBao';
import { weapons } from './hunQi';
import { JADE, JADE_LOCK, JADE_MARROW, SOUL_STONE, STONES, WEAPON_SHARD } from './materials';

const id = idsOf('gear');
const { DAY, WEEK } = EShopRefreshType;
const WEAPON_SHOP_LINK = 3033;

const DEEP_LAMP = 1102;

const fullSet = (tier: number, price: Goods): GoodContent[] =>
  range(1, 4).map((slot) => [[equipmentOf(slot, tier), 1], price]);

export default [
  ...goods(EShopId.SHOP1, id(100), [...fullSet(0, [STONES, 1000]), [[jadeOf(2), 1], [STONES, 3000]]], { refreshType: DAY, maxNum: 10 }),
  ...goods(EShopId.SHOP6, id(200), [
    ...fullSet(1, [STONES, 3000]), ...fullSet(3, [JADE, 60]), ...fullSet(6, [JADE, 600]),
    [[jadeOf(3), 1], [STONES, 12000]], [[jadeOf(4), 1], [JADE, 150]],
  ], { weight: 3, maxNum: 1 }),
  ...goods(EShopId.SHOP11, id(300), [
    [[JADE_LOCK, 5], [JADE, 50]], [[JADE_MARROW, 1], [JADE, 80]], [[WEAPON_SHARD, 1], [JADE, 500], { maxNum: 3 }],
    [[WEAPON_SHARD, 1], [SOUL_STONE, 1500], { maxNum: 5 }], [[DEEP_LAMP, 1], [SOUL_STONE, 2000], { maxNum: 5 }],
    [[jadeOf(5), 1], [JADE, 600], { maxNum: 2 }], [[jadeOf(6), 1], [JADE, 2400], { maxNum: 1 }],
  ], { refreshType: WEEK, maxNum: 10 }),
  ...goods(EShopId.SHOP10, id(400), [
    [[WEAPON_SHARD, 1], [JADE, 450], { weight: 12 }],
    ...weapons.map(({ id, card }): GoodContent => [[id, 1], [JADE, 100 * card.quality], { weight: 9 - card.quality }]),
  ], { maxNum: 1 }),
  ...goods(EShopId.SHOP13, id(500), toolIds.map((tool) => [[tool, TOOL_PARTS], [JADE, 200]]), { weight: 10, maxNum: 2 }),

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
