/** What the players and stand-ins of some servers share for one round of an event, such as the week of a war. */
import { type PhaseSpan, type Schedule, spansOfRound } from '@/core/time/rounds';
import type { CalendarEvent, Occasion } from './calendar';
import { serversIn } from './gameServers';
import { type Deed, hourOf, isBehind, type LivingGroup, liveOn } from './life';
import type { SharedRecords } from './system';

type OnServer = Pick<Occasion, 'realm' | 'sid'>;

interface Plan<State extends LivingGroup, Phase extends string> {
  /** The name of the record and, if that one holds the states of several groups, the key in it. */
  savedAt(id: number): readonly [name: keyof SharedRecords, key?: number | string];
  spanAt: Schedule<Phase>;
  crossServer?: boolean;
  /** Whether the state belongs to the round of this span. By default, its `round` tells. */
  isOf?(state: Readonly<State>, span: PhaseSpan): boolean;
  /**
   * The state with which a round begins; `realm.now()` is that time. `sid` is the first server, and `span` the round's
   * first phase.
   */
  begin(on: OnServer, span: PhaseSpan): Omit<State, keyof LivingGroup>;
  /** What stand-ins do in an hour, in this order. An event's deeds take their place. */
  deeds?: readonly Deed<State>[];
}

interface Course<State extends LivingGroup, Phase extends string> {
  /** What stand-ins do in an hour, in this order. */
  deeds: readonly Deed<State>[];
  /** By phase, as in any event, for instance to tell players of it. The state only begins when a player looks at it. */
  begin?: CalendarEvent<Phase>['begin'];
  /** By phase: pays out, when the stand-ins have done the last that was due in it. See `ifSeen`. */
  end?: { [P in Phase]?: (on: Occasion, state: State) => void };
  /** An event that pays in the middle of the round, with `ifSeen`. */
  after?: CalendarEvent;
}

/**
 * Whoever reads or changes the state gets it as it is now. A round begins when a player first looks at it, and goes on
 * while nobody looks. One at which no player has looked doesn't exist, and nobody is paid for it.
 */
export class SharedRound<State extends LivingGroup, Phase extends string> {
  private deeds: readonly Deed<State>[];
  private course: CalendarEvent<Phase> | undefined;

  constructor(private readonly plan: Plan<State, Phase>) {
    this.deeds = plan.deeds ?? [];
  }

  /** What happens in a round. List the result in the system's `events`. */
  event({ deeds, begin, end = {}, after }: Course<State, Phase>): CalendarEvent<Phase> {
    this.deeds = deeds;
    const { spanAt, crossServer } = this.plan;
    const hooks = Object.entries(end).map(([phase, pay]) => [phase, this.ifSeen(pay as (typeof end)[Phase] & {})]);
    const paying = Object.fromEntries(hooks) as CalendarEvent<Phase>['end'];
    return (this.course = { spanAt, crossServer, begin, after, end: paying });
  }

  /** A hook for the calendar that pays. It doesn't run for a round at which no player has looked. */
  ifSeen(pay: (on: Occasion, state: State) => void): (on: Occasion) => void {
    return (on) => {
      if (this.savedOf(on)) pay(on, this.change(on));
    };
  }

  /** The phase in which the round is. */
  spanOf({ realm, sid }: OnServer): PhaseSpan<Phase> {
    return this.plan.spanAt(realm.now(), realm.openTs(this.idOf(sid)));
  }

  /** The state as it was last left, if a player has looked at the present round. */
  savedOf(on: OnServer): Readonly<State> | undefined {
    const saved = this.lastOf(on);
    return saved && this.isPresent(on, saved) ? saved : undefined;
  }

  read(on: OnServer): Readonly<State> {
    const saved = this.savedOf(on);
    if (!saved || isBehind(on.realm, saved)) on.realm.transact(() => this.change(on));
    return this.lastOf(on)!;
  }

  change(on: OnServer): State {
    const last = this.lastOf(on);
    // Whoever makes up for an earlier week finds the state ahead of him, and doesn't turn it back.
    const isAhead = !!last && last.livedHour > hourOf(on.realm.now());
    const state = this.save(on, isAhead || this.savedOf(on) ? undefined : this.newRound(on));
    liveOn(on.realm, state, this.deeds);
    return state;
  }

  private idOf(sid: number): number {
    return serversIn(this.plan, sid)[0]!;
  }

  /** The state as it was last left, also that of an earlier round. */
  private lastOf({ realm, sid }: OnServer): Readonly<State> | undefined {
    const [name, key] = this.plan.savedAt(this.idOf(sid));
    const record = realm.view(name) as Readonly<Record<string, unknown>> | undefined;
    return (key === undefined ? record : record?.[key]) as Readonly<State> | undefined;
  }

  private isPresent(on: OnServer, state: Readonly<State & { round?: number }>): boolean {
    // A round whose payout has failed goes on until it is paid. A new one would take its place.
    const held = this.course && on.realm.calendar.heldSpan(this.course, on.sid);
    const span = held ?? this.spanOf(on);
    if (this.plan.isOf) return this.plan.isOf(state, span);
    return state.round === span.round;
  }

  private newRound({ realm, sid }: OnServer): State {
    const id = this.idOf(sid);
    const [first] = spansOfRound(this.plan.spanAt, realm.now(), realm.openTs(id));
    // The wait for the first round has no beginning.
    const startTs = first!.startTs || realm.now();
    const state = realm.clock.at(startTs, () => this.plan.begin({ realm, sid: id }, first!));
    return Object.assign(state, { id, livedHour: hourOf(startTs) - 1 }) as LivingGroup as State;
  }

  /** The record to change, after it has got this state in place of what it held. */
  private save({ realm, sid }: OnServer, state?: State): State {
    const [name, key] = this.plan.savedAt(this.idOf(sid));
    if (key === undefined && !realm.view(name)) return realm.record(name, state as never) as unknown as State;
    const record = realm.record(name) as unknown as Record<string, unknown>;
    if (key !== undefined) {
      if (state) record[key] = state;
      return record[key] as State;
    }
    if (state) {
      for (const field of Object.keys(record)) delete record[field];
      Object.assign(record, state);
    }
    return record as unknown as State;
  }
}
