import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';

declare module '@/config/tables' {
  interface GlobalParams {
    resonanceLimitNum: number;
    /** The slots that cost nothing. */
    resonanceInitNum: number;
    resonanceInitSpends: Goods[];
    /** What each further slot adds to the price. */
    resonanceInSpends: Goods[];
  }
}

/** The price of the next resonance slot for a player who has so many; undefined at the limit. */
export function resonanceSlotPrice(slots: number): Goods | undefined {
  const { getter } = gxls;
  const first = getter.getGlobalParamById('resonanceInitSpends')?.[0];
  if (!first || slots >= (getter.getGlobalParamById('resonanceLimitNum') ?? 30)) return undefined;
  const step = getter.getGlobalParamById('resonanceInSpends')?.[0]?.[1] ?? 0;
  const bought = Math.max(slots + 1 - (getter.getGlobalParamById('resonanceInitNum') ?? 5), 0);
  return [first[0], first[1] + step * bought];
}
