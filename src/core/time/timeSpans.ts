// Times of day and week from the configuration, in the device's time zone. Weekdays run from Monday 1 to Sunday 7.

const WEEK = 7;

/** Hour, minute, second; the latter two may be left out. */
export type TimeOfDay = readonly [hour: number, minute?: number, second?: number];
export type DailyRange = readonly [start: TimeOfDay, end: TimeOfDay];
/** Weekday, hour, minute, second. */
export type TimeOfWeek = readonly [weekday: number, hour: number, minute?: number, second?: number];
export type WeeklyRange = readonly [start: TimeOfWeek, end: TimeOfWeek];

/** Milliseconds since 1970. */
export interface Span {
  startTs: number;
  endTs: number;
}

const weekdayOf = (date: Date): number => date.getDay() || WEEK;

function atTime(
  day: number | Date,
  [hour, minute = 0, second = 0]: TimeOfDay,
  addedDays = 0,
  milliseconds?: number,
): number {
  const date = new Date(day);
  date.setDate(date.getDate() + addedDays);
  return milliseconds === undefined
    ? date.setHours(hour, minute, second)
    : date.setHours(hour, minute, second, milliseconds);
}

/** The range on the day of `time`, or on another weekday of its week. */
export function getTimeInterval([start, end]: DailyRange, time = Date.now(), weekday?: number): Span {
  const days = weekday === undefined ? 0 : weekday - weekdayOf(new Date(time));
  return { startTs: atTime(time, start, days), endTs: atTime(time, end, days) };
}

export function validTs(range: DailyRange, weekday?: number, now = Date.now()): boolean {
  const { startTs, endTs } = getTimeInterval(range, now, weekday);
  return startTs <= now && now < endTs;
}

/**
 * The range of this week that is running or comes next; one may begin in a week and end in the next.
 * With a mode above 0, a range that begins and ends on the same weekday lasts a week.
 */
export function getStartEndWithWeekDay([start, end]: WeeklyRange, mode = 1, now = Date.now()): Span {
  const [startDay, ...startTime] = start;
  const [endDay, ...endTime] = end;
  const today = weekdayOf(new Date(now));
  const wraps = endDay < startDay || (endDay === startDay && mode > 0);

  let endOffset = today > endDay ? WEEK : 0;
  let startOffset = endOffset;
  if (wraps) startOffset = today < startDay && today <= endDay ? -WEEK : 0;
  if (today === endDay && now > atTime(now, endTime, 0, 0)) {
    startOffset += WEEK;
    endOffset += WEEK;
  }
  return {
    startTs: atTime(now, startTime, startDay - today + startOffset, 0),
    endTs: atTime(now, endTime, endDay - today + endOffset, 0),
  };
}

/**
 * Parses "second minute hour day month weekday" into a timestamp; Sunday is weekday 0. Missing leading fields are 0.
 * Day 0 means that the weekday decides, and month 0 means the current month.
 */
export function getTimestampByConfig(text: string): number {
  const given = text.trim().split(/\s+/).map(Number);
  const fields = [...Array<number>(Math.max(0, 6 - given.length)).fill(0), ...given];
  const [second, minute, hour, day, month, weekday] = fields as [number, number, number, number, number, number];
  const date = new Date();
  date.setHours(hour, minute, second, 0);
  if (month) {
    const lastDay = new Date(date.getFullYear(), month, 0).getDate();
    date.setMonth(month - 1, Math.min(date.getDate(), lastDay));
  }
  if (day) date.setDate(day);
  else if (!Number.isNaN(weekday)) date.setDate(date.getDate() + weekday - date.getDay());
  return date.getTime();
}
