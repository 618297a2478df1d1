import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { join, relative } from 'node:path';
import { afterEach, expect, it, onTestFinished, vi } from 'vitest';
import { type BuildRecord, cachedBuild, root } from './cachedBuild';

afterEach(() => void vi.restoreAllMocks());

it('notices a change although the last build was made while the clock was ahead', async () => {
  mkdirSync(join(root, '.cache'), { recursive: true });
  const folder = mkdtempSync(join(root, '.cache/build-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  const recordOf = (startedAt: number, sources: string[]): string =>
    JSON.stringify({
      startedAt,
      sources,
      inputs: {},
      isIncomplete: false,
      problems: [],
      leftOut: [],
    } satisfies BuildRecord);
  const [script, file] = [join(folder, 'build.mjs'), join(folder, 'build.json')];
  writeFileSync(file, recordOf(Date.now() + 3_600_000, ['old.ts']));
  const text = JSON.stringify(recordOf(Date.now(), ['new.ts']));
  writeFileSync(script, `import fs from 'node:fs'; fs.writeFileSync(${JSON.stringify(file)}, ${text});`);

  const build = { folder, command: [relative(root, script)], sources: () => ['new.ts'] };
  expect((await cachedBuild(build)).sources).toEqual(['new.ts']);
});

it('tells of a problem once, and again when it comes back', async () => {
  const folder = mkdtempSync(join(root, '.cache/build-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  const write = vi.spyOn(process.stderr, 'write').mockReturnValue(true);
  for (const problems of [['a typo'], ['a typo'], [], ['a typo']]) {
    const record = { startedAt: Date.now(), sources: [], inputs: {}, isIncomplete: false, problems, leftOut: [] };
    writeFileSync(join(folder, 'build.json'), JSON.stringify(record satisfies BuildRecord));
    await cachedBuild({ folder, command: [], sources: () => [] });
  }
  expect(write.mock.calls).toEqual([['a typo\n'], ['a typo\n']]);
});
