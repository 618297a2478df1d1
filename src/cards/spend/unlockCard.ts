import { gui, gutil_char } from '@/game';
import { cardMgr } from '../cardMgr';

/** Offers to unlock a card. `onUnlocked` runs once the server has done so. */
export function cardUnLockHandler(uniqueId: string, onUnlocked?: () => void): void {
  const unlock = () => cardMgr.cardCardUnlock({ uniqueId }).onEnd(() => onUnlocked?.());
  gui.alert({
    content: gutil_char('CARD_ASK_UNLOCK'),
    enableClose: true,
    ok: { text: gutil_char('OK'), cb: unlock },
    cancel: { text: gutil_char('CANCLE') },
  });
}
