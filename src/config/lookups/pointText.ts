import { gxls } from '../gxls';
import type { TableName } from '../tables';
import { EXlsName } from '../xlsName';
import { specialSymbols } from '@/core/constants/texts';
import { getTxt } from './tableRows';
import { sprintf } from '@/core/text/sprintf';

/** The values for the placeholders of a condition's text: the point's own fields and the target value. */
export interface PointTexts {
  pointTxts: string[];
  paraTxts: string[];
  /** Whether the target value comes before the point's fields. */
  isReverse: boolean;
}

/** A point's id, or a string or list with the id followed by extra fields. */
export type PointCell = number | string | readonly (number | string)[];

export function analysisSpecialPoint(point: PointCell, value: number | string): PointTexts {
  const [id, ...fields] = gxls.getter.xlxItem2Array(point);
  const row = gxls.getter.getByIdAndName(EXlsName.GLOBAL_POINT, id);
  if (!row?._specialPoint) return { pointTxts: [], paraTxts: [String(value)], isReverse: false };
  const chains = row._specialPoint.split(specialSymbols.XLSPARSE);
  const texts = chains.map((chain, index) => analysisXlsPara(chain, fields[index] ?? value));
  return { pointTxts: texts.slice(0, fields.length), paraTxts: texts.slice(fields.length), isReverse: !!row.flip };
}

/**
 * Follows a chain of table lookups. For example, "actorLevel_txtLevel&txtLevel_name" reads a level's text id, then the
 * name in that text row.
 */
export function analysisXlsPara(chain: string, id: number | string): string {
  let value: unknown = id;
  for (const step of chain.split('&')) {
    const [table, field] = step.split('_');
    const row = gxls.getter.getByIdAndName(table as TableName, value as number) as Record<string, unknown> | undefined;
    value = row?.[field ?? ''];
    if (value === undefined) {
      console.warn(`analysisXlsPara str error: ${chain} of ${id}`);
      return '';
    }
  }
  return String(value);
}

/** The text that describes a condition to the player, such as "Reach level 30". */
export function getPointStr(point: PointCell, value: number | string): string {
  const { pointTxts, paraTxts, isReverse } = analysisSpecialPoint(point, value);
  const [id] = gxls.getter.xlxItem2Array(point);
  const row = gxls.getter.getByIdAndName(EXlsName.GLOBAL_POINT, id);
  const format = getTxt(EXlsName.TXT_GLOBAL_POINT, row?.txtGlobalPoint ?? id, 'txtPoint');
  return sprintf(format, ...(isReverse ? [...paraTxts, ...pointTxts] : [...pointTxts, ...paraTxts]));
}
