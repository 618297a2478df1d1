import { ERoute } from '@/core/constants/serverRoutes';
import type { Notice } from '@/net/loginData';
import type { Realm } from './realm';
import { withNamesIn } from './standInNames';
import type { StandIn } from './standIns';
import type { SavedRecord } from './storage/savedRecord';
import type { PlayerRecord } from './system';

/** A character, online or not, with its saved record. */
export class Player {
  readonly uid: string;
  readonly sid: number;
  /** Set for a character that the realm plays itself. */
  readonly standIn: StandIn | undefined;
  /** The language of the player's client, as of the last login. It isn't saved. */
  language: string | undefined;

  constructor(
    readonly realm: Realm,
    { uid, sid, standIn }: Pick<PlayerRecord, 'uid' | 'sid' | 'standIn'>,
    /** A function, because a stand-in's record is built on first use. */
    private readonly record: () => SavedRecord<PlayerRecord>,
  ) {
    this.uid = uid;
    this.sid = sid;
    this.standIn = standIn;
  }

  /** Whether its account was deleted. The record stays, since logs refer to it, but nobody meets the character any more. */
  get isDeleted(): boolean {
    return !this.standIn && !this.view.account;
  }

  /** The record for changing. It is saved before the reply is sent, or rolled back if the request is refused. */
  get data(): PlayerRecord {
    return this.record().data;
  }

  /** The record for reading, at no cost. Use it to look at other players. Never change anything through it. */
  get view(): Readonly<PlayerRecord> {
    return this.record().view;
  }

  /** Sends changed state to the client's managers. It arrives before the reply. */
  notify(changed: Notice): void {
    this.push(ERoute.NOTIFY_STRUCTURE, changed);
  }

  /** Sends a push on any route. It is dropped if the player is offline. */
  push(route: ERoute, data: object): void {
    this.realm.post(this.uid, route, withNamesIn(this.language, data));
  }
}
