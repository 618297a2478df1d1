import { gxls } from '@/config/gxls';
import { getWeekStartTime } from '@/core/time/days';
import '@/sect/jmAccessor';
import type { SectPoints } from '@/sect/sectTypes';
import { dayNumber } from '../server/days';
import type { Realm } from '../server/realm';
import type { Sect } from './sectRecords';

/** What the members have done together this week, and the sect's level. */
export function countsIn(
  realm: Realm,
  { buildValue, counts: { weekTs, ...counts } }: Readonly<Sect>,
): Required<SectPoints> {
  const isCurrent = dayNumber(weekTs) === dayNumber(getWeekStartTime(realm.now()));
  return {
    jmJiSiPublic: 0,
    jmExcPublic: 0,
    jmActivityPublic: 0,
    ...(isCurrent && counts),
    jmLv: gxls.getter.getJmLvByExp(buildValue),
  };
}
