import { registerAccessor, TableAccessor } from '../accessor';
import type { DerivedEntry, DerivedName, DerivedTable } from '../derived';
import type { GlobalParams, PlainRow, RowId, RowOf, Table, TableName } from '../tables';

/** The lookups that every other accessor class and every system stand on. */
export class Common extends TableAccessor {
  /** The row, or nothing. With `own` the caller gets a copy that it may change. */
  getByIdAndName<N extends TableName>(name: N, id: RowId | null | undefined, own?: boolean): RowOf<N> | undefined {
    const row = (this.xlsConfig[name] as Table<RowOf<N>> | undefined)?.[id as RowId];
    return own && row ? structuredClone(row) : row;
  }

  /** The whole table, rows by id. With `own` the caller gets a copy that it may change. */
  getConfigByName<N extends TableName>(name: N, own?: boolean): Table<RowOf<N>> | undefined {
    const table = this.xlsConfig[name] as Table<RowOf<N>> | undefined;
    return own && table ? structuredClone(table) : table;
  }

  /** What a derived table holds under a key: the list of rows, their second level, or a row id. */
  getTempByIdAndName<N extends DerivedName>(name: N, key: RowId | null | undefined, own?: boolean): DerivedEntry<N> | undefined {
    const entry = (this.tempConfig[name] as DerivedTable<N> | undefined)?.[key as RowId];
    return own && entry ? structuredClone(entry) : entry;
  }

  getTempConfigByName<N extends DerivedName>(name: N, own?: boolean): DerivedTable<N> | undefined {
    const table = this.tempConfig[name] as DerivedTable<N> | undefined;
    return own && table ? structuredClone(table) : table;
  }

  /** The content of a global parameter: a number, a text or a list. */
  getGlobalParamById<K extends string>(key: K): (K extends keyof GlobalParams ? GlobalParams[K] : unknown) | undefined {
    const row = this.xlsMethod.getByIdAndName('globalPara', key) as PlainRow | undefined;
    return row?.content as (K extends keyof GlobalParams ? GlobalParams[K] : unknown) | undefined;
  }
}

registerAccessor('Common', Common);

declare module '../accessor' {
  interface Accessors extends Common {}
}
