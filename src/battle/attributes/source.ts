import type { Accessors } from '@/config/accessor';
import type { AttributeMap } from '@/config/accessors/attributeAccessor';
import type { RowId, RowOf, TableName } from '@/config/tables';
import type { EffectConfig } from '../sim/terms/battleInput';
import type { GrowthOptions } from './growthOptions';

/**
 * One growth system's bonuses. They are computed from the tables and the player's data on every read, and never cached.
 */
export abstract class BonusSource {
  constructor(
    protected readonly xlsMethod: Accessors,
    protected readonly options: GrowthOptions,
  ) {}

  /** Returns a row, and throws if it is missing. */
  protected row<N extends TableName>(table: N, id: RowId): RowOf<N> {
    const row = this.xlsMethod.getByIdAndName(table, id);
    if (!row) throw new Error(`${table} ${id}: no such row`);
    return row;
  }

  /** All rows of a table, in its order. */
  protected rowsOf<N extends TableName>(table: N): RowOf<N>[] {
    return Object.values<RowOf<N>>(this.xlsMethod.getConfigByName(table) ?? {});
  }
}

/** A source of attributes and skills. */
export abstract class BaseIncrease extends BonusSource {
  /** The attributes added to every card. */
  get attrValue(): AttributeMap {
    return {};
  }
  get skills(): EffectConfig[] {
    return [];
  }
  /** The attributes added to the player's role, which shares them among the cards. */
  get roleAttrValue(): AttributeMap {
    return {};
  }
  get roleSkills(): EffectConfig[] {
    return [];
  }
}

/** A source of perks, which are bonuses to other systems, such as extra tries or discounts. */
export abstract class BaseAdditional extends BonusSource {}

export type SourceClass<Answers = BaseIncrease> = new (xlsMethod: Accessors, options: GrowthOptions) => Answers;
