/** Types, lint and format of the whole project. */
import { availableParallelism } from 'node:os';
import { buildMessages } from './lib/proto';
import { run } from './lib/run';

/** Each checker needs some hundred megabytes, and repeats part of the others' work, which only pays with cores to spare. */
const typeCheckers = Math.min(4, Math.ceil(availableParallelism() / 2));

const brokenMessages = await buildMessages();
for (const problem of brokenMessages) console.error(problem);

const statuses = [
  brokenMessages.length,
  run('node_modules/typescript/bin/tsc', '--noEmit', '--pretty', '--checkers', String(typeCheckers)),
  run('node_modules/oxlint/bin/oxlint', '--deny-warnings'),
  run('node_modules/oxfmt/bin/oxfmt', '--check'),
];
process.exit(statuses.some((status) => status !== 0) ? 1 : 0);
