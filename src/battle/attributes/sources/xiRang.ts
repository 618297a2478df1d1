import type { PassiveEntry, Slots, XiRangEntry } from '@/cards/gear/gearTypes';
import type { AttributeMap } from '@/config/accessors/attributeAccessor';
import type { Goods, RowOf, Table } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import type { EffectConfig } from '../../sim/terms/battleInput';
import { BaseIncrease } from '../source';

/** Living earth: a card's pieces carry attributes or a skill, and passives that grow. */
export class XiRang extends BaseIncrease {
  override get skills(): EffectConfig[] {
    return this.getActiveSkillsByType(this.options.xiRang).map((id) => this.xlsMethod.parseSkillConfig(id));
  }

  override get attrValue(): AttributeMap {
    return this.getAttrs(this.options.xiRang);
  }

  getActiveSkillsByType(list: Slots<XiRangEntry> = []): number[] {
    return list.flatMap((entry) => this.xlsMethod.getByIdAndName(EXlsName.XI_RANG_BASE, entry?.id)?.skills || []);
  }

  getAttrs(list: Slots<XiRangEntry> = []): AttributeMap {
    const attributes: AttributeMap = {};
    const passives = this.xlsMethod.getConfigByName(EXlsName.XI_RANG_PASSIVE) ?? {};
    for (const entry of list) {
      const row = this.xlsMethod.getByIdAndName(EXlsName.XI_RANG_BASE, entry?.id);
      if (!row) continue;
      this.xlsMethod.addAttrsByXlsGoods(row.attr, attributes);
      this.xlsMethod.addAttrsByXlsGoods(this.getPassiveAttr(entry?.passiveSkills, passives), attributes);
    }
    return attributes;
  }

  /** Each gives its first attribute, and its growth for every level above the first. */
  getPassiveAttr(skills: readonly PassiveEntry[] = [], table: Table<RowOf<'xiRangPassive'>>): Goods[] {
    return skills.flatMap(({ id, lv = 1 }) => {
      const row = table[id];
      if (!row) throw new Error(`${EXlsName.XI_RANG_PASSIVE} ${id}: no such row`);
      return [row.attr[0]!, ...(lv > 1 ? this.xlsMethod.arrayMultiplyByTimes(row.growAttr, lv - 1) : [])];
    });
  }
}
