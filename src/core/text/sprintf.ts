import { gutil_char } from './gutil';

const MARK = /%(?:(\d+)\$)?([-+0]*)(\d*)(?:\.(\d+))?([sdiufxX%])|\{([a-z]+)\}/g;

/**
 * Formats a string: %s text, %d integer, %f number, %x hexadecimal, %% a percent sign. Placeholders accept a width, a
 * "0" or "-" flag and a precision (%02d, %0.2f); %2$s selects the second argument. A placeholder without an argument is
 * left unchanged. An English plural has its ending in braces: "%s time{s}" reads "1 time" and "2 times".
 */
export function sprintf(format: string, ...args: readonly unknown[]): string {
  let next = 0;
  let isOne = false;
  return format.replace(
    MARK,
    (mark: string, place: string, flags: string, width: string, precision: string, kind: string, ending: string) => {
      if (ending) return isOne ? '' : ending;
      if (kind === '%') return '%';
      const index = place ? Number(place) - 1 : next++;
      if (index >= args.length) return mark;
      const text = write(args[index], kind, precision);
      isOne = text.replace(/<[^>]*>/g, '') === '1';
      const signed = flags.includes('+') && kind !== 's' && !text.startsWith('-') ? `+${text}` : text;
      return pad(signed, Number(width), flags);
    },
  );
}

/** Like `sprintf`, with a text key instead of a format. */
export const sprintf_g = (key: string, ...args: readonly unknown[]): string => sprintf(gutil_char(key), ...args);

function write(value: unknown, kind: string, precision: string | undefined): string {
  switch (kind) {
    case 's':
      return precision ? String(value).slice(0, Number(precision)) : String(value);
    case 'f':
      return precision ? Number(value).toFixed(Number(precision)) : String(Number(value));
    case 'x':
      return Math.trunc(Number(value)).toString(16);
    case 'X':
      return Math.trunc(Number(value)).toString(16).toUpperCase();
    default:
      return String(Math.trunc(Number(value)));
  }
}

function pad(text: string, width: number, flags: string): string {
  if (text.length >= width) return text;
  if (flags.includes('-')) return text.padEnd(width);
  if (!flags.includes('0')) return text.padStart(width);
  const sign = /^[-+]/.test(text) ? text[0]! : '';
  return sign + text.slice(sign.length).padStart(width - sign.length, '0');
}
