import { gnet, gui } from '@/game';

/** True while a layer is loading or the connection is being restored, which justifies waiting longer. */
const isBusy = () => gui.getLoadingCount() > 0 || !gnet.ready();

/** A time-out for a wait that might never end. It counts only seconds in which nothing is loading or reconnecting. */
export class Patience {
  private _end: (() => void) | null = null;
  private _seconds: () => number = () => 0;
  private _quiet = 0;

  /** Replaces the previous time-out. */
  begin(seconds: number | (() => number), end: () => void): void {
    this._end = end;
    this._seconds = typeof seconds === 'number' ? () => seconds : seconds;
    this._quiet = 0;
  }

  stop(): void {
    this._end = null;
  }

  step(dt: number): void {
    const end = this._end;
    if (!end) return;
    const seconds = this._seconds();
    this._quiet = isBusy() || seconds === Infinity ? 0 : this._quiet + dt;
    if (this._quiet < seconds) return;
    this._end = null;
    end();
  }
}
