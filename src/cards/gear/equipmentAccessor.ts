import { registerAccessor, TableAccessor } from '@/config/accessor';
import type { AttributeCell } from '@/config/rows/cards';
import type { Goods, RowId, TableName } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { ESpendType } from '@/core/constants/goods';
import { EBagType } from '@/core/constants/bagTypes';
import { BASE_VALUE } from '@/core/constants/numbers';
import { equipAttrIds } from '@/core/math/attributes';
import type { AttributeColumns } from './gearRows';
import type { EquipmentEntry, FaQiEntry, Slots } from './gearTypes';

/** A card keeps one skill of each type, so the key is the type. A skill without a type gets a key of its own. */
export type SkillsByType = Record<string, { id: number; priority: number; flag: string }>;

/** A cost that can be written in the thing's own fragments or prices. */
export type CostRow = [kind: ESpendType, ...numbers: number[]];

export type LevelTable = typeof EXlsName.EQUIP_STRONG | typeof EXlsName.EQUIP_REFINE;

/** The keys of `equipAttrIds`. */
const COLUMNS: readonly (keyof AttributeColumns)[] = ['attack', 'hp', 'def', 'mDef'];

/** A level's values times the item's, of which one is a factor in parts of 10000. */
const scaled = (
  level: AttributeColumns | undefined,
  item: (attribute: number, index: number) => number | undefined,
): AttributeCell =>
  equipAttrIds.map((attribute, index) => [
    attribute,
    Math.floor(((level?.[COLUMNS[index]] ?? 0) * (item(attribute, index) ?? 0)) / BASE_VALUE),
  ]);

/** Computes the attributes and skills that equipment, weapons, jades and tools bring into battle. */
export class Equipment extends TableAccessor {
  /** Returns the attributes that a strengthening or refining level adds to a piece of equipment. */
  getEquipLevelAttr(id: number, table: LevelTable, level: number): AttributeCell {
    const row = this.xlsMethod.getByIdAndName(EXlsName.EQUIP_BASE_NEW, id);
    return scaled(this.xlsMethod.getByIdAndName(table, level), (_attribute, index) => row?.[COLUMNS[index]]);
  }

  /** Returns the attributes that a smelting level adds to a weapon. */
  getWeaponSmeltAttr(id: number, level: number): AttributeCell {
    const base = new Map(this.xlsMethod.getByIdAndName(EXlsName.WEAPON_BASE, id)?.attr);
    return scaled(this.xlsMethod.getByIdAndName(EXlsName.WEAPON_LV, level), (attribute) => base.get(attribute));
  }

  /** Talents of a weapon up to a level, from level 1. */
  getWeaponUnlockTalents(id: number, level: number): number[] {
    const talents: number[] = [];
    for (let lv = 1; lv <= level; lv++) {
      const column = this.xlsMethod.getByIdAndName(EXlsName.WEAPON_LV, lv)?.talentUnlock;
      const talent = column && this.xlsMethod.getByIdAndName(EXlsName.WEAPON_BASE, id)?.[column];
      if (talent) talents.push(talent);
    }
    return talents;
  }

  /** A tool's skills compete with those of jades, when there are any, and come alone otherwise. */
  getEquipmentAndFaQiSkillIds(equipment: Slots<EquipmentEntry>, faQi: Slots<FaQiEntry>): number[] {
    const worn = equipment.filter((entry) => !!entry?.id) as EquipmentEntry[];
    const ofType = (type: EBagType) =>
      worn.filter(({ id }) => this.xlsMethod.getByIdAndName(EXlsName.GLOBAL_ITEM, id)?.type === type);
    const jades = ofType(EBagType.JADE);
    const toolSkills = this.getFaQiSkillIds(faQi);
    return [
      ...(jades.length ? this.getYuFuActiveSkillIds(this.getYuFuSkillIds(jades), toolSkills) : toolSkills),
      ...this.getWeaponSkillIds(ofType(EBagType.WEAPON)),
    ];
  }

  getFaQiSkillIds(list: Slots<FaQiEntry>): number[] {
    return list.flatMap((entry) => {
      const skills = this.xlsMethod.xlxItem2Array(
        this.xlsMethod.getByIdAndName(EXlsName.FA_QI_BASE, entry?.id)?.skills,
      );
      return this.battleSkillOf(skills[(entry?.lv ?? 1) - 1]);
    });
  }

  /** A talent is unlocked by the weapon's level or by its smelting level. */
  getWeaponSkillIds(weapons: readonly EquipmentEntry[]): number[] {
    const kept: SkillsByType = {};
    for (const { id, lv = 0, strongLv = 0 } of weapons) {
      const weapon = this.xlsMethod.getByIdAndName(EXlsName.WEAPON_BASE, id);
      for (let level = 0; level <= Math.max(lv, strongLv); level++) {
        const column = this.xlsMethod.getByIdAndName(EXlsName.WEAPON_LV, level)?.talentUnlock;
        const talent = column && weapon?.[column];
        if (talent) this.recordSkillByPriority(talent, kept, 'weapon');
      }
    }
    return idsOf(kept);
  }

  /** Entries with a number are attributes. */
  getYuFuSkillIds(jades: readonly EquipmentEntry[]): number[] {
    return jades.flatMap(({ attrSkills = [] }) =>
      attrSkills.flatMap(({ id, num }) => (num ? [] : this.battleSkillOf(id))),
    );
  }

  getYuFuActiveSkillIds(jadeSkills: readonly number[], toolSkills: readonly number[]): number[] {
    const kept: SkillsByType = {};
    for (const id of toolSkills) this.recordSkillByPriority(id, kept, 'ext');
    for (const id of jadeSkills) this.recordSkillByPriority(id, kept, 'yuFu');
    return idsOf(kept);
  }

  /** The first one stays unless a later one of its type has a higher priority. */
  recordSkillByPriority(id: number, kept: SkillsByType, flag: string): void {
    const { type, priority = 0 } = this.xlsMethod.getByIdAndName(EXlsName.SKILLS_EXT, id) ?? {};
    const key = type ? String(type) : `type-${id}`;
    const known = kept[key];
    if (!known || known.priority < priority) kept[key] = { id, priority, flag };
  }

  /** Converts cost rows into goods, resolving those that refer to the item's own fragment or price. */
  getGoodsItemWithSelf(id: RowId, costs: readonly CostRow[] = [], table: TableName = EXlsName.FA_QI_BASE): Goods[] {
    const row = this.xlsMethod.getByIdAndName(table, id) as { fragmentId?: number; price?: Goods[] } | undefined;
    return this.xlsMethod.addXlsGoods(
      costs.flatMap(([kind, first = 0, second = 0]): Goods[] => {
        if (kind === ESpendType.SELF) return row?.fragmentId ? [[row.fragmentId, first]] : [];
        if (kind === ESpendType.ITEM) return [[first, second]];
        return kind === ESpendType.PRICE ? this.xlsMethod.arrayMultiplyByTimes(row?.price, first) : [];
      }),
    );
  }

  battleSkillOf(passive: number | undefined): number[] {
    const skill = this.xlsMethod.getByIdAndName(EXlsName.PASSIVE_SKILL_BASE, passive)?.skillBuff;
    return skill ? [Number(skill)] : [];
  }
}

/** Typed ones first, by type; then the others as they came. */
const idsOf = (kept: SkillsByType): number[] => Object.values(kept).map(({ id }) => id);

registerAccessor('Equipment', Equipment);

declare module '@/config/accessor' {
  interface Accessors extends Equipment {}
}
