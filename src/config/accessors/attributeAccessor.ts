import { registerAccessor, TableAccessor } from '../accessor';
import type { AttributeRow } from '../rows/shared';
import { EXlsName } from '../xlsName';

/** Values by attribute key: { attack: 120, hpPer: 500 }. */
export type AttributeMap = Record<string, number>;

/** An attribute id and its value, as tables write it. */
export type AttributePair = readonly [id: number, value: number, ...rest: number[]];

/** Attributes: their ids, keys and names, and maps of their values. */
export class Attributes extends TableAccessor {
  /** The attribute's key, such as "hp"; or another cell of its row. */
  getAttrNameById(id: number): string | undefined;
  getAttrNameById<F extends keyof AttributeRow>(id: number, field: F): AttributeRow[F] | undefined;
  getAttrNameById(id: number, field: keyof AttributeRow = 'attr'): unknown {
    return this.xlsMethod.getByIdAndName(EXlsName.ID_TO_ATTR, id)?.[field];
  }

  /** The attribute's row by its key, or one cell of it. */
  getAttrNameByName(key: string): AttributeRow | undefined;
  getAttrNameByName<F extends keyof AttributeRow>(key: string, field: F): AttributeRow[F] | undefined;
  getAttrNameByName(key: string, field?: keyof AttributeRow): unknown {
    const row = this.xlsMethod.getByIdAndName(EXlsName.ID_TO_ATTR, this.getIdByAttr(key));
    return field ? row?.[field] : row;
  }

  getIdByAttr(key: string): number | undefined {
    return this.xlsMethod.getTempByIdAndName(EXlsName.TEMP_ATTR_TO_ID, key);
  }

  /** Whether the value is shown divided by 100, with "%". */
  isPercentKey(key: string): boolean {
    return this.getAttrNameByName(key)?.isPercent === 1;
  }

  /** Adds pairs of attribute id and value to a map, a new one when none is given. */
  addAttrsByXlsGoods(pairs: readonly AttributePair[] | undefined, attributes: AttributeMap = {}): AttributeMap {
    for (const [id, value] of pairs ?? []) {
      const key = this.getAttrNameById(id);
      if (key) attributes[key] = (attributes[key] ?? 0) + value;
    }
    return attributes;
  }

  /** One map for each pair, so that they can be summed with the rounding of attributes. */
  parseBaseAttr(pairs: readonly AttributePair[] | undefined): AttributeMap[] {
    return (pairs ?? []).map((pair) => this.addAttrsByXlsGoods([pair]));
  }

  /** Separates flat values from percentage bonuses, whose keys end in "Per". */
  splitBaseAttr(attributes: AttributeMap): { attrValue: AttributeMap; attrPer: AttributeMap } {
    const entries = Object.entries(attributes);
    return {
      attrValue: Object.fromEntries(entries.filter(([key]) => !key.endsWith('Per'))),
      attrPer: Object.fromEntries(entries.filter(([key]) => key.endsWith('Per'))),
    };
  }
}

registerAccessor('Attributes', Attributes);

declare module '../accessor' {
  interface Accessors extends Attributes {}
}
