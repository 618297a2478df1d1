import '@/battle/attributes/accessors';
import type { PlayerGrowth } from '@/battle/attributes/growthOptions';
import type { CardRecord } from '@/battle/sim/terms/battleInput';
import { gxls } from '@/config/gxls';
import type { CardOptions } from './formulas/cardAccessor';
import type { CardItem } from './store/cardItem';

/** Where a card stands, and what is left of it where battles go on. Rage of -1 means none is kept. */
export type Placing = Pick<CardOptions, 'position' | 'curHp' | 'curMp' | 'hpPer'>;

/** Whether a card fell in an earlier battle. A card without a state is fresh. */
export const hasFallen = ({ hpPer, curHp }: Placing = {}): boolean => (hpPer ?? curHp ?? 1) <= 0;

/** A player's card as it goes into battle. Client and realm build it from the same records; later ones override earlier. */
export function battleCard(
  card: CardItem,
  growth: PlayerGrowth,
  placing: Placing = {},
  extra: CardOptions = {},
): CardRecord {
  const { position, curHp, curMp, hpPer } = placing;
  return gxls.getter.getCard(card.id, {
    ...growth,
    ...card,
    ...extra,
    ...(position !== undefined && { position }),
    ...(curHp !== undefined && { curHp }),
    ...(curMp !== undefined && curMp !== -1 && { curMp }),
    ...(hpPer !== undefined && { hpPer }),
  });
}
