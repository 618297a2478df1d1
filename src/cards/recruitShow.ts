import { gd, gui } from '@/game';
import type { RecruitResult } from './cardEvents';
import { cardStorage } from './store/cardStorage';

/** Cards of this star and above are presented one by one. */
const PRESENTED_FROM = 5;

/** Presents the best of some new cards, then calls back; at once if there are none. */
export function presentCards(uniqueIds: readonly string[], firstCards: number[], cb: () => void): void {
  const cardList = uniqueIds.filter((id) => (cardStorage.getCardByUid(id)?.star ?? 0) >= PRESENTED_FROM);
  if (cardList.length) gui.openLayer('lyDFRecruitLiHui', { firstCards, cardList, cb });
  else cb();
}

/** Plays a draw: the summoning unless the player skips it, the best cards, then the whole result. */
export function showDraw(result: RecruitResult): void {
  const { newCards, firstCards, curIdx } = result;
  const reveal = () => presentCards(newCards, firstCards, () => gui.openLayer('lyDFRecruitAction', result));
  if (!gd.val('isGuiding') && gd.user.get('PFDFRECRUIT_JUMP_ANIM', false)) reveal();
  else gui.openLayer('lyDFRecruitContinu', { selectIdx: curIdx ?? 0, cardList: newCards, cb: reveal });
}
