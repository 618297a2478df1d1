/**
 * Also a set-up file of the tests that share the loaded game: each file finds the original tables, in English, on a
 * fresh device.
 */
import { restoreTables } from '@/config/loadedTables';
import { resetMemoryStorage } from '@/core/data/deviceStorage';
import { env } from '@/core/start/env';
import { ELanguageType } from '@/core/text/textTables';

// Tests play in English unless they ask for another language. The tables hold one at a time, so it is set before they load.
env.gutil_code = ELanguageType.EN;
// The device's storage says whether the tables can be overridden, which makes every lookup slow.
resetMemoryStorage();
restoreTables();
