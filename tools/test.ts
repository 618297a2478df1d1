/**
 * Runs all checks: types and lint, unit tests, the production build and browser tests. It ends with a line of counts; a
 * step that can't run its tests counts as one failure.
 */
import { spawn } from 'node:child_process';
import { readFileSync, rmSync } from 'node:fs';
import { availableParallelism, constants, getPriority, setPriority, totalmem } from 'node:os';

interface Counts {
  passed: number;
  failed: number;
}
type Show = (output: string | Uint8Array) => void;
type Step = (show: Show) => Promise<Counts>;

const toConsole: Show = (output) => void process.stdout.write(output);

/** Runs a script under Node.js and returns its exit status. */
const run = (show: Show, args: string[], givesWay = false): Promise<number> =>
  new Promise((done) => {
    const child = spawn(process.execPath, args, { stdio: ['ignore', 'pipe', 'pipe'] });
    // Its workers inherit the priority.
    if (givesWay && child.pid) setPriority(child.pid, Math.min(getPriority() + 10, constants.priority.PRIORITY_LOW));
    child.stdout.on('data', show);
    child.stderr.on('data', show);
    child.once('error', (error) => show(`${error.message}\n`));
    child.once('close', (status) => done(status ?? 1));
  });

const script =
  (...args: string[]): Step =>
  async (show) => {
    const status = await run(show, ['--import', 'tsx', ...args], true);
    return { passed: status ? 0 : 1, failed: status ? 1 : 0 };
  };

/** Runs one of the two test sets and counts its results. */
const tests =
  (name: string, args: string[], givesWay = false): Step =>
  async (show) => {
    const report = `.cache/${name}-results.json`;
    rmSync(report, { force: true });
    const reporters = ['--reporter=default', '--reporter=json', `--outputFile.json=${report}`];
    const status = await run(show, ['node_modules/vitest/vitest.mjs', 'run', ...args, ...reporters], givesWay);
    try {
      const { numPassedTests, numFailedTests } = JSON.parse(readFileSync(report, 'utf8')) as {
        numPassedTests: number;
        numFailedTests: number;
      };
      return { passed: numPassedTests, failed: numFailedTests || (status ? 1 : 0) };
    } catch {
      return { passed: 0, failed: 1 };
    }
  };

/**
 * Finds or installs a browser, which can take a minute, in which the other steps run. Whoever waits for the browser tests
 * should know at once if they can't run.
 */
const inBrowser =
  (step: Step): Step =>
  async (show) => {
    const status = await run(toConsole, ['--import', 'tsx', 'tools/lib/findBrowser.ts']);
    return status ? { passed: 0, failed: 1 } : step(show);
  };

/** Starts a step. Its output is kept until the result is called, and then shown as it comes. */
function start(title: string, step: Step): () => Promise<Counts> {
  const held: (string | Uint8Array)[] = [`\n== ${title}\n`];
  let show: Show = (output) => void held.push(output);
  const counts = step((output) => show(output));
  return () => {
    held.forEach(toConsole);
    show = toConsole;
    return counts;
  };
}

// All steps run at once, since each of them keeps waiting for something: a page for animations, tests for their modules.
// The others keep all cores busy, and a browser that can't draw its frames in time would play in slow motion.
// Together they take some 4 GB, and up to one more for each core, and on two cores the unit tests would hardly move. On
// such a machine each step waits for the one before.
const cores = availableParallelism();
const memory = Math.min(totalmem(), process.constrainedMemory() || Infinity);
const fitTogether = cores > 2 && memory > (4 + cores) * 2 ** 30;
const begin: typeof start = (title, step) => (fitTogether ? start(title, step) : () => start(title, step)());

const steps = [
  begin('Unit tests', tests('unit', [], true)),
  begin('Types and lint', script('tools/check.ts')),
  begin('The client in a browser', inBrowser(tests('browser', ['--config', 'e2e/vitest.config.ts']))),
  begin('Production build', script('tools/build.ts', '--local')),
];
const total: Counts = { passed: 0, failed: 0 };
for (const show of steps) {
  const { passed, failed } = await show();
  total.passed += passed;
  total.failed += failed;
}
console.log(`\n${total.passed} passed, ${total.failed} failed`);
process.exit(total.failed ? 1 : 0);
