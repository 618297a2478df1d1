import { expect, it } from 'vitest';
import { Game } from './game';

const SLOW = 480_000;

/** Does what the guide asks, until `isOver`. */
async function follow(game: Game, isOver: () => Promise<boolean>): Promise<void> {
  const end = Date.now() + SLOW / 2;
  while (!(await isOver())) {
    if (Date.now() > end) throw new Error('The guide leads nowhere');
    const place =
      (await game.run('placeOf', 'lyDilog', 'nContinue')) ??
      (await game.run('placeOf', 'lyGuide', 'btnNode')) ??
      (await game.run('placeOf', 'lyGuide', 'option1')) ??
      (await game.run('placeOf', 'lyGuide', 'nContinue'));
    if (place) await game.page.mouse.click(place.x, place.y);
    await game.page.waitForTimeout(200);
  }
}

it(
  'a new player is led home, opens the first casket and is let go in the world, in spite of a reload on the way',
  async () => {
    const game = await Game.start({ LAN_CODE: 'en', agreement_xy: 'true' });
    const inGame = () =>
      game.until('the game', () => game.page.evaluate(() => document.documentElement.dataset.scene === 'scmain'));
    const held = () => game.run('amountHeld', 1301);
    await game.tap('sccgvideo', 'btnEnd');
    await game.tap('lyCreateUserForVideo', 'btnRandom');
    await game.tap('lyCreateUserForVideo', 'btn');
    await inGame();

    await game.until('the guide', () => game.run('isOpen', 'lyGuide'));
    await follow(game, () => game.run('isOpen', 'lyBag'));
    await game.reload();
    await game.tap('scupdate', 'btnStart');
    await inGame();
    await game.until('the guide', () => game.run('isOpen', 'lyGuide'));
    expect(await held()).toBe(2);
    await follow(game, async () => !(await game.run('isOpen', 'lyGuide')));
    expect(await held()).toBe(0);
    await game.until('the end of the story', () => game.run('isStoryOver'));
    await game.tap('scmain', 'panel_bottom lyDFMain');
    // A tap can come too early, while the home tab is still loading.
    await game.until('the bag', async () => {
      const place = await game.run('placeOf', 'scmain', 'lyBag');
      if (place) await game.page.mouse.click(place.x, place.y);
      return game.run('isOpen', 'lyBag');
    });
  },
  SLOW,
);
