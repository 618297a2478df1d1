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

/** A row id is an integer in most tables and a name in a few, such as global parameters and layers. */
export type RowId = number | string;

/** An item or currency and its amount. Some lists append a weight and an extra value. */
export type Goods = [id: number, num: number, ...rest: number[]];

/** A row of a table without a declared type. Check its cells before use. */
export interface PlainRow {
  id: RowId;
  [cell: string]: unknown;
}

/** Tables that have no `EXlsName` member and are referred to by file name. */
type FileName = 'activeOpen' | 'accumulatePop' | 'beStrong' | 'beStrongBase';

export type TableName = Exclude<EXlsName, `TEMP_${string}`> | FileName | keyof Tables;

export type RowOf<N> = N extends keyof Tables ? Tables[N] : PlainRow;

/** Rows by id; whole numbers come first, in ascending order, then names in the order of the file. */
export type Table<R = PlainRow> = Record<RowId, R>;

export type RawTables = { [N in TableName]?: Table<RowOf<N>> };
