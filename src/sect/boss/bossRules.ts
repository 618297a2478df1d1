import type { CardOptions } from '@/cards/formulas/cardAccessor';
import { gxls } from '@/config/gxls';
import { MINUTE_MS } from '@/core/time/days';
import type { DaoChang } from '@/net/proto/messages';
import '../jmAccessor';

export type { DaoChang };

type Inspire = Pick<DaoChang, 'inspireAdd' | 'inspireEndTs'>;

/** The bonus that counts at this moment, in hundredths of a percent. */
export const inspireAt = ({ inspireAdd = 0, inspireEndTs = 0 }: Inspire, now: number): number =>
  now < inspireEndTs ? inspireAdd : 0;

export const isInspireFull = (inspire: Inspire, now: number): boolean =>
  inspireAt(inspire, now) >= gxls.getter.getJmConfig().dcInspireLimit;

/** One more inspiration. Each adds to the bonus and to the time that is left. */
export function extendedInspire(inspire: Inspire, now: number): { add: number; endTs: number } {
  const { inspireAdd, dcInspireLimit, firstInspireTime, inspireLastTime } = gxls.getter.getJmConfig();
  const held = inspireAt(inspire, now);
  return {
    add: Math.min(dcInspireLimit, held + inspireAdd),
    endTs: held ? inspire.inspireEndTs! + inspireLastTime * MINUTE_MS : now + firstInspireTime * MINUTE_MS,
  };
}

/** What the bonus adds to the player's cards in a fight against the beast. */
export function inspiredCards(inspire: Inspire, now: number): CardOptions {
  const bonus = inspireAt(inspire, now);
  const attribute = gxls.getter.getAttrNameById(gxls.getter.getJmConfig().inspireAttribute);
  return bonus && attribute ? { attr: { [attribute]: bonus } } : {};
}
