import { cardMgr } from '@/cards/cardMgr';
import { hasDot } from '../../dots';
import type { Habit } from '../habit';
import { tabsOf, tap, use } from '../hands';
import { backTo } from '../overlays';
import { follow, visit } from '../ways';

const FUSE_DOT = 'lyDFMain_lyZSD_pfZSDMix';
/** Room that the player keeps for new cards. */
const ROOM = 80;

const isCrowded = () => cardMgr.getCardCount() + ROOM > cardMgr.getCardMaxNum();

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
    for (let before = Infinity; isCrowded() && cardMgr.getCardCount() < before;) {
      before = cardMgr.getCardCount();
      await tap(hall, 'btnSelectAll');
      await use(hall.part('btnGo'));
    }
  },
};
