import { idsOf } from '../../../ids';

const id = idsOf('templateActivities');

/** Pays for a draw, and keeps until the next ceremony. */
export const SILK = id(1);
/** Comes with the draws, and pays in the ceremony's shop. */
export const THIMBLE = id(2);
/** The patterns from which the ceremony's two robes are sewn. */
export const PHOENIX_PATTERN = id(3);
export const CRANE_PATTERN = id(4);

export const SILK_BAR = id(1);
export const THIMBLE_BAR = id(2);

/** The parts of the ceremony. The draw's number is also that of its pool. */
export const Part = {
  DRAW: 1,
  STAGES: 1001,
  TASKS: 1002,
  LADDER: 1003,
  DAILY: 1004,
  SHOP: 1005,
  PACKS: 1006,
} as const;

export const CeremonyLink = { DRAW: 8701, STAGES: 8702, TASKS: 8703, LADDER: 8704, SHOP: 8705, PACKS: 8706 } as const;
