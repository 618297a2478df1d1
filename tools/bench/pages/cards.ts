/** Runs in the browser, logged in with the rich account. */
import { cardMgr } from '@/cards/cardMgr';
import { CardDot, PAGE_DOTS } from '@/cards/redPoints/cardDots';
import { CardUtilsDetails } from '@/cards/redPoints/cardUtilsDetails';
import { teamCards } from '@/cards/redPoints/hubDots';
import { assets } from '@/engine/assets/assets';
import { game } from '@/engine/game';
import { stage } from '@/engine/stage';
import { gui } from '@/game';
import { redPointFunction } from '@/shell/redPoints/redPointRules';
import type { Figure } from '../../bench';
import { median, time } from './timing';

const ROUNDS = 9;

const pause = () => new Promise((later) => setTimeout(later));

/** The time spent in frames until the first cards are on screen, drawing included. */
async function timeOpening(): Promise<number> {
  gui.closeLayer('all');
  game.step();
  let spent = time(() => gui.openLayer('lySMMain'));
  while (!gui.getLayer('lySMMain')?.search('grid')?.search('pfCard')) {
    while (assets.loading) await pause();
    spent += time(() => game.step());
  }
  return spent;
}

/** A rule stops at the first card that is red, so every tab of every card of the formation is counted as well. */
function countDots(): void {
  for (const dot of Object.values(CardDot)) redPointFunction[dot]?.();
  for (const card of teamCards()) PAGE_DOTS.forEach((_dot, tab) => CardUtilsDetails.checkRed(card, tab));
}

export default async function measure(): Promise<Figure[]> {
  stage.stop();
  // The prefabs stay loaded, since a download takes as long for any number of cards.
  for (const path of ['prefab/layer/lySMMain', 'prefab/node/pfSMMainCardList'])
    assets.load(path, 'prefab', (_error, prefab) => prefab && assets.addRef(prefab));
  const team = teamCards().map(({ originData }) => originData);
  const kinds = cardMgr.storage.getCardMap().filter(() => true);
  /** Logs in with so many cards and lets half a second pass, less than it takes to reach the screen. */
  const own = (count: number) => {
    const others = Array.from({ length: count - team.length }, (_, index) => ({
      ...kinds[index % kinds.length].originData,
      uniqueId: `bench-${index}`,
      lv: 1 + (index % 40),
    }));
    cardMgr.setCardsData({ cardItems: [...team, ...others] }, true);
    const { draw } = game;
    game.draw = undefined;
    for (let frame = 0; frame < 30; frame++) game.step();
    game.draw = draw;
  };

  const few: number[] = [];
  const many: number[] = [];
  const dots: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    gui.closeLayer('all');
    own(20);
    few.push(await timeOpening());
    gui.closeLayer('all');
    own(500);
    dots.push(time(countDots));
    many.push(await timeOpening());
  }
  const opening = `opening the card screen with 500 cards (${median(many).toFixed(1)} ms) against 20`;
  return [
    { name: opening, value: median(many) / median(few), limit: 2, unit: '×' },
    { name: 'counting all red dots of 500 cards', value: median(dots), limit: 4, unit: 'ms' },
  ];
}
