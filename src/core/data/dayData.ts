import { getDayStartTime } from '../time/days';
import { gd } from './gd';

interface DayValue<T> {
  day: number;
  value: T;
}

const storeOf = (ofUser: boolean) => (ofUser ? gd.user : gd.local);

/** Returns the value if it was stored today, otherwise `fallback`. */
export function getDayLocalData<T>(key: string, fallback: T, ofUser = true): T {
  const stored = storeOf(ofUser).get<DayValue<T> | null>(key, null);
  return stored?.day === getDayStartTime(gd.sysTs) ? stored.value : fallback;
}

export function setDayLocalData(key: string, value: unknown, ofUser = true): void {
  storeOf(ofUser).set(key, { day: getDayStartTime(gd.sysTs), value } satisfies DayValue<unknown>);
}
