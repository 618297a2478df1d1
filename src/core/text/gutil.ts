import type { TextTable } from './textTables';
import { env } from '../start/env';

/** The text of a key in the current language; the key itself when there is none. Some keys hold a list: `gutil_char<string[]>(…)`. */
export const gutil_char = <T extends string | readonly string[] = string>(key: string): T =>
  (lookUp('char', key) || key) as T;

/** Returns the id of the asset's localised version for the current language. */
export const gutil_uuid = (id: string): string => (lookUp('uuid', id) as string | undefined) || id;

/** The tables are published by language, for example as "char_en". */
function lookUp(kind: 'char' | 'uuid', key: string): string | string[] | undefined {
  const table = (globalThis as Record<string, unknown>)[`${kind}_${env.gutil_code}`] as TextTable | undefined;
  return table && Object.hasOwn(table, key) ? table[key] : undefined;
}
