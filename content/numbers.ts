/** `count` numbers from `first` on. */
export const range = (first: number, count: number): number[] =>
  Array.from({ length: count }, (_, index) => first + index);

/** Rounds to a number of significant digits, so that tables read well: 12,345 becomes 12,000. */
export function roughly(value: number, digits = 2): number {
  const unit = 10 ** Math.max(0, Math.floor(Math.log10(value)) + 1 - digits);
  return Math.round(value / unit) * unit;
}
