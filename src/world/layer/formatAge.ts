import { gutil_char, gxls, sprintf } from '@/game';

const MONTH_DAYS = 30;
const YEAR_DAYS = 12 * MONTH_DAYS;

/** The world's age as a date of its own calendar: the year, and the month with the day. */
export function formatAge(ms: number): [year: string, monthAndDay: string] {
  const days = Math.ceil(ms / (60_000 * (gxls.getter.getWorldConfig().minsToDay ?? 1)));
  const [year = '', monthAndDay = ''] = gutil_char('AGE');
  const month = Math.floor((days % YEAR_DAYS) / MONTH_DAYS);
  return [sprintf(year, Math.floor(days / YEAR_DAYS) + 1), sprintf(monthAndDay, month + 1, days % MONTH_DAYS)];
}
