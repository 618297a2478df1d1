/**
 * Runs all checks: types and lint, unit tests, the production build and browser tests. It ends with a line of counts; a
 * step that can't run its tests counts as one failure.
 */
import { readFileSync, rmSync } from 'node:fs';
import { browserPath } from './lib/browser';
import { run } from './lib/run';

interface Counts {
  passed: number;
  failed: number;
}

const single = (status: number): Counts => ({ passed: status ? 0 : 1, failed: status ? 1 : 0 });

/** Runs one of the two test sets and counts its results. */
function tests(name: string, args: string[]): Counts {
  const report = `.cache/${name}-results.json`;
  rmSync(report, { force: true });
  const status = run('npx', [
    'vitest',
    'run',
    ...args,
    '--reporter=default',
    '--reporter=json',
    `--outputFile.json=${report}`,
  ]);
  try {
    const { numPassedTests, numFailedTests } = JSON.parse(readFileSync(report, 'utf8')) as {
      numPassedTests: number;
      numFailedTests: number;
    };
    return { passed: numPassedTests, failed: numFailedTests || (status ? 1 : 0) };
  } catch {
    return { passed: 0, failed: 1 };
  }
}

const steps: [title: string, step: () => Counts][] = [
  ['Types and lint', () => single(run('npx', ['tsx', 'tools/check.ts']))],
  ['Unit tests', () => tests('unit', [])],
  ['Production build', () => single(run('npx', ['tsx', 'tools/build.ts']))],
  ['The client in a browser', () => tests('browser', ['--config', 'e2e/vitest.config.ts'])],
];

// The browser tests come last, and whoever waits for them should know at once if they can't run.
browserPath();

const total: Counts = { passed: 0, failed: 0 };
for (const [title, step] of steps) {
  console.log(`\n== ${title}`);
  const { passed, failed } = step();
  total.passed += passed;
  total.failed += failed;
}
console.log(`\n${total.passed} passed, ${total.failed} failed`);
process.exit(total.failed ? 1 : 0);
