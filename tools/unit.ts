/** The unit tests; arguments go to Vitest: `npm run unit -- src/engine`. */
import { run } from './lib/run';

// Tables and art are built at most once in this run, whatever is saved meanwhile.
process.env.BUILDS_VALID_SINCE = String(Date.now());
process.exit(run('node_modules/vitest/vitest.mjs', 'run', ...process.argv.slice(2)));
