import { nextTurnDay, turnRowOf } from '@/activities/tables/activityTurns';
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { gd } from '@/core/data/gd';
import { addDays, DAY_MS, daysBetween, MINUTE_MS } from '@/core/time/days';
import { dayOf } from './days';
import { gameServers, NEW_SERVER } from './gameServers';
import type { SavedRecord } from './storage/savedRecord';
import type { Store } from './storage/store';

/** If so much time seems to have passed, the player was away for long or the device's clock is wrong. One start can't tell. */
const LONG_ABSENCE = 180 * DAY_MS;
/** A start so much later by the same clock shows that it is right. */
const LATER = DAY_MS / 2;

/**
 * A clock that has lost its power begins in 1970 or in a year that its maker has chosen, usually at midnight. So with an
 * earlier time than this, the time of day is wrong, too.
 */
const OLDEST_TS = new Date(2020, 0).getTime();

interface SavedClock {
  offset: number;
  /** The device's time zone at the last start; empty if it is unknown. */
  timeZone: string;
  firstDay: string;
  lead?: number;
  /** By the device's clock, when the game first didn't follow it over a long absence. */
  doubtTs?: number;
}

const midnightOf = (day: string): number => new Date(`${day}T00:00`).getTime();

/** The realm's time: that of the device plus a saved offset that only grows. */
export class Clock {
  private readonly saved: SavedRecord<SavedClock>;
  /** The start of the day on which the game began, in the device's present time zone. */
  firstDayTs: number;
  /** Whether the device has changed its time zone since the last start. */
  readonly isElsewhere: boolean;
  /** The latest time without the offset; undefined until it is first read. */
  private latestTs: number | undefined;
  /** How far the game is ahead of a device that was set back, or behind one that is far ahead. */
  private lead: number;
  /** Whether the clock has proved right about a long absence, which the game now makes up for. */
  private readonly wasAway: boolean;
  private heldTs: number | undefined;
  /** The moment that is being made up for. */
  private pastTs: number | undefined;

  constructor(
    store: Store,
    private readonly realNow: () => number,
    private readonly onMoved: () => void,
  ) {
    const { timeZone } = Intl.DateTimeFormat().resolvedOptions();
    this.saved = store.record('clock', { offset: 0, firstDay: dayOf(realNow()), timeZone });
    this.isElsewhere = timeZone !== this.saved.view.timeZone;
    this.saved.data.timeZone = timeZone;
    this.firstDayTs = midnightOf(this.saved.view.firstDay);
    const { lead = 0, doubtTs = NaN } = this.saved.view;
    const sinceDoubt = realNow() - doubtTs;
    this.wasAway = sinceDoubt >= LATER && sinceDoubt < LONG_ABSENCE;
    this.lead = this.wasAway ? 0 : lead;
  }

  /** The time of what is happening: the present, or the moment that is being made up for. */
  now(): number {
    return this.pastTs ?? this.present();
  }

  /** The time that clients have, also while the realm makes up for the past. */
  present(): number {
    return this.heldTs ?? this.deviceNow() + this.saved.view.offset;
  }

  /**
   * The device's time, unless that would take the game back or over a long absence. Then the game goes on from its last
   * time, and keeps the distance until the device's time fits again. So nobody loses what was running.
   */
  private deviceNow(): number {
    const ts = this.realNow();
    const ahead = (this.latestTs ?? ts) - ts;
    const fits = (lead: number) => lead >= ahead && lead < ahead + LONG_ABSENCE;
    if (fits(0)) this.lead = 0;
    else if (!fits(this.lead)) {
      const isSetBackByHours = ahead > this.lead && ahead < this.lead + DAY_MS;
      // Whole days keep the device's time of day.
      this.lead = isSetBackByHours || ts < OLDEST_TS ? ahead : Math.ceil(ahead / DAY_MS) * DAY_MS;
    }
    return (this.latestTs = ts + this.lead);
  }

  /**
   * Begins the game anew on the device's present day. Must be called in a transaction, and only while nobody has a
   * character: the moments in their records would stay behind.
   */
  begin(): void {
    this.latestTs = undefined;
    this.lead = 0;
    this.saveLead();
    this.saved.data.firstDay = dayOf(this.realNow());
    this.firstDayTs = midnightOf(this.saved.view.firstDay);
  }

  /** Goes on from the time that an earlier realm has reached, which is at least its first day. */
  resume(reachedTs = this.firstDayTs): void {
    if (!this.wasAway) this.latestTs = Math.max(this.latestTs ?? 0, reachedTs - this.saved.view.offset);
  }

  /** How far the game is ahead of the device, or behind if negative, if that is news. */
  get newLead(): number | undefined {
    this.deviceNow();
    // Devices correct their clocks by some milliseconds all the time.
    return Math.abs(this.lead - (this.saved.view.lead ?? 0)) < MINUTE_MS ? undefined : this.lead;
  }

  /** Must be called in a transaction. */
  saveLead(): void {
    this.saved.data.lead = this.lead;
    this.saved.data.doubtTs = this.lead < 0 ? this.realNow() : undefined;
  }

  /** Runs the action as if it were `ts`. Whatever asks for the time then gets that of the phase, day and round it belongs to. */
  at<T>(ts: number, action: () => T): T {
    const { pastTs } = this;
    return this.hold(() => {
      const before = gd.sysTs;
      gd.sysTs = this.pastTs = Math.min(ts, this.present());
      try {
        return action();
      } finally {
        this.pastTs = pastTs;
        gd.sysTs = before;
      }
    });
  }

  /** Runs the action with the time standing still, and with `gd.sysTs` set to it for the rules shared with the client. */
  hold<T>(action: () => T): T {
    if (this.heldTs !== undefined) return action();
    // In tests a client shares this process, and keeps its own time.
    const clientTs = gd.sysTs;
    const startTs = this.present();
    gd.sysTs = this.heldTs = startTs;
    try {
      return action();
    } finally {
      const hasMoved = this.heldTs !== startTs;
      this.heldTs = undefined;
      gd.sysTs = clientTs;
      if (hasMoved) this.onMoved();
    }
  }

  /** Must be called in a transaction. */
  moveTo(ts: number): void {
    if (!(ts >= this.present())) throw new Error('The clock only moves forward, since clients ignore earlier times');
    this.saved.data.offset += ts - this.present();
    gd.sysTs = this.heldTs = ts;
  }
}

/** The calendar takes every step on the way, so one command moves the clock only so far. */
export const LONGEST_MOVE = 400 * DAY_MS;

/** Where to move the clock, as the options `--day` and `--at` give it. */
export interface ClockTarget {
  /** A day of the server's life; day 1 is its opening day. */
  day?: number | string;
  /** An activity by its row in `activityTurns`: the first day on which it runs and its screen's link is open. */
  during?: string;
  /** The game server whose turn is meant. */
  sid?: number;
  /** "20:00" for the next such time of day, or a local date and time such as "2030-01-31T20:00". */
  at?: string;
}

/** The time that a target names; NaN if it names none. A day without `at` keeps the time of day. */
export function timeOf({ day, at, during, sid = NEW_SERVER }: ClockTarget, now: number, openTs: number): number {
  const daysAhead = day ? Number(day) - 1 - daysBetween(openTs, now) : during ? daysUntil(during, sid, now, openTs) : 0;
  const onDay = addDays(now, daysAhead);
  if (!at) return onDay;
  const [, hour, minute] = /^([01]?\d|2[0-3]):([0-5]\d)$/.exec(at) ?? [];
  // A date alone would be read as UTC.
  if (!hour) return /^\d{4}-\d\d-\d\d/.test(at) ? Date.parse(at.length > 10 ? at : `${at}T00:00`) : NaN;
  const ts = new Date(onDay).setHours(Number(hour), Number(minute), 0, 0);
  return !day && ts < now ? addDays(ts, 1) : ts;
}

/** `newestTs` is the opening of the newest server. */
function daysUntil(activity: string, sid: number, now: number, newestTs: number): number {
  const row = turnRowOf(activity);
  if (!row) throw new Error(`There is no activity named ${activity}`);
  const openTs = addDays(newestTs, -gameServers.find((server) => server.sid === sid)!.daysOpen);
  const { linkId } = gxls.getter.getByIdAndName(EXlsName.GLOBAL_LAYER, row.layer) ?? {};
  const { openDay = 1 } = gxls.getter.getByIdAndName(EXlsName.LINK_TABLE, linkId) ?? {};
  const fromTs = Math.max(now, addDays(openTs, openDay - 1));
  return Math.max(0, nextTurnDay(row, fromTs, openTs) - 1 - daysBetween(openTs, now));
}
