import { cardMgr } from '@/cards/cardMgr';
import { hasDot } from '../../dots';
import type { Habit } from '../habit';
import { tabsOf, tap, use } from '../hands';
import { visit } from '../ways';

const FUSE_DOT = 'lyDFMain_lyZSD_pfZSDMix';
/** Room that the player keeps for new cards. */
const ROOM = 30;

const isCrowded = () => cardMgr.getCardCount() + ROOM > cardMgr.getCardMaxNum();

async function whileShrinking(hasReason: () => boolean, action: () => Promise<void>): Promise<void> {
  for (let before = Infinity; hasReason() && cardMgr.getCardCount() < before;) {
    before = cardMgr.getCardCount();
    await action();
  }
}

/** Fuses spare cards, and releases common ones when the collection is nearly full. */
export const rebirth: Habit = {
  needs: 'lyZSD',
  isDue: () => hasDot(FUSE_DOT) || isCrowded(),
  async play() {
    const hall = await visit('lyDFMain', 'lyZSD');
    for (const tab of tabsOf(hall, 'tab')) {
      await tap(tab);
      await whileShrinking(
        () => hasDot(FUSE_DOT),
        () => use(hall.part('btnGo button')),
      );
    }
    await tap(tabsOf(hall)[1]!);
    await whileShrinking(isCrowded, async () => {
      await tap(hall, 'btnSelectAll');
      await use(hall.part('btnGo'));
    });
  },
};
