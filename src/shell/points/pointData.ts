import { gxls } from '@/config/gxls';
import './pointAccessor';
import { EPointCycleType } from './pointKeys';

declare module '@/net/loginData' {
  interface Changes {
    point: ServerPoints;
  }
}

/** Points in the server's format: by cycle, such as "daily", then by id or key. */
export type ServerPoints = Record<string, { keyValue?: Record<string, number> } | undefined>;

/** Points by cycle, then by id. A cycle's other fields are kept unchanged. */
export type PointValues = Record<string, Record<string, unknown>>;

/** The id of a key's point in a cycle; -1 when there is none. */
export const convertKeyToPoint = (key: string, cycleType: EPointCycleType): number =>
  gxls.getter.getPointType(key, cycleType);

export function parseKeyValue(points: ServerPoints): PointValues {
  const parsed: PointValues = {};
  for (const [cycle, entry] of Object.entries(points)) {
    if (!entry?.keyValue) {
      parsed[cycle] = { ...entry };
      continue;
    }
    const cycleType = EPointCycleType[cycle.toUpperCase() as keyof typeof EPointCycleType];
    const ids = Object.entries(entry.keyValue).map(
      ([key, value]) => [/^\d+$/.test(key) ? Number(key) : convertKeyToPoint(key, cycleType), value] as const,
    );
    parsed[cycle] = Object.fromEntries(ids.filter(([id]) => id >= 0));
  }
  return parsed;
}
