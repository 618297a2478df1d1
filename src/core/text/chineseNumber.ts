/*
 * Writes a number in Chinese numerals when the language is Chinese. The whole part is split into
 * sections of four digits, lowest first; each is spelled out by itself and put in front of the
 * text so far. The decimals follow digit by digit.
 */
import { env } from '../start/env';
import { gutil_char } from './gutil';

const SECTION = 10000;

/** A number in Chinese numerals, 1010 as 一千零一十; other languages get the plain digits. */
export function numToChn(value: number, separator = ''): string {
  // NaN becomes 0 here.
  const number = value || 0;
  if (env.gutil_code !== 'zh' && env.gutil_code !== 'zh-tw') return String(number);
  const signs = gutil_char<readonly string[]>('CHNLOWERNUM');
  const [, decimals] = String(number).split('.');
  const fraction = decimals ? gutil_char('DOT') + Array.from(decimals, (digit) => signs[Number(digit)]).join('') : '';
  const text = wholeToChn(Math.floor(number), signs) + fraction;
  return separator ? Array.from(text).join(separator) : text;
}

export const numToChn1 = (value: number): string => numToChn(value);

function wholeToChn(value: number, signs: readonly string[]): string {
  const zero = signs[0]!;
  // The loop below adds nothing for 0, which is also the whole part of 0.5.
  if (value === 0) return zero;
  const sectionUnits = gutil_char<readonly string[]>('CONVERTNUM');
  let text = '';
  let lower = 0;
  for (let left = value, place = 0; left > 0; left = Math.floor(left / SECTION), place++) {
    const section = left % SECTION;
    // A lower section without a thousands digit needs a 零: 10001 splits into 1 and 1 and reads
    // 一万零一.
    if (lower > 0 && lower < 1000) text = zero + text;
    text = sectionToChn(section, signs) + (section ? sectionUnits[place] : '') + text;
    lower = section;
  }
  // The numbers 10 to 19 are written without a leading 一.
  return value >= 10 && value < 20 ? text.slice(1) : text;
}

/** Converts up to four digits. Consecutive inner zeros collapse into one. */
function sectionToChn(section: number, signs: readonly string[]): string {
  // From index 10 on, the signs serve as the units for tens, hundreds and thousands.
  const positionUnits = ['', ...signs.slice(10)];
  let text = '';
  let below = 0;
  for (let left = section, position = 0; left > 0; left = Math.floor(left / 10), position++) {
    const digit = left % 10;
    if (digit) text = signs[digit]! + positionUnits[position]! + text;
    else if (below) text = signs[0]! + text;
    below = digit;
  }
  return text;
}
