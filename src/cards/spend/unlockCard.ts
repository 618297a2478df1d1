import { gui, gutil_char } from '@/game';
import { cardMgr } from '../cardMgr';

/** Offers to unlock a card. `onUnlocked` runs once the server has done so. */
export function cardUnLockHandler(uniqueId: string, onUnlocked?: () => void): void {
  const unlock = () => cardMgr.cardCardUnlock({ uniqueId }).onEnd(() => onUnlocked?.());
  gui.confirm(gutil_char('CARD_ASK_UNLOCK'), unlock);
}
