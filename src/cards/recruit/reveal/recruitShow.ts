import { gd, gui, showRewardsByLY } from '@/game';
import { IS_GUIDING } from '@/shell/guide/guideTypes';
import type { RecruitResult } from '../../cardEvents';
import { cardStorage } from '../../store/cardStorage';
import { RARE_STAR } from '../drawRules';

export const SKIP_SUMMONING = 'PFDFRECRUIT_JUMP_ANIM';

/** Whether a draw is on its way to the result grid. */
export const isRevealing = (): boolean => gui.checkLayer('lyDFRecruitContinu') || gui.checkLayer('lyDFRecruitLiHui');

/** Presents the rare ones of some new cards, then calls back; at once if there are none. */
export function presentCards(uniqueIds: readonly string[], firstCards: number[], cb: () => void): void {
  const cardList = uniqueIds.filter((id) => (cardStorage.getCardByUid(id)?.star ?? 0) >= RARE_STAR);
  if (cardList.length) gui.openLayer('lyDFRecruitLiHui', { firstCards, cardList, cb });
  else cb();
}

/** Plays a draw: the summoning unless the player skips it, the rare cards, then the whole result. */
export function showDraw(result: RecruitResult): void {
  const { newCards, firstCards, curIdx } = result;
  const reveal = () => presentCards(newCards, firstCards, () => gui.openLayer('lyDFRecruitAction', result));
  if (!gd.val(IS_GUIDING) && gd.user.get(SKIP_SUMMONING, false)) reveal();
  else gui.openLayer('lyDFRecruitContinu', { selectIdx: curIdx, cardList: newCards, cb: reveal });
}

/** An altar gives goods as well as cards, so its draw ends in the reward pop-up. */
export function showAltarDraw({ newCards, firstCards, reward }: RecruitResult): void {
  presentCards(newCards, firstCards, () => showRewardsByLY(reward));
}
