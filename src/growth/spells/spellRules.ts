/** The levels, costs and talents of spells. The realm shares these rules. */
import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import type { LearnedSpell, SpellLevelRow, SpellRow } from './spellTypes';

export const spellRow = (id: number | undefined): SpellRow | undefined =>
  gxls.getter.getByIdAndName(EXlsName.XIAN_SHU, id);

const qualityRow = (quality: number) => gxls.getter.getByIdAndName(EXlsName.XIAN_SHU_QUALITY, quality);
export const maxStarOf = (quality: number): number => qualityRow(quality)?.maxStar ?? 1;
export const specialStarsOf = (quality: number): number[] => qualityRow(quality)?.specialLayers[0] ?? [];

export const levelsOf = (quality: number, star: number): readonly SpellLevelRow[] =>
  gxls.getter.getTempByIdAndName(EXlsName.TEMP_XIAN_SHU_LV, quality)?.[star] ?? [];

export function getXianShuLvUpSpends(quality: number, star: number, lv: number): Goods[] {
  const { levelSpend = [], breakSpend = [] } = levelsOf(quality, star)[lv - 1] ?? {};
  return [...levelSpend, ...breakSpend];
}

export const isPerfect = (quality: number, { star, lv }: LearnedSpell): boolean =>
  star === maxStarOf(quality) && lv > levelsOf(quality, star).length;

/** The spell after it has passed its current level. */
export function afterLevelUp(quality: number, { id, star, lv }: LearnedSpell): LearnedSpell {
  const isStarDone = lv >= levelsOf(quality, star).length && star < maxStarOf(quality);
  return isStarDone ? { id, star: star + 1, lv: 1 } : { id, star, lv: lv + 1 };
}

function levelsBefore(quality: number, star: number, lv: number): SpellLevelRow[] {
  const earlierStars = Array.from({ length: star - 1 }, (_, index) => levelsOf(quality, index + 1));
  return [...earlierStars.flat(), ...levelsOf(quality, star).slice(0, lv - 1)];
}

export const passedLevels = (quality: number, { star, lv }: LearnedSpell): number =>
  levelsBefore(quality, star, lv).length;

/**
 * Returns the attribute that a level raises, and the gain. Rows hold totals, so the attribute's previous total is
 * subtracted.
 */
export function gainOf(quality: number, star: number, lv: number): [attribute: number, gain: number] | undefined {
  const [attribute, total = 0] = levelsOf(quality, star)[lv - 1]?.attr?.[0] ?? [];
  if (!attribute) return undefined;
  const previous = levelsBefore(quality, star, lv).findLast(({ attr }) => attr?.[0]?.[0] === attribute);
  return [attribute, total - (previous?.attr?.[0]?.[1] ?? 0)];
}

/** The talent that a spell comes with, then those of its special stars. */
export const talentsOf = (row: SpellRow): number[] =>
  Object.entries(row).flatMap(([column, talent]) => (/^(unlockTalent|talent)/.test(column) ? Number(talent) : []));
