/*
 * Checks the recharge rules on small tables that replace the real ones for a single test. The
 * offer chains, prices and VIP lines are asked directly, while the pass and fund tests feed a
 * record or points to the managers and read the red dots and notices that result. `enter` comes
 * first in each test, before tables are replaced or a manager is asked.
 */
import { describe, expect, it, onTestFinished, vi } from 'vitest';
import { arrange, enter } from '#play';
import { count } from '#realm/server/points';
import type { RowOf, TableName } from '@/config/tables';
import { ERechargeType } from '@/core/constants/recharge';
import { env } from '@/core/start/env';
import { eventDispatcher, gd, type Goods, gxls } from '@/game';
import { GDK_PRODUCT_DICT } from '@/sdk/gjsf';
import { commonMgr } from '@/shell/common/commonMgr';
import { EPointCycleType, EPointKey } from '@/shell/points/pointKeys';
import { PointEvent } from '@/shell/points/pointMgr';
import { chongZhiMgr } from './chongZhiMgr';
import { priceOf, vouchersFor } from './rechargeRules';
import { type BattlePass, EBattlePassType, EPayStatus } from './rechargeTypes';
import { RechargeUtils } from './rechargeUtils';
import { formatBonus } from './screens/vip/vipLines';

/** Replaces a table for one test. */
function withRows<N extends TableName>(name: N, rows: Partial<RowOf<N>>[]): void {
  // This is the object that the lookups read, so replacing an entry takes effect at once. The old
  // table must come back afterwards, or later tests would run on these rows.
  const tables: Record<string, unknown> = gxls.getter.xlsConfig;
  const before = tables[name];
  // Rows are keyed by their id, as lookups by id and `nextShow` need.
  tables[name] = Object.fromEntries(rows.map((row) => [(row as { id: number }).id, row]));
  onTestFinished(() => void (tables[name] = before));
}
const recordOf = (ids: number[]) => Object.fromEntries(ids.map((id) => [id, { num: 1 }]));

// The columns are the case's name, the last offer's `nextShow`, the ids already bought and the
// offer expected. In the looping case the walk goes 101, 102 and back to 101, which it has
// visited, so it ends without an offer.
it.each([
  ['the first offer', 0, [], 101],
  ['the next offer', 0, [101], 102],
  ['nothing after the last', 0, [101, 102], undefined],
  ['nothing when the chain loops', 101, [101, 102], undefined],
  ['nothing when the chain is broken', 999, [101, 102], undefined],
])('an offer chain gives %s', async (_name, afterLast, bought, expected) => {
  await enter('new');
  withRows('firstChargeNew', [
    { id: 101, nextShow: 102 },
    { id: 102, nextShow: afterLast },
  ]);
  // A limit of 5 leaves room after one purchase, so `checkLimit` can refuse an offer here only
  // because of its place in the chain.
  withRows(
    'recharge',
    [101, 102].map((id) => ({ id, type: ERechargeType.FIRST_RECHARGE, limit: 5 })),
  );
  const record = recordOf(bought);
  expect(gxls.getter.getFirstRechargeCurId(record, 'firstChargeNew')).toBe(expected);
  // `checkLimit` must accept the very offer that the chain names, and neither offer when the chain
  // has ended.
  expect([101, 102].find((id) => gxls.getter.checkLimit({ record }, id))).toBe(expected);
});

it('computes discounts, voucher costs and VIP lines', async () => {
  await enter('new');
  withRows('globalPara', [{ id: 'cashCoupon', content: [[2226, 10, 6]] }]);
  expect(vouchersFor(30)).toEqual([2226, 50]);
  expect(priceOf({ id: 40105, name: '', type: ERechargeType.GIFT, money: 98 }, {})).toBe(1);
  expect([formatBonus(250, 1), formatBonus(5400, 2), formatBonus(3, 0), formatBonus(0, 1)]).toEqual([
    '2.5%',
    '1.5',
    '3',
    '',
  ]);
});

it("shows the store's own prices once it has answered", async () => {
  await enter('new');
  RechargeUtils.loadChannelProduct();
  // Before the store has answered, an amount comes back unchanged.
  expect(RechargeUtils.localizedMoney(30)).toBe(30);
  gd.statics(GDK_PRODUCT_DICT, { pay_30: 'NT$ 33.5', pay_6: 'Soon' });
  onTestFinished(() => gd.statics(GDK_PRODUCT_DICT, {}));
  // The text for 6 holds no number, so the amount itself is kept.
  expect([30, 6].map(RechargeUtils.localizedMoney)).toEqual([33.5, 6]);
  expect(RechargeUtils.localizedPrice('NT$30')).toBe('NT$30');
  env.gutil_code = 'zh-tw';
  // Only amounts that the store has priced are replaced: 30 becomes 33.5, while 47 has no entry
  // and stays.
  expect(RechargeUtils.localizedPrice('NT$30, NT$47')).toBe('NT$ 33.5, NT$47');
});

describe('passes and funds', () => {
  const PASS = 1201;
  const { NONE, BUY } = EPayStatus;
  const track = (status: EPayStatus, ...receivedIds: number[]) => ({ status, receivedIds });

  async function withPass(common?: number): Promise<void> {
    await enter('new');
    const point = gxls.getter.getPointType(EPointKey.ANY_CARD, EPointCycleType.FOREVER);
    withRows('battlePass', [{ id: PASS, type: EBattlePassType.CAMPTOWER, point, common }]);
    // Tier 1 needs 10 points and tier 2 needs 20. `isPop` is 0 and then 1, so only the second tier
    // has a notice.
    withRows(
      'battlePassReward',
      [1, 2].map((id) => ({ id, passId: PASS, para: 10 * id, payReward: 2500101, isPop: id - 1 })),
    );
  }

  // Each case gives the pass's `common` value, the player's record and whether the dot shows. With
  // `common` set and an empty record, a reached tier is merely FINISHED, so nothing can be
  // claimed.
  it.each<[string, number | undefined, BattlePass, boolean]>([
    ['a free level is unclaimed', undefined, {}, true],
    ['the common track is not bought', 1, {}, false],
    ['only the paid reward is left', undefined, { common: track(NONE, 1) }, false],
    ['the paid reward is left and bought', 1, { common: track(BUY, 1), pay: track(BUY) }, true],
    ['both are claimed', undefined, { common: track(NONE, 1), pay: track(BUY, 1) }, false],
  ])('the dot when %s', async (_name, common, pass, shows) => {
    await withPass(common);
    // Ten points reach the first tier and not the second, so the dot depends on tier 1 alone.
    await arrange((player) => count(player, EPointKey.ANY_CARD, 10));
    chongZhiMgr.notify('', { recharge: { battlePass: { [PASS]: pass } } });
    expect(chongZhiMgr.refreshBattlePassRedPoint(PASS)).toBe(shows);
  });

  it('tells once what the paid track would have given', async () => {
    await withPass();
    withRows('accumulatePop', [{ id: 7, type: EBattlePassType.CAMPTOWER, item: 202 }]);
    const notice = vi.spyOn(commonMgr, 'noticeBattlePass').mockImplementation(() => {});
    eventDispatcher.dispatchEvent(PointEvent.DATA, {});
    for (let step = 0; step < 3; step++) await arrange((player) => count(player, EPointKey.ANY_CARD, 10));
    // The points go through 10, 20 and 30. The notice comes at 20 with the paid rewards of both
    // tiers added up, 60 + 60 = 120 of item 202, and the step to 30 doesn't repeat it.
    expect(notice.mock.calls).toEqual([[7, 120]]);
  });

  it('counts the day of a fund purchase as its first', async () => {
    await enter('new');
    withRows('welfareFund', [{ id: 2, reward: [1, 2, 3].map((num): Goods => [202, num]) }]);
    const hasDot = (receiveDays: number[]) => {
      // The purchase lies eleven hours back and day 2 is expected to be due already, so days can't
      // be counted in full 24-hour spans.
      const hh = { payed: true, startTs: gd.sysTs - 11 * 3600_000, receiveDays };
      chongZhiMgr.notify('', { recharge: { fundManager: { hh } } });
      return chongZhiMgr.refreshHaoHuaRedPoint();
    };
    // With day 1 received, day 2 still lights the dot. With both received it goes out, because day
    // 3 hasn't begun.
    expect([hasDot([1]), hasDot([1, 2])]).toEqual([true, false]);
  });
});
