import type { AttributeMap } from '@/config/accessors/attributeAccessor';
import { EXlsName } from '@/config/xlsName';
import { BaseIncrease } from '../source';

/** The player's level. These are attributes of the role alone, although they stand in `attrValue`. */
export class Role extends BaseIncrease {
  override get attrValue(): AttributeMap {
    const { roleLv } = this.options;
    if (!roleLv) return {};
    const row = this.xlsMethod.getByIdAndName(EXlsName.ACTOR_LEVEL, roleLv);
    if (!row) throw new Error(`lv no exist: ${roleLv}`);
    return this.xlsMethod.addAttrsByXlsGoods(row.effect);
  }
}

/** Pills that raise attributes permanently. */
export class DanYao extends BaseIncrease {
  override get roleAttrValue(): AttributeMap {
    const attributes: AttributeMap = {};
    for (const pill of this.options.danYao?.list ?? []) this.getFixedRoleAttr(pill, attributes);
    return attributes;
  }

  getFixedRoleAttr({ id, num }: { id: number; num: number }, attributes: AttributeMap): void {
    const para = this.row(EXlsName.GLOBAL_ITEM, id).effectPara;
    if (!Array.isArray(para)) return;
    this.xlsMethod.addAttrsByXlsGoods(
      para.map(([attribute, value]) => [attribute!, value! * num]),
      attributes,
    );
  }
}
