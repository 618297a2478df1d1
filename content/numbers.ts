/** `count` numbers from `first` on. */
export const range = (first: number, count: number): number[] =>
  Array.from({ length: count }, (_, index) => first + index);

/** What `make` returns for the numbers from 0 on. */
export const repeat = <T>(count: number, make: (index: number) => T): T[] =>
  range(0, count).map((index) => make(index));

/** Rounds to a number of significant digits, so that tables read well: 12,345 becomes 12,000. */
export function roughly(value: number, digits = 2): number {
  const unit = 10 ** Math.max(0, Math.floor(Math.log10(value)) + 1 - digits);
  return Math.round(value / unit) * unit;
}

/** Where a climb has come to at `at`, if each unit up to a limit adds its own rise. The limits ascend. */
export function climb(at: number, rises: readonly (readonly [upTo: number, rise: number])[]): number {
  return rises.reduce((sum, [upTo, rise], index) => {
    const from = rises[index - 1]?.[0] ?? 0;
    return sum + rise * Math.max(0, Math.min(at, upTo) - from);
  }, 0);
}
