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

it('the world map stays sharp when the window grows, and may change while it is hidden', async () => {
  const game = await Game.open('lyWJMain');
  for (const scale of [1, 5]) {
    const [width, height] = [scale * PAGE_SIZE.width, scale * PAGE_SIZE.height];
    await game.page.setViewportSize({ width, height });
    await game.until('a sharp map', async () => String(await game.run('mapPixels')) === `${width},${width}`);
  }
  await game.run('drawHiddenMap');
});

it('the game fills a page that is zoomed, and stays sharp on another display', async () => {
  const game = await Game.open('lyBag');
  const device = await game.page.context().newCDPSession(game.page);
  // The second is the first zoomed to 200 %, so its canvas has the same pixels. The third differs in its pixels alone.
  for (const [width, height, deviceScaleFactor] of [
    [234, 506, 1],
    [117, 253, 2],
    [117, 253, 1],
  ] as const) {
    await device.send('Emulation.setDeviceMetricsOverride', { width, height, deviceScaleFactor, mobile: false });
    await game.until(`a picture of ${width} x ${height} at ${deviceScaleFactor}`, async () => {
      // Without a window, the browser takes the new size only when it has to draw.
      await device.send('Page.captureScreenshot');
      const [pixels, shown] = await game.run('canvasWidths');
      return pixels === width * deviceScaleFactor && shown === width;
    });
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
