import { registerAccessor, TableAccessor } from '@/config/accessor';
import type { GoodsItem } from '@/config/accessors/goodsAccessor';
import { getConfigByFilter, rowsOf } from '@/config/lookups/tableRows';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { gd } from '@/core/data/gd';
import { addDays, getDayStartTime } from '@/core/time/days';
import '@/activities/tables/activityAccessor';
import { priceOfPurchases, risingPrices } from '@/items/prices';
import type { SectParameters } from './sectRows';

const HALF = 0.5;

/** By the loaded table, which is another one after a change. A sect's life reads them thousands of times. */
const parametersOf = new WeakMap<object, SectParameters>();

const bossRewardsOf = (boss: number) =>
  getConfigByFilter(EXlsName.JIE_MENG_DC_REWARD, ({ dcMin, dcMax }) => dcMin <= boss && boss <= dcMax);

/** Seconds and milliseconds are 0, so that the client and the realm name the same moments. */
function momentOf(now: number, day: number, [hour, minute]: readonly [hour: number, minute: number]): number {
  const today = getDayStartTime(now);
  return new Date(addDays(today, day - new Date(today).getDay())).setHours(hour, minute);
}

/** Lookups in the sect's tables. */
export class Jm extends TableAccessor {
  getJmConfig(): SectParameters {
    const table = this.xlsMethod.getConfigByName(EXlsName.JIE_MENG_PARA) ?? {};
    let parameters = parametersOf.get(table);
    if (!parameters) {
      parameters = Object.fromEntries(Object.values(table).map(({ id, content }) => [id, content])) as never;
      parametersOf.set(table, parameters!);
    }
    return parameters!;
  }

  /** The construction at which this level ends: all that a sect has built until then. */
  getExpByLv(lv: number): number {
    return this.xlsMethod.getByIdAndName(EXlsName.JIE_MENG_BASE, lv)?.levelExp ?? 0;
  }

  getJmLvByExp(exp: number): number {
    const levels = rowsOf(EXlsName.JIE_MENG_BASE);
    return (levels.find(({ levelExp = 0 }) => levelExp > exp) ?? levels.at(-1))?.id ?? 0;
  }

  /** The cost of `num` more tries at the boss for who has bought some already. */
  getJmDcBuySpend(bought: number, num: number): GoodsItem[] {
    const { dcSpend, dcSpendInc } = this.xlsMethod.getJmConfig();
    return this.xlsMethod.accIdNumByXlsGoods(priceOfPurchases(risingPrices(dcSpend, dcSpendInc), bought, num));
  }

  /** The last rank with a reward at this boss. */
  getJmDcRankMax(boss: number): number {
    return Math.max(0, ...bossRewardsOf(boss).map(({ rankMax }) => rankMax));
  }

  getJmDcRewardByRank(boss: number, rank = 0): Goods[] {
    return rank > 0 ? this.xlsMethod.getRankReward(bossRewardsOf(boss), rank) : [];
  }

  isJmDcLastBoss(boss: number): boolean {
    return rowsOf(EXlsName.JIE_MENG_DC).at(-1)?.id === boss;
  }

  /** What a reset returns: the whole second cost of every step made, and a part of the first one. */
  getJmMagicResetReturn(_magic: number, lv = 1, subLv = 0): GoodsItem[] {
    const steps = rowsOf(EXlsName.JIE_MENG_MAGIC_LV).filter(({ id }) => id <= lv);
    const spent = (cost: 'spend1' | 'spend2') =>
      steps.flatMap(({ id, [cost]: costs = [] }) => (id < lv ? costs : costs.slice(0, subLv)));
    const shareOf = (key: 'jmMagicReturn1' | 'jmMagicReturn2', fallback: number) =>
      this.xlsMethod.getGlobalParamById(key) ?? fallback;
    return [
      ...this.xlsMethod.getBagItemByArrayMultiply(spent('spend1'), shareOf('jmMagicReturn1', HALF)),
      ...this.xlsMethod.getBagItemByArrayMultiply(spent('spend2'), shareOf('jmMagicReturn2', 1)),
    ].map(({ id, num }) => ({ id, num: Math.floor(num) }));
  }

  getJmMagicResetSpend(magic: number, resetNum = 0, lv = 1, subLv = 0): GoodsItem[] {
    const { xlsMethod: xls } = this;
    if (resetNum <= 0) return xls.accIdNumByXlsGoods(xls.getGlobalParamById('jmMagicFirstReset'));
    const [threshold = 0, item = 0, base = 0] = xls.getGlobalParamById('jmMagicInitReset')?.[0] ?? [];
    const [, step = 0] = xls.getGlobalParamById('jmMagicResetInc')?.[0] ?? [];
    const attributes = xls.getByIdAndName(EXlsName.JIE_MENG_MAGIC, magic)?.attribute[0].length ?? 0;
    const num = lv > threshold ? ((lv - threshold) * attributes + subLv) * step + base : base;
    return xls.accIdNumByXlsGoods([[item, num]]);
  }

  /** Whether somebody in this position may use a sect-war item. */
  checkJmWarItemZhiWei(position: number, item: number): boolean {
    const limit = this.xlsMethod.getJmConfig().proLimit.find(([id]) => id === item);
    return !limit || limit[1] >= position;
  }

  /** When the war of the week that holds `now` starts, ends and is reset. Weeks start on Sunday. */
  getWarOpenTs(now = gd.sysTs): { startTs: number; endTs: number; resetTs: number } {
    const { beginTime, endTime, settleDay, resetTime } = this.xlsMethod.getJmConfig();
    return {
      startTs: momentOf(now, beginTime[0][0], beginTime[1]),
      endTs: momentOf(now, settleDay, endTime[0]),
      resetTs: momentOf(now, resetTime[0][0], resetTime[1]),
    };
  }
}

registerAccessor('Jm', Jm);

declare module '@/config/accessor' {
  interface Accessors extends Jm {}
}
