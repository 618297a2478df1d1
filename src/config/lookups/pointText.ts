import { gxls } from '../gxls';
import type { TableName } from '../tables';
import { EXlsName } from '../xlsName';
import { specialSymbols } from '@/core/constants/texts';
import { getTxt } from './tableRows';
import { sprintf } from '@/core/text/sprintf';

/** What stands in for the marks of a condition's text: its own fields, and the value that must be reached. */
export interface PointTexts {
  pointTxts: string[];
  paraTxts: string[];
  /** The value comes first. */
  isReverse: boolean;
}

/** A point is an id, or a text or list with further fields behind it. */
export type PointCell = number | string | readonly (number | string)[];

export function analysisSpecialPoint(point: PointCell, value: number | string): PointTexts {
  const [id, ...fields] = gxls.getter.xlxItem2Array(point);
  const row = gxls.getter.getByIdAndName(EXlsName.GLOBAL_POINT, id);
  if (!row?._specialPoint) return { pointTxts: [], paraTxts: [String(value)], isReverse: false };
  const chains = row._specialPoint.split(specialSymbols.XLSPARSE);
  const texts = chains.map((chain, index) => analysisXlsPara(chain, fields[index] ?? value));
  return { pointTxts: texts.slice(0, fields.length), paraTxts: texts.slice(fields.length), isReverse: !!row.flip };
}

/** Goes from table to table: "actorLevel_txtLevel&txtLevel_name" is the name of the text of that level. */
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

/** What a condition says to the player: "Reach level 30". */
export function getPointStr(point: PointCell, value: number | string): string {
  const { pointTxts, paraTxts, isReverse } = analysisSpecialPoint(point, value);
  const [id] = gxls.getter.xlxItem2Array(point);
  const row = gxls.getter.getByIdAndName(EXlsName.GLOBAL_POINT, id);
  const format = getTxt(EXlsName.TXT_GLOBAL_POINT, row?.txtGlobalPoint ?? id, 'txtPoint');
  return sprintf(format, ...(isReverse ? [...paraTxts, ...pointTxts] : [...pointTxts, ...paraTxts]));
}
