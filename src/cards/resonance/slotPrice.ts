import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';

declare module '@/config/tables' {
  interface GlobalParams {
    resonanceLimitNum: number;
    /** The slots that cost the base price. */
    resonanceInitNum: number;
    resonanceInitSpends: Goods[];
    /** The price increase for each further slot. */
    resonanceInSpends: Goods[];
    /** The same two in the other currency, where the rise depends on the slot. */
    resonanceOtherInitial: Goods[];
    resonanceOtherSpends: [last: number, item: number, rise: number][];
    /** The price of ending a cooldown, and its minutes. */
    resonanceTimeSpends: Goods[];
    resonanceTime: number;
  }
}

export const resonanceLimit = (): number => gxls.getter.getGlobalParamById('resonanceLimitNum') ?? 30;

export const cooldownSeconds = (): number => 60 * (gxls.getter.getGlobalParamById('resonanceTime') ?? 720);

const risesFor = (slots: number) => Math.max(slots + 1 - (gxls.getter.getGlobalParamById('resonanceInitNum') ?? 5), 0);

/** The price of the next resonance slot for a player who has so many; undefined at the limit. */
export function resonanceSlotPrice(slots: number): Goods | undefined {
  const { getter } = gxls;
  const first = getter.getGlobalParamById('resonanceInitSpends')?.[0];
  if (!first || slots >= resonanceLimit()) return undefined;
  const step = getter.getGlobalParamById('resonanceInSpends')?.[0]?.[1] ?? 0;
  return [first[0], first[1] + step * risesFor(slots)];
}

/** Returns the slot's alternative price, for a player who can't pay the first one. */
export function otherSlotPrice(slots: number): Goods | undefined {
  const { getter } = gxls;
  const first = getter.getGlobalParamById('resonanceOtherInitial')?.[0];
  if (!first || slots >= resonanceLimit()) return undefined;
  const step = getter.getPeriodByCount(getter.getGlobalParamById('resonanceOtherSpends'), risesFor(slots))?.[2] ?? 0;
  return [first[0], first[1] + step * risesFor(slots)];
}
