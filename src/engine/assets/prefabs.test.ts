import { expect, test, vi } from 'vitest';

test('no two prefabs share a name', async () => {
  const report = vi.spyOn(console, 'error');
  vi.resetModules();
  await import('./prefabs');
  expect(report.mock.calls).toEqual([]);
});
