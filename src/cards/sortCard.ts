import { assign } from '@/core/data/objects';
import { EFormationAssistType, ESMSORTTYPE } from './cardTypes';
import { cardRowOf } from './cardValues';
import { formationInContentList } from './formation/formationKinds';
import { formationMgr } from './formation/formationMgr';
import { EFormationType } from './formation/formationTypes';
import { cardStorage } from './store/cardStorage';
import type { SMCard } from './store/smCard';

type Entry = string | { uniqueId: string };

/** Returns a sorted copy, ascending by the first key that differs. An entry without keys goes first. */
export function sortByKeys<T>(list: readonly T[], keysOf: (entry: T) => readonly number[] | undefined): T[] {
  const keyed = list.map((entry) => ({ entry, keys: keysOf(entry) }));
  keyed.sort(({ keys: a }, { keys: b }) => {
    if (!a || !b) return Number(!!a) - Number(!!b);
    for (let index = 0; index < a.length; index++) if (a[index] !== b[index]) return a[index] - b[index];
    return 0;
  });
  return keyed.map(({ entry }) => entry);
}

/** `work` is 1 for a card in a formation, `resonance` 1 for one in a resonance slot. */
type Order = (card: SMCard, work: number, resonance: number) => number[];

const ascending: Order = ({ star, lv, camp, id }, work, resonance) => [work, resonance, star, lv, -camp, id];

const orders: Record<ESMSORTTYPE, Order> = {
  [ESMSORTTYPE.ASC]: ascending,
  [ESMSORTTYPE.DESC]: ({ star, lv, camp, id }, work, resonance) => [-work, -resonance, -star, -lv, -camp, id],
  [ESMSORTTYPE.DESCAFTERWORK]: ascending,
  [ESMSORTTYPE.ASCAFTERWORK2]: ({ star, lv, camp, ce, id }, work, resonance) => [work, resonance, star, lv, -camp, ce, id],
  [ESMSORTTYPE.DESCAFTERWORK2]: ({ star, lv, camp, ce, id }, work, resonance) => [work, resonance, star, -lv, -camp, -ce, id],
  [ESMSORTTYPE.DESCBAG]: ({ star, ce, camp, id }, work, resonance) => [-work, work ? 0 : -resonance, -star, -ce, -camp, -id],
}; // prettier-ignore

const uniqueIdOf = (entry: Entry): string => (typeof entry === 'string' ? entry : entry.uniqueId);

const placedIn = (types: readonly EFormationType[] = formationInContentList().map(({ id }) => id)): Set<string> =>
  new Set(types.flatMap((type) => formationMgr.get(type).map(uniqueIdOf)));

/** Returns the cards in an order. Pinned entries go last for `ASC`, else first; universal cards precede own ones. */
export function sortCard<T extends Entry>(list: readonly T[], kind: ESMSORTTYPE, pinned: readonly Entry[] = []): T[] {
  const pins = new Set(pinned.map(uniqueIdOf));
  const placed = placedIn(kind === ESMSORTTYPE.DESCBAG ? [EFormationType.DEFAULT] : undefined);
  const kept = list.filter((entry) => pins.has(uniqueIdOf(entry)));
  const rest = sortByKeys(
    list.filter((entry) => !pins.has(uniqueIdOf(entry))),
    (entry) => {
      const card = cardStorage.getCardByUidAllType(uniqueIdOf(entry));
      return card && orders[kind](card, Number(placed.has(card.uniqueId)), Number(card.isResonance));
    },
  );
  return kind === ESMSORTTYPE.ASC ? [...rest, ...kept] : [...kept, ...rest];
}

/** Sorts in place for a picker: the selected cards, then the best, with copies of selected cards last. */
export function sortCardDescID(
  uniqueIds: string[],
  selected: readonly (string | { uuid: string; id: number })[] = [],
): string[] {
  const picks = selected.map((entry) =>
    typeof entry === 'string' ? { uuid: entry, id: cardStorage.getCardByUidAllType(entry)?.id } : entry,
  );
  const placed = placedIn();
  const sorted = sortByKeys(uniqueIds, (uniqueId) => {
    const card = cardStorage.getCardByUidAllType(uniqueId);
    if (!card) return undefined;
    const { id, star, lv, camp } = card;
    const rank = picks.some(({ uuid }) => uuid === uniqueId) ? -1 : Number(picks.some((pick) => pick.id === id));
    return [rank, -Number(placed.has(uniqueId)), -star, -lv, -(cardRowOf(id)?.quality ?? 0), -camp, id];
  });
  return assign(uniqueIds, sorted);
}

/** Own and trial cards of a camp, in the order of the card screen. */
export function listedCards(camp = 0): string[] {
  const trials = cardStorage.getCardUids(EFormationAssistType.TRYOUT, camp, (card) => card.validResonateCard);
  return sortCard([...cardStorage.getCardUids(EFormationAssistType.SELF, camp), ...trials], ESMSORTTYPE.DESCBAG);
}
