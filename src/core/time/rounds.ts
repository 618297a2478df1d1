// Schedules of timed events, shared by the client and the realm. Times are in the device's time zone.
import { addDays, daysBetween, getWeekStartTime } from './days';
import type { Span, TimeOfDay } from './timeSpans';

/** The end of a phase that never ends: the latest time that a `Date` can hold. */
export const NEVER = 8.64e15;

/** One phase of one round. The end is exclusive, and the next span starts there. */
export interface PhaseSpan<Phase extends string = string> extends Span {
  /** Counted from 1. The wait for the first round is round 0, with the phase "before". */
  round: number;
  phase: Phase | 'before';
}

/** Returns the span that holds `now` on a server that opened at `openTs`. */
export type Schedule<Phase extends string = string> = (now: number, openTs: number) => PhaseSpan<Phase>;

/** When each phase starts; day 1 is the round's first day. A phase lasts until the next one starts. */
export type Phases<Phase extends string> = Record<
  Phase,
  readonly [day: number, hour?: number, minute?: number, second?: number]
>;

/** A round a day. */
export function daily<Phase extends string>(phases: Record<Phase, TimeOfDay>): Schedule<Phase> {
  const onFirstDay = Object.entries<TimeOfDay>(phases).map(([phase, time]) => [phase, [1, ...time]]);
  return inRotation({ days: 1 }, Object.fromEntries(onFirstDay) as Phases<Phase>);
}

/** A round a week; Monday is day 1. A round that runs into the next week counts on: its Tuesday is day 9. */
export const weekly =
  <Phase extends string>(phases: Phases<Phase>): Schedule<Phase> =>
  (now, openTs) =>
    spanAt(now, phases, getWeekStartTime(openTs), 7);

/** A single round, by the days that the server has been open. Its last phase never ends. */
export const byServerDays =
  <Phase extends string>(phases: Phases<Phase>): Schedule<Phase> =>
  (now, openTs) =>
    spanAt(now, phases, openTs);

/** Rounds of `days` days each, from the server day `firstDay` on. */
export const inRotation =
  <Phase extends string>(
    { days, firstDay = 1 }: { days: number; firstDay?: number },
    phases: Phases<Phase>,
  ): Schedule<Phase> =>
  (now, openTs) =>
    spanAt(now, phases, addDays(openTs, firstDay - 1), days);

function spanAt<Phase extends string>(
  now: number,
  phases: Phases<Phase>,
  firstDayTs: number,
  days?: number,
): PhaseSpan<Phase> {
  const startsOf = (round: number) =>
    (Object.keys(phases) as Phase[])
      .map((phase) => {
        const [day, hour = 0, minute = 0, second = 0] = phases[phase];
        const date = new Date(addDays(firstDayTs, (round - 1) * (days ?? 0) + day - 1));
        return { round, phase, startTs: date.setHours(hour, minute, second, 0) };
      })
      .sort((a, b) => a.startTs - b.startTs);

  const firstTs = startsOf(1)[0]!.startTs;
  if (now < firstTs) return { round: 0, phase: 'before', startTs: 0, endTs: firstTs };
  // Early on a round's first day, the round before it is still running.
  const round = days ? Math.floor(daysBetween(firstTs, now) / days) + 1 : 1;
  const starts = days ? [round - 1, round, round + 1].flatMap(startsOf) : startsOf(round);
  const index = starts.findLastIndex(({ startTs }) => startTs <= now);
  return { ...starts[index]!, endTs: starts[index + 1]?.startTs ?? NEVER };
}

/** All spans of the round that holds `now`, in order. */
export function spansOfRound<Phase extends string>(
  schedule: Schedule<Phase>,
  now: number,
  openTs: number,
): PhaseSpan<Phase>[] {
  const spans = [schedule(now, openTs)];
  const { round } = spans[0]!;
  while (spans[0]!.startTs > 0) {
    const earlier = schedule(spans[0]!.startTs - 1, openTs);
    if (earlier.round !== round) break;
    spans.unshift(earlier);
  }
  while (spans.at(-1)!.endTs < NEVER) {
    const later = schedule(spans.at(-1)!.endTs, openTs);
    if (later.round !== round) break;
    spans.push(later);
  }
  return spans;
}

/** Returns `state` if it belongs to this round, else the fresh state. */
export const inRound = <State extends { round: number }>(
  state: State | undefined,
  round: number,
  fresh: NoInfer<Omit<State, 'round'>>,
): State => (state?.round === round ? state : ({ ...fresh, round } as State));
