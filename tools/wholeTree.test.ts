import { expect, it, vi } from 'vitest';
import { leftOut, loadEach } from './lib/loadEach';
import { buildMessages } from './lib/proto';

it('leaves out no manager, accessor, example, skeleton, realm system or message file', async () => {
  await Promise.all([import('@/managers'), import('@/examples'), import('#realm/server/systems')]);
  await loadEach(import.meta.glob('/content/**/*.skeletons.ts'));
  expect([...leftOut, ...(await buildMessages())]).toEqual([]);
}, 120_000);

it('names a module that fails and loads those after it', async () => {
  vi.spyOn(console, 'warn').mockReturnValueOnce();
  const modules = await loadEach({ 'a.ts': () => Promise.reject(new Error('half written')), 'b.ts': async () => 2 });
  expect(modules).toEqual({ 'b.ts': 2 });
  expect([...leftOut]).toEqual([['a.ts', expect.stringContaining('half written')]]);
});
