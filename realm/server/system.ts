import type { EStatusCode } from '@/core/constants/statusCode';
import type { RequestOf, ResponseOf, Routes } from '@/core/events/reply';
import type { LoginData } from '@/net/loginData';
import type { Prizes } from '../social/prizes';
import type { CalendarEvent } from './calendar';
import type { Browser } from './http';
import type { Player } from './player';
import type { Realm } from './realm';
import type { StandIn } from './standIns';

/** The facts about a new character that `start` receives. */
export interface Newcomer {
  uid: string;
  /** The id of the character's game server. */
  sid: number;
  name: string;
  gender: number;
  createTs: number;
  /** True for a test account, which has everything unlocked and can afford it. */
  rich: boolean;
  /** Set for a character that the realm plays itself. Keep its fields small. */
  standIn?: StandIn;
}

/** A character's saved record. Each system adds its fields by declaration merging and initialises them in `start`. */
export interface PlayerRecord extends Newcomer {
  account: string;
  /** The day for which `newDay` last ran. */
  day: string;
  /** The day for which `dailyVisit` last ran. */
  visitDay?: string;
}

/** The realm's single values, `realm.shared`. Systems add theirs by declaration merging and initialise them in `shared`. */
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

/** A handler returns this to reject a request with a result code. Whatever it has changed is rolled back. */
export class Refusal {
  constructor(readonly code: EStatusCode) {}
}
export const refuse = (code: EStatusCode): Refusal => new Refusal(code);

/**
 * Sections in which systems list things by key for the one that works with them, such as `battles` for the fights. That
 * system declares its section here by declaration merging, and reads what all have listed in `realm.lists`.
 */
// oxlint-disable-next-line typescript/no-empty-object-type
export interface Lists {}

/**
 * What systems do when something happens in another one, such as `onPoint`. That system declares the hook here by
 * declaration merging and calls what `realm.hooks` returns. Hooks run in the order of the systems' paths.
 */
// oxlint-disable-next-line typescript/no-empty-object-type
export interface Hooks {}
type OwnHooks = { [Name in keyof Hooks]?: Hooks[Name] | readonly Hooks[Name][] };

type Handler<R extends string> = (player: Player, request: RequestOf<R>) => ResponseOf<R> | Refusal | void;

/** A system's server side. Every section is optional. */
export interface System extends Partial<Lists>, OwnHooks {
  /**
   * Returns the system's fields of a new character's record. Existing characters get missing fields when the realm
   * starts.
   */
  start?(newcomer: Newcomer): Partial<PlayerRecord>;
  /** Runs once when a character's record is complete, for fields that derive from other systems. */
  created?(player: Player): void;
  /** Brings a stand-in's record up to the level that `player.standIn` has reached since it was last read. */
  grow?(player: Player): void;
  /** The first values of its fields in `realm.shared`. */
  shared?(realm: Realm): Partial<RealmRecord>;
  /** The first values of the shared records that it owns. */
  records?(realm: Realm): Partial<SharedRecords>;
  /** Reads the rows without which the player can't log in, and throws if one is missing. It changes nothing. */
  check?(player: Player): void;
  /** Returns the system's members of the login data. */
  login?(player: Player): Partial<LoginData>;
  /** Runs when the player's connection ends, but not if the realm stops first. */
  logout?(player: Player): void;
  /** The system's timed events, by names that are unique among all systems. */
  events?: Record<string, CalendarEvent>;
  /** What players earn and claim in a day, a week or another round. */
  prizes?: readonly Prizes[];
  /** Resets what is daily, weekly or monthly, also for absent players. Returns members of the refresh push, such as `refreshShop`. */
  newDay?(player: Player, isNewWeek: boolean, isNewMonth: boolean): object | void;
  /** Runs once on each day on which the player is in the game, including the first, and after `newDay`. */
  dailyVisit?(player: Player): void;
  /** Runs every few seconds while the player is in the game, and before each request. Keep it cheap. */
  visit?(player: Player): void;
  /**
   * Runs in each hour in which the player is in the game, and after each new level, which may have opened the system to
   * him. Let the player's groups live on here; see `life.ts`.
   */
  hourlyVisit?(player: Player): void;
  /** Handlers that log a character in. The reply is the login data set. */
  entrance?: { [R in keyof Routes]?: (realm: Realm, request: RequestOf<R>) => Player | Refusal };
  /** Handlers for a logged-in player's requests, by route. */
  routes?: { [R in keyof Routes]?: Handler<R> };
  /** Handlers for HTTP requests, by path. `origin` is the URL that the client used. Nothing in `request` is validated. */
  http?: Record<string, (realm: Realm, request: Record<string, unknown>, origin: URL, browser: Browser) => object>;
}

/** Types the default export of a `*.system.ts` file. */
export const system = (parts: System): System => parts;
