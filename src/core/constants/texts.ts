/** Longest inputs, in characters. */
export const EditMaxLen = {
  NAME: 6,
  /** A code to redeem. */
  DUIHUAN: 64,
  DECLARATION: 200,
  /** Feedback to the makers. */
  FANKUI: 200,
} as const;

/** The field that an input box edits. */
export const ActivShowType = { EDITNAME: 'username', DECLARATION: 'declaration' } as const;
export type ActivShowType = (typeof ActivShowType)[keyof typeof ActivShowType];

/** Marks inside the texts of the configuration tables. */
export const specialSymbols = {
  /** Between the sections of a parameter text. */
  XLSPARSE: '%|',
  STRPARSE: '%s',
  ITEMSPARSE: '%*%',
  XLS_KEY: '@',
} as const;

/** A percentage, for `sprintf`. */
export const PER_FORMAT = '%f%%';
