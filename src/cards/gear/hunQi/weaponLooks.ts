import { EBtnShow, EXlsName, gutil_char, gxls, isShowActiv, sprintf_g } from '@/game';
import type { AttributeCell } from '@/config/rows/cards';
import { equipAttrIds } from '@/core/math/attributes';
import { numToChn } from '@/core/text/chineseNumber';
import { cardNameOf } from '../../cardValues';
import type { EquipmentEntry } from '../gearTypes';
import { skillLook } from '../kit';
import { getHunQiIDByCardID, getShenBinForgeTimeByLv, minForgeLv } from './hunQiRules';

/** Only a card that has a weapon of its own shows the slot. */
export const hasWeaponSlot = (card: { id: number }): boolean =>
  isShowActiv(EBtnShow.LYSMCARDDETAIL_BTNSHENBING) && !!getHunQiIDByCardID(card.id);

/** The four main attributes of a weapon, without its talents. */
export function weaponAttrs(weapon: EquipmentEntry): AttributeCell {
  const attributes = gxls.getter.getEquipmentOriginAttr([weapon]);
  return equipAttrIds.map((attr) => [attr, attributes[gxls.getter.getAttrNameById(attr) ?? ''] ?? 0]);
}

export const tierText = (tier: number): string => sprintf_g('GEAR_TIER', numToChn(tier));

/** "Tier 12", or "Forge+2" for a level of forging. */
export const levelLabel = (level: number): string =>
  level > minForgeLv ? `${gutil_char('LYSMSBDETAIL_9')}+${getShenBinForgeTimeByLv(level)}` : tierText(level);

/** Formats the level for the corner of a cell: "12", or "50+2". */
export const levelMark = ({ lv = 0 }: EquipmentEntry): string =>
  lv > minForgeLv ? `${minForgeLv}+${getShenBinForgeTimeByLv(lv)}` : String(lv || '');

export const talentDesc = (skill: number): string =>
  skillLook(gxls.getter.getByIdAndName(EXlsName.SKILLS_EXT, skill)?.txtSkill).desc;

/** Names the cards that may wear a weapon. */
export function getLimitName(id: number): string {
  const limit = gxls.getter.getByIdAndName(EXlsName.WEAPON_BASE, id)?.limitCard;
  return gxls.getter
    .xlxItem2Array(limit)
    .map((card) => sprintf_g('LYSMSBDETAIL_7', cardNameOf(Number(card))))
    .join('﹑');
}

/** The large picture of a weapon. */
export const weaponPicture = (id: number): string =>
  `sprite/emblem/weapon-${gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id)?.icon.replace('.', '-')}`;
