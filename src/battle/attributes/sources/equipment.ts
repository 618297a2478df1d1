/*
 * Computes what worn gear gives a card: attributes from each piece, its levels and the weapon's
 * talents, then bonuses for suits, and the skills of gear and tools together. `attrValue` sums the
 * pieces first and adds the suits on top. Suits are found by grouping pieces by quality and star,
 * letting better groups count for lesser ones, and picking the best group that is large enough for
 * two, three and four pieces.
 */
import type { EquipmentEntry, Slots } from '@/cards/gear/gearTypes';
import type { AttributeMap } from '@/config/accessors/attributeAccessor';
import type { AttributeCell } from '@/config/rows/cards';
import { EXlsName } from '@/config/xlsName';
import { BASE_VALUE } from '@/core/constants/numbers';
import { addBaseAttr } from '@/core/math/attributes';
import { EBagType } from '@/core/constants/bagTypes';
import type { EffectConfig } from '../../sim/terms/battleInput';
import { BaseIncrease } from '../source';

const SUIT_COUNTS = [2, 3, 4] as const;
/** The best active suit for two, three and four pieces, or 0 for none. */
export type ActiveSuits = Record<(typeof SUIT_COUNTS)[number], number>;

/** Equipment, jades and the weapon; tools (FaQi) add their skills here too. */
export class Equipment extends BaseIncrease {
  /**
   * `||` also replaces a base of 0, which would otherwise be a divisor in `pairsOf`.
   */
  private readonly _baseValue = this.options.baseValue || BASE_VALUE;

  override get skills(): EffectConfig[] {
    const { equipment = [], faQi = [] } = this.options;
    // Gear and tools go into one lookup because they compete for the same types of skill; two
    // separate lookups could bring two skills of one type.
    return this.xlsMethod.getEquipmentAndFaQiSkillIds(equipment, faQi).map((id) => this.xlsMethod.parseSkillConfig(id));
  }

  override get attrValue(): AttributeMap {
    const attributes = this.calcEquipmentAttr(this.options.equipment);
    addBaseAttr(attributes, this.suitPerAttr);
    return attributes;
  }

  get suitPerAttr(): AttributeMap {
    const suits = this.getEquipmentActiveSuit(this.options.equipment);
    const attributes: AttributeMap = {};
    // The tiers add up, and each may come from a different suit. An id of 0 means that no suit is
    // active for that count.
    for (const count of SUIT_COUNTS) {
      const suit = this.xlsMethod.getByIdAndName(EXlsName.EQUIP_SUIT, suits[count]);
      this.xlsMethod.addAttrsByXlsGoods(suit?.[`suit${count}`], attributes);
    }
    return attributes;
  }

  getEquipmentActiveSuit(list: Slots<EquipmentEntry> = []): ActiveSuits {
    const groups = this.suitGroups(list);
    // The order matters: a group passes its count down before better groups have added theirs to
    // it. Groups of 1, 2 and 4 pieces, worst first, end as 7, 6 and 4; going from the best down
    // would count the 4 twice in the lowest group.
    const keys = Object.keys(groups);
    // A better piece also counts for the suits of lesser ones.
    for (const better of keys) for (const key of keys) if (better > key) groups[key]!.count += groups[better]!.count;

    // Sorted best first, so the first group with enough pieces is the best one.
    const best = Object.values(groups).sort((a, b) => b.quality - a.quality || b.star - a.star);
    const suits = this.rowsOf(EXlsName.EQUIP_SUIT);
    // Only that one group is looked up. If it has no row in the suit table the answer is 0,
    // without trying a lesser group.
    const suitOf = (pieces: number): number => {
      const group = best.find(({ count }) => count >= pieces);
      return Number(
        suits.find(({ suitQuality, suitStar }) => suitQuality === group?.quality && suitStar === group.star)?.id ?? 0,
      );
    };
    return { 2: suitOf(2), 3: suitOf(3), 4: suitOf(4) };
  }

  /** Keys are quality and star as one number, so they come in ascending order. */
  private suitGroups(list: Slots<EquipmentEntry>): Record<string, { quality: number; star: number; count: number }> {
    const groups: ReturnType<typeof this.suitGroups> = {};
    for (const entry of list) {
      // Empty slots and items without a row or a suit are skipped here, while `calcEquipmentAttr`
      // throws for an unknown id.
      const row = this.xlsMethod.getByIdAndName(EXlsName.EQUIP_BASE_NEW, entry?.id);
      if (!row?.suit) continue;
      const { quality, star } = row;
      (groups[`${quality}${star}`] ??= { quality, star, count: 0 }).count += 1;
    }
    return groups;
  }

  calcEquipmentAttr(list: Slots<EquipmentEntry> = [], withTalents = true): AttributeMap {
    const attributes: AttributeMap = {};
    for (const entry of list) {
      if (!entry?.id) continue;
      const { type } = this.row(EXlsName.GLOBAL_ITEM, entry.id);
      // Talents are added apart from the weapon's own values, so the level factors do not scale
      // them.
      if (type === EBagType.WEAPON && withTalents) addBaseAttr(attributes, this.getWeaponTalentAttr(entry.lv ?? 0));
      this.xlsMethod.addAttrsByXlsGoods(this.pairsOf(entry, entry.id, type), attributes);
      this.xlsMethod.addAttrsByXlsGoods(this.levelPairsOf(entry, entry.id, type), attributes);
    }
    return attributes;
  }

  /** The attributes added by strengthening, refining and smelting. */
  private levelPairsOf({ strongLv = 0, refineLv = 0 }: EquipmentEntry, id: number, type: EBagType): AttributeCell {
    const xls = this.xlsMethod;
    if (!strongLv && !refineLv) return [];
    // A weapon uses only `strongLv`, with a table of its own.
    if (type === EBagType.WEAPON) return xls.getWeaponSmeltAttr(id, strongLv);
    return [
      ...xls.getEquipLevelAttr(id, EXlsName.EQUIP_STRONG, strongLv),
      ...xls.getEquipLevelAttr(id, EXlsName.EQUIP_REFINE, refineLv),
    ];
  }

  private pairsOf(
    { lv = 0, attrSkills = [] }: EquipmentEntry,
    id: number,
    type: EBagType,
  ): [attribute: number, value: number][] {
    // A jade entry with a `num` is an attribute; one without is a skill and is left to `skills`.
    if (type === EBagType.JADE) return attrSkills.flatMap(({ id, num }) => (num ? [[id, num]] : []));
    if (type !== EBagType.WEAPON) return this.summed(this.row(EXlsName.EQUIP_BASE_NEW, id).attr);

    const factors = this.xlsMethod.getByIdAndName(EXlsName.WEAPON_LV, lv)?.attr;
    // An attribute that the level row lacks, or lists as 0, gets the base value as its factor and
    // so stays unchanged.
    const factorOf = (attribute: number) => factors?.find(([other]) => other === attribute)?.[1] || this._baseValue;
    // Values are summed by attribute before scaling, so that each attribute is rounded up once.
    return this.summed(this.row(EXlsName.WEAPON_BASE, id).attr).map(([attribute, value]) => [
      attribute,
      Math.ceil((value * factorOf(attribute)) / this._baseValue),
    ]);
  }

  private summed(cell: AttributeCell): AttributeCell {
    return this.xlsMethod.accIdNumByXlsGoods(cell).map(({ id, num }) => [id, num]);
  }

  /** The summed talent attributes of all weapon levels up to `lv`. */
  getWeaponTalentAttr(lv: number): AttributeMap {
    const attributes: AttributeMap = {};
    // Starts at level 0, whose row has talents too: level 1 sums the rows 0 and 1.
    for (let level = 0; level <= lv; level++) {
      this.xlsMethod.addAttrsByXlsGoods(
        this.xlsMethod.getByIdAndName(EXlsName.WEAPON_LV, level)?.talentAttr,
        attributes,
      );
    }
    return attributes;
  }
}
