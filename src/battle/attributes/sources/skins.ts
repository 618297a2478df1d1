import type { AttributeMap } from '@/config/accessors/attributeAccessor';
import { EAdditionalKey } from '../additionalAccessor';
import type { Grown } from '../growthOptions';
import { BaseIncrease } from '../source';

/** Base class for the role's cosmetics. Every unlocked one counts, whether or not it is worn. */
abstract class Skin extends BaseIncrease {
  protected abstract readonly kind: EAdditionalKey;

  override get roleAttrValue(): AttributeMap {
    const attributes: AttributeMap = {};
    for (const entry of this.options[this.kind] ?? []) this.getFixedRoleAttr(entry, attributes);
    return attributes;
  }

  getFixedRoleAttr({ id, lv }: Grown, attributes: AttributeMap): void {
    this.xlsMethod.addAttrsByXlsGoods(this.xlsMethod.getAdditionalKeyLvInfo(id, lv, this.kind).attr, attributes);
  }

  protected powerOf(entry: Grown): number {
    const attributes: AttributeMap = {};
    this.getFixedRoleAttr(entry, attributes);
    return this.xlsMethod.calcCE(attributes);
  }
}

export class Clothes extends Skin {
  protected readonly kind = EAdditionalKey.CLOTHES;

  getOneClothesCe(entry: Grown): number {
    return this.powerOf(entry);
  }
}

export class Plat extends Skin {
  protected readonly kind = EAdditionalKey.PLAT;

  getOnePlatCe(entry: Grown): number {
    return this.powerOf(entry);
  }
}
