import { seed } from '@/battle/sim/random';
import { ECardQuality, EFormationAssistType } from '@/cards/cardTypes';
import '@/cards/cardData';
import { cardRowOf, smCreatCardDataById } from '@/cards/cardValues';
import { FormationLength } from '@/cards/formation/formationTypes';
import { cardLevelCap } from '@/cards/levelUp/levelRules';
import { potentialChoices, potentialStars } from '@/cards/potential/potentialRules';
import type { CardItem } from '@/cards/store/cardItem';
import { rowsOf } from '@/config/lookups/tableRows';
import type { CardRow } from '@/config/rows/cards';
import { EXlsName } from '@/config/xlsName';
import { getRandomItems } from '@/core/math/random';
import type { Player } from '../server/player';
import type { StandIn } from '../server/standIns';
import { type Newcomer, system } from '../server/system';

declare module '../server/system' {
  interface Lists {
    /** The cards allowed in a formation, by owner type: the player's own as they fight, and those that a mode lends. */
    cardSources: { [Type in EFormationAssistType]?: (player: Player) => readonly CardItem[] };
  }
  interface PlayerRecord {
    cards: CardItem[];
  }
}

export const cardsOf = (player: Player, type = EFormationAssistType.SELF): readonly CardItem[] =>
  player.realm.lists.cardSources[type]?.(player) ?? [];

/** A new player's starting cards: a defender, a healer and an attacker. */
const COMPANIONS = [2301, 1401, 3201];
/** The level and star of the rich account's cards, by quality. */
const RICH: Record<ECardQuality, { lv: number; star: number }> = {
  [ECardQuality.DI]: { lv: 40, star: 5 },
  [ECardQuality.TIAN]: { lv: 60, star: 6 },
  [ECardQuality.SHEN]: { lv: 80, star: 9 },
  [ECardQuality.SHENG]: { lv: 100, star: 10 },
};
/** Two saints have more stars, so that star classes and the highest looks can be seen. */
const RICH_STARS: Partial<Record<number, number>> = { 7201: 13, 7101: 12 };

/** From this level on, stand-ins own more cards than fit into one team. */
const RESERVES_FROM = 30;
/** From this level on, their cards are ahead of them, and only those that can gain the highest stars. */
const AHEAD_FROM = 45;
/** From this level on, stars are as slow as levels. */
const SLOW_FROM = 98;

/** The card with the most stars, which has two potentials unlocked. */
const AWAKENED = 7201;

function firstPotentials() {
  const stars = potentialStars().slice(0, 2);
  return { stars, ids: stars.map((star) => potentialChoices(star)[0]) };
}

/**
 * What a stand-in's cards have reached. Like those of a player who is there every day, they are ahead of their owner, by
 * ever more levels and stars.
 */
export function standInCardGrowth(lv: number, { maxStar }: Pick<CardRow, 'maxStar'>): { lv: number; star: number } {
  const late = Math.max(0, Math.min(lv, SLOW_FROM) - AHEAD_FROM);
  const star = Math.min(lv, SLOW_FROM) / 10 + late / 15 + Math.max(0, lv - SLOW_FROM) / 20;
  return { lv: Math.min(cardLevelCap(lv), lv + Math.round(late / 2)), star: Math.min(maxStar, Math.floor(star)) };
}

/** The same stand-in always begins with the same cards, however many are asked for. */
function cardsOfStandIn({ lv, seed: luck }: StandIn, count: number): CardItem[] {
  const rows = rowsOf(EXlsName.CARD_BASE);
  const highest = Math.max(...rows.map(({ maxStar }) => maxStar));
  const fitting = rows.filter(({ initialStar, maxStar }) =>
    lv < AHEAD_FROM ? initialStar <= 3 + lv / 10 : maxStar === highest,
  );
  return getRandomItems(fitting, count, seed(luck)).map((row) => {
    const grown = standInCardGrowth(lv, row);
    return { uniqueId: `first-${row.id}`, id: row.id, lv: grown.lv, star: Math.max(row.initialStar, grown.star) };
  });
}

/** Strong stand-ins own a second team, for modes in which several fight. */
const reserves = ({ standIn }: Pick<Newcomer, 'standIn'>): CardItem[] =>
  standIn && standIn.lv >= RESERVES_FROM ? cardsOfStandIn(standIn, 2 * FormationLength).slice(FormationLength) : [];

/** The result must be deterministic for a player, because the first formation refers to these cards. */
export function firstCards({ rich, standIn }: Pick<Newcomer, 'rich' | 'standIn'>): CardItem[] {
  const rows = rowsOf(EXlsName.CARD_BASE);
  if (standIn) return cardsOfStandIn(standIn, Math.min(FormationLength, 2 + Math.floor(standIn.lv / 4)));
  const fresh = (id: number, name = 'first') => ({ ...smCreatCardDataById(id), uniqueId: `${name}-${id}` });
  if (!rich) return rows.filter(({ id }) => COMPANIONS.includes(id)).map(({ id }) => fresh(id));

  const raised = rows.map(({ id, quality }) => {
    const { lv, star } = RICH[quality as ECardQuality];
    return { ...fresh(id), lv, star: RICH_STARS[id] ?? star, ...(id === AWAKENED && { qianNeng: firstPotentials() }) };
  });
  return [...raised, ...rows.flatMap(({ id }) => [fresh(id, 'spare'), fresh(id, 'third')])];
}

const startCards = (newcomer: Pick<Newcomer, 'rich' | 'standIn'>) => [...firstCards(newcomer), ...reserves(newcomer)];

/** What a stand-in takes in place of its cards, if one that is met at its level has more of them or better ones. */
export function betterCards(standIn: StandIn, held: readonly CardItem[]): CardItem[] | undefined {
  const starsOf = (cards: readonly CardItem[]) => cards.reduce((sum, { id }) => sum + cardRowOf(id)!.maxStar, 0);
  const cards = startCards({ rich: false, standIn });
  return starsOf(cards) > starsOf(held) ? cards : undefined;
}

export default system({
  start: (newcomer) => ({ cards: startCards(newcomer) }),
  login: (player) => ({
    card: { cardItems: [...player.view.cards, ...cardsOf(player, EFormationAssistType.TRYOUT)] },
  }),
});
