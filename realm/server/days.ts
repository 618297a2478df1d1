import { addDays, getWeekStartTime } from '@/core/time/days';

/** The local day of a time, such as "2026-12-26". Later days sort after earlier ones. */
export function dayOf(ts: number): string {
  const date = new Date(ts);
  return [date.getFullYear(), date.getMonth() + 1, date.getDate()]
    .map((part) => String(part).padStart(2, '0'))
    .join('-');
}

export const isSameMonth = (day: string, other: string): boolean => day.slice(0, 7) === other.slice(0, 7);
export const isSameWeek = (day: string, other: string): boolean => mondayOf(day) === mondayOf(other);

const mondayOf = (day: string): number => getWeekStartTime(startOf(day));
const startOf = (day: string): number => new Date(`${day}T00:00`).getTime();

export type Period = 'day' | 'week' | 'month';

/** The end of the day itself, or of its week or month. */
export function endOf(day: string, period: Period): number {
  if (period === 'day') return addDays(startOf(day), 1);
  if (period === 'week') return addDays(mondayOf(day), 7);
  const date = new Date(startOf(day));
  return date.setMonth(date.getMonth() + 1, 1);
}
