import { EMgr, gd, IManager } from '@/game';
import { BEFORE_OTHERS } from '@/core/events/serverData';
import { EMap } from '@/core/data/eMap';
import { getEndTime } from '@/core/time/days';

export const TimeTriggerProto = {} as const;

/** Time events, for systems that don't import the manager. */
export const TimeTriggerEvent = {
  TTADDSCHEDULE: 'tt-add-schedule',
  TTDELSCHEDULE: 'tt-del-schedule',
  /** Raised at local midnight. The server's daily reset also raises it, with the data that was reset. */
  H_24: 'tt-24-hour',
} as const;

/** A callback to run once, at a server time in milliseconds. */
export interface Schedule {
  /** A schedule with the same name replaces this one. */
  name: string;
  ts: number;
  cb?: () => void;
}

declare module '@/core/registry' {
  interface Managers {
    timeTrigger: TimeTriggerManager;
  }
}
declare module '@/core/events/gameEvents' {
  interface GameEvents {
    [TimeTriggerEvent.TTADDSCHEDULE]: Schedule;
    [TimeTriggerEvent.TTDELSCHEDULE]: string;
    [TimeTriggerEvent.H_24]: { route: string; refreshType: string; data: unknown } | undefined;
  }
}

/**
 * Runs callbacks at a given time, at midnight and every second. It runs on the main scene's clock and pauses outside
 * it.
 */
export class TimeTriggerManager extends IManager {
  private _List: Schedule[] = [];
  private _ts24h = 0;
  private readonly everyTimers = new EMap<{ cb: (parm: unknown) => void; parm: unknown }>();

  constructor() {
    super(EMgr.TIME_TRIGGER);
    this.onLoginData(this.open, BEFORE_OTHERS);
    this.on(TimeTriggerEvent.TTADDSCHEDULE, this.addOneScmainSchedule);
    this.on(TimeTriggerEvent.TTDELSCHEDULE, this.delOneScmainSchedule);
  }

  /** Called at each login. Systems then register their schedules again. */
  open(isNew: boolean): void {
    this._List = [];
    // A midnight that has passed while the connection was down is still to be announced.
    if (!isNew) return;
    this.everyTimers.clear();
    this._set24hTs();
  }

  addOneScmainSchedule(schedule: Schedule): void {
    if (!schedule.ts) return;
    const place = this._List.findIndex(({ name }) => name === schedule.name);
    this._List.splice(place < 0 ? this._List.length : place, 1, schedule);
    this._List.sort((a, b) => a.ts - b.ts);
  }

  delOneScmainSchedule(name: string): void {
    this._List = this._List.filter((schedule) => schedule.name !== name);
  }

  /** Calls back every second, with the parameter. */
  addESTimer<T>(key: string, cb: (parm: T) => void, parm?: T): void {
    this.everyTimers.add(key, { cb: cb as (parm: unknown) => void, parm });
  }
  removeESTimer(key: string): void {
    this.everyTimers.remove(key);
  }

  /** Called every second. */
  updateScmainSchedule(): void {
    this.everyTimers.forEach(({ cb, parm }) => cb(parm));
    if (gd.sysTs > this._ts24h) {
      this._set24hTs();
      this.emit(TimeTriggerEvent.H_24);
    }
    while (this._List.length && gd.sysTs >= this._List[0]!.ts) this._List.shift()!.cb?.();
  }

  private _set24hTs(): void {
    this._ts24h = getEndTime(24);
  }
}

export const timeTriggerMgr = new TimeTriggerManager();
