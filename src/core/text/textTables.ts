import { env } from '../start/env';

/** The language codes. Each is also the suffix of its text table's global name. */
export const ELanguageType = { ZH: 'zh', ZH_TW: 'zh-tw', EN: 'en' } as const;
export type ELanguageType = (typeof ELanguageType)[keyof typeof ELanguageType];

/** A text by key, or a list of texts that its users pick from by index. */
export type TextTable = Record<string, string | string[]>;

/** The text tables as the content build writes them. */
export type TextTables = Record<ELanguageType, TextTable>;

/** Assets that a language replaces, by asset id, such as images that contain text. */
const assetMaps: Record<ELanguageType, Record<string, string>> = { zh: {}, 'zh-tw': {}, en: {} };

/**
 * Publishes the tables of all languages as the globals that lookups read: "char_" and "uuid_" plus the language code.
 */
export function publishTextTables(tables: TextTables): void {
  for (const language of Object.values(ELanguageType)) {
    Object.assign(globalThis, { [`char_${language}`]: tables[language], [`uuid_${language}`]: assetMaps[language] });
  }
}

/** Loads the text tables; they must be there before anything shows a text. */
export async function loadTextTables(address: string): Promise<void> {
  const reply = await fetch(address);
  if (!reply.ok) throw new Error(`No texts at ${address}: ${reply.status}`);
  publishTextTables((await reply.json()) as TextTables);
}

export const languageCode = (): ELanguageType => env.gutil_code || ELanguageType.ZH;
