/** Longest inputs, in characters. */
export const EditMaxLen = {
  NAME: 6,
  /** A gift code. */
  DUIHUAN: 64,
  DECLARATION: 200,
  /** Feedback to the developers. */
  FANKUI: 200,
  SECT_NAME: 12,
  SECT_DECLARATION: 120,
  SECT_NOTICE: 200,
  /** A team in the abyss. */
  TEAM_NAME: 12,
} as const;

/** The field that an input box edits. */
export const ActivShowType = { EDITNAME: 'username', DECLARATION: 'declaration' } as const;
export type ActivShowType = (typeof ActivShowType)[keyof typeof ActivShowType];

/** Special markers in the texts of the configuration tables. */
export const specialSymbols = {
  /** Separates the sections of a parameter text. */
  XLSPARSE: '%|',
  STRPARSE: '%s',
  ITEMSPARSE: '%*%',
  XLS_KEY: '@',
} as const;

/** A percentage, for `sprintf`. */
export const PER_FORMAT = '%f%%';
