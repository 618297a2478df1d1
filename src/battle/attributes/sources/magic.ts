import { ECareerType } from '@/cards/cardTypes';
import type { AttributeMap } from '@/config/accessors/attributeAccessor';
import { EXlsName } from '@/config/xlsName';
import type { MagicEntry, MagicRecord } from '../growthOptions';
import { BaseIncrease } from '../source';

export enum EJmMagicId {
  SHU_LING = 1,
  WU_LING = 2,
  XUAN_JIA = 3,
  XUAN_JI = 4,
}

/** The key of each magic in the player's record. */
export const magicKeys: Record<number, keyof MagicRecord> = {
  [EJmMagicId.SHU_LING]: 'shuLing',
  [EJmMagicId.WU_LING]: 'wuLing',
  [EJmMagicId.XUAN_JIA]: 'xuanJia',
  [EJmMagicId.XUAN_JI]: 'xuanJi',
};

const careers = [ECareerType.XUAN_SHU, ECareerType.MAN_WU, ECareerType.TIE_JIA, ECareerType.FU_ZHU];

/** Sect magic: one for each career. */
export class Magic extends BaseIncrease {
  override get attrValue(): AttributeMap {
    const { career } = this.options;
    return (career && this.ofCareer(career)) || {};
  }

  /** The magic attributes of every career, keyed by career. */
  get careerAttrValue(): Record<number, AttributeMap> {
    if (!this.options.magic) return {};
    const entries = careers.map((career): [number, AttributeMap] => {
      const attributes = this.ofCareer(career);
      if (!attributes) throw new Error(`${EXlsName.JIE_MENG_MAGIC}: none for career ${career}`);
      return [career, attributes];
    });
    return Object.fromEntries(entries.filter(([, attributes]) => Object.keys(attributes).length));
  }

  private ofCareer(career: number): AttributeMap | undefined {
    const row = this.rowsOf(EXlsName.JIE_MENG_MAGIC).find((magic) => magic.career === career);
    return row && this.getBaseAttr(this.options.magic?.[magicKeys[row.id]!]);
  }

  /** The steps done have this level's values, the others still those of the level before. */
  getBaseAttr(entry?: MagicEntry): AttributeMap {
    if (!entry?.id) return {};
    const { id, lv = 1, subLv = 0 } = entry;
    const { cur, prev, attrs } = this.getAddAttrs(id, lv);
    const values = [...cur.slice(0, subLv), ...prev.slice(subLv)];
    return Object.fromEntries(attrs.map((attribute, step) => [this.keyOf(attribute), values[step] ?? 0]));
  }

  /** The attributes that the next step adds. */
  getNextAttr(entry?: MagicEntry): AttributeMap {
    if (!entry?.id) return {};
    const { id, lv = 1, subLv = 0 } = entry;
    const { cur, prev, attrs } = this.getAddAttrs(id, lv);
    const attribute = attrs[subLv];
    return attribute ? { [this.keyOf(attribute)]: (cur[subLv] ?? 0) - (prev[subLv] ?? 0) } : {};
  }

  /** Values at a level and at the one before it, and the ids of their attributes. */
  getAddAttrs(id: number, lv: number): { cur: number[]; prev: number[]; attrs: number[] } {
    const { xlsMethod: xls } = this;
    const row = xls.getByIdAndName(EXlsName.JIE_MENG_MAGIC_LV, lv);
    if (!row) return { cur: [], prev: [], attrs: [] };
    return {
      cur: xls.xlxItem2Array(row[`magic${id}`]),
      prev: xls.xlxItem2Array(xls.getByIdAndName(EXlsName.JIE_MENG_MAGIC_LV, lv - 1)?.[`magic${id}`]),
      attrs: xls.xlxItem2Array(this.row(EXlsName.JIE_MENG_MAGIC, id).attribute),
    };
  }

  private keyOf(attribute: number): string {
    return this.xlsMethod.getAttrNameById(attribute) ?? String(attribute);
  }
}
