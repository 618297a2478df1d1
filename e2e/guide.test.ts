import { expect, it } from 'vitest';
import { Game } from './game';

const SLOW = 480_000;
const LANTERN = 1101;
/** The nodes that the story may ask the player to tap. */
const OFFERS = [
  ['lyDilog', 'nContinue'],
  ['lyDFRecruitLiHui', 'btnSkip'],
  ['lyDFRecruitContinu', 'operationPanel'],
  ['lyGuide', 'btnNode'],
  ['lyGuide', 'option1'],
  ['lyGuide', 'nContinue'],
] as const;

/** Does what the guide asks until a layer is open. */
async function followTo(game: Game, goal: string): Promise<void> {
  const end = Date.now() + SLOW / 2;
  while (!(await game.run('isOpen', goal))) {
    if (Date.now() > end) throw new Error(`The guide does not lead to ${goal}`);
    let place = null;
    for (const [layer, name] of OFFERS) place ??= await game.run('placeOf', layer, name);
    if (place) await game.page.mouse.click(place.x, place.y);
    await game.page.waitForTimeout(200);
  }
}

// The rest of the story is played under Node.js, in src/shell/guide/story.test.ts.
it(
  'a new player is led from the dream to the first draw, in spite of a reload on the way',
  async () => {
    const game = await Game.start({ LAN_CODE: 'en', agreement_xy: 'true' });
    const inGuide = async () => {
      await game.until('the game', () => game.page.evaluate(() => document.documentElement.dataset.scene === 'scmain'));
      await game.until('the guide', () => game.run('isOpen', 'lyGuide'));
    };
    await game.tap('sccgvideo', 'btnEnd');
    await game.tap('lyCreateUserForVideo', 'btnRandom');
    await game.tap('lyCreateUserForVideo', 'btn');
    await inGuide();
    await followTo(game, 'lyDFRecruit');

    await game.reload();
    await game.tap('scupdate', 'btnStart');
    await inGuide();
    expect(await game.run('amountHeld', LANTERN)).toBe(10);
    await followTo(game, 'lyDFRecruitAction');
    expect(await game.run('amountHeld', LANTERN)).toBe(0);
  },
  SLOW,
);
