import { gd } from '@/game';
import type { Node } from '@/ui';
import { eventDispatcher } from '@/core/events/eventDispatcher';
import { EStow, GuideEvent } from '@/shell/guide/guideTypes';

/** Tells a running guide which dialog the player has opened. */
export function tellGuide(dialog: Node): void {
  if (gd.val('isGuiding'))
    eventDispatcher.dispatchEvent(GuideEvent.stowStep, { type: EStow.READY, stowStep: dialog.name });
}
