import { DAY_MS, HOUR_MS } from '@/core/time/days';

/**
 * The number of the day that begins at this midnight. Records name a day, a week or a round by its first midnight, and the
 * device may have been in another time zone when that was saved. So compare their numbers, which are the same everywhere.
 */
export const dayNumber = (midnight: number): number =>
  // A day begins in New Zealand nearly 14 hours before UTC's midnight, and in Hawaii ten hours after it.
  Math.round((midnight + 1.8 * HOUR_MS) / DAY_MS);

/** Noon of the day. Clients take the day of a claim as a moment, and this one is on the same date in most time zones. */
export const noonOf = (ts: number): number => new Date(ts).setHours(12, 0, 0, 0);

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
