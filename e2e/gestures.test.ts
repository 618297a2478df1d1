import { expect, it } from 'vitest';
import { Game } from './game';

it("the mouse's Back button, a pinch beside the game and a dropped file do no harm", async () => {
  const game = await Game.open('lyChatMain');
  const { page } = game;
  // Wide enough for a margin beside the game.
  await page.setViewportSize({ width: 400, height: 253 });
  const device = await page.context().newCDPSession(page);
  const place = { x: 20, y: 100 };

  await game.tap('lyChatMain', 'sayEB');
  await page.keyboard.type('Well');
  const back = { ...place, button: 'back', clickCount: 1 } as const;
  await device.send('Input.dispatchMouseEvent', { type: 'mousePressed', ...back });
  await device.send('Input.dispatchMouseEvent', { type: 'mouseReleased', ...back });
  await game.until('the end of typing', () => page.evaluate(() => document.activeElement === document.body));
  expect(await game.run('textOf', 'lyChatMain', 'sayEB text')).toBe('Well');

  await device.send('Input.synthesizePinchGesture', { ...place, scaleFactor: 2, gestureSourceType: 'mouse' });
  expect(await page.evaluate(() => visualViewport!.scale)).toBe(1);

  const data = { items: [], files: [import.meta.filename], dragOperationsMask: 1 };
  for (const type of ['dragEnter', 'dragOver', 'drop'] as const)
    await device.send('Input.dispatchDragEvent', { type, ...place, data });
  await page.waitForTimeout(500);
  expect(page.context().pages()).toHaveLength(1);
}, 300_000);
