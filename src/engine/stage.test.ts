import { expect, test } from 'vitest';
import { fitWindow } from './stage';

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
