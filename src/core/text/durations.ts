import { gd } from '../data/gd';
import { DAY_MS, HOUR_MS, MINUTE_MS } from '../time/days';
import { gutil_char } from './gutil';
import { sprintf, sprintf_g } from './sprintf';

// Formats durations given in seconds. Fractions are dropped and negative values count as 0.

interface Parts {
  days: number;
  hours: number;
  minutes: number;
  seconds: number;
}

function split(duration: number): Parts {
  const whole = Math.max(0, Math.floor(duration));
  return {
    days: Math.floor(whole / 86400),
    hours: Math.floor(whole / 3600) % 24,
    minutes: Math.floor(whole / 60) % 60,
    seconds: whole % 60,
  };
}

const two = (value: number): string => String(value).padStart(2, '0');
/** Joins amounts with their units. A Latin unit is followed by a space: "2d 1h", but "2天1小时". */
const join = (...amounts: string[]): string => amounts.join('').replace(/([a-z])(\d)/gi, '$1 $2');
const clock = ({ days, hours, minutes, seconds }: Parts): string =>
  sprintf_g('DATESTR_8', two(24 * days + hours), two(minutes), two(seconds));
const daysAndHours = ({ days, hours }: Parts): string =>
  join(two(days) + gutil_char('DAY'), two(hours) + gutil_char('HOUR'));

/** Spells out up to `most` units, largest first. */
function inWords({ days, hours, minutes, seconds }: Parts, most: number): string {
  const units: [number, string][] = [
    [days, 'DAY'],
    [hours, 'HOUR'],
    [minutes, 'MINUTE'],
    [seconds, 'SECOND'],
  ];
  const first = units.findIndex(([value]) => value > 0);
  if (first < 0) return 0 + gutil_char('SECOND');
  const shown = units.slice(first, first + most).filter(([value]) => value > 0);
  return join(...shown.map(([value, unit]) => value + gutil_char(unit)));
}

/** "49:03:10", however many hours there are. */
export const convertSecondToTime = (duration: number): string => clock(split(duration));

/** Formats as "49小时03分", always with hours. */
export function convertSecondToTime2(duration: number): string {
  const { days, hours, minutes } = split(duration);
  return join(24 * days + hours + gutil_char('HOUR'), two(minutes) + gutil_char('MINUTE'));
}

/** The two largest units: "2天1小时", "3分10秒". */
export const convertSecondToTime3 = (duration: number): string => inWords(split(duration), 2);

/** "2天01:03:10", without days "01:03:10". */
export function convertSecondToTime4(duration: number): string {
  const parts = split(duration);
  return join(parts.days ? parts.days + gutil_char('DAY') : '', clock({ ...parts, days: 0 }));
}

/** "02天01小时", below a day "01:03:10". */
export function convertSecondToTime5(duration: number): string {
  const parts = split(Math.round(duration));
  return parts.days ? daysAndHours(parts) : clock(parts);
}

/** All units: "2天1小时3分10秒". */
export const convertSecondToTime6 = (duration: number): string => inWords(split(duration), 4);

/** Like `convertSecondToTime5`. With `short`, durations under an hour omit the hours: "03:10". */
export function convertSecondToTime7(duration: number, short = false): string {
  const parts = split(duration);
  return short && duration < 3600 ? `${two(parts.minutes)}:${two(parts.seconds)}` : convertSecondToTime5(duration);
}

/** Formats as "2天1小时3分". With `exact`, seconds are included. */
export const convertSecondToTime9 = (duration: number, exact = false): string =>
  inWords(split(exact || duration < 60 ? duration : duration - (duration % 60)), 4);

const AGES_MS = [0, MINUTE_MS, HOUR_MS, DAY_MS];

/** How long ago a moment was, in the largest unit that fits: "刚刚", "3小时前". */
export function timeAgo(ts: number): string {
  const age = Math.max(0, gd.sysTs - ts);
  const unit = AGES_MS.findLastIndex((ms) => age >= ms);
  const format = gutil_char<string[]>('AGO')[unit] ?? '';
  return unit ? sprintf(format, Math.floor(age / AGES_MS[unit]!)) : format;
}
