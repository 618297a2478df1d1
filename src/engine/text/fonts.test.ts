import { expect, test, vi } from 'vitest';

test.each(['U+0-FF, U+131', 'U+0-ff, U+131'])(
  'Latin letters have their own font, however the browser writes its range (%s)',
  async (unicodeRange) => {
    const latin = { family: 'Noto Sans SC', weight: '400', unicodeRange, load: vi.fn() };
    vi.stubGlobal('document', { fonts: Object.assign([latin], { load: async () => [] }) });
    vi.resetModules();
    const { faceOf } = await import('./fonts');
    await faceOf('text', false).load('Velmora');
    expect(latin.load).toHaveBeenCalledOnce();
    vi.unstubAllGlobals();
  },
);
