/** Parses "#rrggbb", "rrggbb" or "#rgb" into a number. Invalid input gives white. */
export function hexNumber(color: string): number {
  const digits = color.replace('#', '');
  const value = Number.parseInt(digits.length === 3 ? digits.replace(/./g, '$&$&') : digits.slice(0, 6), 16);
  return Number.isNaN(value) ? 0xffffff : value;
}

/** Like `hexNumber`, in the renderer's BGR order. */
export function bgrOf(color: string): number {
  const rgb = hexNumber(color);
  return ((rgb & 0xff) << 16) | (rgb & 0xff00) | (rgb >> 16);
}
