import { ELanguageType } from '@/core/text/textTables';
import { env } from '@/core/start/env';

// Tests play in English unless they ask for another language. The tables hold one at a time, so it is set before they load.
env.gutil_code = ELanguageType.EN;
