import { gui, gutil_char } from '@/game';
import { isAlive } from '@/engine/component';
import type { UIBase } from '@/ui/frame/base/uiBase';
import { sequenceLayerMgr } from './sequenceLayerMgr';

/** Tells the player that what a screen shows is over. The screen closes once he has read it. */
export function endScreen(screen: UIBase, textKey: string, close = (): void => gui.closeLayer(screen)): void {
  const alert = { content: gutil_char(textKey), enableClose: false, ok: { cb: close } };
  sequenceLayerMgr.announceAlert(alert, textKey, () => isAlive(screen));
}
