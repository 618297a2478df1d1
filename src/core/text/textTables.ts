import type { ELanguageType } from '../start/buildTypes';
import { env } from '../start/env';

export type TextTable = Readonly<Record<string, string | readonly string[]>>;

const texts = new Map<ELanguageType, TextTable>();
const assetIds = new Map<ELanguageType, Readonly<Record<string, string>>>();

/** Gives a language its texts by key, and the ids of the assets that it shows in place of others. */
export function setTexts(language: ELanguageType, table: TextTable, replacedAssets: Readonly<Record<string, string>> = {}): void {
  texts.set(language, table);
  assetIds.set(language, replacedAssets);
}

/** The text of a key in the current language; the key itself when there is none. Some keys hold a list: `gutil_char<string[]>(…)`. */
export function gutil_char<T extends string | readonly string[] = string>(key: string): T {
  return (own(texts, key) || key) as T;
}

/** The asset to show for this one in the current language. */
export const gutil_uuid = (id: string): string => own(assetIds, id) || id;

function own<T>(tables: Map<ELanguageType, Readonly<Record<string, T>>>, key: string): T | undefined {
  const table = tables.get(env.gutil_code || 'zh');
  return table && Object.hasOwn(table, key) ? table[key] : undefined;
}
