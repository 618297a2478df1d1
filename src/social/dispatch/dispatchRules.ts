import type { Goods } from '@/config/tables';
import type { DispatchPara } from '../tasks/taskRows';

/** The fields of a card that a mission's rules read. */
export interface Member {
  uniqueId: string;
  camp: number;
  star: number;
}

/** A mission's requirements for its party. */
export interface Demands {
  cardLimit: number;
  camps: readonly number[];
  star?: number;
}

/** One card can stand for several entries of its camp. */
export const isDispatchTaskSuit = ({ camps }: Demands, party: readonly Member[]): boolean =>
  camps.every((camp) => party.some((card) => card.camp === camp));

export const isDispatchStarSuit = ({ star = 0 }: Demands, party: readonly Member[]): boolean =>
  party.some((card) => card.star >= star);

/** The key of the tip that says why a party can't go; nothing if it can. */
export function flawOfParty(mission: Demands, party: readonly Member[]): string | undefined {
  if (!party.length) return 'LYMISSIONSMAIN_8';
  if (!isDispatchStarSuit(mission, party)) return 'LYMISSIONSSHENMO_2';
  return isDispatchTaskSuit(mission, party) ? undefined : 'LYMISSIONSSHENMO_3';
}

/** Picks a party from the idle cards, which come best first: one of each camp, and one more if the stars need it. */
export function getRightShenMo<Card extends Member>(mission: Demands, idle: readonly Card[]): Card[] {
  const party: Card[] = [];
  for (const camp of mission.camps) {
    const card = idle.find((each) => each.camp === camp && !party.includes(each));
    if (card) party.push(card);
  }
  const strong = idle.find((card) => isDispatchStarSuit(mission, [card]));
  if (!strong || isDispatchStarSuit(mission, party)) return party;
  if (party.length < mission.cardLimit) return [...party, strong];
  const swaps = party.map((_card, place) => party.with(place, strong));
  return swaps.findLast((swapped) => isDispatchTaskSuit(mission, swapped)) ?? party;
}

/** The price of the next refresh: nothing while free ones are left, then the first item if it suffices, else the second. */
export function refreshPrice(para: DispatchPara, freeUsed: number, held: (id: number) => number): Goods | undefined {
  if (freeUsed < para.freeRefresh) return undefined;
  const [first] = para.taskRefresh;
  return first && held(first[0]) >= first[1] ? first : para.taskRefresh2[0];
}
