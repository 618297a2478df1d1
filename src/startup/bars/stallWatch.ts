import { gui } from '@/game';
import { restartOffer } from '../restartGame';
import type { PfLoadingBar } from './pfLoadingBar';

/**
 * Seconds without progress after which the player is asked. The bar doesn't move while the managers' modules load, which
 * takes the development server 15 seconds on a busy machine.
 */
const PATIENCE = 60;

/** Offers to restart the game while a loading bar stands still, because nothing else ends the wait for a lost script. */
export class StallWatch {
  private isOffered = false;

  constructor(private readonly bar: PfLoadingBar) {}

  /** Call it in each frame. */
  check(isLoading: boolean): void {
    const isStalled = isLoading && this.bar.idleTime >= PATIENCE;
    // Another alert explains the wait already.
    if (isStalled === this.isOffered || (isStalled && gui.getAlertCount())) return;
    this.isOffered = isStalled;
    if (isStalled) restartOffer.open();
    else restartOffer.close();
  }
}
