import { BASE_VALUE } from '@/core/constants/numbers';
import { type Accessors, registerAccessor, TableAccessor } from '../accessor';
import type { AttributeMap } from './attributeAccessor';
import type { PassiveSkillRow } from '../rows/shared';
import type { RowId } from '../tables';
import { EXlsName } from '../xlsName';

/** The kind of bonus that a passive skill or talent gives. */
export enum EPassiveSkillType {
  /** Attributes of every card. */
  CARD_ADD_ATTR = 1,
  /** Attributes of the item itself. */
  SELF_ADD_ATTR = 2,
  /** Attributes that grow with a treasure's point value. */
  POINT_ADD_ATTR = 3,
  /** Fields of the normal attack. */
  NORMAL = 4,
  /** Fields of the skill. */
  SKILL = 5,
  /** Attributes of the cards of one career. */
  CARD_CAREER = 6,
  /** Cultivation speed. */
  XIU_LIAN = 7,
  /** Effect of cultivation pills. */
  XIU_WEI_DAN_ADD = 8,
  /** Cultivation pills a day. */
  XIU_WEI_DAN_NUM = 9,
  /** All base attributes of the spell itself. */
  SELF_ALL_BASE_ATTR = 10,
  /** Products of god travel. */
  SHEN_YOU_PRODUCT = 11,
  /** Cultivation value. */
  XIU_WEI_VALUE = 12,
}

/** Describes the card that bonuses are summed for. Bonuses restricted to another camp or career are skipped. */
export interface BonusFilter {
  camp?: number;
  career?: number;
}

/** The current state of a bonus that grows with a point's progress. */
export interface PointBonus {
  baseAttr: AttributeMap;
  /** The bonus added by each further step of the point. */
  pointIncAttr?: AttributeMap;
  /** The number of steps that count now; the next field is the maximum. */
  activePointValue?: number;
  maxPointValue?: number;
}

/** Looks up passive skills and talents and sums their bonuses. */
export class PassiveSkills extends TableAccessor {
  isPassiveSKillIdMatch(id: RowId, kinds: readonly number[]): boolean {
    const row = this.xlsMethod.getByIdAndName(EXlsName.SKILL_PERKS, id);
    return !!row && kinds.includes(row.skillType);
  }

  getIdsByPassiveSkillTypes<I extends RowId>(ids: readonly I[], kinds: readonly number[]): I[] {
    return ids.filter((id) => this.isPassiveSKillIdMatch(id, kinds));
  }

  /** The bonus of one passive skill, keyed by attribute key or, for god travel, by product id. */
  getPassiveSkillAttr(id: RowId): AttributeMap {
    const row = this.xlsMethod.getByIdAndName(EXlsName.SKILL_PERKS, id);
    return row ? { [bonusKey(row, this.xlsMethod)]: row.effectType2 } : {};
  }

  accPassiveSkillNum(ids: readonly RowId[], kind: number, filter: BonusFilter = {}): number {
    return applying(this.xlsMethod, ids, filter).reduce(
      (sum, row) => (row.skillType === kind ? sum + row.effectType2 : sum),
      0,
    );
  }

  accPassiveSkillBaseAttr(ids: readonly RowId[], filter: BonusFilter = {}): AttributeMap {
    const sums: AttributeMap = {};
    for (const row of applying(this.xlsMethod, ids, filter)) {
      const key = bonusKey(row, this.xlsMethod);
      sums[key] = (sums[key] ?? 0) + row.effectType2;
    }
    return sums;
  }

  /** `efRate2` scales the bonus, `efRate4` the number of steps that count; both in parts of 10000. */
  getPassivePointInfo(
    row: PassiveSkillRow,
    value: number,
    { efRate2, efRate4 }: { efRate2?: number; efRate4?: number },
  ): PointBonus {
    const bonus = Math.ceil((row.effectType2 * (efRate2 || BASE_VALUE)) / BASE_VALUE);
    const key = bonusKey(row, this.xlsMethod);
    if (!row.effectType3)
      return { baseAttr: { [key]: bonus }, pointIncAttr: { [key]: bonus }, activePointValue: 1, maxPointValue: 1 };

    const most = Math.floor(((row.effectType4 ?? 0) * (efRate4 || BASE_VALUE)) / BASE_VALUE);
    const active = Math.min(Math.floor(value / row.effectType3), most);
    return {
      baseAttr: { [key]: bonus * active },
      pointIncAttr: { [key]: bonus },
      activePointValue: active,
      maxPointValue: most,
    };
  }
}

/** The rows of the skills that pass the filter. */
function applying(xls: Accessors, ids: readonly RowId[], filter: BonusFilter): PassiveSkillRow[] {
  return ids
    .map((id) => xls.getByIdAndName(EXlsName.SKILL_PERKS, id))
    .filter((row) => !!row)
    .filter(({ camp, career }) => (!camp || camp === filter.camp) && (!career || career === filter.career));
}

function bonusKey(row: PassiveSkillRow, xls: Accessors): string {
  if (row.skillType === EPassiveSkillType.XIU_LIAN) return 'xiuLian';
  if (row.skillType === EPassiveSkillType.XIU_WEI_VALUE) return 'xiuWeiValue';
  if (typeof row.effectType1 !== 'number' || row.skillType === EPassiveSkillType.SHEN_YOU_PRODUCT)
    return String(row.effectType1);
  return xls.getAttrNameById(row.effectType1) ?? String(row.effectType1);
}

registerAccessor('PassiveSkills', PassiveSkills);

declare module '../accessor' {
  interface Accessors extends PassiveSkills {}
}
