import { gd } from '../data/gd';

export const MINUTE_MS = 60_000;
export const HOUR_MS = 60 * MINUTE_MS;
export const DAY_MS = 24 * HOUR_MS;

/** Midnight before a time, in the device's time zone. */
export const getDayStartTime = (time: number): number => new Date(time).setHours(0, 0, 0, 0);

/** The current date as a text, for noting on the device what was seen or silenced today. */
export const today = (): string => new Date(gd.sysTs).toDateString();

/** When this hour has begun. All seasons end on the hour, and the other players' deeds are counted by it. */
export const thisHour = (): number => new Date(gd.sysTs).setMinutes(0, 0, 0);

/** When this minute has begun. Open lists of people are asked for by it, since no push tells who comes, goes or is renamed. */
export const thisMinute = (): number => new Date(gd.sysTs).setSeconds(0, 0);

/** Adds calendar days, keeping the time of day. From a day's start, also where summer time begins at midnight, it leads to a start. */
export function addDays(time: number, days: number): number {
  const date = new Date(time);
  const sameTime = date.setDate(date.getDate() + days);
  return time === getDayStartTime(time) ? getDayStartTime(sameTime) : sameTime;
}

/** Adds hours of the clock, also parts of them. 24 hours are a day, also when summer time begins or ends. */
export function addHours(time: number, hours: number): number {
  const date = new Date(time);
  return date.setMinutes(date.getMinutes() + 60 * hours);
}

/** How many midnights lie between two times. */
export const daysBetween = (from: number, to: number): number =>
  // Rounded, since days are an hour shorter or longer when summer time begins or ends.
  Math.round((getDayStartTime(to) - getDayStartTime(from)) / DAY_MS);

/** How many days are left until a time, including one that has begun. Not positive if it has passed. */
export function daysLeft(endTime: number): number {
  const days = daysBetween(gd.sysTs, endTime);
  return addDays(gd.sysTs, days) < endTime ? days + 1 : days;
}

/** The start of Monday in the week of a time. */
export const getWeekStartTime = (time: number): number =>
  getDayStartTime(addDays(time, -((new Date(time).getDay() + 6) % 7)));

/** How many days the server has been open; the day of its opening is the first. */
export const getServerOpenDay = (openTime: number): number => daysBetween(openTime, gd.sysTs) + 1;

/** The next occurrence of a time of day. 24, 0, 0 means the coming midnight. */
export function getEndTime(hour: number, minute = 0, second = 0): number {
  const date = new Date(gd.sysTs);
  date.setHours(hour, minute, second, 0);
  if (date.getTime() <= gd.sysTs) date.setDate(date.getDate() + 1);
  return date.getTime();
}

const two = (value: number): string => String(value).padStart(2, '0');

/** "08:30:00", or "08:30" without seconds, in the device's time zone. */
export function timeOfDay(time: number, withSeconds = true): string {
  const date = new Date(time);
  const parts = [date.getHours(), date.getMinutes(), ...(withSeconds ? [date.getSeconds()] : [])];
  return parts.map(two).join(':');
}

/** "2024-05-01 08:30", or "2024-05-01 08:30:00" with seconds */
export function getNowFormatDate(time: number, withSeconds = false): string {
  const date = new Date(time);
  const day = [date.getFullYear(), two(date.getMonth() + 1), two(date.getDate())].join('-');
  return `${day} ${timeOfDay(time, withSeconds)}`;
}
