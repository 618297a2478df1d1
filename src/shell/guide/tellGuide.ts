import { gd } from '@/core/data/gd';
import { eventDispatcher } from '@/core/events/eventDispatcher';
import { EStow, GuideEvent, IS_GUIDING } from './guideTypes';

/** Tells a running guide that the named layer is ready to be tapped. */
export function tellGuide(stowStep: string): void {
  if (gd.val(IS_GUIDING)) eventDispatcher.dispatchEvent(GuideEvent.stowStep, { type: EStow.READY, stowStep });
}
