import { eventDispatcher } from '@/game';
import { WanJieEvent } from '../worldEvents';
import type { WorldPlace } from '../worldTypes';

/** Asks the world layer to lead the player to a place. */
export function worldGuide(target: WorldPlace | undefined): void {
  if (target) eventDispatcher.dispatchEvent(WanJieEvent.WORLD_GUIDE, target);
}
