/*
 * Adds lookups for the role, its artifacts and its treasures to the shared table accessor. Each
 * method builds a source for the call and hands the work to it, so no player data stays in the
 * accessor. Whole-role methods take the player's growth as options, while methods about single
 * entries give the source empty options and pass the entry as an argument.
 */
import { registerAccessor, TableAccessor } from '@/config/accessor';
import type { AttributeMap } from '@/config/accessors/attributeAccessor';
import type { PointBonus } from '@/config/accessors/passiveSkillAccessor';
import { EXlsName } from '@/config/xlsName';
import { BASE_VALUE } from '@/core/constants/numbers';
import type { EffectConfig } from '../sim/terms/battleInput';
import { getRoleAttrValue } from './cardIncrease';
import type { Grown, GrowthOptions, LingBaoEntry } from './growthOptions';
import { LingBao } from './sources/lingBao';
import { ShenQi } from './sources/shenQi';

/** Lookups for the player's role in battle, with its artifacts and treasures. */
export class RoleAttributes extends TableAccessor {
  /** The role's attributes. `withPercentages` also lists the percentages, which are already applied. */
  calcRoleAttr(options: GrowthOptions, withPercentages = false): AttributeMap {
    // `baseValue` comes after the spread so that it replaces any value the caller's options carry.
    return getRoleAttrValue(this.xlsMethod, { ...options, baseValue: BASE_VALUE }, withPercentages);
  }

  /**
   * Nothing here narrows the options to artifacts: other growth passed along is counted too.
   */
  calcShenQiAttr(options: GrowthOptions): AttributeMap {
    return this.calcRoleAttr(options);
  }

  /** The skills of the artifacts that are worn, in the order of their slots. */
  getRoleSkills(options: GrowthOptions): EffectConfig[] {
    return new ShenQi(this.xlsMethod, options).roleSkills;
  }

  /** Returns the rate by which an artifact's star raises its skill. */
  getShenQiSkillRate(entry: Grown): number {
    // The star table is split by quality, so the artifact's own row has to be found first.
    const quality = this.xlsMethod.getByIdAndName(EXlsName.SHEN_QI, entry.id)?.quality;
    if (quality === undefined) throw new Error(`sq id no exist: ${JSON.stringify(entry)}`);
    // An entry without a star looks for the row of star 0; if the table has none, the call throws.
    const star = this.xlsMethod
      .getTempByIdAndName(EXlsName.TEMP_SHEN_QI_STAR, quality)
      ?.find((row) => row.star === (entry.star ?? 0));
    if (!star) throw new Error(`sq star no exist: ${JSON.stringify(entry)}`);
    // A rate of 12500 over a base of 10000 gives 1.25. A rate of 0 gives 1, which leaves the skill
    // as it is.
    return star.elevateSkill / BASE_VALUE || 1;
  }

  /**
   * There is no return value: the result goes into the `attributes` record that the caller passes
   * in.
   */
  calcShenQiFixedAttr(entry: Grown, attributes: AttributeMap): void {
    new ShenQi(this.xlsMethod, {}).getFixedRoleAttr(entry, attributes);
  }

  /**
   * One source serves the whole list, as the entries come in as arguments. An empty list gives 0.
   */
  calcShenQiCE(list: readonly Grown[]): number {
    const source = new ShenQi(this.xlsMethod, {});
    return list.reduce((sum, entry) => sum + source.getOneShenQiCe(entry), 0);
  }

  getLingBaoCe(list: readonly LingBaoEntry[]): number {
    const source = new LingBao(this.xlsMethod, {});
    return list.reduce((sum, entry) => sum + source.getOneLingBaoCe(entry), 0);
  }

  getLingBaoBaseAttr(entry: LingBaoEntry): AttributeMap {
    return new LingBao(this.xlsMethod, {}).getBaseAttr(entry, {});
  }

  getLingBaoPointInfo(entry: LingBaoEntry): PointBonus {
    return new LingBao(this.xlsMethod, {}).getAttrByPoint(entry);
  }
}

// Registration runs when this module is first imported. The declaration below only adds the
// methods to the type, so both are needed for `getter.calcRoleAttr` to compile and work.
registerAccessor('RoleAttributes', RoleAttributes);

declare module '@/config/accessor' {
  interface Accessors extends RoleAttributes {}
}
