import type { NeiDanEntry } from '@/cards/gear/gearTypes';
import type { AttributeMap, AttributePair } from '@/config/accessors/attributeAccessor';
import type { RowOf } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import type { EffectConfig } from '../../sim/terms/battleInput';
import { BaseIncrease } from '../source';

/** Inner pills: strengthened main attributes, random ones, and what suits of them add. */
export class NeiDan extends BaseIncrease {
  override get skills(): EffectConfig[] {
    return this.getActiveSkillsByType(this.options.neiDan).map((id) => this.xlsMethod.parseSkillConfig(id));
  }

  override get attrValue(): AttributeMap {
    return this.getAttrs(this.options.neiDan);
  }

  getActiveSkillsByType(list: readonly NeiDanEntry[] = []): number[] {
    const ids = list.flatMap(({ skill }) => skill || []);
    this.getSuitSkill(list, ids);
    return ids;
  }

  /** A complete suit gives a skill, which depends on its lowest star. */
  getSuitSkill(list: readonly NeiDanEntry[], ids: number[]): void {
    const suit = list[0]?.suitType;
    if (
      !suit ||
      list.length !== this.xlsMethod.getNeiDanParam().neiDanNum ||
      list.some(({ suitType }) => suitType !== suit)
    )
      return;
    const lowest = Math.min(...list.map(({ star }) => star));
    const [row] = this.xlsMethod.getTempByIdAndName(EXlsName.TEMP_NEI_DAN_SUIT, suit) ?? [];
    const skill = row?.starSkill.find(([star]) => star === lowest)?.[1];
    if (skill) ids.push(skill);
  }

  getAttrs(list: readonly NeiDanEntry[] = []): AttributeMap {
    const attributes: AttributeMap = {};
    this.getBaseAttrs(list, attributes);
    this.getRandomAttrs(list, attributes);
    this.getSuitAttrs(list, attributes);
    return attributes;
  }

  /** Strengthening raises the first attribute only. */
  getBaseAttrs(list: readonly NeiDanEntry[], attributes: AttributeMap): void {
    const pairs: AttributePair[] = [];
    for (const { id, star, lv = 0 } of list) {
      const basic = this.xlsMethod.getTempByIdAndName(EXlsName.TEMP_NEI_DAN_BASIC_TO_ID, id);
      const row = this.xlsMethod.getByIdAndName(EXlsName.NEI_DAN_BASIC, basic);
      if (!row) continue;
      pairs.push(...row.baseAttr);
      if (row.lv === 0) continue;
      const reached = this.levelsOf(star).filter(({ level }) => level <= lv);
      pairs.push(
        ...reached.flatMap(({ baseAttr = [] }) => baseAttr.filter(([attribute]) => attribute === row.baseAttr[0]?.[0])),
      );
    }
    this.xlsMethod.addAttrsByXlsGoods(pairs, attributes);
  }

  getRandomAttrs(list: readonly NeiDanEntry[], attributes: AttributeMap): void {
    const pairs: AttributePair[] = [];
    for (const { star, type, attrs = [], record = [] } of list) {
      pairs.push(...attrs.map(({ id, num }): AttributePair => [id, num]));
      if (!attrs.length || !record.length) continue;
      const milestones = this.levelsOf(star).filter(
        ({ isStrengthen, neiDanType }) => isStrengthen && neiDanType === type,
      );
      record.forEach((raised, step) => {
        const pair = milestones[step]?.randomAttr?.find(([attribute]) => attribute === attrs[raised]?.id);
        if (pair) pairs.push(pair);
      });
    }
    this.xlsMethod.addAttrsByXlsGoods(pairs, attributes);
  }

  /** What strengthening adds to a pill of this quality, by level. */
  private levelsOf(quality: number): readonly RowOf<'neiDanAttr'>[] {
    return this.xlsMethod.getTempByIdAndName(EXlsName.TEMP_NEI_DAN_ATTR, quality) ?? [];
  }

  getSuitAttrs(list: readonly NeiDanEntry[], attributes: AttributeMap): void {
    const counts = new Map<number, number>();
    for (const { suitType } of list) counts.set(suitType, (counts.get(suitType) ?? 0) + 1);
    for (const [suit, count] of counts) {
      const [row] = this.xlsMethod.getTempByIdAndName(EXlsName.TEMP_NEI_DAN_SUIT, suit) ?? [];
      const reached = (row?.suitAttr ?? []).filter(([pieces]) => pieces <= count);
      this.xlsMethod.addAttrsByXlsGoods(
        reached.map(([, attribute, value]) => [attribute, value]),
        attributes,
      );
    }
  }
}
