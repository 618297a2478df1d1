/** The tour of all layers, or of those whose path contains an argument: `npm run tour -- lyBag cards/gear/`. */
import { run } from './lib/run';

const args = process.argv.slice(2);
const options = args.filter((arg) => arg.startsWith('-'));
const filter = args.filter((arg) => !arg.startsWith('-')).join('|');
process.exit(
  run('tools/run.mjs', 'unit', 'play/tour/shards', ...(filter ? ['-t', filter, '--hideSkippedTests'] : []), ...options),
);
