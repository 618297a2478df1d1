import { env } from '@/core/start/env';

/** Chooses the text of a layer's example, which has no key in the text tables. Call it when the example is used. */
export const byLanguage = (chinese: string, english: string): string => (env.gutil_code === 'en' ? english : chinese);
