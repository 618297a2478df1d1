import { deviceStorage } from '@/core/data/deviceStorage';
import { assign } from '@/core/data/objects';
import { type Accessors, type CusMethod, initManager, onAccessorJoined } from './accessor';
import './accessors/attributeAccessor';
import './accessors/commonAccessor';
import './accessors/goodsAccessor';
import './accessors/linkTableAccessor';
import './accessors/passiveSkillAccessor';
import './accessors/randomAccessor';
import { type DerivedMap, generateTempConfig } from './derived';
import { Overrides } from './overrides';
import type { RawTables, RowId, Table } from './tables';
import { languageCode } from '@/core/text/textTables';

/** Every rules table of the game: filled from the configuration archive, then read through `getter`. */
class ConfigStore {
  /** The derived tables, which index rows by a column other than their id. */
  temp: DerivedMap = {};
  /** Whether lookups see the override layer. */
  debug = false;
  /** The digest of the archive from which the tables come, if they come from one. */
  digest = '';

  /** What is loaded now. Systems read it through `getter`, which keeps the previous tables until the next `init`. */
  tables: RawTables = Object.create(null);
  /** The cells that read differently in the current language, by table. */
  private translations = new Map<string, Record<string, object>>();
  private assembly?: CusMethod;
  private readonly overrides = new Overrides();

  constructor() {
    onAccessorJoined(() => this.assembly && this.assemble());
  }

  /** The accessor object through which all systems read the tables. It exists after the first `init`. */
  get getter(): Accessors {
    return this.assembly?.xlsMethod as Accessors;
  }

  /** Empties the store; the accessor object stays as it was until the next `init`. */
  reset(): void {
    this.tables = Object.create(null);
    this.translations = new Map();
    this.temp = {};
    this.overrides.clear();
    this.debug = deviceStorage().getItem('XLS-DEBUG') === 'TRUE';
  }

  /** Whether the current language uses a table. "txtItem@en" holds the English cells of the table "txtItem". */
  needs(name: string): boolean {
    const [, language] = name.split('@');
    return !language || language === languageCode();
  }

  set(name: string, table: Table<unknown>): void {
    if (!this.needs(name)) return;
    const [translated, language] = name.split('@');
    if (language) {
      this.translations.set(translated, table as Record<string, object>);
      return;
    }
    // Dropping the prototype keeps ids such as "constructor" from finding inherited members.
    (this.tables as Record<string, unknown>)[name] = Object.setPrototypeOf(table, null);
    if (this.debug) this.overrides.restore(name);
  }

  /** Builds the lookups, once all tables are set. */
  init(): void {
    if (!Object.keys(this.tables).length) throw new Error('xls init failed');
    this.translate();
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

  private translate(): void {
    for (const [name, rows] of this.translations) {
      const table = (this.tables as Record<string, Record<string, object>>)[name];
      for (const [id, cells] of Object.entries(rows)) assign(table[id], cells);
    }
  }

  private assemble(): void {
    this.assembly = initManager(this.tables, this.temp);
    if (this.debug) this.layOverrides(this.assembly.xlsMethod);
  }

  /** Wraps the four base lookups so that override rows take precedence. */
  private layOverrides(getter: Accessors): void {
    type Lookup<R> = (name: string, ...rest: unknown[]) => R;
    const copyIf = <T>(own: unknown, value: T): T => (own ? structuredClone(value) : value);

    for (const lookup of ['getConfigByName', 'getTempConfigByName'] as const) {
      const base = getter[lookup] as Lookup<object>;
      const patched: Lookup<object> = (name, own) => ({
        ...base.call(getter, name, own),
        ...copyIf(own, this.overrides.of(name)),
      });
      assign(getter, { [lookup]: patched });
    }
    for (const lookup of ['getByIdAndName', 'getTempByIdAndName'] as const) {
      const base = getter[lookup] as Lookup<unknown>;
      const patched: Lookup<unknown> = (name, id, own) =>
        copyIf(own, this.overrides.of(name)?.[id as RowId]) || base.call(getter, name, id, own);
      assign(getter, { [lookup]: patched });
    }
  }
}

export const gxls = new ConfigStore();

declare global {
  var gxls: ConfigStore;
}
globalThis.gxls = gxls;
