/*
 * Pins the arithmetic of crafting to worked numbers: rounded chances, the price of a batch, the
 * cascade of equipment and the yield of smelting. Some cases call makeRules directly, the others
 * go through gxls.getter. asGoods turns the resulting items into pairs of id and count, which
 * keeps the expectations short.
 */
import '#content/testing';
import { expect, it } from 'vitest';
import { equipmentOf } from '#content/cards/gear/equipment';
import { gxls } from '@/config/gxls';
import './makeAccessor';
import { asGoods, chancesOf, stRongLianParm } from './makeRules';
import { EMakeType } from './makeTypes';

// Thirds round to 33.33 each, so the last one takes 33.34. A trailing zero weight must stay 0, so
// the remainder goes to the last positive weight. With all weights 0 nothing is divided by the
// zero total.
it.each([
  [[1, 1, 1], [33.33, 33.33, 33.34]],
  [[2, 0, 1, 0], [66.67, 0, 33.33, 0]],
  [[0, 0], [0, 0]],
])('shows the weights %j as the chances %j', (weights, chances) => {
  expect(chancesOf(weights)).toEqual(chances);
}); // prettier-ignore

it('prices a batch, adds the bonuses of both materials, and rejects a choice that does not fit', () => {
  const info = (idxArr: number[]) => gxls.getter.getMakeInfo(EMakeType.LIAN_DAN, 2, 3, idxArr);
  const { time, spends, product } = info([1, 1]);
  expect([time, asGoods(spends), product.map(({ weight }) => weight)]).toEqual([1800, [[201, 1500], [3105, 3], [3102, 3]], [80, 48, 8]]);
  // In turn: one index for two slots, an index past the alternatives of the second slot, and a
  // negative index.
  for (const idxArr of [[0], [0, 2], [-1, 0]]) expect(() => info(idxArr)).toThrow("don't fit");
}); // prettier-ignore

// Three of a tier make one of the next, for 300 and then 540 stones.
const [A, B, C] = [0, 1, 2].map((tier) => equipmentOf(1, tier));
// Ten A give three B for 900, and these give one C for 540, hence 1440; the B made on the way do
// not count as used. With 300 coins, six A are taken but only three are paid for, so the other
// three come back in the reward.
it.each<[string, number[][], number, object]>([
  ['goes on with the results', [[A, 10]], 9999, { reward: [[C, 1]], used: [[A, 9]], coins: 1440 }],
  ['joins held and made pieces', [[A, 3], [B, 2]], 9999, { reward: [[C, 1]], used: [[A, 3], [B, 2]], coins: 840 }],
  ['loses nothing when the coins run out', [[A, 7]], 300, { reward: [[A, 3], [B, 1]], used: [[A, 6]], coins: 300 }],
  ['pays for the best pieces first', [[A, 3], [B, 3]], 600, { reward: [[C, 1]], used: [[B, 3]], coins: 540 }],
  ['makes nothing of too few', [[A, 2]], 9999, { reward: [], used: [], coins: undefined }],
])('compounding everything %s', (_name, held, xianShi, expected) => {
  const { reward, equipSpend, spend } = gxls.getter.getEquipMakeRewardByType(1, held.map(([id, num]) => ({ id, num })), { xianShi });
  expect({ reward: asGoods(reward), used: asGoods(equipSpend), coins: spend[0]?.num }).toEqual(expected);
}); // prettier-ignore

it('sums the time and the points of smelting, and skips what yields nothing', () => {
  // The nine pieces of 1101 must neither add points nor replace the product id 214.
  const items = [{ id: 3103, num: 3 }, { id: 3106, num: 2 }, { id: 1101, num: 9 }]; // prettier-ignore
  expect(stRongLianParm(items)).toEqual({ rcInfo: { id: 214, num: 38 }, rcSecond: 1140 });
});
