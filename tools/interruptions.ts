/**
 * Loses the reply, and then the request, of every action on all layers, or on those whose path contains an argument:
 * `npm run interruptions -- lyBag cards/gear/`. It prints where the player then has or sees something else than usual.
 * It also leaves each page open over midnight with the connection down, and compares it with one after a new login, and
 * lets each battle outlast its day and its event.
 * With `--silent`, the connection seems to hold in place of breaking, but nothing arrives any more. With `--week`, nothing is
 * lost: the pages are left open over whatever ends in a week, and compared with the same pages opened anew.
 */
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { run } from './lib/run';

// Several runs may go on at once, each over its own layers.
const report = `.cache/interruptions-${process.pid}.txt`;
mkdirSync('.cache', { recursive: true });
writeFileSync(report, '');
process.env.INTERRUPTIONS = report;

const args = process.argv.slice(2);
if (args.includes('--silent')) process.env.INTERRUPT_BY_SILENCE = '1';
const filter = args.filter((arg) => !arg.startsWith('-')).join('|');
const isWeek = args.includes('--week');
if (isWeek) process.env.LEFT_OPEN = filter || '.';
const status = run(
  'tools/run.mjs',
  'unit',
  'play/tour/shards',
  ...(isWeek ? [] : filter ? ['-t', filter] : ['play/interruptions/battles']),
  '--silent',
);

const lines = readFileSync(report, 'utf8').split('\n');
const layers = lines.filter((line) => /^\S/.test(line));
const routes = layers.flatMap((line) =>
  line
    .split(': ')[1]!
    .split(' ')
    .filter((route) => route !== '-'),
);
const findings = lines.filter((line) => /^ {2}\S/.test(line));
console.log(lines.filter((line, index) => /^\s/.test(line) || /^\s/.test(lines[index + 1] ?? '')).join('\n'));
console.log(`\n${layers.length} layers, ${new Set(routes).size} routes, ${findings.length} findings. All: ${report}`);
process.exit(status);
