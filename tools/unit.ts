/** The unit tests; arguments go to the runner: `npm run unit -- src/engine`. */
import { run } from './lib/run';

process.exit(run('npx', ['vitest', 'run', ...process.argv.slice(2)]));
