/*
 * Answers questions about the world's configuration tables: prices, random draws, favour levels
 * and the extra collections of players who lag behind. The methods read their rows through
 * `rowsOf` or the folded base table and keep no state of their own. Registering the class at the
 * end, with the matching type declaration, offers the methods on the common accessor.
 */
import type { MagicEntry } from '@/battle/attributes/growthOptions';
import { Magic } from '@/battle/attributes/sources/magic';
import { registerAccessor, TableAccessor } from '@/config/accessor';
import type { AttributeMap } from '@/config/accessors/attributeAccessor';
import type { Goods, RowOf, TableName } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { getRandomItemsByWeight, getRandomWeight } from '@/core/math/random';
import type { FavourRow, WeatherRow, WorldConfig } from './worldRows';

export class World extends TableAccessor {
  getWorldConfig(): WorldConfig {
    // Turns rows into one object: a row with the id `speedPrice` becomes the field `speedPrice`
    // with the row's content.
    return Object.fromEntries(rowsOf(this, EXlsName.WORLD_BASE).map(({ id, content }) => [id, content]));
  }

  /** The price of a quick collection after `times` increases. */
  getTimeRewardPrice(times: number): Goods[] {
    const { speedPrice, speedPriceAdd, speedPriceMax } = this.getWorldConfig();
    return cappedPrice(this, times, speedPrice, speedPriceAdd, speedPriceMax);
  }

  /** The price of a city script run after `times` increases. */
  getFMTFightPrice(times: number): Goods[] {
    const { fbPrice, fbPriceAdd, fbPriceMax } = this.getWorldConfig();
    return cappedPrice(this, times, fbPrice, fbPriceAdd, fbPriceMax);
  }

  generateWeather(): WeatherRow | undefined {
    return getRandomWeight(rowsOf(this, EXlsName.WORLD_WEATHER))[0];
  }

  /** The favour level that this experience reaches, and the experience that is left over. */
  getNpcExploreConfig(exp: number): { xls: FavourRow; exp: number } | undefined {
    // Pays off level after level. If the first two levels need 100 and 200, an experience of 250
    // leaves 150 after the first and stops at the second. The last level, recognised by the lack
    // of a row with the next id, keeps whatever is left. The row is cloned so that callers cannot
    // alter the table.
    for (const row of rowsOf(this, EXlsName.NPC_HAO_GAN_LV)) {
      const hasNext = this.xlsMethod.getByIdAndName(EXlsName.NPC_HAO_GAN_LV, row.id + 1);
      if (exp < row.levelExp || !hasNext) return { xls: structuredClone(row), exp };
      exp -= row.levelExp;
    }
    return undefined;
  }

  /** Draws the different events of one hunt. */
  getHuntEventIdsByLv(level: number): number[] {
    const rows = rowsOf(this, EXlsName.WORLD_HUNT);
    // Relies on rows in ascending order: with ids 1, 10 and 20, level 15 uses row 10. A level
    // below the first id uses the first row.
    const row = rows.findLast(({ id }) => id <= level) ?? rows[0];
    if (!row) return [];
    const candidates = row.events.map(([id, weight]) => ({ id, weight, maxNum: 1 }));
    return getRandomItemsByWeight(candidates, row.num).map(({ id }) => id);
  }

  getCompassGameRound(field: keyof RowOf<'compassGames'>): number {
    return rowsOf(this, EXlsName.COMPASS_GAMES).filter((row) => row[field]).length;
  }

  /** The extra quick collections of a player who is `gap` levels behind the world's average. */
  getShenYouExtraNum(gap: number): number {
    const steps = this.getWorldConfig().speedLvAdd ?? [];
    if (gap <= 0) return 0;
    // A step is lowest gap, highest gap and number. With [1, 5, 1] and [6, 10, 2], a gap of 3
    // gives 1, and a gap of 12, beyond every step, takes the 2 of the last one.
    return steps.find(([lowest, highest]) => lowest <= gap && gap <= highest)?.[2] || (steps.at(-1)?.[2] ?? 0);
  }

  getMagicAttrAndNext(entry: MagicEntry): { baseAttr: AttributeMap; next: AttributeMap } {
    const magic = new Magic(this.xlsMethod, {});
    return { baseAttr: magic.getBaseAttr(entry), next: magic.getNextAttr(entry) };
  }
}

/**
 * A missing table counts as empty.
 */
const rowsOf = <N extends TableName>({ xlsMethod }: TableAccessor, table: N): RowOf<N>[] =>
  Object.values<RowOf<N>>(xlsMethod.getConfigByName(table) ?? {});

/**
 * With a base of 10, an addition of 5 and a cap of 20, two increases cost 20 and three also 20
 * instead of 25. Goods without a cap grow freely. A negative count is free of charge.
 */
function cappedPrice({ xlsMethod }: World, times: number, base?: Goods[], add?: Goods[], caps?: Goods[]): Goods[] {
  if (times < 0) return [];
  const price = xlsMethod.addXlsGoods(base, xlsMethod.arrayMultiplyByTimes(add, times));
  return price.map(([id, num]) => [id, Math.min(num, caps?.find(([other]) => other === id)?.[1] ?? num)]);
}

registerAccessor('World', World);

declare module '@/config/accessor' {
  interface Accessors extends World {}
}
