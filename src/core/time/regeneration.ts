/** A resource that regenerates over time, such as stamina, free matches or idle income periods. */
export interface Stock {
  count: number;
  /** The time at which the next unit started to regenerate. */
  lastTs: number;
}

/**
 * The stock at `now`: one more every `everyMs`, up to `limit`. A count above the limit is kept, and a full stock saves
 * up no time. Store the result before taking from it; the next unit arrives at `lastTs + everyMs`.
 */
export function regenerated(
  { count, lastTs }: Stock,
  { everyMs, limit }: { everyMs: number; limit: number },
  now: number,
): Stock {
  const grown = Math.max(0, Math.floor((now - lastTs) / everyMs));
  if (count + grown >= limit) return { count: Math.max(count, limit), lastTs: now };
  return { count: count + grown, lastTs: lastTs + grown * everyMs };
}
