/** What the players and stand-ins of some servers share for one round of an event, such as the week of a war. */
import { assign } from '@/core/data/objects';
import { HOUR_MS } from '@/core/time/days';
import { type PhaseSpan, type Schedule, spansOfRound } from '@/core/time/rounds';
import type { CalendarEvent, Occasion } from './calendar';
import { serversIn } from './gameServers';
import { type Deed, hourOf, isBehind, type LivingGroup, liveOn } from './life';
import type { SharedRecords } from './system';

type OnServer = Pick<Occasion, 'realm' | 'sid'>;

interface Plan<State extends LivingGroup, Phase extends string> {
  /** The name of the record, by the first server that takes part. */
  nameOf(id: number): keyof SharedRecords;
  spanAt: Schedule<Phase>;
  crossServer?: boolean;
  /** Whether the state belongs to the round of this span. */
  isOf(state: Readonly<State>, span: PhaseSpan): boolean;
  /** The state with which a round begins. `sid` is the first server, and `span` the round's first phase. */
  begin(on: OnServer, span: PhaseSpan): Omit<State, keyof LivingGroup>;
}

interface Course<State extends LivingGroup, Phase extends string> {
  /** What stand-ins do in an hour, in this order. */
  deeds: readonly Deed<State>[];
  /**
   * By phase: pays out, when the stand-ins have done the last that was due in it. It also runs while nobody looks, but
   * not for a round at which nobody has ever looked, because only stand-ins were in it.
   */
  end?: { [P in Phase]?: (on: Occasion, state: State) => void };
}

/** Who reads or changes the state gets it as it is now. */
export class SharedRound<State extends LivingGroup, Phase extends string> {
  private deeds: readonly Deed<State>[] = [];

  constructor(private readonly plan: Plan<State, Phase>) {}

  /** What happens in a round. List the result in the system's `events`. */
  event({ deeds, end = {} }: Course<State, Phase>): CalendarEvent<Phase> {
    this.deeds = deeds;
    const { spanAt, crossServer } = this.plan;
    const finish = (pay: (on: Occasion, state: State) => void) => (on: Occasion) => {
      if (this.savedOf(on)) pay(on, this.change(on));
    };
    const hooks = Object.entries(end).map(([phase, pay]) => [phase, finish(pay as Parameters<typeof finish>[0])]);
    return {
      spanAt,
      crossServer,
      end: Object.fromEntries(hooks) as CalendarEvent<Phase>['end'],
      // A round that began before the calendar had this event is paid, too.
      since: (on) => {
        const last = this.lastOf(on);
        return last && last.livedHour * HOUR_MS;
      },
    };
  }

  /** The phase in which the round is. */
  spanOf({ realm, sid }: OnServer): PhaseSpan<Phase> {
    return this.plan.spanAt(realm.now(), realm.openTs(this.idOf(sid)));
  }

  read(on: OnServer): Readonly<State> {
    const saved = this.savedOf(on);
    return saved && !isBehind(on.realm, saved) ? saved : on.realm.transact(() => this.change(on));
  }

  change(on: OnServer): State {
    const { realm, sid } = on;
    const first = this.savedOf(on) ? undefined : this.newRound(on);
    const state = realm.record(this.plan.nameOf(this.idOf(sid)), first as never) as unknown as State;
    if (first) assign(state, first);
    liveOn(realm, state, this.deeds);
    return state;
  }

  private idOf(sid: number): number {
    return serversIn(this.plan, sid)[0]!;
  }

  /** The state as it was last left. */
  private lastOf({ realm, sid }: OnServer): Readonly<State> | undefined {
    return realm.view(this.plan.nameOf(this.idOf(sid))) as unknown as Readonly<State> | undefined;
  }

  /** The same, if it belongs to the present round. */
  private savedOf(on: OnServer): Readonly<State> | undefined {
    const saved = this.lastOf(on);
    return saved && this.plan.isOf(saved, this.spanOf(on)) ? saved : undefined;
  }

  private newRound({ realm, sid }: OnServer): State {
    const id = this.idOf(sid);
    const [first] = spansOfRound(this.plan.spanAt, realm.now(), realm.openTs(id));
    const state = { ...this.plan.begin({ realm, sid: id }, first!), id, livedHour: hourOf(first!.startTs) - 1 };
    return state as LivingGroup as State;
  }
}
