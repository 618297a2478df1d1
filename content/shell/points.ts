import type { PointRow } from '@/config/rows/links';
import { EXlsName } from '@/config/xlsName';
import { t, table } from '../table';

/** What is counted for each player; conditions name these ids. */
export enum Point {
  ACTOR_LEVEL = 1,
}

const FOR_EVER = 1;

export default table(
  EXlsName.GLOBAL_POINT,
  [
    // The value of a level condition is told by the level's name.
    { id: Point.ACTOR_LEVEL, key: 'actorLevel', cycle: FOR_EVER, txtGlobalPoint: Point.ACTOR_LEVEL, _specialPoint: 'actorLevel_txtLevel&txtLevel_name' },
  ] satisfies PointRow[],
  { txtGlobalPoint: EXlsName.TXT_GLOBAL_POINT },
);

export const texts = table(EXlsName.TXT_GLOBAL_POINT, [{ id: Point.ACTOR_LEVEL, txtPoint: t('境界达到%s', 'Reach %s') }]);
