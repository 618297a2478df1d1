import { sprintf_g } from '@/game';

/** The day and time of a contest, in the player's own time zone. */
export function contestDate(ts: number): string {
  const date = new Date(ts);
  const [hours, minutes] = [date.getHours(), date.getMinutes()].map((value) => String(value).padStart(2, '0'));
  return sprintf_g('LYXDZDPOP_1', date.getMonth() + 1, date.getDate(), hours, minutes);
}
