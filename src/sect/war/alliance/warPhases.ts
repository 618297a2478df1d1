// The week of the alliance war as plain functions of the time, for both sides.
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { addHours } from '@/core/time/days';
import type { Span } from '@/core/time/timeSpans';
import { PHASE_ROWS, type PhaseRow } from './warRows';
import { EIsWindowStatus, EWMZBState } from './wmzbTypes';

export interface Phase {
  state: EWMZBState;
  /** Its end. It begins where the one before it ends. */
  stamp: number;
}

const { NotOpen, Prepare, Fight1, Fight2, Fight3, Award } = EWMZBState;

/** The rounds in their order. */
export const FIGHTS = [Fight1, Fight2, Fight3] as const;

export const isFight = (state: EWMZBState): boolean => FIGHTS.some((fight) => fight === state);

/** The phases of a war that began at `startTs`. */
export function phasesFrom(startTs: number): Phase[] {
  let hours = 0;
  return PHASE_ROWS.map((id) => {
    const { content } = gxls.getter.getByIdAndName(EXlsName.YYZC_BASE, id)!;
    const [state, length] = (content as [PhaseRow])[0];
    hours += length;
    return { state, stamp: addHours(startTs, hours) };
  });
}

/** The running phase. The last one lasts until the war ends. */
export const phaseAt = (phases: readonly Phase[], now: number): Phase | undefined =>
  phases.find(({ stamp }) => stamp > now) ?? phases.at(-1);

export const stateAt = (phases: readonly Phase[], { startTs, endTs }: Span, now: number): EWMZBState =>
  now < startTs || now >= endTs ? NotOpen : (phaseAt(phases, now)?.state ?? NotOpen);

/** The phase with that state; of the preparations, the running or the next one. */
function indexOf(phases: readonly Phase[], state: EWMZBState, now: number): number {
  return phases.findIndex((phase) => phase.state === state && (state !== Prepare || phase.stamp > now));
}

export const endOf = (phases: readonly Phase[], state: EWMZBState, now: number): number =>
  phases[indexOf(phases, state, now)]?.stamp ?? 0;

export function startOf(phases: readonly Phase[], state: EWMZBState, now: number, startTs: number): number {
  const index = indexOf(phases, state, now);
  if (index < 0) return 0;
  return phases[index - 1]?.stamp ?? startTs;
}

/** The settlement that is due now; 0 for none. */
export function settlementAt(phases: readonly Phase[], state: EWMZBState, now: number): EIsWindowStatus | 0 {
  if (state === Award) return EIsWindowStatus.HIGH;
  if (state !== Prepare) return 0;
  const [low, medium, high] = FIGHTS.map((fight) => endOf(phases, fight, now)) as [number, number, number];
  if (low < now && now < medium) return EIsWindowStatus.LOW;
  return medium < now && now < high ? EIsWindowStatus.MEDIUM : 0;
}

/** The round that is fought or comes next, from 0; the last one when all are over. */
export function roundAt(phases: readonly Phase[], now: number): number {
  const round = FIGHTS.findIndex((fight) => endOf(phases, fight, now) > now);
  return round < 0 ? FIGHTS.length - 1 : round;
}
