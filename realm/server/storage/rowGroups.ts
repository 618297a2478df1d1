import type { Row } from './database';

/** The rows of some records, by the record's name and then by member. */
export type RowGroups = Map<string, Map<Row['member'], Row>>;

/** Adds rows that were written later. A whole record replaces its earlier members, and a member keeps its place. */
export function addRows(groups: RowGroups, rows: readonly Row[]): void {
  for (const row of rows) {
    const group = row.member === undefined ? undefined : groups.get(row.name);
    if (group) group.set(row.member, row);
    else groups.set(row.name, new Map([[row.member, row]]));
  }
}

export const rowsIn = (groups: RowGroups): Row[] => [...groups.values()].flatMap((group) => [...group.values()]);
