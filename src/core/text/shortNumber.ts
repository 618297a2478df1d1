import { env } from '../start/env';
import { gutil_char } from './gutil';

interface Shortened {
  /** The absolute value. */
  value: number;
  suffix: string;
}

/** Divides by the language's step (1000 in English, 10000 in Chinese) until less than a step is left. */
function shorten(value: number, mostSteps = Infinity): Shortened {
  const suffixes = gutil_char<readonly string[]>('CONVERTNUM');
  const step = env.gutil_code === 'en' ? 1000 : 10000;
  let left = Math.abs(value);
  let position = 0;
  while (left >= step && position < suffixes.length - 1 && position < mostSteps) {
    left /= step;
    position++;
  }
  return { value: left, suffix: suffixes[position]! };
}

/** A number with the language's unit: 1234 is "1.23K" in English. Decimals are cut, not rounded. */
export function convertNum(value: number, mostSteps?: number): string {
  const short = shorten(value, mostSteps);
  const text = String(value > 0 ? short.value : 0 - short.value);
  return text.replace(/(\.\d)(?:0|([1-9]))?\d*/, '$1$2') + short.suffix;
}

/** A whole number with the language's unit; numbers below 100000 stay as they are. */
export function convertIntNum(value: number, mostSteps?: number): string {
  if (Math.abs(value) < 100000) return String(value);
  const short = shorten(value, mostSteps);
  return Math.sign(value) * Math.floor(short.value) + short.suffix;
}
