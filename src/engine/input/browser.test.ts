import { setImmediate } from 'node:timers/promises';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { freeBackButton } from './backButton';
import { listenToBrowser } from './browser';
import { input } from './input';

let listeners: [name: string, listener: (event: object) => void][];

/** An event of the window and the canvas, which none of them has from a text box. */
const send = (type: string, fields: object = {}) => {
  const event = { type, preventDefault: vi.fn(), ...fields };
  for (const [name, listener] of listeners) if (name === type) listener(event);
  return event;
};

beforeEach(() => {
  listeners = [];
  const listen = {
    addEventListener: (name: string, listener: (event: object) => void) => listeners.push([name, listener]),
  };
  vi.stubGlobal('window', listen);
  vi.stubGlobal('history', {});
  for (const name of ['HTMLInputElement', 'HTMLTextAreaElement']) vi.stubGlobal(name, Map);
  listenToBrowser({ ...listen, style: {} } as never, (point) => point);
});

afterEach(() => vi.unstubAllGlobals());

test('a key that is held counts once', () => {
  const press = vi.fn();
  input.on('key-down', press);
  for (const repeat of [false, true, true]) send('keydown', { key: 'Escape', code: 'Escape', repeat });
  expect(press).toHaveBeenCalledOnce();
});

test('the wheel zooms the page while the control key is held; a touchpad’s pinch doesn’t', () => {
  const isPrevented = () =>
    send('wheel', { ctrlKey: true, deltaX: 0, deltaY: 5, deltaMode: 0, timeStamp: 0 }).preventDefault.mock.calls
      .length > 0;
  const seen = [isPrevented()];
  for (const [type, ctrlKey] of [
    ['keydown', true],
    ['keyup', false],
    ['keydown', true],
    ['blur', undefined],
  ] as const) {
    send(type, ctrlKey === undefined ? {} : { key: 'Control', ctrlKey });
    seen.push(isPrevented());
  }
  expect(seen).toEqual([true, false, true, false, true]);
});

test.each([
  ['one entry of the history', 1],
  ['all entries of the page, as Firefox does', Infinity],
])('Back closes a layer at each press if the browser skips %s, then warns, then leaves', async (_, reach) => {
  let states: unknown[] = [null];
  let index = 0;
  const go = (steps: number) => {
    index += steps;
    queueMicrotask(() => send('popstate', { state: states[index] }));
  };
  vi.stubGlobal('history', { go, pushState: (state: unknown) => (states = [...states.slice(0, ++index), state]) });
  const seen: string[] = [];
  const answer = () => {
    if (seen.push(seen.length < 3 ? 'close' : 'warn') > 3) freeBackButton();
  };
  input.on('back', answer);
  send('click');
  for (let press = 1; press <= 4; press++) {
    go(-Math.min(reach, index));
    await setImmediate();
  }
  input.off('back', answer);
  expect(seen).toEqual(['close', 'close', 'close', 'warn']);
  // The next press leaves the page.
  expect(index).toBe(0);
});
