import { gxls } from '@/config/gxls';
import { addDays, daysBetween } from '@/core/time/days';
import {
  byServerDays,
  inRotation,
  NEVER,
  type Phases,
  type PhaseSpan,
  type Schedule,
  spansOfRound,
  weekly,
} from '@/core/time/rounds';
import type { EActivityType, Rotation } from '../activityTypes';

export type TurnPhase = 'preview' | 'active' | 'rest';
type Moment = Phases<TurnPhase>['active'];

/** When an activity runs. Times are `[day, hour, minute]`, counted from the first day of a round. */
export interface ActivityTurnRow {
  /** For a rotating activity, its key in the rotation info, such as "xinYuan". */
  id: string;
  /** Set for an activity that the server lists, with an item for each turn. */
  type?: EActivityType;
  /** Once from the server's opening, each week from Monday, or in rounds of so many days. */
  every: 'once' | 'week' | number;
  /** The server day on which rounds of days begin. */
  firstDay?: number;
  /** After so many rounds of days it never runs again. */
  rounds?: number;
  /** An activity that the server doesn't list is announced from midnight, even if it starts later that day. */
  preview?: Moment;
  start: Moment;
  /** Without it, a turn lasts until the next one. */
  end?: Moment;
  /** The screen whose links are open only during a turn. */
  layer?: string;
  /** The variants that take turns; without them a turn's id is its round. */
  ids?: number[];
}

declare module '@/config/tables' {
  interface Tables {
    activityTurns: ActivityTurnRow;
  }
}

/** One round of an activity. Between two rounds it is the one that has ended, and before the first it is that one. */
export interface Turn extends Rotation {
  round: number;
  /** 0 if the activity has no preview. */
  previewTs: number;
  isActive: boolean;
}

export const turnRowOf = (key: string): ActivityTurnRow | undefined => gxls.getter.getByIdAndName('activityTurns', key);

export function scheduleOf(row: ActivityTurnRow): Schedule<TurnPhase> {
  const { every, firstDay, rounds, start, end } = row;
  const preview = previewOf(row);
  const phases = { ...(preview && { preview }), active: start, ...(end && { rest: end }) } as Phases<TurnPhase>;
  if (every === 'once') return byServerDays(phases);
  if (every === 'week') return weekly(phases);
  const schedule = inRotation({ days: every, firstDay }, phases);
  return rounds ? endingAfter(rounds, every, schedule) : schedule;
}

/** The schedule of an activity by its key. The row is looked up at each call, because the tables may change. */
export const turnsOf =
  (key: string): Schedule<TurnPhase> =>
  (now, openTs) =>
    scheduleOf(turnRowOf(key)!)(now, openTs);

function previewOf({ type, preview, start: [day, ...time] }: ActivityTurnRow): Moment | undefined {
  return preview ?? (!type && time.some((part) => part) ? [day] : undefined);
}

/** Lets the last round's rest go on for ever. */
const endingAfter =
  (rounds: number, days: number, schedule: Schedule<TurnPhase>): Schedule<TurnPhase> =>
  (now, openTs) => {
    const overTs = addDays(schedule(0, openTs).endTs, rounds * days);
    const span = schedule(Math.min(now, overTs - 1), openTs);
    if (span.phase === 'rest' && span.endTs === overTs) return { ...span, endTs: NEVER };
    return now < overTs ? span : { round: rounds, phase: 'rest', startTs: overTs, endTs: NEVER };
  };

/** A turn, which holds during one of its phases. */
interface Known {
  phase: PhaseSpan<TurnPhase>;
  turn: Turn;
}
/** The turns that were last asked for, by opening time. Logins and payouts ask for the same ones again and again. */
const knownTurns = new WeakMap<ActivityTurnRow, Map<number, Known>>();

export function turnAt(row: ActivityTurnRow, now: number, openTs: number): Readonly<Turn> {
  const ofRow = knownTurns.get(row) ?? new Map<number, Known>();
  knownTurns.set(row, ofRow);
  const known = ofRow.get(openTs);
  if (known && now >= known.phase.startTs && now < known.phase.endTs) return known.turn;
  const phase = scheduleOf(row)(now, openTs);
  const turn = turnOfPhase(row, phase, openTs);
  ofRow.set(openTs, { phase, turn });
  return turn;
}

function turnOfPhase(row: ActivityTurnRow, current: PhaseSpan<TurnPhase>, openTs: number): Turn {
  const spans = spansOfRound(scheduleOf(row), current.round ? current.startTs : current.endTs, openTs);
  const { round, startTs, endTs } = spans.find(({ phase }) => phase === 'active')!;
  return {
    id: variantOf(row, round),
    round,
    startTs,
    endTs,
    previewTs: row.preview ? spans[0]!.startTs : 0,
    isActive: current.phase === 'active',
  };
}

/** The turn before the one that `turnAt` returns. */
export function turnBefore(row: ActivityTurnRow, now: number, openTs: number): Readonly<Turn> | undefined {
  const [first] = spansOfRound(scheduleOf(row), now, openTs);
  return first!.round > 1 ? turnAt(row, first!.startTs - 1, openTs) : undefined;
}

const variantOf = ({ ids }: ActivityTurnRow, round: number) => ids?.[(round - 1) % ids.length] ?? round;

/**
 * The server day on which the next turn begins, or on which the running one began; Infinity after the last turn. With a
 * `variant`, only turns of that id count.
 */
export function nextTurnDay(row: ActivityTurnRow, now: number, openTs: number, variant?: number): number {
  if (variant && row.ids && !row.ids.includes(variant)) return Infinity;
  const schedule = scheduleOf(row);
  let span = schedule(now, openTs);
  while (span.phase !== 'active' || (variant && variantOf(row, span.round) !== variant)) {
    if (span.endTs >= NEVER) return Infinity;
    span = schedule(span.endTs, openTs);
  }
  return daysBetween(openTs, span.startTs) + 1;
}
