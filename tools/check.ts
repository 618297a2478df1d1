/** Types and lint of the whole project. */
import { buildMessages } from './lib/proto';
import { run } from './lib/run';

await buildMessages();

const failed = [run('npx', ['tsc', '--noEmit', '--pretty']), run('npx', ['oxlint', '--quiet'])].some((status) => status !== 0);
process.exit(failed ? 1 : 0);
