import { DAY_MS, gd, gutil_char, HOUR_MS, sprintf } from '@/game';

const UNITS_MS = [0, 60_000, HOUR_MS, DAY_MS];

/** "Online", or how long ago a player left, in the largest unit that fits. */
export function logoutTs2Str(isOnline: boolean, logoutTs = 0): string {
  if (isOnline) return gutil_char('PRESENCE_ONLINE');
  const gone = Math.max(0, gd.sysTs - logoutTs);
  const unit = UNITS_MS.findLastIndex((ms) => gone >= ms);
  const format = gutil_char<string[]>('PRESENCE_AGO')[unit] ?? '';
  return unit ? sprintf(format, Math.floor(gone / UNITS_MS[unit]!)) : format;
}
