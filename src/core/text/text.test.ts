/*
 * Checks the number, duration and format helpers against literal texts, mostly as tables of cases.
 * The helpers read the language from the shared `env.gutil_code` at each call, so a test for
 * another language sets it first, and the hook after each test puts back Chinese. Cases that name
 * no language therefore expect Chinese texts.
 */
import '#content/testing';
import { afterEach, describe, expect, it } from 'vitest';
import type { ELanguageType } from './textTables';
import { gd } from '../data/gd';
import { env } from '../start/env';
import { numToChn } from './chineseNumber';
import {
  convertSecondToTime,
  convertSecondToTime2,
  convertSecondToTime3,
  convertSecondToTime4,
  convertSecondToTime5,
  timeAgo,
} from './durations';
import { gutil_char } from './gutil';
import { convertIntNum, convertNum } from './shortNumber';
import { sprintf } from './sprintf';

afterEach(() => {
  env.gutil_code = 'zh';
});

describe('numbers with units', () => {
  // 1005 is 1.005 steps and is cut to "1.0", while 1050 keeps its second decimal. 5e21 runs out of
  // suffixes after six divisions by 1000, so 5000 is left.
  it.each([
    ['en', 999, undefined, '999'],
    ['en', 1234, undefined, '1.23K'],
    ['en', 1050, undefined, '1.05K'],
    ['en', 1005, undefined, '1.0K'],
    ['en', 2999, undefined, '2.99K'],
    ['en', -1500, undefined, '-1.5K'],
    ['en', 0, undefined, '0'],
    ['en', 6.28999, undefined, '6.28'],
    ['en', 12345678, 1, '12345.67K'],
    ['en', 12345678, 0, '12345678'],
    ['en', 5e21, undefined, '5000E'],
    ['zh', 12345, undefined, '1.23万'],
  ] as [ELanguageType, number, number | undefined, string][])(
    '%s: %d with at most %s steps is %s',
    (language, value, steps, text) => {
      env.gutil_code = language;
      expect(convertNum(value, steps)).toBe(text);
    },
  );

  // The absolute value is floored before the sign returns, so -123.456 steps give -123, not -124.
  it.each([
    ['en', 99999.9, '99999.9'],
    ['en', -123456, '-123K'],
    ['zh', 123456, '12万'],
  ] as [ELanguageType, number, string][])('%s: %d in whole units is %s', (language, value, text) => {
    env.gutil_code = language;
    expect(convertIntNum(value)).toBe(text);
  });
});

// In 100000001 the empty middle section adds no unit, and its gap yields a single 零.
it.each([
  [0, '零'],
  [10, '十'],
  [15, '十五'],
  [20, '二十'],
  [1010, '一千零一十'],
  [10001, '一万零一'],
  [100000001, '一亿零一'],
  [0.5, '零点五'],
])('%d in Chinese numerals is %s', (value, text) => {
  expect(numToChn(value)).toBe(text);
});

// 176590 seconds are 2 days, 1 hour, 3 minutes and 10 seconds.
it.each([
  [convertSecondToTime, 176590, '49:03:10'],
  [convertSecondToTime2, 176590, '49小时03分'],
  [convertSecondToTime3, 176590, '2天1小时'],
  [convertSecondToTime3, 0, '0秒'],
  [convertSecondToTime4, 176590, '2天01:03:10'],
  [convertSecondToTime5, 90061, '01天01小时'],
  [convertSecondToTime5, 3599.2, '00:59:59'],
  [convertSecondToTime5, -5, '00:00:00'],
])('%o of %d seconds is %s', (format, seconds, text) => {
  expect(format(seconds)).toBe(text);
});

it('English durations have a space between their units', () => {
  env.gutil_code = 'en';
  const formats = [convertSecondToTime2, convertSecondToTime3, convertSecondToTime4, convertSecondToTime5];
  expect(formats.map((format) => format(176590))).toEqual(['49h 03m', '2d 1h', '2d 01:03:10', '02d 01h']);
});

// 3599 and 86399 lie one second below the next unit, which shows that ages are floored.
it.each([
  [-5, '刚刚', 'Just now'],
  [59, '刚刚', 'Just now'],
  [3599, '59分钟前', '59 min ago'],
  [86_399, '23小时前', '23 h ago'],
  [200_000, '2天前', '2 d ago'],
])('a moment %d seconds ago is "%s" or "%s"', (seconds, chinese, english) => {
  const ts = gd.sysTs - 1000 * seconds;
  // The Chinese text must be taken before the language changes.
  const texts = [timeAgo(ts)];
  env.gutil_code = 'en';
  expect([...texts, timeAgo(ts)]).toEqual([chinese, english]);
});

// Tags are ignored when choosing the plural, so a bold 1 is still singular. 1.005 is stored
// slightly below its written value, hence "1.00".
it.each([
  ['%s/%d', ['a', 7.9], 'a/7'],
  ['%f%%', [12.5], '12.5%'],
  ['%02d:%0.2f', [5, 1.005], '05:1.00'],
  ['%2$s %1$s', ['b', 'a'], 'a b'],
  ['%s %s', ['one'], 'one %s'],
  ['%s box{es}, %s card{s}', ['<b>1</b>', 11], '<b>1</b> box, 11 cards'],
] as [string, unknown[], string][])('the format "%s"', (format, args, text) => {
  expect(sprintf(format, ...args)).toBe(text);
});

// "constructor" exists on every plain object, so only an own-property lookup returns it unchanged.
it('a key without a text is returned as it is', () => {
  expect([gutil_char('NO_SUCH_TEXT'), gutil_char('constructor')]).toEqual(['NO_SUCH_TEXT', 'constructor']);
});
