/** A table with these rows, for `gxls.set` in a test. */
export const tableOf = <Row extends { id: number | string }>(rows: readonly Row[]): Record<string, Row> =>
  Object.fromEntries(rows.map((row) => [row.id, row]));
