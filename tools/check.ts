/** Types, lint and format of the whole project. */
import { buildMessages } from './lib/proto';
import { run } from './lib/run';

const brokenMessages = await buildMessages();
for (const problem of brokenMessages) console.error(problem);

const statuses = [
  brokenMessages.length,
  run('npx', ['tsc', '--noEmit', '--pretty']),
  run('npx', ['oxlint', '--deny-warnings']),
  run('npx', ['oxfmt', '--check']),
];
process.exit(statuses.some((status) => status !== 0) ? 1 : 0);
