import type { Samples } from './sample';

/** One for each file in "pages". */
export const pages = Object.values(import.meta.glob<Samples>('./pages/*.tsx', { eager: true, import: 'default' }));
