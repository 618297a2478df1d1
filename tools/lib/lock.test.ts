import { spawnSync } from 'node:child_process';
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, it, onTestFinished, vi } from 'vitest';
import { lock } from './lock';

it('takes over the slot of a dead process, and makes others wait until a slot is released', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'lock-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  const path = join(folder, 'test');
  writeFileSync(`${path}.0.lock`, String(spawnSync(process.execPath, ['-v']).pid));
  const options = { slots: 2, onWait: vi.fn() };

  const [release] = await Promise.all([lock(path, options), lock(path, options)]);
  expect(options.onWait).not.toHaveBeenCalled();
  const third = lock(path, options);
  expect(options.onWait).toHaveBeenCalledOnce();
  release();
  await third;
});
