import { CAMPTYPE, ECareerType } from '@/cards/cardTypes';
import type { AttributeMap } from '@/config/accessors/attributeAccessor';
import { type BonusFilter, EPassiveSkillType } from '@/config/accessors/passiveSkillAccessor';
import { EXlsName } from '@/config/xlsName';
import { BASE_VALUE } from '@/core/constants/numbers';
import { addBaseAttr } from '@/core/math/attributes';
import type { Grown } from '../growthOptions';
import { BaseIncrease } from '../source';

const Kind = EPassiveSkillType;
const camps = [CAMPTYPE.YIN, CAMPTYPE.YANG, CAMPTYPE.FENG, CAMPTYPE.HUO, CAMPTYPE.SHUI, CAMPTYPE.DI];
const careers = [ECareerType.XUAN_SHU, ECareerType.MAN_WU, ECareerType.TIE_JIA, ECareerType.FU_ZHU];

/** Up to this level within a star, a spell still counts as having the previous star. */
const YOUNG_LEVEL = 4;

/** Spells: attributes for the role, and talents for cards, cultivation and god travel. */
export class XianShu extends BaseIncrease {
  override get roleAttrValue(): AttributeMap {
    const attributes: AttributeMap = {};
    for (const entry of this.learned) addBaseAttr(attributes, this.getXianShuAllAttr(entry));
    return attributes;
  }

  override get attrValue(): AttributeMap {
    const { camp, career } = this.options;
    return this.getSkillBaseAttrByTypes(this.learned, [Kind.CARD_ADD_ATTR, Kind.CARD_CAREER], { camp, career });
  }

  get xiuLian(): number {
    return this.getSkillSumByType(this.learned, Kind.XIU_LIAN);
  }
  get xiuLianValue(): number {
    return this.getSkillSumByType(this.learned, Kind.XIU_WEI_VALUE);
  }
  get xiuWeiDanAdd(): number {
    return this.getSkillSumByType(this.learned, Kind.XIU_WEI_DAN_ADD);
  }
  get xiuWeiDanNum(): number {
    return this.getSkillSumByType(this.learned, Kind.XIU_WEI_DAN_NUM);
  }
  /** The bonus to god travel's products, by product id. */
  get shenYouProduct(): AttributeMap {
    return this.getSkillBaseAttrByTypes(this.learned, [Kind.SHEN_YOU_PRODUCT]);
  }

  /** The bonuses by camp and by career. Those without a bonus are omitted. */
  get campAttrValue(): Record<number, AttributeMap> {
    return filled(camps, (camp) => this.getSkillBaseAttrByTypes(this.learned, [Kind.CARD_ADD_ATTR], { camp }));
  }
  get careerAttrValue(): Record<number, AttributeMap> {
    return filled(careers, (career) => this.getSkillBaseAttrByTypes(this.learned, [Kind.CARD_CAREER], { career }));
  }

  /** The rows hold running totals, so this takes the highest reached row instead of summing. */
  getXianShuBaseAttr({ id, lv = 1, star = 1 }: Grown): AttributeMap {
    const stars = this.xlsMethod.getTempByIdAndName(EXlsName.TEMP_XIAN_SHU_LV, this.row(EXlsName.XIAN_SHU, id).quality);
    const passed = (stars?.[star] ?? []).slice(0, Math.max(0, lv - 1));
    if (lv <= YOUNG_LEVEL && star > 1) passed.push(...(stars?.[star - 1] ?? []));
    const attributes: AttributeMap = {};
    for (const [attribute, value] of passed.flatMap(({ attr = [] }) => attr)) {
      const key = this.xlsMethod.getAttrNameById(attribute);
      if (key) attributes[key] = Math.max(attributes[key] ?? 0, value);
    }
    return attributes;
  }

  /** A spell's attributes, including the bonus from its own talents. */
  getXianShuAllAttr(entry: Grown): AttributeMap {
    const rate = 1 + this.getSkillSumByType([entry], Kind.SELF_ALL_BASE_ATTR) / BASE_VALUE;
    const base = Object.entries(this.getXianShuBaseAttr(entry));
    return Object.fromEntries(base.map(([key, value]) => [key, Math.round(value * rate)]));
  }

  getSkillIdsByTypes(list: readonly Grown[], kinds: readonly EPassiveSkillType[]): number[] {
    const talents = list.flatMap((entry) => this.xlsMethod.getXianShuUnlockTalents(entry));
    return this.xlsMethod.getIdsByPassiveSkillTypes(talents, kinds);
  }

  getSkillSumByType(list: readonly Grown[], kind: EPassiveSkillType, filter?: BonusFilter): number {
    return this.xlsMethod.accPassiveSkillNum(this.getSkillIdsByTypes(list, [kind]), kind, filter);
  }

  getSkillBaseAttrByTypes(
    list: readonly Grown[],
    kinds: readonly EPassiveSkillType[],
    filter?: BonusFilter,
  ): AttributeMap {
    return this.xlsMethod.accPassiveSkillBaseAttr(this.getSkillIdsByTypes(list, kinds), filter);
  }

  private get learned(): readonly Grown[] {
    return this.options.xianShu?.actList ?? [];
  }
}

function filled(kinds: readonly number[], read: (kind: number) => AttributeMap): Record<number, AttributeMap> {
  const entries = kinds.map((kind): [number, AttributeMap] => [kind, read(kind)]);
  return Object.fromEntries(entries.filter(([, attributes]) => Object.keys(attributes).length));
}
