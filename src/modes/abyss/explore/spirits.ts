/** The ids of the spirits, each of an item and of its SYMY_MO_LING row. */
export const SPIRITS: readonly number[] = Array.from({ length: 8 }, (_, index) => 2_000_011 + index);
