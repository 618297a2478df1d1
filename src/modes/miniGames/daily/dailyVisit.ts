import { gui } from '@/game';
import type { UIBase } from '@/ui';
import { TimeTriggerEvent } from '@/shell/time/timeTriggerMgr';
import { miniMgr } from './miniGameMgr';
import { MiniGameEvent } from './miniGameProto';

/** Midnight interrupts a daily game. Once the player has read the notice, its screen closes; the game is kept. */
export function closeAtMidnight(layer: UIBase): void {
  // The event has data when it only reports what has been reset.
  layer.on(TimeTriggerEvent.H_24, (reset) => void (reset || miniMgr.showDailyRefresh()));
  layer.on(MiniGameEvent.MINIGAME_CLOSE_LAYER, () => gui.closeLayer(layer));
}
