import { cardMgr } from '@/cards/cardMgr';
import { cardsForTheTeam, cardsToGiveUp } from '@/cards/rebirth/choosing';
import { maxSelect } from '@/cards/rebirth/returns';
import { hasDot } from '../../dots';
import type { View } from '../../view';
import type { Habit } from '../habit';
import { tabsOf, tap, use } from '../hands';
import { backTo } from '../overlays';
import { follow, visit } from '../ways';

const FUSE_DOT = 'lyDFMain_lyZSD_pfZSDMix';
/** Room that the player keeps for new cards. */
const ROOM = 80;

const isCrowded = () => cardMgr.getCardCount() + ROOM > cardMgr.getCardMaxNum();

/** "Select all" passes over cards of four stars. The player keeps those that the team will ask for. */
async function chooseByHand(hall: View): Promise<void> {
  const kept = cardsForTheTeam();
  const spare = [...cardsToGiveUp(0).entries()].filter(([, card]) => card.star === 4 && !kept.includes(card));
  for (const [index] of spare.slice(0, maxSelect)) await tap(hall, 'grid pfItem', index);
}

/** Fuses spare cards, and releases common ones when the collection is nearly full. */
export const rebirth: Habit = {
  needs: 'lyZSD',
  isDue: () => hasDot(FUSE_DOT) || isCrowded(),
  async play() {
    const hall = await visit('lyDFMain', 'lyZSD');
    if (hasDot(FUSE_DOT)) {
      await tap(await follow(hall.part('btnAll'), 'lyZSDSelectAll'), 'btnSure');
      await backTo('lyZSD');
    }
    await tap(tabsOf(hall)[1]!);
    const selectAll = () => tap(hall, 'btnSelectAll');
    for (const choose of [selectAll, () => chooseByHand(hall)])
      for (let before = Infinity; isCrowded() && cardMgr.getCardCount() < before;) {
        before = cardMgr.getCardCount();
        await choose();
        await use(hall.part('btnGo'));
      }
  },
};
