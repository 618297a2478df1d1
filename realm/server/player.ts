import { type ENotifyStructure, ERoute } from '@/core/constants/serverRoutes';
import type { Realm } from './realm';
import type { SavedRecord } from './store';
import type { PlayerRecord } from './system';

/** A character: its saved record, and the way to its client. */
export class Player {
  readonly uid: string;

  constructor(
    readonly realm: Realm,
    private readonly record: SavedRecord<PlayerRecord>,
  ) {
    this.uid = record.view.uid;
  }

  /** May be changed freely: it is saved before the answer leaves, and stays as it was when the request is refused. */
  get data(): PlayerRecord {
    return this.record.data;
  }

  /** The record for reading, at no cost. Use it to look at other players. Never change anything through it. */
  get view(): Readonly<PlayerRecord> {
    return this.record.view;
  }

  /** Tells the client what has changed, member by member as its managers take it; arrives before the answer. */
  notify(changed: Partial<Record<ENotifyStructure, unknown>>): void {
    this.push(ERoute.NOTIFY_STRUCTURE, changed);
  }

  /** Reaches the client only while it is online. */
  push(route: ERoute, data: object): void {
    this.realm.post(this.uid, route, data);
  }
}
