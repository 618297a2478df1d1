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

test('quotes come with the Latin letters in English, and with Chinese characters in Chinese', async () => {
  const load = vi.fn(async (_font: string, _chars: string) => []);
  vi.stubGlobal('document', { fonts: Object.assign([], { load }) });
  vi.resetModules();
  const { faceOf, setFontLanguage } = await import('./fonts');
  for (const language of ['en', 'zh']) {
    setFontLanguage(language);
    await faceOf('text', false).load('“Ah…”');
  }
  expect(load.mock.calls.map(([, chars]) => chars)).toEqual(['', '“…”']);
  vi.unstubAllGlobals();
});

test('kerning moves a letter towards the one before it, and leaves the space after it as it is', async () => {
  const widths: Record<string, number> = { T: 50, o: 60, ' ': 20, m: 80, To: 100 };
  const context = { measureText: (text: string) => ({ width: widths[text] }) };
  const fonts = Object.assign([], { load: async () => [] });
  vi.stubGlobal('document', { fonts, createElement: () => ({ getContext: () => context }) });
  vi.resetModules();
  const [{ faceOf }, { layOut }] = await Promise.all([import('./fonts'), import('./layout')]);
  await faceOf('text', false).load('To m');
  const { lines, width } = layOut([{ text: 'To m', font: 'text', bold: false, size: 100 }], 0, 0);
  expect(lines[0]!.chars.map(({ x }) => x)).toEqual([0, 40, 100, 120]);
  expect(width).toBe(200);
  vi.unstubAllGlobals();
});

test('hidden labels, too, change their size when their font arrives after the fallback was measured', async () => {
  vi.useFakeTimers();
  let width = 60;
  let arrive: (() => void) | undefined;
  const fonts = Object.assign([], { load: () => new Promise<void>((done) => (arrive = done)) });
  const context = { measureText: () => ({ width }) };
  vi.stubGlobal('document', { fonts, createElement: () => ({ getContext: () => context }) });
  vi.resetModules();
  const [{ Node }, { Label }] = await Promise.all([import('../node'), import('./label')]);
  const create = () => new Node().addComponent(Label, { size: 20, text: '仙府' }).node;
  const nodes = [create()];
  await vi.waitFor(() => expect(arrive).toBeDefined(), 10_000);
  vi.advanceTimersByTime(3000);
  nodes.push(create());
  expect(nodes.map((node) => node.width)).toEqual([24, 24]);
  width = 100;
  arrive!();
  await vi.waitFor(() => expect(nodes.map((node) => node.width)).toEqual([40, 40]));
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('the slices of the traditional title font are fetched ahead, though it only has a bold weight', async () => {
  const slice = { family: 'LXGW WenKai TC', weight: '700', unicodeRange: 'U+4ed9', load: vi.fn(async () => {}) };
  vi.stubGlobal('document', { fonts: [slice] });
  vi.resetModules();
  const { prefetchFonts, setFontLanguage } = await import('./fonts');
  setFontLanguage('zh-tw');
  prefetchFonts('仙');
  await vi.waitFor(() => expect(slice.load).toHaveBeenCalledOnce());
  vi.unstubAllGlobals();
});
