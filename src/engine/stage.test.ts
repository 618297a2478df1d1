import { expect, test, vi } from 'vitest';
import { game } from './game';
import { fitWindow, stage } from './stage';

test.each([
  ['a phone: the height follows its shape', [390, 844], [720, 1558], [0, 0, 390, 844]],
  ['a short phone', [360, 640], [720, 1280], [0, 0, 360, 640]],
  ['a wide screen: the game in the middle', [1280, 720], [720, 1280], [437, 0, 405, 720]],
  ['a very narrow window: room above and below', [300, 1000], [720, 1800], [0, 125, 300, 750]],
])('%s', (_name, [width, height], [wide, tall], [x, y, areaWidth, areaHeight]) => {
  expect(fitWindow({ width: width!, height: height! })).toEqual({
    visible: { width: wide, height: tall },
    area: { x, y, width: areaWidth, height: areaHeight },
  });
});

/** The display's clock. */
let now = 0;

test.each([
  ['60 Hz', [16, 17, 17], '111111'],
  ['30 Hz', [33.3], '222222'],
  ['120 Hz', [8.3, 8.3, 8.4], '010101'],
  ['120 Hz, with times in whole milliseconds', [8, 8, 9], '010101'],
  ['120 Hz that misses every other refresh', [8.3, 16.7], '011101110111'],
])('at %s, the game keeps real time', (_name, gaps, steps) => {
  let beat: FrameRequestCallback;
  vi.stubGlobal('requestAnimationFrame', (callback: FrameRequestCallback) => (beat = callback));
  stage.start();
  // After a long pause, no time is left over from the case before.
  beat!((now += 1e6));
  const taken = Array.from(steps, (_, index) => {
    const before = game.frames;
    beat((now += gaps[index % gaps.length]!));
    return game.frames - before;
  });
  vi.unstubAllGlobals();
  expect(taken.join('')).toBe(steps);
});

test('after a late frame, the next one waits for other work', () => {
  const request = vi.fn();
  const idle = vi.fn();
  vi.stubGlobal('requestAnimationFrame', request);
  vi.stubGlobal('requestIdleCallback', idle);
  stage.start();
  const beat = request.mock.lastCall![0] as FrameRequestCallback;
  beat((now += 1e6));
  beat((now += 16));
  expect([request.mock.calls.length, idle.mock.calls.length]).toEqual([2, 1]);
  idle.mock.lastCall![0]();
  expect(request).toHaveBeenCalledTimes(3);
  vi.unstubAllGlobals();
});
