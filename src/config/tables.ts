import type { EXlsName } from './xlsName';

/**
 * The row type of every table, by the table's file name. The system that owns a table adds its entry beside its code:
 *
 *     declare module '@/config/tables' { interface Tables { globalItem: ItemRow } }
 */
// oxlint-disable-next-line typescript/no-empty-object-type
export interface Tables {}

/**
 * The content of the GLOBAL_PARA rows that a system reads, added the same way:
 *
 *     declare module '@/config/tables' { interface GlobalParams { chatLvLimit: [chatType: number, level: number][] } }
 */
// oxlint-disable-next-line typescript/no-empty-object-type
export interface GlobalParams {}

/** Whole numbers in most tables, names in a few (a global parameter, a layer). */
export type RowId = number | string;

/** An item or currency and how many of it; some lists carry a weight and an extra value behind. */
export type Goods = [id: number, num: number, ...rest: number[]];

/** A row of a table whose owner has not declared it: its cells have to be looked at before use. */
export interface PlainRow {
  id: RowId;
  [cell: string]: unknown;
}

/** Tables that are only ever named by their file. */
type FileName = 'activeOpen' | 'accumulatePop' | 'beStrong' | 'beStrongBase';

export type TableName = Exclude<EXlsName, `TEMP_${string}`> | FileName | keyof Tables;

export type RowOf<N> = N extends keyof Tables ? Tables[N] : PlainRow;

/** Rows by id; whole numbers come first, in ascending order, then names in the order of the file. */
export type Table<R = PlainRow> = Record<RowId, R>;

export type RawTables = { [N in TableName]?: Table<RowOf<N>> };
