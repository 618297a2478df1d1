import { afterEach, expect, test, vi } from 'vitest';
import { listenToBrowser } from './browser';
import { input } from './input';

afterEach(() => vi.unstubAllGlobals());

test('a key that is held counts once', () => {
  const listeners = new Map<string, (event: object) => void>();
  const listen = {
    addEventListener: (name: string, listener: (event: object) => void) => listeners.set(name, listener),
  };
  vi.stubGlobal('window', listen);
  vi.stubGlobal('history', {});
  // No event here comes from a text box.
  for (const name of ['HTMLInputElement', 'HTMLTextAreaElement']) vi.stubGlobal(name, Map);
  listenToBrowser({ ...listen, style: {} } as never, (point) => point);
  const press = vi.fn();
  input.on('key-down', press);
  for (const repeat of [false, true, true]) listeners.get('keydown')!({ key: 'Escape', code: 'Escape', repeat });
  expect(press).toHaveBeenCalledOnce();
});
