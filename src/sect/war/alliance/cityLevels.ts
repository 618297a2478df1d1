import { rowsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import type { CityLevelRow } from './warRows';

export type CityLevel = Required<CityLevelRow>;

/** All levels, the lowest first. */
export function cityLevels(): CityLevel[] {
  let star = 0;
  return rowsOf(EXlsName.WMZB_CHENG_CHI)
    .toSorted((a, b) => a.id - b.id)
    .map((row) => ({ ...row, star: (star = row.star ?? star), experience: row.experience ?? 0 }));
}

/** A level above the highest has that one's values. */
export function cityLevelOf(level: number): CityLevel | undefined {
  const levels = cityLevels();
  const highest = levels.at(-1);
  return highest && level >= highest.id ? highest : levels.find(({ id }) => id === level);
}

/** The level that a sect's donations have built. */
export const levelByExperience = (total: number): number =>
  cityLevels().findLast(({ experience }) => experience <= total)?.id ?? 1;
