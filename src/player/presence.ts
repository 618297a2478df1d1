import { gutil_char, timeAgo } from '@/game';

/** "Online", or how long ago a player left. */
export const logoutTs2Str = (isOnline: boolean, logoutTs = 0): string =>
  isOnline ? gutil_char('PRESENCE_ONLINE') : timeAgo(logoutTs);
