/** Where a formation is for. */
export const FORMATION = { DEFAULT: 1, XIN_MO: 3 } as const;
/** The high pool of the summoning terrace. */
export const SENIOR_POOL = 3;
