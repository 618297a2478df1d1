import { addDays, DAY_MS, getDayStartTime, HOUR_MS } from '@/core/time/days';

/**
 * The number of the day that begins at this midnight. Records name a day, a week or a round by its first midnight, and the
 * device may have been in another time zone when that was saved. So compare their numbers, which are the same everywhere.
 */
export const dayNumber = (midnight: number): number =>
  // A day begins in New Zealand nearly 14 hours before UTC's midnight, and in Hawaii ten hours after it.
  Math.round((midnight + 1.8 * HOUR_MS) / DAY_MS);

/** A saved midnight, perhaps of another time zone, as that of the same date in the present one. */
export const midnightHere = (midnight: number): number =>
  // In the outermost time zones, the number of a day is that of its neighbour.
  getDayStartTime(midnight) === midnight ? midnight : new Date(1970, 0, 1 + dayNumber(midnight)).getTime();

/**
 * A moment by which clients are told on which day something was claimed. It lies on the same date from Hawaii to New
 * Zealand, so that the claim still counts for that date if the device changes its time zone.
 */
export function momentOf(ts: number): number {
  const [date, startTs] = [new Date(ts), getDayStartTime(ts)];
  const worldwide = Date.UTC(date.getFullYear(), date.getMonth(), date.getDate(), 10, 30);
  return Math.min(Math.max(worldwide, startTs), addDays(startTs, 1) - 1);
}

/** The local day of a time, such as "2026-12-26". Later days sort after earlier ones. */
export function dayOf(ts: number): string {
  const date = new Date(ts);
  return [date.getFullYear(), date.getMonth() + 1, date.getDate()]
    .map((part) => String(part).padStart(2, '0'))
    .join('-');
}

export const isSameMonth = (day: string, other: string): boolean => day.slice(0, 7) === other.slice(0, 7);
export const isSameWeek = (day: string, other: string): boolean => mondayOf(day) === mondayOf(other);

function mondayOf(day: string): number {
  const date = new Date(`${day}T00:00`);
  return date.setDate(date.getDate() - ((date.getDay() + 6) % 7));
}
