/**
 * Runs all checks: types and lint, unit tests, the production build and browser tests. It ends with a line of counts; a
 * step that can't run its tests counts as one failure.
 */
import { spawn } from 'node:child_process';
import { readFileSync, rmSync } from 'node:fs';
import { browserPath } from './lib/browser';

interface Counts {
  passed: number;
  failed: number;
}
type Show = (output: string | Uint8Array) => void;
type Step = [title: string, step: (show: Show) => Promise<Counts>];

const toConsole: Show = (output) => void process.stdout.write(output);

/** Runs a command and returns its exit status. */
const run = (show: Show, command: string, args: string[]): Promise<number> =>
  new Promise((done) => {
    const output = show === toConsole ? 'inherit' : 'pipe';
    const child = spawn(command, args, { shell: process.platform === 'win32', stdio: ['inherit', output, output] });
    child.stdout?.on('data', show);
    child.stderr?.on('data', show);
    child.once('error', (error) => show(`${error.message}\n`));
    child.once('close', (status) => done(status ?? 1));
  });

const script =
  (file: string): Step[1] =>
  async (show) => {
    const status = await run(show, 'npx', ['tsx', file]);
    return { passed: status ? 0 : 1, failed: status ? 1 : 0 };
  };

/** Runs one of the two test sets and counts its results. */
const tests =
  (name: string, args: string[]): Step[1] =>
  async (show) => {
    const report = `.cache/${name}-results.json`;
    rmSync(report, { force: true });
    const reporters = ['--reporter=default', '--reporter=json', `--outputFile.json=${report}`];
    const status = await run(show, 'npx', ['vitest', 'run', ...args, ...reporters]);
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

async function runInTurn(steps: readonly Step[], show: Show): Promise<Counts> {
  const total: Counts = { passed: 0, failed: 0 };
  for (const [title, step] of steps) {
    show(`\n== ${title}\n`);
    const { passed, failed } = await step(show);
    total.passed += passed;
    total.failed += failed;
  }
  return total;
}

// Whoever waits for the browser tests should know at once if they can't run.
browserPath();

// A page spends half of its time on animations, so the browser tests run beside the others. Their output follows later.
const held: (string | Uint8Array)[] = [];
let isHeld = true;
const beside = runInTurn(
  [
    ['The client in a browser', tests('browser', ['--config', 'e2e/vitest.config.ts'])],
    ['Production build', script('tools/build.ts')],
  ],
  (output) => (isHeld ? held.push(output) : toConsole(output)),
);
const first = await runInTurn(
  [
    ['Types and lint', script('tools/check.ts')],
    ['Unit tests', tests('unit', [])],
  ],
  toConsole,
);
held.forEach(toConsole);
isHeld = false;
const last = await beside;

const failed = first.failed + last.failed;
console.log(`\n${first.passed + last.passed} passed, ${failed} failed`);
process.exit(failed ? 1 : 0);
