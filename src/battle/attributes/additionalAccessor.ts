import { registerAccessor, TableAccessor } from '@/config/accessor';
import type { AttributeMap } from '@/config/accessors/attributeAccessor';
import type { Goods, RowOf } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { addBaseAttr } from '@/core/math/attributes';
import type { AttributeCell } from '@/config/rows/cards';
import type { Grown, PlayerGrowth } from './growthOptions';
import { XianShu } from './sources/xianShu';

/** The kinds of cosmetics that can be levelled. */
export const EAdditionalKey = { CLOTHES: 'clothes', PLAT: 'plat' } as const;
export type EAdditionalKey = (typeof EAdditionalKey)[keyof typeof EAdditionalKey];

type Steps = Record<string, RowOf<typeof EXlsName.XIAN_SHU_LV>>;
const stepsByQuality = new WeakMap<Steps, Map<number, Steps[string][]>>();

/** The steps of all spells of a quality. A team's power asks for them hundreds of times. */
function stepsOf(table: Steps, quality: number): Steps[string][] {
  let groups = stepsByQuality.get(table);
  if (!groups) stepsByQuality.set(table, (groups = new Map()));
  let steps = groups.get(quality);
  if (!steps) groups.set(quality, (steps = Object.values(table).filter((step) => step.quality === quality)));
  return steps;
}

/** Lookups for the player's spells and cosmetics. */
export class Additional extends TableAccessor {
  /** A spell's innate talent, followed by the talents of the steps that it has reached. */
  getXianShuUnlockTalents({ id, lv = 1, star = 1 }: Grown): number[] {
    const spell = this.xlsMethod.getByIdAndName(EXlsName.XIAN_SHU, id);
    if (!spell) return [];
    const passed = stepsOf(this.xlsMethod.getConfigByName(EXlsName.XIAN_SHU_LV) ?? {}, spell.quality).filter(
      (step) => step.star < star || (step.star === star && step.lv < lv),
    );
    return [spell.unlockTalent, ...passed.map(({ talentUnlock }) => talentUnlock && spell[talentUnlock])].filter(
      (talent) => !!talent,
    ) as number[];
  }

  getXianShuBaseAttr(list: readonly Grown[]): AttributeMap {
    const source = new XianShu(this.xlsMethod, {});
    const attributes: AttributeMap = {};
    for (const spell of list) addBaseAttr(attributes, source.getXianShuBaseAttr(spell));
    return attributes;
  }

  getAllXianShuBaseAttr(xianShu: PlayerGrowth['xianShu']): AttributeMap {
    return new XianShu(this.xlsMethod, { xianShu }).roleAttrValue;
  }

  /** The combat power of the spells' summed attributes, which differs from the sum of their separate powers. */
  calcXianShuCe(list: readonly Grown[]): number {
    return this.xlsMethod.calcCE(this.getAllXianShuBaseAttr({ actList: [...list] }));
  }

  getAdditionalKeyLvInfo(
    id: number,
    level = 0,
    key: EAdditionalKey = EAdditionalKey.CLOTHES,
  ): { spend?: Goods[]; attr?: AttributeCell } {
    const table = key === EAdditionalKey.PLAT ? EXlsName.TEMP_PLAT_LV : EXlsName.TEMP_CLOTHES_LV;
    const row = this.xlsMethod.getTempByIdAndName(table, id)?.find((step) => step.level === level);
    return row ? { spend: row.levelSpend, attr: row.attr } : {};
  }
}

registerAccessor('Additional', Additional);

declare module '@/config/accessor' {
  interface Accessors extends Additional {}
}
