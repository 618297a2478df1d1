import { env } from '@/core/start/env';

/** Chooses a text that has no key in the text tables, such as punctuation or an example. Call it after the language is set. */
export const byLanguage = (chinese: string, english: string): string => (env.gutil_code === 'en' ? english : chinese);
