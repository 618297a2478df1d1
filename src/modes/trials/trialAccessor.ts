import type { PerkOptions } from '@/battle/attributes/growthOptions';
import { getHuanJingFreeCountAdd, getHuanJingPayCountAdd } from '@/battle/attributes/perks';
import { registerAccessor, TableAccessor } from '@/config/accessor';
import type { AttributeMap } from '@/config/accessors/attributeAccessor';
import { getConfigByFilter } from '@/config/lookups/tableRows';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { addDays, getWeekStartTime, HOUR_MS } from '@/core/time/days';
import { getTimeInterval, validTs } from '@/core/time/timeSpans';
import { resourcePrices } from './resource/resourceRules';
import type { FloorRow, ShangGuParams, TowerRow } from './trialRows';

export class LiLian extends TableAccessor {
  getInfiniteFirstReward(): FloorRow[] {
    return getConfigByFilter(EXlsName.XIN_MO, ({ firstReward }) => !!firstReward);
  }

  /** The towers' floors by camp type. */
  getInfiniteTower(): Record<number, TowerRow[]> {
    const towers: Record<number, TowerRow[]> = {};
    for (const row of getConfigByFilter(EXlsName.CAMP_TOWER, () => true)) (towers[row.type ?? 0] ??= []).push(row);
    return towers;
  }
}

export class FuBen extends TableAccessor {
  /** Free runs left of a resource dungeon; negative when a bonus has ended. */
  getHuanJingFree(used: number, options: PerkOptions): number {
    const free = this.xlsMethod.getGlobalParamById('resourcesScriptFree') ?? 0;
    return free + getHuanJingFreeCountAdd(this.xlsMethod, options) - used;
  }

  /** How many runs can still be bought, how many of the wanted ones that allows, and the price of each. */
  getHuanJingBuy(bought: number, options: PerkOptions, wanted = 0) {
    const limit = this.xlsMethod.getGlobalParamById('resourcesScriptBuying') ?? 0;
    const buyRemainNum = limit + getHuanJingPayCountAdd(this.xlsMethod, options) - bought;
    const buyUseNum = Math.max(Math.min(wanted, buyRemainNum), 0);
    const spend = Array.from({ length: buyUseNum }, (_, index) => resourcePrices(bought + index)).flat();
    return { buyRemainNum, buyUseNum, spend };
  }

  getXinMoRewardByRank(rank = 0): Goods[] {
    if (rank <= 0) return [];
    const bands = this.xlsMethod.getConfigByName(EXlsName.XIN_MO_RANK_REWARD);
    if (!bands) throw new Error('xls no exist');
    const band = Object.values(bands).findLast(({ rankMin, rankMax }) => rankMin <= rank && rank <= rankMax);
    return this.xlsMethod.getRewardById(band?.reward ?? 0) ?? [];
  }

  getShangGuPara(): ShangGuParams {
    const rows = getConfigByFilter(EXlsName.SHANG_GU_PARA, () => true);
    return Object.fromEntries(rows.map(({ id, content }) => [id, content]));
  }

  /** The reward of the smallest threshold that is not below the value. */
  getXsrqFightReward(value: number) {
    const awards = this.getShangGuPara().xsrqChallengeAward ?? [];
    const award = awards[awards.findLastIndex(([, threshold]) => threshold < value) + 1];
    return this.xlsMethod.getRewardGoodsItemById(award?.[0] ?? 0);
  }

  isXsrqOpen(time = Date.now()): boolean {
    const { xsrqDay, xsrqOpenTime } = this.getShangGuPara();
    if (!xsrqDay || !xsrqOpenTime) return false;
    const isToday = this.xlsMethod.xlxItem2Array(xsrqDay).includes(new Date(time).getDay() || 7);
    return isToday && validTs(xsrqOpenTime, undefined, time);
  }

  /** The places of a layered map's next row that can be reached from `index`. */
  getRelicScope(index: number, fromLonger: boolean): { min: number; max: number } {
    return fromLonger ? { min: index - 1, max: index } : { min: index, max: index + 1 };
  }

  validRelicRoute(
    rows: readonly { events: readonly unknown[]; eventIdx?: number }[],
    row: number,
    target: number,
    start = rows[row]?.eventIdx ?? 0,
  ): boolean {
    const [from = 0, to = 0] = [rows[row]?.events.length, rows[row + 1]?.events.length];
    const { min, max } = this.getRelicScope(start, from >= to);
    return Math.max(min, 0) <= target && target <= Math.min(max, to - 1);
  }

  /** The running or next week of the abyss, with the running or next hours of exploration. */
  getSYMYOpenTs(time = Date.now()) {
    const { symyBeginTime, symyEndTime, symyTeamTime = 0, symyExploreTime } = this.xlsMethod.getYyzcBaseConfig();
    if (!symyBeginTime || !symyEndTime || !symyExploreTime) return undefined;
    const at = ([[weekday], [hour, minute]]: typeof symyBeginTime, weeks = 0) => {
      const date = new Date(getWeekStartTime(time));
      date.setDate(date.getDate() + 7 * weeks + weekday - 1);
      return date.setHours(hour, minute, 0, 0);
    };
    const wraps = at(symyBeginTime) >= at(symyEndTime);
    const weeks = Number(wraps ? time >= at(symyEndTime) : time > at(symyEndTime));
    const startTeamTs = at(symyBeginTime, wraps ? weeks - 1 : weeks);
    const endTeamTs = startTeamTs + symyTeamTime * HOUR_MS;
    const today = getTimeInterval(symyExploreTime, time - (time % 1000));
    const delay = time >= today.endTs ? 1 : 0;
    return {
      startTeamTs,
      endTeamTs,
      startTs: endTeamTs,
      endTs: at(symyEndTime, weeks),
      startExploreTs: addDays(today.startTs, delay),
      endExploreTs: addDays(today.endTs, delay),
    };
  }

  /** The attributes that abyss spirits give, from their counts by id. */
  calcMoLingAttr(counts: Record<number, number>): AttributeMap {
    const total: AttributeMap = {};
    for (const [id, count] of Object.entries(counts)) {
      const row = this.xlsMethod.getByIdAndName(EXlsName.SYMY_MO_LING, id);
      for (const [key, value] of Object.entries(this.xlsMethod.addAttrsByXlsGoods(row?.attr)))
        if (value) total[key] = (total[key] ?? 0) + Math.ceil(value * count);
    }
    return total;
  }
}

registerAccessor('LiLian', LiLian);
registerAccessor('FuBen', FuBen);

declare module '@/config/accessor' {
  interface Accessors extends LiLian, FuBen {}
}
