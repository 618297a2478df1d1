import { gxls } from '@/config/gxls';
import { byServerDays, inRotation, type Phases, type Schedule, spansOfRound, weekly } from '@/core/time/rounds';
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
  preview?: Moment;
  start: Moment;
  /** Without it, a turn lasts until the next one. */
  end?: Moment;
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

export function scheduleOf({ every, firstDay, preview, start, end }: ActivityTurnRow): Schedule<TurnPhase> {
  const phases = { ...(preview && { preview }), active: start, ...(end && { rest: end }) } as Phases<TurnPhase>;
  if (every === 'once') return byServerDays(phases);
  return every === 'week' ? weekly(phases) : inRotation({ days: every, firstDay }, phases);
}

export function turnAt(row: ActivityTurnRow, now: number, openTs: number): Turn {
  const schedule = scheduleOf(row);
  const current = schedule(now, openTs);
  const spans = spansOfRound(schedule, current.round ? now : current.endTs, openTs);
  const { round, startTs, endTs } = spans.find(({ phase }) => phase === 'active')!;
  const id = row.ids?.[(round - 1) % row.ids.length] ?? round;
  return {
    id,
    round,
    startTs,
    endTs,
    previewTs: row.preview ? spans[0]!.startTs : 0,
    isActive: current.phase === 'active',
  };
}
