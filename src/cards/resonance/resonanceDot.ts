import { EMgr, gd, getNumById, gmgr } from '@/game';
import { smResonance } from './smResonance';

/** The soul stones that the player had when the page was last opened. */
const SEEN_KEY = 'resonanceHunShiNum';

/** Whether a cooldown has ended, or new soul stones pay for a slot, since the page was last opened. */
export const hasResonanceNews = (): boolean =>
  smResonance.isSlotAction() ||
  (!!gmgr.get(EMgr.CARD)?.refreshUnlockRedPoint() && getNumById('hunShi') > gd.user.get(SEEN_KEY, 0));

export function markResonanceSeen(): void {
  gd.user.set(SEEN_KEY, getNumById('hunShi'));
  const ended: number[] = [];
  smResonance.foreachCDs((time) => time <= gd.sysTs && ended.push(time));
  smResonance.delSlotCD(ended);
  gmgr.get(EMgr.RED_POINT)?.refresh('lyDFMain_lyDFGongMing');
}
