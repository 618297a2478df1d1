import type { RequestOf, ResponseOf, Success } from '@/core/events/reply';
import type { BagItem } from '@/items/bag/bagData';
import { SMCARD_PROTO } from './cardProto';

type CardRoutes = typeof SMCARD_PROTO;
export type CardRouteKey = keyof CardRoutes;
type EventOf<Key extends CardRouteKey> = CardRoutes[Key] extends `main.cardHandler.${infer Method}`
  ? `main-cardHandler-${Method}`
  : never;

const routeEvents = Object.fromEntries(
  Object.entries(SMCARD_PROTO).map(([key, route]) => [key, route.replaceAll('.', '-')]),
) as { readonly [Key in CardRouteKey]: EventOf<Key> };

/** One event for each route's successful reply, under the route's key, and the events of the store and the screens. */
export const SMCardEvent = {
  ...routeEvents,
  COMM_UPDATECARD: 'card-updated',
  COMM_NEWCARD: 'card-added',
  COMM_CARD_DIRTY: 'card-dirty',
  COMM_DELCARD: 'card-deleted',
  RESONANCE_SLOTS: 'card-resonance-slots',
  FIRST_SAINT_SEEN: 'card-first-saint-seen',
  REFRESH_DFRECRUIT_EXTRACT: 'card-pools-changed',
  DETAIL_TO_ATTR: 'card-detail-moved',
  REFRESH_CARD_ZHUANJI: 'card-biography-moved',
  SPEND_TO_PLANE: 'card-spend-picked',
  NEIDAN_COMPOSE_SELECT: 'card-neiDan-picked',
  XIRANG_TUNSHI_SELECT: 'card-xiRang-picked',
} as const;

/** Raised when one of the player's cards is added, changed or removed. */
export const OWN_CARD_EVENTS = [
  SMCardEvent.COMM_NEWCARD,
  SMCardEvent.COMM_UPDATECARD,
  SMCardEvent.COMM_DELCARD,
] as const;

/** The routes whose event carries the reply's data instead of the whole reply. */
export const DATA_EVENTS = [
  'DFRECRUIT_MIX',
  'DFRECRUIT_STRONGEQUIPMENT',
  'DFRECRUIT_REFINEEQUIPMENT',
  'DFRECRUIT_CHANGECARD',
  'CARD_RESETCARD',
  'NEIDAN_COMPOUND',
  'NEIDAN_LOCK',
  'NEIDAN_UNLOCK',
] as const satisfies CardRouteKey[];

export interface RecruitResult {
  /** Unique ids of the drawn cards. */
  newCards: string[];
  /** Card ids that the player owns for the first time. */
  firstCards: number[];
  reward: { id: number; num: number }[];
  /** The pool, the number of draws and the pool's tab. */
  id: number;
  num: number;
  curIdx?: number;
}

/** A card picker's answer. */
export interface SpendPick {
  /** The screen that opened the picker; every other listener ignores the answer. */
  opener: object;
  index: number;
  list: string[];
  exp?: unknown;
}

interface OtherPayloads {
  DFRECRUIT_EXTRACT: RecruitResult;
  DFRECRUIT_EXTENDCARDNUM: unknown;
  CARD_LOCKCARD: unknown;
  ZSD_TOGGLE_EXTRACT_SWITCH: unknown;
  CARD_UNLOCKCARD: RequestOf<CardRoutes['CARD_UNLOCKCARD']>;
}

type RouteEvents = {
  [Key in CardRouteKey as EventOf<Key>]: Key extends keyof OtherPayloads
    ? OtherPayloads[Key]
    : Key extends (typeof DATA_EVENTS)[number]
      ? ResponseOf<CardRoutes[Key]>
      : Success<CardRoutes[Key]>;
};

declare module '@/core/events/gameEvents' {
  interface GameEvents extends RouteEvents {
    [SMCardEvent.COMM_UPDATECARD]: string[];
    [SMCardEvent.COMM_NEWCARD]: string[];
    [SMCardEvent.COMM_CARD_DIRTY]: { updateuuids: string[]; newuuids: string[]; firstCards: number[] };
    [SMCardEvent.COMM_DELCARD]: string[];
    /** A resonance slot has changed, perhaps on another device of the player. */
    [SMCardEvent.RESONANCE_SLOTS]: unknown;
    /** The player has opened the camps of a first saint, whose dots then go out. */
    [SMCardEvent.FIRST_SAINT_SEEN]: string;
    [SMCardEvent.REFRESH_DFRECRUIT_EXTRACT]: unknown;
    /** The unique id of the card that the details now show. */
    [SMCardEvent.DETAIL_TO_ATTR]: string;
    /** The card id that the biography now shows. */
    [SMCardEvent.REFRESH_CARD_ZHUANJI]: number;
    [SMCardEvent.SPEND_TO_PLANE]: SpendPick;
    [SMCardEvent.NEIDAN_COMPOSE_SELECT]: BagItem[];
    [SMCardEvent.XIRANG_TUNSHI_SELECT]: BagItem;
  }
}
