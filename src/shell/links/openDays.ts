import type { LinkRow } from './linkRows';

/**
 * Server days from which a link is open, besides the one in its row. A rule returns 0 for a link that it doesn't concern,
 * and Infinity for one that never opens again.
 */
export const openDayRules: ((link: LinkRow) => number)[] = [];

/** The server day on which a link opens. For an activity's screen it is the first day of its running or next turn. */
export const openDayOf = (link: LinkRow | undefined): number =>
  link ? Math.max(link.openDay ?? 0, ...openDayRules.map((rule) => rule(link))) : 0;
