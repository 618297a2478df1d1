import type { EPointKey } from './pointKeys';

/** The value now; `fields` are what a condition names beside the point, such as a building. */
export type PointSource = (...fields: number[]) => number;

/** Points that are not counted by the server but read from what the client knows already. */
export const pointSources: Partial<Record<string, PointSource>> = {};

/**
 * `addPointSources({ [EPointKey.NPC_PASS]: (npc) => …  })`, beside the manager that keeps the data. The manager then
 * tells of changes with `notify_structure` or `notify_ext` of `pointMgr`.
 */
export function addPointSources(sources: { [Key in EPointKey]?: PointSource }): void {
  Object.assign(pointSources, sources);
}
