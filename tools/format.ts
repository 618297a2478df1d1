/** Formats the code; arguments name files or folders: `npm run format -- src/items`. */
import { run } from './lib/run';

process.exit(run('node_modules/oxfmt/bin/oxfmt', ...process.argv.slice(2)));
