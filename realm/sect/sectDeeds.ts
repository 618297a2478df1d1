import type { Deed } from '../server/life';
import type { Sect } from './sectRecords';

/**
 * What a sect's stand-ins do by themselves. Each system adds its own as it loads: `sectDeeds.push((realm, sect, hour) =>
 * …)`. They change the record that they get, and log with the hour's time.
 */
export const sectDeeds: Deed<Sect>[] = [];
