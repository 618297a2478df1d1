import type { AttributeMap } from '@/config/accessors/attributeAccessor';
import { EXlsName } from '@/config/xlsName';
import { BaseIncrease } from '../source';

/** The player's titles. */
export class Title extends BaseIncrease {
  override get attrValue(): AttributeMap {
    const attributes: AttributeMap = {};
    for (const id of this.options.title ?? []) this.getFixedRoleAttr(id, attributes);
    return attributes;
  }

  getFixedRoleAttr(id: number, attributes: AttributeMap): void {
    this.xlsMethod.addAttrsByXlsGoods(this.xlsMethod.getByIdAndName(EXlsName.ACTOR_TITLE, id)?.attr, attributes);
  }
}
