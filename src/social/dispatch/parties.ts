import { cardMgr } from '@/cards/cardMgr';
import type { SMCard } from '@/cards/store/smCard';
import { type Demands, flawOfParty, getRightShenMo } from './dispatchRules';

/** The cards that are on none of these missions, the best first. */
export function idleCards(missions: readonly { cards: string[] }[]): SMCard[] {
  const busy = new Set(missions.flatMap(({ cards }) => cards));
  return cardMgr
    .getCardUids()
    .flatMap((uniqueId) => (!busy.has(uniqueId) && cardMgr.getCardByUuid(uniqueId)) || [])
    .sort((a, b) => b.star - a.star || b.lv - a.lv);
}

/** Whether these cards include a party that can go on the mission. */
export const canFill = (mission: Demands, idle: readonly SMCard[]): boolean =>
  !flawOfParty(mission, getRightShenMo(mission, idle));
