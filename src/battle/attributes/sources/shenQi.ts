import type { AttributeMap } from '@/config/accessors/attributeAccessor';
import { EXlsName } from '@/config/xlsName';
import { BASE_VALUE } from '@/core/constants/numbers';
import type { EffectConfig } from '../../sim/terms/battleInput';
import type { Grown } from '../growthOptions';
import { BaseIncrease } from '../source';

/** Artifacts. Every owned one gives attributes, and equipped ones also give their skills. */
export class ShenQi extends BaseIncrease {
  override get roleSkills(): EffectConfig[] {
    const { slots = [], actList = [] } = this.options.shenQi ?? {};
    const worn = slots.map((id) => (id ? actList.find((owned) => owned.id === id) : undefined));
    return worn.flatMap((entry) => (entry ? this.skillOf(entry) : []));
  }

  private skillOf(entry: Grown): EffectConfig {
    const skill = this.xlsMethod.parseSkillConfig(this.row(EXlsName.SHEN_QI, entry.id).equipSkill);
    const rate = this.xlsMethod.getShenQiSkillRate(entry);
    // A list-valued `value`, as in cleansing skills, holds levels and must not be scaled.
    const raised = skill.value ? [skill] : (skill.buffs ?? []);
    for (const effect of raised) if (typeof effect.value === 'number') effect.value *= rate;
    return skill;
  }

  override get roleAttrValue(): AttributeMap {
    const attributes: AttributeMap = {};
    for (const entry of this.options.shenQi?.actList ?? []) this.getFixedRoleAttr(entry, attributes);
    return attributes;
  }

  getFixedRoleAttr({ id, lv = 0, star = 0 }: Grown, attributes: AttributeMap): void {
    const { attr, quality } = this.row(EXlsName.SHEN_QI, id);
    const factors = this.row(EXlsName.SHEN_QI_LV, lv).attr;
    const starRow = this.xlsMethod
      .getTempByIdAndName(EXlsName.TEMP_SHEN_QI_STAR, quality)
      ?.find((row) => row.star === star);
    if (!starRow) throw new Error(`sq star no exist: ${star}`);
    for (const [attribute, base] of attr) {
      const factor = factors.find(([other]) => other === attribute)?.[1] || 1;
      const value = Math.ceil((((factor * base) / BASE_VALUE) * (starRow.elevateAttribute || 0)) / BASE_VALUE);
      this.xlsMethod.addAttrsByXlsGoods([[attribute, value]], attributes);
    }
  }

  getOneShenQiAttr(entry: Grown): AttributeMap {
    const attributes: AttributeMap = {};
    this.getFixedRoleAttr(entry, attributes);
    return attributes;
  }

  getOneShenQiCe(entry: Grown): number {
    return this.xlsMethod.calcCE(this.getOneShenQiAttr(entry));
  }
}
