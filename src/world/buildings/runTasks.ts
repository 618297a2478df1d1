/*
 * Picks from a run's events those that carry a special task and pairs each with its texts and
 * exploration gain.
 */
import { EXlsName, getTxt } from '@/game';
import { buildingEventRow } from './buildingRules';
import type { BuildingRun } from './buildingTypes';

export interface SpecialTask {
  /** The event that completes it. Ids rise along a run. */
  id: number;
  title: string;
  desc: string;
  explore: number;
}

/**
 * The result keeps the order of `events`; an event without a row or special task adds nothing.
 */
export const specialTasksOf = ({ events }: BuildingRun): SpecialTask[] =>
  events.flatMap(({ id }) => {
    const { specialTask, explore = 0 } = buildingEventRow(id) ?? {};
    const text = (field: string) => getTxt(EXlsName.TXT_BUILD_EVENT, id, field);
    return specialTask ? { id, title: text('specialTitle'), desc: text('specialTask'), explore } : [];
  });
