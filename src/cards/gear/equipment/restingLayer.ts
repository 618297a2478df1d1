import { UIBase } from '@/ui';
import type { PendingRequest } from '@/core/events/pendingRequest';
import type { Route } from '@/core/events/reply';

/** Seconds that a second, hasty tap may come after the first. */
const REST_TIME = 0.5;

/** A layer whose replies put another button under the finger: it waits on for a moment after each request. */
export abstract class RestingLayer extends UIBase {
  private _isResting = false;

  override get isWaiting(): boolean {
    return super.isWaiting || this._isResting;
  }

  protected waitAndRest<R extends Route>(request: PendingRequest<R> | undefined): void {
    this.waitFor(request);
    this._isResting = true;
    this.scheduleOnce(() => (this._isResting = false), REST_TIME);
  }
}
