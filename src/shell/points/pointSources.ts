import { assign } from '@/core/data/objects';
import type { EPointKey } from './pointKeys';

/** Returns a point's current value. `fields` are the condition's extra fields, such as a building. */
export type PointSource = (...fields: number[]) => number;

/** Points that the client derives from its own data instead of receiving from the server. */
export const pointSources: Partial<Record<string, PointSource>> = {};

/**
 * Registers derived points: `addPointSources({ [EPointKey.NPC_PASS]: (npc) => … })`. Call it beside the manager that
 * owns the data, which reports changes with `notify_structure` or `notify_ext` of `pointMgr`.
 */
export function addPointSources(sources: { [Key in EPointKey]?: PointSource }): void {
  assign(pointSources, sources);
}
