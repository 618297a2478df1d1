import type { PendingRequest } from '@/core/events/pendingRequest';

/** Keeps what was known before a request, to work out afterwards what a lost reply would have said. */
export class LostReply<Before> {
  private _before: Before | undefined;

  protected keep(before: Before, pending: PendingRequest): void {
    this.forget();
    pending.onEnd(
      () => {},
      (rc) => {
        if (rc === undefined) this._before = before;
      },
    );
  }

  /** Returns it once, and only if the reply was lost. */
  protected take(): Before | undefined {
    const before = this._before;
    this.forget();
    return before;
  }

  forget(): void {
    this._before = undefined;
  }
}
