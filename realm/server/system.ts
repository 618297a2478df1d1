import type { EStatusCode } from '@/core/constants/statusCode';
import type { RequestOf, ResponseOf, Routes } from '@/core/events/reply';
import type { LoginData } from '@/net/loginData';
import type { Player } from './player';
import type { Realm } from './realm';

/** Who a character is. */
export interface Newcomer {
  uid: string;
  name: string;
  gender: number;
  createTs: number;
  /** Of a test account, for which everything is to be open and affordable. */
  rich: boolean;
}

/** A character's saved record. Open: each system adds its own part, and fills it in `start`. */
export interface PlayerRecord extends Newcomer {
  account: string;
  /** The game server it lives on. */
  sid: number;
  /** When its daily things were last renewed. */
  day: string;
  /** The latest answers to requests that the client may repeat. */
  answers?: { id: string; data: object }[];
}

/** What all players share, such as the sects; saved as well. Open in the same way, filled in `shared`. */
// oxlint-disable-next-line typescript/no-empty-object-type
export interface RealmRecord {}

/**
 * Records that all players share, by name, such as `sects`. Each is an object or a list and is saved as a row of its
 * own. A system adds its records by declaration merging and gives their first values in `records`.
 */
export interface SharedRecords {
  /** The last number that `nextId` returned, by kind. */
  ids: Record<string, number>;
}

/** The answer to a request that is not granted. */
export class Refusal {
  constructor(readonly code: EStatusCode) {}
}
export const refuse = (code: EStatusCode): Refusal => new Refusal(code);

type Handler<R extends string> = (player: Player, request: RequestOf<R>) => ResponseOf<R> | Refusal | void;

/** A system's side of the realm, each part of it optional. */
export interface System {
  /** Its part of a new character's record. Older characters get it when the realm starts. */
  start?(newcomer: Newcomer): Partial<PlayerRecord>;
  /** Its part of what all players share. */
  shared?(realm: Realm): Partial<RealmRecord>;
  /** The first values of the shared records that it owns. */
  records?(realm: Realm): Partial<SharedRecords>;
  /** Its members of the login data set. */
  login?(player: Player): Partial<LoginData>;
  /** Renews what is daily or weekly, and gives the refresh push its members, such as `refreshShop`. */
  newDay?(player: Player, isNewWeek: boolean): object | void;
  /** The requests that bring a character into the game; the answer is the login data set. */
  entrance?: { [R in keyof Routes]?: (realm: Realm, request: RequestOf<R>) => Player | Refusal };
  /** Answers to the game's requests. */
  routes?: { [R in keyof Routes]?: Handler<R> };
  /** Answers to HTTP requests, by path. `origin` is the address that the client came by. */
  http?: Record<string, (realm: Realm, request: Record<string, unknown>, origin: URL) => object>;
}

/** Types a system's file, which exports its parts as the default. */
export const system = (parts: System): System => parts;
