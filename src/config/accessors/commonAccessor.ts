import { registerAccessor, TableAccessor } from '../accessor';
import type { DerivedEntry, DerivedName, DerivedTable } from '../derived';
import type { GlobalParams, PlainRow, RowId, RowOf, Table, TableName } from '../tables';
import { EXlsName } from '../xlsName';

/** The basic row and table lookups that all other accessors use. */
export class Common extends TableAccessor {
  /** Returns the row, if it exists. With `own`, returns a copy that the caller may change. */
  getByIdAndName<N extends TableName>(name: N, id: RowId | null | undefined, own?: boolean): RowOf<N> | undefined {
    const row = (this.xlsConfig[name] as Table<RowOf<N>> | undefined)?.[id as RowId];
    return own && row ? structuredClone(row) : row;
  }

  /** Returns the whole table, keyed by row id. With `own`, returns a copy that the caller may change. */
  getConfigByName<N extends TableName>(name: N, own?: boolean): Table<RowOf<N>> | undefined {
    const table = this.xlsConfig[name] as Table<RowOf<N>> | undefined;
    return own && table ? structuredClone(table) : table;
  }

  /** Returns a derived table's entry for a key: a list of rows, a nested group or a row id. */
  getTempByIdAndName<N extends DerivedName>(
    name: N,
    key: RowId | null | undefined,
    own?: boolean,
  ): DerivedEntry<N> | undefined {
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

  /** The id that an item's effect refers to, such as the card of a card item or the reward of a box. */
  getEffectPara(item: number): number | undefined {
    const [para] = this.xlsMethod.xlxItem2Array<number | number[]>(
      this.xlsMethod.getByIdAndName(EXlsName.GLOBAL_ITEM, item)?.effectPara,
    );
    return Array.isArray(para) ? para[0] : para;
  }

  /** Caps `count` at the item's limit for one use. Returns 0 if the item has no limit. */
  getItemEffeectLimit(item: number, count: number): number {
    const limit = this.xlsMethod.getByIdAndName(EXlsName.GLOBAL_ITEM, item)?.effectLimit;
    return limit ? Math.min(limit, count) : 0;
  }

  getMonsterModelByMId(monster: number): string | undefined {
    const card = this.xlsMethod.getByIdAndName(EXlsName.GLOBAL_MONSTER, monster)?.card;
    return this.xlsMethod.getByIdAndName(EXlsName.CARD_BASE, card)?.cardModel;
  }

  /** The skills of a role's battle buffs. */
  getFightBuff(buffs: unknown): number[] {
    return this.xlsMethod.xlxItem2Array(buffs).flatMap((id) => this.skillsOf(EXlsName.GLOBAL_BUFF, id));
  }

  getEquipSkills(item: number): number[] {
    return this.skillsOf(EXlsName.EQUIP_BASE_NEW, item);
  }

  skillsOf(table: TableName, id: number): number[] {
    return this.xlsMethod.xlxItem2Array((this.xlsMethod.getByIdAndName(table, id) as PlainRow | undefined)?.skills);
  }
}

registerAccessor('Common', Common);

declare module '../accessor' {
  interface Accessors extends Common {}
}
