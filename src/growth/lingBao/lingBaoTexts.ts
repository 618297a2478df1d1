import { convertNum, EXlsName, getTxt, gutil_char, gxls, sprintf, sprintf_g } from '@/game';
import type { AttributeMap } from '@/config/accessors/attributeAccessor';
import type { Treasure } from '../treasures/treasureRules';
import { passiveOf } from './lingBaoRules';

/** The non-attribute bonuses of passive skills. Each has the text key of its name, and whether it is a percentage. */
const PERKS: Record<string, [tid: string, isPercent: boolean]> = {
  xiuLian: ['LINGBAO_SPEED', true],
  xiuWeiValue: ['LINGBAO_GAIN', false],
};

export function bonusName(key: string): string {
  const perk = PERKS[key];
  return perk ? gutil_char(perk[0]) : (gxls.getter.getAttrNameByName(key, 'name') ?? key);
}

export function bonusValue(key: string, value: number): string {
  return (PERKS[key]?.[1] ?? gxls.getter.isPercentKey(key)) ? `${value / 100}%` : convertNum(value);
}

export const lbParserAttr = (attributes: AttributeMap = {}): string =>
  Object.entries(attributes)
    .map(([key, value]) => `${bonusName(key)} +${bonusValue(key, value)}`)
    .join(', ');

/** Says when or for whom the passive skill counts. */
export function lbGetPointTxt(id: number): string {
  const passive = passiveOf(id);
  return sprintf(getTxt(EXlsName.TXT_SKILL_PERKS, passive?.txtSkillPerks), passive?.effectType3 ?? '');
}

/** The passive skill in three lines: what a step gives, how many steps count, and the sum. */
export function passiveText(treasure: Treasure): string {
  const { pointIncAttr, baseAttr, activePointValue = 0, maxPointValue = 0 } = gxls.getter.getLingBaoPointInfo(treasure);
  return [
    sprintf_g('LYITEMDETAIL_23', lbGetPointTxt(treasure.id), lbParserAttr(pointIncAttr)),
    sprintf_g('LYITEMDETAIL_24', activePointValue, maxPointValue),
    sprintf_g('LYITEMDETAIL_25', lbParserAttr(baseAttr)),
  ].join('\n');
}
