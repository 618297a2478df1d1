/*
 * Turns rows of the talent table into text for the player. A row first becomes a `TalentLine`,
 * whose text still has a gap for the value, so that equal talents can be added up before the
 * number is written in. A single talent takes the same path without the adding.
 */
import { EXlsName, getTxt, gutil_char, gxls, sprintf, sprintf_g } from '@/game';
import type { PassiveSkillRow } from '@/config/rows/shared';
import { numToChn } from '@/core/text/chineseNumber';

/** One line of the summary of talents. `desc` has a placeholder left for the value. */
export interface TalentLine {
  talent: string;
  num: number;
  isPercent: 0 | 1;
  desc: string;
}

/**
 * These columns don't count when talents are compared. The value is among them, so +20 and +100 of
 * the same effect can merge.
 */
const NOT_IN_SIGNATURE = ['id', 'txtSkillPerks', 'effectType2', 'isPercent'];
const talentRow = (id: number | undefined) => gxls.getter.getByIdAndName(EXlsName.SKILL_PERKS, id);

/**
 * Joins the remaining columns into a text that serves as the key for merging. Passing '%s' as the
 * value fills in the attribute's name and keeps a placeholder for `talentLineText`.
 */
function lineOf(row: PassiveSkillRow): TalentLine {
  const format = getTxt(EXlsName.TXT_SKILL_PERKS, row.txtSkillPerks);
  const cells = Object.entries(row).filter(([column]) => !NOT_IN_SIGNATURE.includes(column));
  return {
    talent: cells.map(([column, value]) => `${column} ${value}`).join(),
    num: row.effectType2,
    isPercent: row.isPercent ? 1 : 0,
    desc: row.effectType1 ? sprintf(format, getTxt(EXlsName.ID_TO_ATTR, row.effectType1), '%s') : format,
  };
}

/**
 * Percentages are stored in hundredths of a percent: 1000 is shown as 10%.
 */
export const talentLineText = ({ desc, num, isPercent }: TalentLine): string =>
  sprintf(desc, isPercent ? `${num / 100}%` : num);

export function getXianShuTalentTxt(id: number | undefined): string {
  const row = talentRow(id);
  return row ? talentLineText(lineOf(row)) : '';
}

/** Talents that differ only in their value share a line. */
export function summarise(talents: readonly number[], excludedKinds: readonly number[]): TalentLine[] {
  const lines = new Map<string, TalentLine>();
  for (const row of talents.map(talentRow)) {
    if (!row || excludedKinds.includes(row.skillType)) continue;
    const line = lineOf(row);
    const known = lines.get(line.talent);
    // Adding in place is possible because `lineOf` makes a new object for each row, so the table
    // itself stays as it is.
    if (known) known.num += line.num;
    else lines.set(line.talent, line);
  }
  return [...lines.values()];
}

/** Says when the talent at this position of a spell is unlocked. */
export const talentLabel = (position: number, star: number): string =>
  position ? sprintf_g('LYXSDETAILS_5', numToChn(star)) : gutil_char('LYXSDETAILS_8');
