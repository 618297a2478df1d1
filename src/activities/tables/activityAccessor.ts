/*
 * Looks up rewards, costs and rates of activities in the configuration tables and turns missing
 * rows into empty or zero results in most lookups. Small helpers pick the rank band, cost step or
 * parts of an activity, and the methods of `Activity` combine them with the shared lookups of
 * `xlsMethod`. Some of those lookups come from the parameter accessor, which is why it is imported
 * for its side effect. Registration at the end of the module adds the class to the accessors.
 */
import { registerAccessor, TableAccessor } from '@/config/accessor';
import type { GoodsItem } from '@/config/accessors/goodsAccessor';
import { gxls } from '@/config/gxls';
import { rowsOf } from '@/config/lookups/tableRows';
import type { Goods, PlainRow, RowOf, TableName, Tables } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { ETemplateActivity } from '@/core/constants/activities';
import { ELogId } from '@/core/constants/logIds';
import { getRandomWeight } from '@/core/math/random';
import { EEquipmentType } from '@/cards/gear/gearTypes';
import { ERankingRewardType, ETemplateSubActivity, type JzfyRewardRow, type RankRewardRow } from './activityRows';
import './parameterAccessor';

declare module '@/config/tables' {
  interface GlobalParams {
    /**
     * The first number is the shake from which the step's cost applies, counted from 1.
     */
    yuShuSpend: [firstShake: number, item: number, num: number][];
    yuShuMultiplyingRate: [id: number, weight: number][];
  }
}

/**
 * Maps each table name to itself if its rows have the rank columns and to `never` if not, so the
 * union keeps just the tables that the rank helpers can read.
 */
type RankRewardTable = { [N in keyof Tables]: Tables[N] extends RankRewardRow ? N : never }[keyof Tables];

const rewardRowsOf = (table: RankRewardTable, type: ERankingRewardType): RankRewardRow[] =>
  rowsOf(table).filter((row: RankRewardRow) => row.type === type);
/**
 * Each boss has its own set of rank bands in one table, so ranks are comparable only after this
 * filter.
 */
const jzfyRowsOf = (bossId: number) => rowsOf(EXlsName.JZFY_REWARD).filter((row) => row.bossId === bossId);

/**
 * The 0 keeps `Math.max` from returning -Infinity for no rows, and `||` then turns that 0 into the
 * default of 100.
 */
const lastRankOf = (rows: readonly RankRewardRow[]) => Math.max(0, ...rows.map(({ rankMax }) => rankMax)) || 100;
/**
 * Both ends of a band count, and the first matching row wins. A rank of 0 or below means unranked
 * and matches nothing, even if a row begins at 0.
 */
const bandOf = <Row extends RankRewardRow>(rows: readonly Row[], rank: number) =>
  rank > 0 ? rows.find(({ rankMin, rankMax }) => rankMin <= rank && rank <= rankMax) : undefined;

/** The cost at a count, from steps that begin at a count each. A step without an item or an amount is free. */
function costAt(steps: readonly [from: number, item: number, num: number][] = [], count: number): GoodsItem[] {
  // Steps must ascend, because the last one that has begun wins. With steps from 1, 3 and 12, a
  // count of 11 uses the one from 3. A count before the first step finds none and is free.
  const [, id, num] = steps.findLast(([from]) => from <= count) ?? [];
  return id && num ? [{ id, num }] : [];
}

/**
 * Ids without a row in the sub-activity table are dropped, and an unknown activity has no parts.
 */
function subActivitiesOf(activityId: number) {
  const { getter } = gxls;
  const ids = getter.xlxItem2Array(getter.getByIdAndName(EXlsName.TEMPLATE_ACTIVITY, activityId)?.subActivity);
  return ids.flatMap((id) => getter.getByIdAndName(EXlsName.TEMPLATE_SUB_ACTIVITY, id) ?? []);
}

/**
 * The row is copied before `total` is added, so the shared table stays unchanged. An index outside
 * the rows gives undefined.
 */
const withTotal = <Row>(rows: readonly Row[] = [], index: number) =>
  rows[index] && { ...rows[index], total: rows.length };

/** Rewards and costs of the activities. */
export class Activity extends TableAccessor {
  // --- Rewards by rank

  getRankMax(table: RankRewardTable, type = ERankingRewardType.SINGLE): number {
    return lastRankOf(rewardRowsOf(table, type));
  }
  /**
   * Without a rank the default of 0 matches no band, so the result depends on reward id 0, as for
   * an unranked player.
   */
  getRewardByTypeAndRank(table: RankRewardTable, type: ERankingRewardType, rank = 0): Goods[] {
    return this.getRankReward(rewardRowsOf(table, type), rank);
  }
  getJzfyRankMax(bossId: number): number {
    return lastRankOf(jzfyRowsOf(bossId));
  }
  getJzfyRewardByRank(bossId: number, rank: number): Goods[] {
    return this.getRankReward(jzfyRowsOf(bossId), rank);
  }
  getJzfyKfRewardByRank(bossId: number, rank: number): Goods[] {
    return this.getJzfyKfRankReward(jzfyRowsOf(bossId), rank);
  }
  /**
   * Takes rows that are already narrowed to one ranking, since bands of different types or bosses
   * may overlap. No band leads to reward id 0, and a missing reward to an empty list.
   */
  getRankReward(rows: readonly RankRewardRow[], rank: number): Goods[] {
    return this.xlsMethod.getRewardById(bandOf(rows, rank)?.reward ?? 0) ?? [];
  }
  /**
   * Uses the same bands as `getRankReward` but reads the cross-server reward column.
   */
  getJzfyKfRankReward(rows: readonly JzfyRewardRow[], rank: number): Goods[] {
    return this.xlsMethod.getRewardById(bandOf(rows, rank)?.crossServerReward ?? 0) ?? [];
  }

  // --- The jade tree

  /** A row's id is the last level that it applies to. */
  getYuShuInfo(level: number): RowOf<typeof EXlsName.YU_SHU> | undefined {
    const rows = rowsOf(EXlsName.YU_SHU);
    // Rows must ascend by id. With ids 10 and 20, level 11 gets row 20, and level 25, past the
    // end, keeps the last row.
    return rows.find(({ id }) => Number(id) >= level) ?? rows.at(-1);
  }
  /** The cost of the next `count` shakes: summed by item, or with `merge` off one entry a shake, the last first. */
  getYuShuSpend(made: number, count = 1, merge = true): GoodsItem[] {
    const steps = this.xlsMethod.getGlobalParamById('yuShuSpend');
    // With 1 shake made and a `count` of 2, this prices shake 3 and then shake 2. Free shakes
    // vanish in `flat`, so the unmerged list can be shorter than `count`.
    const costs = Array.from({ length: count }, (_, index) => costAt(steps, made + count - index)).flat();
    return merge ? this.xlsMethod.accIdNumByXlsGoods(costs.map(({ id, num }) => [id, num])) : costs;
  }
  getYuShuRates(count = 1, offset = 0): number[] {
    const rates = this.xlsMethod.getGlobalParamById('yuShuMultiplyingRate') ?? [];
    const entries = rates.map(([id, weight]) => ({ id, weight }));
    // The offset is added after the draw, so it shifts the returned ids without touching the
    // weights.
    return getRandomWeight(entries, count).map(({ id }) => id + offset);
  }

  // --- Single activities

  getJzjxRate(value: number): number {
    const steps = this.xlsMethod.getYyzcBaseConfig().jzjxMatchingCount ?? [];
    // The first threshold at or below the value wins, so thresholds must descend for the highest
    // one reached to count. A value below them all falls back to the last step, and an empty table
    // gives 0.
    return (steps.find(([threshold]) => threshold <= value) ?? steps.at(-1))?.[1] ?? 0;
  }
  getSyxsLvDataByHarm(harm: number): { reward: GoodsItem[]; lv: number; attack: number } {
    const steps = this.xlsMethod.getByIdAndName(EXlsName.TXT_LOG, ELogId.MAIL_SYXS_DAILY)?.rankingReward;
    // No damage skips the range lookup. Then, as when no range matches, the empty list makes all
    // three values 0.
    const [rewardId = 0, attack = 0, lv = 0] = (harm > 0 && this.xlsMethod.getItemByRange(steps, harm)) || [];
    return { reward: this.xlsMethod.getRewardGoodsItemById(rewardId), lv, attack };
  }
  /** The cost of the draw after `done` draws; empty if it is free. */
  getTurntableSpend(done: number): GoodsItem[] {
    // Steps count draws from 1, so the next draw is `done + 1`: after 2 draws, a step from 3
    // already applies.
    return costAt(this.xlsMethod.getActivityParam().syxsTurntableExpend, done + 1);
  }
  getYunYouInfo(templateId: number, index: number) {
    return withTotal(this.xlsMethod.getTempByIdAndName(EXlsName.TEMP_YUN_YOU_REWARD_NEW, templateId), index);
  }
  getMiniGameInfo(templateId: number, index: number) {
    return withTotal(this.xlsMethod.getTempByIdAndName(EXlsName.TEMP_GREAT_FESTI_YUNYOU, templateId), index);
  }
  /** `spend` holds the item costs of one draw and of ten. */
  getXinYuanLottery(table: TableName, id: number) {
    // The caller chooses the table, so the cast names the columns read here. All are optional, and
    // `spend` keeps its two places even when a cost is undefined.
    const row = this.xlsMethod.getByIdAndName(table, id) as
      | (PlainRow & { singleItem?: Goods[]; multiItem?: Goods[]; singleYu?: Goods[]; currencyMax?: number })
      | undefined;
    return {
      freeNum: Number(row?.freeCount ?? 0),
      spend: [row?.singleItem?.[0], row?.multiItem?.[0]],
      xianYuSpend: row?.singleYu,
      max: row?.currencyMax,
    };
  }
  /** The cards that a card challenge lends, with their own weapon where they have one. */
  buildShenKaCardInfoByIds(ids: readonly number[]) {
    const { cardStarLevel, cardEquip, cardWeaponLevel } = this.xlsMethod.getShenKaChallengeParam();
    const [star = 0, lv = 0] = this.xlsMethod.xlxItem2Array(cardStarLevel);
    // Id 0 stands for an empty place and is filtered out, so results don't keep the positions of
    // `ids`.
    return ids.filter(Boolean).map((id) => {
      const equipment: { id: number; lv?: number }[] = this.xlsMethod
        .xlxItem2Array(cardEquip)
        .map((equip) => ({ id: Number(equip) }));
      // `limitCard` may be one id or a list; wrapping and flattening lets one check serve both.
      const weapon = rowsOf(EXlsName.WEAPON_BASE).find(({ limitCard }) => [limitCard].flat().includes(id));
      // The card's own weapon replaces the shared one in the weapon's place. The list is built
      // anew for each card, so the change doesn't reach the next card.
      if (weapon) equipment[EEquipmentType.WEAPON - 1] = { id: weapon.id, lv: cardWeaponLevel };
      return { id, star, lv, uniqueId: String(id), equipment };
    });
  }

  // --- Template activities

  isRechargeIdExist(activityId: number, rechargeId: number): boolean {
    const type = this.xlsMethod.getByIdAndName(EXlsName.TEMPLATE_ACTIVITY, activityId)?.activityType;
    const sellsAccess = type === ETemplateActivity.QING_DIAN || type === ETemplateActivity.YFDZ;
    // A recharge part is matched by its items alone. For the two types above, the other parts also
    // match by the pack that unlocks them.
    return subActivitiesOf(activityId).some((sub) =>
      sub.type === ETemplateSubActivity.RECHARGE
        ? this.xlsMethod.xlxItem2Array(sub.items).includes(rechargeId)
        : sellsAccess && sub.preCondition === rechargeId,
    );
  }
  /**
   * The first part of the type wins; 0 means that the activity has none.
   */
  getSubIdByActivityId(activityId: number, type: ETemplateSubActivity): number {
    return subActivitiesOf(activityId).find((sub) => sub.type === type)?.id ?? 0;
  }
  getTemplateRecycleIds(activityId: number): number[] {
    const recycle = this.xlsMethod.getByIdAndName(EXlsName.TEMPLATE_ACTIVITY, activityId)?.recycle ?? [];
    // The cell is either one item id or a list of goods, of which only the ids are kept: `[[7, 1],
    // [8, 2]]` gives 7 and 8.
    return typeof recycle === 'number' ? [recycle] : recycle.map(([id]) => id);
  }
}

registerAccessor('Activity', Activity);

declare module '@/config/accessor' {
  interface Accessors extends Activity {}
}
