import { game } from '@/engine/game';
import { gaudio } from './audio/gaudio';
import { eventDispatcher } from './events/eventDispatcher';
import { UIEvent } from './events/uiEvent';
import { env } from './start/env';
import { muteLog } from './start/log';

/** A service that pauses while the app is in the background. */
interface Resting {
  pause(): void;
  resume(): void;
}

/** The running client as a whole: its log, and what happens when the app goes to the background and comes back. */
class GE {
  private readonly resting: Resting[] = [gaudio];

  constructor() {
    this.init();
  }

  isDebug(): boolean {
    return env.GAME_DEBUG;
  }

  /** Registers a service to pause in the background. The socket client uses this to suspend its timeout. */
  join(service: Resting): void {
    this.resting.unshift(service);
  }

  pause(): void {
    for (const service of this.resting) service.pause();
  }

  resume(): void {
    for (const service of this.resting) service.resume();
  }

  private init(): void {
    if (!env.GAME_DEBUG) muteLog();
    game.on('hide', () => {
      this.pause();
      eventDispatcher.dispatchEvent(UIEvent.GAME_HIDE);
    });
    game.on('show', () => {
      this.resume();
      eventDispatcher.dispatchEvent(UIEvent.GAME_SHOW);
    });
  }
}

export const ge = new GE();
