import { type Accessors, type CusMethod, initManager, onAccessorJoined } from './accessor';
import './commonAccessor';
import { type DerivedMap, generateTempConfig } from './derived';
import { Overrides } from './overrides';
import type { RawTables, RowId, Table } from './tables';

/** Every rules table of the game: filled from the configuration archive, then read through `getter`. */
class ConfigStore {
  /** The derived tables: rows by another cell than their id. */
  temp: DerivedMap = {};
  /** Whether lookups see the override layer. */
  debug = false;

  private tables: RawTables = Object.create(null);
  private assembly?: CusMethod;
  private readonly overrides = new Overrides();

  constructor() {
    onAccessorJoined(() => this.assembly && this.assemble());
  }

  /** The one object that every system reads rules through; there from the first `init` on. */
  get getter(): Accessors {
    return this.assembly?.xlsMethod as Accessors;
  }

  /** Empties the store; the accessor object stays as it was until the next `init`. */
  reset(): void {
    this.tables = Object.create(null);
    this.temp = {};
    this.overrides.clear();
    this.debug = globalThis.localStorage?.getItem('XLS-DEBUG') === 'TRUE';
  }

  set(name: string, table: Table<unknown>): void {
    // Without a prototype, a table answers for its rows only, not for "constructor".
    (this.tables as Record<string, unknown>)[name] = Object.setPrototypeOf(table, null);
    if (this.debug) this.overrides.restore(name);
  }

  /** Builds the lookups, once all tables are set. */
  init(): void {
    if (!Object.keys(this.tables).length) throw new Error('xls init failed');
    this.assemble();
    generateTempConfig(this.tables, this.temp);
  }

  /** Merges a patch into the table's override rows; without a patch, drops them. */
  cache(name: string, patch?: object): void {
    if (patch) this.overrides.patch(name, patch as Record<string, unknown>);
    else this.overrides.drop(name);
  }

  /** The tables that have override rows. */
  cachedNames(): string[] {
    return this.overrides.names();
  }

  private assemble(): void {
    this.assembly = initManager(this.tables, this.temp);
    if (this.debug) this.layOverrides(this.assembly.xlsMethod);
  }

  /** Puts the override rows in front of the four lookups that all others go through. */
  private layOverrides(getter: Accessors): void {
    type Lookup<R> = (name: string, ...rest: unknown[]) => R;
    const rowsOf = (name: string, own: unknown) => (own ? structuredClone(this.overrides.of(name)) : this.overrides.of(name));

    for (const lookup of ['getConfigByName', 'getTempConfigByName'] as const) {
      const base = getter[lookup] as Lookup<object>;
      const patched: Lookup<object> = (name, own) => ({ ...base.call(getter, name, own), ...rowsOf(name, own) });
      Object.assign(getter, { [lookup]: patched });
    }
    for (const lookup of ['getByIdAndName', 'getTempByIdAndName'] as const) {
      const base = getter[lookup] as Lookup<unknown>;
      const patched: Lookup<unknown> = (name, id, own) => rowsOf(name, own)?.[id as RowId] || base.call(getter, name, id, own);
      Object.assign(getter, { [lookup]: patched });
    }
  }
}

export const gxls = new ConfigStore();

declare global {
  var gxls: ConfigStore;
}
globalThis.gxls = gxls;
