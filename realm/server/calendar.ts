import { DAY_MS, daysBetween } from '@/core/time/days';
import { NEVER, type PhaseSpan, type Schedule, spansOfRound } from '@/core/time/rounds';
import { serversIn } from './gameServers';
import type { Player } from './player';
import type { Realm } from './realm';
import { isDatabaseError } from './storage/database';

/**
 * Where and when a hook runs. While the realm catches up, that lies in the past, and `realm.now()` with it: a `begin` hook
 * runs in the first moment of its phase, and an `end` hook in the last.
 */
export interface Occasion {
  realm: Realm;
  /** The server; for a cross-server event, the first one of the group. */
  sid: number;
  /** All servers that take part. */
  sids: number[];
  /** The phase that begins or ends. */
  span: PhaseSpan;
}

type Hooks<Phase extends string> = { [P in Phase]?: (occasion: Occasion) => void };

/** A timed event. Each hook runs once for each round and server, in a transaction of its own. */
export interface CalendarEvent<Phase extends string = string> {
  spanAt: Schedule<Phase>;
  /** Runs once for a whole group of servers, by the opening time of its first one. */
  crossServer?: boolean;
  /** By phase: sets up its fresh state. */
  begin?: Hooks<NoInfer<Phase>>;
  /**
   * By phase: pays out. Of the hooks that are due at one moment, all `end` hooks run before any `begin`, and that of a day
   * before that of its week.
   */
  end?: Hooks<NoInfer<Phase>>;
  /** An event that pays in the middle of a round. If it fails, this one waits too, so that the round is still there. */
  after?: CalendarEvent;
}

/** Types an event, so that its hooks can only name phases of its schedule. */
export const calendarEvent = <Phase extends string>(event: CalendarEvent<Phase>): CalendarEvent<Phase> => event;

/** The phase that an event is in on the player's server, now or at another time. */
export const spanOf = <Phase extends string>(
  { realm, sid }: Player,
  event: CalendarEvent<Phase>,
  ts = realm.now(),
): PhaseSpan<Phase> => event.spanAt(ts, realm.openTs(serversIn(event, sid)[0]!));

/** The times of this phase if it is running, else of its next one. For an event that alternates between two phases. */
export function timesOf<Phase extends string>(
  player: Player,
  event: CalendarEvent<Phase>,
  phase: NoInfer<Phase>,
): { startTs: number; endTs: number } {
  const span = spanOf(player, event);
  const { startTs, endTs } = span.phase === phase ? span : spanOf(player, event, span.endTs);
  return { startTs, endTs };
}

/** An event's next step: at `dueTs` the running span ends or, if none is running, the next one begins. */
interface Cursor {
  dueTs: number;
  running?: PhaseSpan;
}

declare module './system' {
  interface SharedRecords {
    /** By event and server, such as "arena@201". */
    calendar: Record<string, Cursor>;
  }
}

/** From so many days on, catching up takes long enough to mention it. */
const LONG_ABSENCE = 30;

/** A saved phase with its times in the device's time zone, which may have been another one when it began. */
function phaseHere(spanAt: Schedule, saved: PhaseSpan, openTs: number): PhaseSpan {
  const isSame = ({ round, phase }: PhaseSpan) => round === saved.round && phase === saved.phase;
  let span = spanAt(saved.startTs, openTs);
  if (!isSame(span)) span = spanAt(saved.startTs - DAY_MS, openTs);
  while (!isSame(span) && span.endTs <= saved.startTs + DAY_MS) span = spanAt(span.endTs, openTs);
  return isSame(span) ? span : saved;
}

/** An event on one server or group. */
interface Track {
  key: string;
  event: CalendarEvent;
  sids: number[];
}

/** Runs the hooks of all events in the order of their times, including those that fell due while the realm was off. */
export class Calendar {
  readonly events = new Map<string, CalendarEvent>();
  /** Only servers on which somebody plays have tracks. */
  private readonly tracks = new Map<string, Track>();
  /** Tracks whose hook threw. They wait at that step until the realm opens again, so that no payout is skipped. */
  private readonly stalled = new Set<string>();

  constructor(
    private readonly realm: Realm,
    systems: readonly { events?: Record<string, CalendarEvent> }[],
  ) {
    for (const [name, event] of systems.flatMap(({ events = {} }) => Object.entries(events))) {
      if (this.events.has(name)) throw new Error(`Two systems have an event named ${name}`);
      this.events.set(name, event);
    }
  }

  /** Adds a server's events to the calendar. */
  follow(sid: number): void {
    for (const [name, event] of this.events) {
      const sids = serversIn(event, sid);
      const key = `${name}@${sids[0]}`;
      this.tracks.set(key, { key, event, sids });
    }
  }

  /** After the device's time zone has changed, lets running phases end at the time of day that is theirs. */
  resume(): void {
    for (const { key, event, sids } of this.tracks.values()) {
      const { running } = this.realm.view('calendar')[key] ?? {};
      if (!running) continue;
      const here = phaseHere(event.spanAt, running, this.realm.openTs(sids[0]!));
      if (here.startTs !== running.startTs || here.endTs !== running.endTs)
        this.realm.record('calendar')[key] = { dueTs: here.endTs, running: here };
    }
  }

  /** When the latest phase began that the realm has seen. */
  reachedTs(): number | undefined {
    const startTimes = Object.values(this.realm.view('calendar', {})).flatMap(({ running }) => running?.startTs ?? []);
    return startTimes.length ? Math.max(...startTimes) : undefined;
  }

  /** The span that an event can't leave because a payout has failed. */
  heldSpan<Phase extends string>(event: CalendarEvent<Phase>, sid: number): PhaseSpan<Phase> | undefined {
    if (!this.stalled.size) return undefined;
    const track = [...this.tracks.values()].find((each) => each.event === event && each.sids.includes(sid));
    const span = track && this.isHeld(track) ? this.realm.view('calendar')[track.key]?.running : undefined;
    return span as PhaseSpan<Phase> | undefined;
  }

  private isHeld({ event, sids }: Track): boolean {
    return [...this.stalled].some((key) => {
      const failed = this.tracks.get(key)!;
      return (failed.event === event || failed.event === event.after) && failed.sids.includes(sids[0]!);
    });
  }

  /** Takes every step that is due. */
  catchUp(): void {
    const now = this.realm.now();
    let track = this.nextDue(now);
    const days = track ? daysBetween(this.realm.view('calendar')[track.key]?.dueTs ?? now, now) : 0;
    if (days >= LONG_ABSENCE) console.log(`Catching up on ${days} days …`);
    for (; track; track = this.nextDue(now)) {
      const due = track;
      try {
        this.realm.transact(() => this.step(due, now));
      } catch (error) {
        if (isDatabaseError(error)) {
          console.error(`The event ${due.key} can't be saved, and is tried again: ${(error as Error).message}.`);
          return;
        }
        this.stalled.add(due.key);
        console.error(`The event ${due.key} failed, and waits until the realm opens again:`, error);
      }
    }
    this.realm.characters.ageStandIns();
  }

  private nextDue(now: number): Track | undefined {
    const cursors = this.realm.view('calendar');
    let next: Track | undefined;
    let [nextOrder, nextStartTs] = [Infinity, 0];
    for (const track of this.tracks.values()) {
      if (this.isHeld(track)) continue;
      const { dueTs, running } = cursors[track.key] ?? { dueTs: -1 };
      // Half a millisecond puts the beginnings of a moment behind its ends.
      const order = running ? dueTs : dueTs + 0.5;
      // A day ends before its week does, because what the day pays may count for the week.
      const startTs = running?.startTs ?? 0;
      if (dueTs > now || order > nextOrder || (order === nextOrder && startTs <= nextStartTs)) continue;
      [next, nextOrder, nextStartTs] = [track, order, startTs];
    }
    return next;
  }

  private step({ key, event, sids }: Track, now: number): void {
    const { realm } = this;
    const sid = sids[0]!;
    const openTs = realm.openTs(sid);
    const cursors = realm.record('calendar');
    const cursor = cursors[key];
    if (!cursor) {
      // Saves from before the event existed may hold what it pays. It starts with the first phase of the round in which
      // the realm last ran, since later phases build on it.
      const ts = this.reachedTs() ?? now;
      cursors[key] = { dueTs: spansOfRound(event.spanAt, ts, openTs)[0]!.startTs };
    } else if (cursor.running) {
      const { running } = cursor;
      this.run(cursor.dueTs - 1, () => event.end?.[running.phase]?.({ realm, sid, sids, span: running }));
      cursors[key] = { dueTs: cursor.dueTs };
    } else {
      const span = event.spanAt(cursor.dueTs, openTs);
      if (!(span.endTs > cursor.dueTs && span.endTs <= NEVER)) throw new Error('A span must end after it starts');
      this.run(cursor.dueTs, () => event.begin?.[span.phase]?.({ realm, sid, sids, span }));
      cursors[key] = { dueTs: span.endTs, running: span };
    }
  }

  /** Players meet the stand-ins as they were at that time. */
  private run(ts: number, hook: () => void): void {
    this.realm.clock.at(ts, () => {
      this.realm.characters.ageStandIns();
      hook();
    });
  }
}
