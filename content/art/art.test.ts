import { expect, it } from 'vitest';
import { buildArt } from '../../tools/art/build';
import { rasterise } from '../../tools/art/draw';
import { mist } from './scenes/layers';

it('has a picture for every name in the tables, and no name twice', async () => {
  const { problems } = await buildArt();
  expect(problems).toEqual([]);
});

it('draws mist whose ends match, since strips of it drift past side by side', async () => {
  const { width, height, data } = await rasterise(mist(480, 80, 3), 1);
  const opacity = (x: number, y: number) => data[(y * width + x) * 4 + 3]!;
  const steps = Array.from({ length: height }, (_, y) => Math.abs(opacity(0, y) - opacity(width - 1, y)));
  expect(Math.max(...steps)).toBeLessThan(8);
});
