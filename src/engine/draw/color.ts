/** The number of a colour written "#rrggbb", "rrggbb" or "#rgb"; white when it can't be read. */
export function hexNumber(color: string): number {
  const digits = color.replace('#', '');
  const value = Number.parseInt(digits.length === 3 ? digits.replace(/./g, '$&$&') : digits.slice(0, 6), 16);
  return Number.isNaN(value) ? 0xffffff : value;
}

/** The same with red and blue exchanged, as the renderer packs colours. */
export function bgrOf(color: string): number {
  const rgb = hexNumber(color);
  return ((rgb & 0xff) << 16) | (rgb & 0xff00) | (rgb >> 16);
}
