import { registerAccessor, TableAccessor } from '@/config/accessor';
import { EXlsName } from '@/config/xlsName';
import { EGouYuType } from '@/battle/sim/kinds/fightTypes';
import type { GouYuParams } from './gearRows';
import { GOU_YU_ITEMS, GOU_YU_SLOTS, type GouYuItem, type GouYuRecord } from './gearTypes';

export type GouYuSlotKey = (typeof GOU_YU_SLOTS)[number];
export type GouYuItemKey = (typeof GOU_YU_ITEMS)[number];

export interface GouYuPair {
  xlsId: number;
  /** The lower one of its two pieces. */
  star: number;
  type: number;
  /** The two kinds, such as "1,3". */
  active: string;
  /** The skill that it grants. */
  id: number;
}

/** Curved jades: two kinds in one slot make a pair, and a pair has a skill. */
export class GouYu extends TableAccessor {
  getGouYuSkill(first?: GouYuItem | null, second?: GouYuItem | null): GouYuPair | undefined {
    const rows = [first, second].map((item) => this.xlsMethod.getByIdAndName(EXlsName.GOU_YU_BASE, item?.id));
    if (!rows[0] || !rows[1]) return undefined;
    const star = Math.min(rows[0].star, rows[1].star);
    const active = pairOf([rows[0].type, rows[1].type]);
    const row = this.xlsMethod
      .getTempByIdAndName(EXlsName.TEMP_GOU_YU_SKILL, star)
      ?.find((pair) => pairOf(pair.active[0]) === active);
    if (!row) return undefined;
    const side = first!.type && first!.type === second!.type ? first!.type : 0;
    const id = side === EGouYuType.YIN ? row.yin : side === EGouYuType.YANG ? row.yang : row.skill;
    return { xlsId: Number(row.id), star, type: row.type, active, id };
  }

  getAllGouYuSkill(gouYu: GouYuRecord): GouYuPair[] {
    return GOU_YU_SLOTS.flatMap((slot) => this.getGouYuSkill(gouYu[slot]?.item1, gouYu[slot]?.item2) ?? []);
  }

  getOtherItemIdx(item: GouYuItemKey): GouYuItemKey {
    return item === 'item1' ? 'item2' : 'item1';
  }

  /** No two slots of a card may hold pairs of the same two kinds. */
  canWearNewGouYu(gouYu: GouYuRecord, piece: GouYuItem, slot: GouYuSlotKey, item: GouYuItemKey): boolean {
    const kindOf = (id?: number) => this.xlsMethod.getByIdAndName(EXlsName.GOU_YU_BASE, id)?.type;
    const worn = gouYu[slot]?.[item];
    if (worn && kindOf(worn.id) === kindOf(piece.id)) return true;
    const pair = this.getGouYuSkill(piece, gouYu[slot]?.[this.getOtherItemIdx(item)]);
    return !pair || !this.getAllGouYuSkill(gouYu).some(({ active }) => active === pair.active);
  }

  getGouYuParam(): GouYuParams {
    const rows = Object.values(this.xlsMethod.getConfigByName(EXlsName.GOU_YU_PARA) ?? {});
    const params = Object.fromEntries(rows.map(({ id, content }) => [id, content]));
    return { ...params, gouYuUnlockSlots: [params.gouYuUnlockSlots ?? []].flat(2) } as GouYuParams;
  }

  /** The pieces that are worn, slot by slot. */
  getEquipGouYus(gouYu: GouYuRecord): GouYuItem[] {
    return GOU_YU_SLOTS.flatMap((slot) => GOU_YU_ITEMS.flatMap((item) => gouYu[slot]?.[item] ?? []));
  }
}

const pairOf = (kinds: readonly number[]): string => kinds.map(String).sort().join(',');

registerAccessor('GouYu', GouYu);

declare module '@/config/accessor' {
  interface Accessors extends GouYu {}
}
