import { registerAccessor, TableAccessor } from '@/config/accessor';
import type { GoodsItem } from '@/config/accessors/goodsAccessor';
import { EXlsName } from '@/config/xlsName';
import { EStatusCode } from '@/core/constants/statusCode';
import { isChoice, slotsOf } from './makeRules';
import type { EMakeType } from './makeTypes';

export interface MakeInfo {
  /** The duration in seconds. */
  time: number;
  product: (GoodsItem & { weight: number })[];
  spends: GoodsItem[];
}

export interface Compounding {
  /** How many single compounds it takes. */
  makeNum: number;
  reward: GoodsItem[];
  spend: GoodsItem[];
  equipSpend: GoodsItem[];
}

/** Currencies by their key in the player's record. */
type Resources = Record<string, number>;
/** Pieces of equipment by id. */
type Counts = Record<number, number>;

const idsDown = (counts: Counts) => Object.keys(counts).map(Number).toReversed();

/** The formulas of alchemy and of compounding equipment. */
export class Make extends TableAccessor {
  /** A batch of `num` pieces with one chosen alternative for each material slot. */
  getMakeInfo(_type: EMakeType, id: number, num: number, idxArr: readonly number[], extraWeight = 0): MakeInfo {
    const row = this.xlsMethod.getByIdAndName(EXlsName.MEDICINE_MAKE, id);
    if (!row || !isChoice(row, idxArr))
      throw new RangeError(`The materials don't fit recipe ${id}`, { cause: EStatusCode.INVALID_PARAM });
    const materials = slotsOf(row).map((slot, index) => slot[idxArr[index]]);
    return {
      time: row.time * num,
      product: row.product.map(([item, count, weight = 0], index) => ({
        id: item,
        num: count,
        weight: materials.reduce((sum, [, , ...bonuses]) => sum + (bonuses[index] ?? 0), weight + extraWeight),
      })),
      spends: [
        ...this.xlsMethod.getBagItemByArrayMultiply(row.spend, num),
        ...materials.map(([item, each]) => ({ id: item, num: each * num })),
      ],
    };
  }

  /** One compound row, made `num` times. */
  getEquipMakeReward(_type: number, id: number, num: number): Partial<Compounding> {
    const row = this.xlsMethod.getByIdAndName(EXlsName.EQUIP_MAKE_NEW, id);
    if (!row) return {};
    return {
      makeNum: num,
      reward: [{ id: row.finalEquip, num }],
      spend: this.xlsMethod.getBagItemByArrayMultiply(row.spend, num),
      equipSpend: [{ id: row.needEquip, num: row.num * num }],
    };
  }

  /** Compounds all equipment of a slot, the best first, and then the results, for as long as the currencies last. */
  getEquipMakeRewardByType(type: number, items: readonly GoodsItem[], record: object): Compounding {
    const rows = this.xlsMethod.getTempByIdAndName(EXlsName.TEMP_EQUIP_MAKE_NEW, type) ?? [];
    const inputs = items.filter(({ id, num }) => num && rows.some(({ needEquip }) => needEquip === id));
    const owned = this.xlsMethod.accGoodsItem(inputs, 'id', 'num');
    const resources: Resources = { ...record };
    const held: Counts = Object.fromEntries(owned.map(({ id, num }) => [id, num]));
    const made: Counts = {};
    const spent: GoodsItem[] = [];
    let makeNum = 0;
    for (let ids = idsDown(held); ids.length;) {
      const before = makeNum;
      for (const id of ids) {
        const step = this.makeEquipmentFromHas(id, resources, held, made);
        spent.push(...(step.spend ?? []));
        makeNum += step.makeNum ?? 0;
      }
      ids = makeNum > before ? idsDown(made) : [];
    }
    return {
      makeNum,
      reward: Object.entries(made).flatMap(([id, num]) => (num > 0 ? [{ id: Number(id), num }] : [])),
      spend: this.xlsMethod.accGoodsItem(spent, 'id', 'num'),
      equipSpend: owned.map(({ id, num }) => ({ id, num: num - held[id] })).filter(({ num }) => num > 0),
    };
  }

  /** One step of the cascade. It updates `resources`, `held` and `made`. */
  makeEquipmentFromHas(
    id: number,
    resources: Resources,
    held: Counts,
    made: Counts,
  ): { isMake?: true; spend?: GoodsItem[]; makeNum?: number } {
    const rows = Object.values(this.xlsMethod.getConfigByName(EXlsName.EQUIP_MAKE_NEW) ?? {});
    const row = rows.find(({ needEquip }) => needEquip === id);
    if (!row) return {};
    const pieces = (held[id] ?? 0) + (made[id] ?? 0);
    const costs = this.xlsMethod.accIdNumByXlsGoods(row.spend);
    const makeNum = this.getMakeMaxNumByRes(costs, resources, Math.floor(pieces / row.num));
    if (makeNum <= 0) return {};

    const spend = this.xlsMethod.getBagItemByArrayMultiply(row.spend, makeNum);
    for (const cost of spend) resources[this.xlsMethod.getAttrNameById(cost.id) ?? ''] -= cost.num;
    made[row.finalEquip] = (made[row.finalEquip] ?? 0) + makeNum;
    // Leftover pieces count as the player's own first, and only then as newly made.
    held[id] = Math.min(held[id] ?? 0, pieces % row.num);
    made[id] = pieces - makeNum * row.num - held[id];
    return { isMake: true, spend, makeNum };
  }

  /** How many times the resources pay the costs, at most `most`. */
  getMakeMaxNumByRes(costs: readonly GoodsItem[], resources: Readonly<Resources>, most: number): number {
    const heldOf = (id: number) => resources[this.xlsMethod.getAttrNameById(id) ?? ''] ?? 0;
    return Math.min(most, ...costs.map(({ id, num }) => (num ? Math.floor(heldOf(id) / num) : most)));
  }
}

registerAccessor('Make', Make);

declare module '@/config/accessor' {
  interface Accessors extends Make {}
}
