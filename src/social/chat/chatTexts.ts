// Fills the templates of mails, logs, announcements and system lines. Parameters may hold names that players typed,
// so they are escaped, and markers inside them are never expanded.
import { gxls } from '@/config/gxls';
import { getItemsStr } from '@/config/lookups/itemsText';
import { analysisXlsPara } from '@/config/lookups/pointText';
import { getTxt } from '@/config/lookups/tableRows';
import type { PlainRow, TableName } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EXlsSeparator } from '@/config/xlsSeparator';
import { qualityLightColorHex } from '@/core/constants/quality';
import { specialSymbols } from '@/core/constants/texts';
import { escapeRichText } from '@/engine/text/markup';

type Parameter = string | number;

const { XLSPARSE, STRPARSE, ITEMSPARSE } = specialSymbols;
const GOODS_LIST = /^[\d_&]*$/;

const takeNext = (params: Parameter[]) => String(params.shift() ?? '');
const goodsText = (goods: string) => (GOODS_LIST.test(goods) ? getItemsStr(goods) : escapeRichText(goods));
const rowOf = (table: TableName, id: Parameter) => gxls.getter.getByIdAndName(table, id) as PlainRow | undefined;

/** Fills "%s" with a text and "%*%" with a list of goods. It removes the parameters that it uses from the list. */
export function fillStr(template: string, params: Parameter[]): string {
  const fillPiece = (piece: string, index: number) =>
    (index ? goodsText(takeNext(params)) : '') + piece.replaceAll(STRPARSE, () => escapeRichText(takeNext(params)));
  return template.split(ITEMSPARSE).map(fillPiece).join('');
}

/** Colours a row's name by its quality. With `isLink`, a tap calls `clickSeg` of the component that shows the text. */
function decorated(text: string, table: TableName, id: Parameter): string {
  const row = rowOf(table, id);
  if (!row) return text;
  const link = row.isLink ? `<on click='clickSeg' param='${table}${EXlsSeparator.AND}${row.id}'>${text}</on>` : text;
  const color = row.quality && qualityLightColorHex[Number(row.quality)];
  return color ? `<color=${color}>${link}</c>` : link;
}

function resolve(reference: string, id: string): string {
  if (!id) return '';
  const text = analysisXlsPara(reference, id);
  const [table] = reference.split(EXlsSeparator.COUNT);
  return table === EXlsName.GLOBAL_ITEM ? decorated(text, table, id) : text;
}

/** Turns a template, or the id of its TXT_LOG row, into rich text. "%|table_field%|" is looked up by a parameter. */
export function parseXmlFormatStr(params: readonly Parameter[] = [], template: string | number = ''): string {
  const text = typeof template === 'number' ? getTxt(EXlsName.TXT_LOG, template, '_desc') : template;
  const left = [...params];
  return text
    .split(XLSPARSE)
    .map((piece, index) => (index % 2 ? resolve(piece, takeNext(left)) : fillStr(piece, left)))
    .join('');
}

/** A row's name as rich text. If the field holds a number, the name is in the text table that is named like the field. */
export function getStrByXlsNameIdKey(table: TableName, id: Parameter, field: string): string {
  const cell = rowOf(table, id)?.[field];
  if (typeof cell === 'number') return decorated(getTxt(field as TableName, id), table, id);
  return decorated(typeof cell === 'string' ? cell : escapeRichText(String(id)), table, id);
}
