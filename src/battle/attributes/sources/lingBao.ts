import type { AttributeMap } from '@/config/accessors/attributeAccessor';
import { EPassiveSkillType, type PointBonus } from '@/config/accessors/passiveSkillAccessor';
import type { TreasureStarRow } from '@/config/rows/growth';
import { EXlsName } from '@/config/xlsName';
import { BASE_VALUE } from '@/core/constants/numbers';
import { addBaseAttr } from '@/core/math/attributes';
import type { LingBaoEntry } from '../growthOptions';
import { BaseIncrease } from '../source';

const { CARD_ADD_ATTR, SELF_ADD_ATTR, POINT_ADD_ATTR, XIU_LIAN, XIU_WEI_VALUE } = EPassiveSkillType;

/** Treasures: attributes of their own, and a passive skill for the role, for the cards or for cultivation. */
export class LingBao extends BaseIncrease {
  override get attrValue(): AttributeMap {
    return this.passivesOf([CARD_ADD_ATTR]);
  }

  override get roleAttrValue(): AttributeMap {
    const attributes: AttributeMap = {};
    for (const entry of this.owned) this.addRoleAttr(entry, attributes);
    return attributes;
  }

  get xiuLian(): number {
    return this.getSkillNumByType(this.owned, XIU_LIAN);
  }

  get xiuLianValue(): number {
    return this.getSkillNumByType(this.owned, XIU_WEI_VALUE);
  }

  getOneLingBaoAttr(entry: LingBaoEntry): AttributeMap {
    const attributes: AttributeMap = {};
    this.addRoleAttr(entry, attributes);
    return attributes;
  }

  getOneLingBaoCe(entry: LingBaoEntry): number {
    return this.xlsMethod.calcCE(this.getOneLingBaoAttr(entry));
  }

  getBaseAttr(entry: LingBaoEntry, attributes: AttributeMap): AttributeMap {
    const ratio = (this.starRowOf(entry)?.elevateAttribute || 0) / BASE_VALUE;
    const pairs = this.row(EXlsName.LING_BAO, entry.id).attr.map(([attribute, value]): [number, number] => [
      attribute,
      Math.ceil(value * ratio),
    ]);
    return this.xlsMethod.addAttrsByXlsGoods(pairs, attributes);
  }

  /** The current bonus of a treasure's passive skill. */
  getAttrByPoint(entry: LingBaoEntry): PointBonus {
    const { equipSkill } = this.row(EXlsName.LING_BAO, entry.id);
    const { lvAttribute, takeEffect } = this.row(EXlsName.LING_BAO_LV, entry.lv ?? 1);
    const passive = this.xlsMethod.getByIdAndName(EXlsName.SKILL_PERKS, equipSkill);
    if (!passive?.skillType) return { baseAttr: {} };
    const efRate2 = ((lvAttribute || BASE_VALUE) * (this.starRowOf(entry)?.elevateSkill || BASE_VALUE)) / BASE_VALUE;
    return this.xlsMethod.getPassivePointInfo(passive, entry.pointParaValue?.value ?? 0, {
      efRate2,
      efRate4: takeEffect,
    });
  }

  getPassiveFixedRoleAttr(entry: LingBaoEntry, attributes: AttributeMap, kinds: readonly EPassiveSkillType[]): void {
    const { equipSkill } = this.row(EXlsName.LING_BAO, entry.id);
    if (this.xlsMethod.isPassiveSKillIdMatch(equipSkill, kinds))
      addBaseAttr(attributes, this.getAttrByPoint(entry).baseAttr);
  }

  getSkillNumByType(list: readonly LingBaoEntry[], kind: typeof XIU_LIAN | typeof XIU_WEI_VALUE): number {
    return this.passivesOf([kind], list)[kind === XIU_LIAN ? 'xiuLian' : 'xiuWeiValue'] ?? 0;
  }

  private get owned(): readonly LingBaoEntry[] {
    return this.options.lingBao?.actList ?? [];
  }

  private passivesOf(kinds: readonly EPassiveSkillType[], list = this.owned): AttributeMap {
    const attributes: AttributeMap = {};
    for (const entry of list) this.getPassiveFixedRoleAttr(entry, attributes, kinds);
    return attributes;
  }

  private addRoleAttr(entry: LingBaoEntry, attributes: AttributeMap): void {
    this.getBaseAttr(entry, attributes);
    this.getPassiveFixedRoleAttr(entry, attributes, [SELF_ADD_ATTR, POINT_ADD_ATTR]);
  }

  private starRowOf({ id, star }: LingBaoEntry): TreasureStarRow | undefined {
    const { quality } = this.row(EXlsName.LING_BAO, id);
    return this.xlsMethod.getTempByIdAndName(EXlsName.TEMP_LING_BAO_STAR, quality)?.find((row) => row.star === star);
  }
}
