import type { RowOf, TableName } from '@/config/tables';
import { sprintf } from '@/core/text/sprintf';
import type { LinkId } from '@/shell/links/linkNames';

export type { LinkId };

/** The columns that hold ids of links, in whichever table. */
export const LINK_COLUMNS = ['atLinkIds', 'depend', 'link', 'linkId', 'linkIds', 'lowestLinkId', 'unlock'] as const;

type WithNames<Cell> = Cell extends number
  ? Cell | LinkId
  : Cell extends readonly unknown[]
    ? { [Index in keyof Cell]: WithNames<Cell[Index]> }
    : Cell;

/** A row as content modules write it. */
export type Written<Row> = {
  [Column in keyof Row]: Column extends (typeof LINK_COLUMNS)[number] ? WithNames<Row[Column]> : Row[Column];
};

/** A content module's rows for one table. Several modules may add rows to the same table. */
export interface TableSource {
  kind: 'table';
  name: TableName;
  rows: readonly { id: number | string }[];
  references: References;
}

/** The table, or tables, that a column's ids must be in. In a list of lists, each first value is an id. */
export type References<Column extends string = string> = Partial<Record<Column, TableName | readonly TableName[]>>;

/** A content module's texts, which the client looks up by key. */
export interface TextSource {
  kind: 'texts';
  texts: Record<string, string | readonly string[]>;
}

/** A content module's cells for rows that other modules define. */
export interface AdditionSource {
  kind: 'additions';
  name: TableName;
  rows: readonly { id: number | string }[];
}

const SEPARATOR = '\u001F';

/** A text in Chinese and in English, for any cell of a table and for the client's texts. */
export const t = (chinese: string, english: string): string =>
  // Nothing checks the types before the build, and a forgotten language must not read "undefined".
  [chinese, english].join(SEPARATOR);

/** Splits a text made by `t`. Returns nothing for a text that is the same in all languages. */
export function languagesOf(text: string): [chinese: string, english: string] | undefined {
  const at = text.indexOf(SEPARATOR);
  return at < 0 ? undefined : [text.slice(0, at), text.slice(at + 1)];
}

/** Fills the "%s" of a text with a number or another text, in both languages. */
export function phrase(format: string, part: string | number): string {
  const [chinese, english] = languagesOf(format)!;
  const parts = languagesOf(String(part)) ?? [part, part];
  return t(sprintf(chinese, parts[0]), sprintf(english, parts[1]));
}

export function table<N extends TableName>(
  name: N,
  rows: readonly (Written<RowOf<N>> & { id: number | string })[],
  references: References<keyof RowOf<N> & string> = {},
): TableSource {
  return { kind: 'table', name, rows, references };
}

export const texts = (entries: TextSource['texts']): TextSource => ({ kind: 'texts', texts: entries });

/** Adds to the rows of other modules: a list grows by the entries that it lacks, and any other cell is set. No texts. */
export const addTo = <N extends TableName>(
  name: N,
  rows: readonly (Partial<Written<RowOf<N>>> & { id: number | string })[],
): AdditionSource => ({ kind: 'additions', name, rows });
