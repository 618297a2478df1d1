/** A resource that regenerates over time, such as stamina, free matches or idle income periods. */
export interface Stock {
  count: number;
  /** The time at which the next unit started to regenerate. */
  lastTs: number;
}

export interface Growth {
  everyMs: number;
  limit: number;
}

/**
 * The stock at `now`: one more every `everyMs`, up to `limit`. A count above the limit is kept, and a full stock saves
 * up no time. Store the result before taking from it.
 */
export function regenerated({ count, lastTs }: Stock, { everyMs, limit }: Growth, now: number): Stock {
  const grown = Math.max(0, Math.floor((now - lastTs) / everyMs));
  if (count + grown >= limit) return { count: Math.max(count, limit), lastTs: now };
  return { count: count + grown, lastTs: lastTs + grown * everyMs };
}

/** When the next unit arrives; 0 for a full stock. */
export const nextUnitTs = ({ count, lastTs }: Stock, { everyMs, limit }: Growth): number =>
  count < limit ? lastTs + everyMs : 0;

/** When a stock has so many units more, if the next one arrives at `nextTs`. */
export const moreUnitsTs = (units: number, nextTs: number, { everyMs }: Growth): number =>
  nextTs + (units - 1) * everyMs;
