import { registerAccessor, TableAccessor } from '@/config/accessor';
import { EXlsName } from '@/config/xlsName';
import { EPointCycleType } from './pointKeys';
import type { ServerPoints } from './pointData';

/** Points by key and cycle. */
export class Point extends TableAccessor {
  /** The id of the point with this key and cycle, or -1 if there is none. */
  getPointType(key: string, cycleType: EPointCycleType): number {
    const rows = this.xlsMethod.getTempByIdAndName(EXlsName.TEMP_GLOBAL_POINT, key);
    return rows?.find((row) => row.cycleType === cycleType)?.id ?? -1;
  }

  getPointIdsByKey(key: string): number[] {
    return (this.xlsMethod.getTempByIdAndName(EXlsName.TEMP_GLOBAL_POINT, key) ?? []).map(({ id }) => id);
  }

  getPointKey(id: number): string {
    return this.xlsMethod.getByIdAndName(EXlsName.GLOBAL_POINT, id)!.key;
  }

  /** Reads one value from points in the server's format. */
  getValueFromPoint(points: ServerPoints, cycleType: EPointCycleType, id: number): number {
    return points[EPointCycleType[cycleType].toLowerCase()]?.keyValue?.[id] ?? 0;
  }
}

registerAccessor('Point', Point);

declare module '@/config/accessor' {
  interface Accessors extends Point {}
}
