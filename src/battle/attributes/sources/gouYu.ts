import { GOU_YU_ITEMS, GOU_YU_SLOTS } from '@/cards/gear/gearTypes';
import type { AttributeMap } from '@/config/accessors/attributeAccessor';
import { EXlsName } from '@/config/xlsName';
import { addBaseAttrByArray } from '@/core/math/attributes';
import type { EffectConfig } from '../../sim/terms/battleInput';
import { BaseIncrease } from '../source';

/** Curved jades: six pieces in three pairs, and the level of their setting. */
export class GouYu extends BaseIncrease {
  override get skills(): EffectConfig[] {
    const { gouYu } = this.options;
    return gouYu ? this.xlsMethod.getAllGouYuSkill(gouYu).map(({ id }) => this.xlsMethod.parseSkillConfig(id)) : [];
  }

  override get attrValue(): AttributeMap {
    const { gouYu } = this.options;
    if (!gouYu) return {};
    const { xlsMethod: xls } = this;
    const items = GOU_YU_SLOTS.flatMap((slot) => GOU_YU_ITEMS.map((item) => gouYu[slot]?.[item])).filter(
      (item) => item?.id,
    );
    return addBaseAttrByArray([
      ...items.flatMap((item) => (item!.attr?.id ? xls.parseBaseAttr([[item!.attr.id, item!.attr.num ?? 0]]) : [])),
      ...(gouYu.lv ? xls.parseBaseAttr(this.row(EXlsName.GOU_YU_SLOT_LEVEL, gouYu.lv).attr) : []),
      ...items.flatMap((item) => xls.parseBaseAttr(this.row(EXlsName.GOU_YU_BASE, item!.id).attr)),
    ]);
  }
}
