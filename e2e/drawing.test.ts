import { expect, it } from 'vitest';
import { Game } from './game';
import { PAGE_SIZE } from './openPage';

it('a screen looks the same after the graphics context was lost, also while it was covered', async () => {
  const game = await Game.open('lyBag');
  await game.run('stopTime');
  const picture = async () => (await game.page.screenshot()).toString('base64');
  const before = await picture();
  // The page also hears of the errors of browser extensions, which can be many.
  await game.page.evaluate(() => {
    for (let count = 20; count--;) void Promise.reject(new Error('from elsewhere'));
  });
  expect(await picture()).toBe(before);
  await game.run('loseGraphics');
  await game.until('the same picture', async () => (await picture()) === before);
  await game.run('cover', true);
  await game.run('loseGraphics');
  await game.until('the covered pictures', async () => !(await game.run('missingPictures')));
  await game.run('cover', false);
  await game.until('the same picture', async () => (await picture()) === before);
});

it('the world map stays sharp when the window grows', async () => {
  const game = await Game.open('lyWJMain');
  for (const scale of [1, 5]) {
    const [width, height] = [scale * PAGE_SIZE.width, scale * PAGE_SIZE.height];
    await game.page.setViewportSize({ width, height });
    await game.until('a sharp map', async () => String(await game.run('mapPixels')) === `${width},${width}`);
  }
});

it('sprites can be grey or faded, and texts are drawn', async () => {
  const game = await Game.open('lyBag');
  const { plain, grey, faded, text } = await game.run('drawLooks');
  expect([plain, grey, text]).toEqual([
    [255, 128, 0],
    [94, 94, 94],
    [255, 128, 0],
  ]);
  expect(faded![0]).toBeGreaterThan(100);
  expect(faded![0]).toBeLessThan(200);
});
