import { gxls } from '@/config/gxls';
import { getConfigByFilter } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { type PriceList, risingPrices } from '@/items/prices';
import type { ResourceRow } from '../trialRows';

/** The key of a dungeon in the record `resource`. */
export const resourceKeyOf = (type: number): string => `fuBen${type}`;

export const levelsOf = (type: number): ResourceRow[] =>
  getConfigByFilter(EXlsName.RES_SCRIPT, (row) => row.type === type);

/** The dungeon types. The id of each type's first level is appended to `firstIds`. */
export function getFuBenTypes(firstIds: number[] = []): number[] {
  const types = [...new Set(getConfigByFilter(EXlsName.RES_SCRIPT, () => true).map(({ type }) => type))];
  firstIds.push(...types.map((type) => levelsOf(type)[0]!.id));
  return types;
}

export const resourcePrices: PriceList = (bought) =>
  risingPrices(
    gxls.getter.getGlobalParamById('resourcesScriptSpends') ?? [],
    gxls.getter.getGlobalParamById('resourcesScriptIncrease') ?? [],
  )(bought);
