/** Rates and percentage attributes are whole numbers over this base. */
export const BASE_VALUE = 10000;

/** Bytes in a megabyte. */
export const SIZE_MB = 1048576;

// The sect war's grid. A position is written as two numbers with the separator between them.
export const JM_WAR_ROW = 37;
export const JM_WAR_COLUMN = 37;
export const JM_WAR_SHIFT_LEFT_IDX = 6;
export const JM_WAR_BIT = 1 << JM_WAR_SHIFT_LEFT_IDX;
export const JM_WAR_POS_SPLIT = '_';

/** The single bits of a signed 32-bit number; the last is the sign. */
export const EShiftLogicalLeft = {
  shl1: 1 << 0,
  shl2: 1 << 1,
  shl3: 1 << 2,
  shl4: 1 << 3,
  shl5: 1 << 4,
  shl6: 1 << 5,
  shl7: 1 << 6,
  shl8: 1 << 7,
  shl9: 1 << 8,
  shl10: 1 << 9,
  shl11: 1 << 10,
  shl12: 1 << 11,
  shl13: 1 << 12,
  shl14: 1 << 13,
  shl15: 1 << 14,
  shl16: 1 << 15,
  shl17: 1 << 16,
  shl18: 1 << 17,
  shl19: 1 << 18,
  shl20: 1 << 19,
  shl21: 1 << 20,
  shl22: 1 << 21,
  shl23: 1 << 22,
  shl24: 1 << 23,
  shl25: 1 << 24,
  shl26: 1 << 25,
  shl27: 1 << 26,
  shl28: 1 << 27,
  shl29: 1 << 28,
  shl30: 1 << 29,
  shl31: 1 << 30,
  shl32: 1 << 31,
} as const;
