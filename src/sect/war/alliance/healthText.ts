/** A share as a percentage with two decimals, rounded up, so that whoever has something left never shows zero. */
export const healthText = (left = 0, full = 0): string =>
  `${full > 0 ? Math.ceil(Math.min(1, left / full) * 10_000) / 100 : 0}%`;
