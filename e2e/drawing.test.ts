import { it } from 'vitest';
import { Game } from './game';

it('a screen looks the same after the graphics context was lost', async () => {
  const game = await Game.open('lyBag');
  await game.run('stopTime');
  const picture = async () => (await game.page.screenshot()).toString('base64');
  const before = await picture();
  await game.run('loseGraphics');
  await game.until('the same picture', async () => (await picture()) === before);
});
