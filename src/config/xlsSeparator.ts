/** The separators in a table cell or key. For example, a goods cell is written as "3001_2&3002_5". */
export const EXlsSeparator = {
  /** Between the items of a cell, and between a table and a row id in a clickable text. */
  AND: '&',
  /** Between the fields of one item. */
  COUNT: '_',
  XLS_NAME: '_',
  IGNORE: '_',
  REDIS_KEY: ':',
  ROUTE: '.',
  GM: '_',
} as const;
