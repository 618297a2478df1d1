/** Adds, changes and removes a player's cards. Every handler uses these functions, which notify the client. */
import { gxls } from '@/config/gxls';
import { EBagType } from '@/core/constants/bagTypes';
import { getBagMaxNumAdd } from '@/battle/attributes/perks';
import { cardRowOf, smCreatCardDataById } from '@/cards/cardValues';
import { EFormationType } from '@/cards/formation/formationTypes';
import { gearReturnOf } from '@/cards/rebirth/returns';
import {
  type Material,
  getAllPowerFulCard,
  meetsSpends,
  PROTECTING_FORMATIONS,
  universalItemOf,
} from '@/cards/spend/spendRules';
import type { CardItem } from '@/cards/store/cardItem';
import type { CardSpend } from '@/config/rows/cards';
import { EStatusCode } from '@/core/constants/statusCode';
import { assign, clone, mixins } from '@/core/data/objects';
import { EPointKey } from '@/shell/points/pointKeys';
import { perksOf } from '../recharge/rechargeData';
import { give, pay } from '../server/goods';
import { mergeRules } from '../server/outbox';
import type { Player } from '../server/player';
import { count } from '../server/points';
import { type Refusal, refuse } from '../server/system';
import { advanceBiography } from './biographies';
import { cardAt, refreshPower } from './formation.system';

declare module '../server/system' {
  interface Hooks {
    /** Further reasons why a card can't be given up, such as a resonance slot. */
    cardHolds(player: Player, uniqueId: string): boolean;
    /** The same, for cards that can still be raised and reset, such as one that a card on trial mirrors. */
    cardTies(player: Player, uniqueId: string): boolean;
    /**
     * Runs for each card that is given up. The items in `gearReturns` are refunded automatically afterwards, so a hook is
     * needed only for pieces with their own state: it moves them to the bag and removes them from `card`, which is a copy.
     */
    onCardGivenUp(player: Player, card: CardItem): void;
    /** Runs after cards were added, changed or given up. */
    onCardsChanged(player: Player): void;
  }
}

export const ownCard = ({ data }: Player, uniqueId: string | undefined): CardItem | undefined =>
  data.cards.find((card) => card.uniqueId === uniqueId);

/** The places that the player has bought, and those of the VIP level. */
export const capacityOf = (player: Player): number =>
  player.view.cardNumMax + (getBagMaxNumAdd(gxls.getter, perksOf(player))[EBagType.CARD] ?? 0);

/** Refuses if so many more cards would exceed the capacity. Rewards are given regardless; draws and fragments ask. */
export const checkRoom = (player: Player, num: number): Refusal | undefined =>
  player.view.cards.length + num > capacityOf(player) ? refuse(EStatusCode.CARD_NO_ROOM) : undefined;

/** Adds a card, by default at its first level and star, and returns its unique id. */
export function addCard(player: Player, id: number, growth: Partial<CardItem> = {}): string {
  const uniqueId = `card-${player.realm.nextId('card')}`;
  const card = { ...smCreatCardDataById(id), ...growth, uniqueId };
  player.data.cards.push(card);
  player.notify({ card: { cardItems: [card] } });
  if (card.star === 5) count(player, EPointKey.GAIN_FIVE_STAR);
  recordGrowth(player, card);
  afterChange(player);
  return uniqueId;
}

/** Changes fields of an own card, pushes it and counts the player's power again. */
export function changeCard(player: Player, card: CardItem, change: Partial<CardItem>): void {
  assign(card, change);
  player.notify({ card: { cardItems: [card] } });
  recordGrowth(player, card);
  afterChange(player);
  refreshPower(player);
}

/** Whether the card is neither locked, nor in the main or the arena formation, nor held by another system. */
export function mayGiveUp(player: Player, { uniqueId, isLock }: CardItem): boolean {
  const isPlaced = PROTECTING_FORMATIONS.some((type) =>
    player.view.formations[type]?.some((entry) => entry.uniqueId === uniqueId),
  );
  return (
    !isLock &&
    !isPlaced &&
    ![...player.realm.hooks('cardHolds'), ...player.realm.hooks('cardTies')].some((holds) =>
      holds(player, String(uniqueId)),
    )
  );
}

/** Takes cards away for good and returns them. Refuses unless each is own, named once and free to be given up. */
export function giveUpCards(player: Player, uniqueIds: readonly string[]): CardItem[] | Refusal {
  const { data } = player;
  const cards = data.cards.filter(({ uniqueId }) => uniqueIds.includes(String(uniqueId)));
  if (cards.length !== uniqueIds.length) return refuse(EStatusCode.INVALID_PARAM);
  if (!cards.every((card) => mayGiveUp(player, card))) return refuse(EStatusCode.CARD_PROTECTED);

  data.cards = data.cards.filter((card) => !cards.includes(card));
  for (const [type, entries] of Object.entries(data.formations)) {
    const kept = entries.filter((entry) => entry.type || !uniqueIds.includes(entry.uniqueId));
    if (kept.length === entries.length) continue;
    data.formations[type] = kept;
    player.notify({ card: { cardFormation: { [type]: kept } } });
  }
  player.notify({ card: { delCards: [...uniqueIds] } });
  for (const card of cards) returnGear(player, clone(card));
  afterChange(player);
  return cards;
}

/**
 * Takes the materials of a star-up or composition of `target`: own cards, and universal cards named like "52005_3".
 * Refuses unless they are exactly what the spends ask for. Returns the own cards that were taken.
 */
export function spendCards(
  player: Player,
  target: Pick<CardItem, 'id' | 'uniqueId'>,
  spends: readonly CardSpend[],
  uniqueIds: readonly string[],
): CardItem[] | Refusal {
  const items = uniqueIds.flatMap((uniqueId) => universalItemOf(uniqueId) ?? []);
  const own = uniqueIds.filter((uniqueId) => !universalItemOf(uniqueId));
  const materials: Material[] = [
    ...items.map((id) => ({ id, star: getAllPowerFulCard(id).star ?? 0, isUniversal: true })),
    ...own.flatMap((uniqueId) => ownCard(player, uniqueId) ?? []),
  ];
  if (own.includes(String(target.uniqueId)) || !meetsSpends(materials, target.id, spends))
    return refuse(EStatusCode.INVALID_PARAM);
  return (
    pay(
      player,
      items.map((id) => [id, 1]),
    ) ?? giveUpCards(player, own)
  );
}

/** The lowest level in the main formation, or 0 if it is empty. A resonating card counts with the shared level. */
export function teamLevel(player: Player): number {
  const team = player.view.formations[EFormationType.DEFAULT] ?? [];
  const levels = team.flatMap((entry) => cardAt(player, entry)?.lv ?? []);
  return levels.length ? Math.min(...levels) : 0;
}

function returnGear(player: Player, card: CardItem): void {
  for (const hook of player.realm.hooks('onCardGivenUp')) hook(player, card);
  give(player, gearReturnOf(card));
}

function recordGrowth(player: Player, card: CardItem): void {
  count(player, EPointKey.CARD_LEVEL, card.lv);
  count(player, EPointKey.MAX_STAR, card.star);
  const biography = cardRowOf(card.id) && advanceBiography(player.data.biographies, card);
  if (biography) player.notify({ card: { cardBiography: [biography] } });
}

function afterChange(player: Player): void {
  for (const hook of player.realm.hooks('onCardsChanged')) hook(player);
}

/** One request sends one push of cards, so that the client knows all first cards of a draw at once. */
mergeRules.card = ({ cardItems, cardBiography, delCards, cardFormation, cardResonance, ...rest }, into) => {
  for (const card of cardItems ?? [])
    into.cardItems = [...(into.cardItems ?? []).filter(({ uniqueId }) => uniqueId !== card.uniqueId), card];
  if (cardBiography) (into.cardBiography ??= []).push(...cardBiography);
  if (delCards) (into.delCards ??= []).push(...delCards);
  if (cardFormation) assign((into.cardFormation ??= {}), cardFormation);
  if (cardResonance) {
    const resonanceSlots = [...(into.cardResonance?.resonanceSlots ?? []), ...(cardResonance.resonanceSlots ?? [])];
    into.cardResonance = { ...into.cardResonance, ...cardResonance, resonanceSlots };
  }
  mixins(rest, into);
};
