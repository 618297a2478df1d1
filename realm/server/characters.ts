import { clone, mixins } from '@/core/data/objects';
import { daysBetween } from '@/core/time/days';
import { dayOf } from './days';
import { gameServers } from './gameServers';
import { Player } from './player';
import type { Realm } from './realm';
import { type StandInIdentity, standInLevel, standInsOf } from './standIns';
import { fill } from './storage/fill';
import type { SavedRecord } from './storage/savedRecord';
import type { Store } from './storage/store';
import type { Newcomer, PlayerRecord, System } from './system';

const PLAYER = 'player-';
const STAND_IN = 'standIn-';

/** The players and the stand-ins. Their records hold what each system's `start` returns. */
export class Characters {
  readonly players = new Map<string, Player>();
  readonly standIns = new Map<string, Player>();
  /** The day for which the stand-ins' levels hold. */
  private standInDays = 0;

  constructor(
    private readonly realm: Realm,
    private readonly store: Store,
    private readonly systems: readonly System[],
  ) {}

  /** Brings back the players, and adds the stand-ins. */
  load(): void {
    for (const [name, record] of this.store.records)
      if (name.startsWith(PLAYER)) this.admit(record as SavedRecord<PlayerRecord>);
    for (const { sid } of gameServers)
      for (const who of standInsOf(sid)) this.addStandIn({ ...who, standIn: { ...who.standIn } });
  }

  /** Gives the saved characters the fields that were added to the systems later. */
  complete(): void {
    const savedStandIns = [...this.standIns.values()].filter(({ uid }) => this.standInRecord(uid));
    for (const { data } of [...this.players.values(), ...savedStandIns])
      for (const system of this.systems) fill(data, system.start?.(data));
  }

  create(account: string, sid: number, who: Pick<Newcomer, 'name' | 'gender' | 'rich'>): Player {
    const { realm } = this;
    const uid = `${sid}${String(realm.nextId(`uid-${sid}`)).padStart(4, '0')}`;
    // A server's calendar starts before its first character exists, so that nobody is paid for phases before their time.
    realm.calendar.follow(sid);
    realm.calendar.catchUp();
    const player = this.admit(this.createRecord(PLAYER + uid, { uid, account, sid, ...who, createTs: realm.now() }));
    this.noteCreated(player);
    return player;
  }

  /** Called after a rollback, which may have removed a new player's record. */
  dropUnsaved(): void {
    for (const uid of this.players.keys()) if (!this.store.records.has(PLAYER + uid)) this.players.delete(uid);
  }

  /** Whether a stand-in's record exists and has grown to its present level, so that reading it costs nothing. */
  isBuilt(uid: string): boolean {
    const lv = this.lastViewOf(uid)?.standIn!.lv ?? 0;
    return lv >= this.standIns.get(uid)!.standIn!.lv;
  }

  /** A stand-in's record as it was when somebody last read it, if anybody has. */
  lastViewOf(uid: string): Readonly<PlayerRecord> | undefined {
    return this.standInRecord(uid)?.view;
  }

  /** Gives the stand-ins the levels of the day. Their records follow when they are next read. */
  ageStandIns(): void {
    const days = daysBetween(this.realm.clock.firstDayTs, this.realm.now());
    if (days === this.standInDays) return;
    this.standInDays = days;
    for (const { sid, standIn } of this.standIns.values()) standIn!.lv = standInLevel(sid, standIn!.index, days);
  }

  private standInRecord(uid: string): SavedRecord<PlayerRecord> | undefined {
    return this.store.records.get(STAND_IN + uid) as SavedRecord<PlayerRecord> | undefined;
  }

  private admit(record: SavedRecord<PlayerRecord>): Player {
    const player = new Player(this.realm, record.view, () => record);
    this.realm.calendar.follow(player.sid);
    this.players.set(player.uid, player);
    return player;
  }

  /** A stand-in costs nothing until its `data` or `view` is read. */
  private addStandIn(who: StandInIdentity): void {
    const { realm } = this;
    const build = () => {
      const standIn = { ...who.standIn };
      const origin = { account: '', rich: false, createTs: realm.openTs(who.sid) };
      const record = this.createRecord(STAND_IN + who.uid, { ...who, standIn, ...origin });
      this.noteCreated(player);
      return record;
    };
    const grow = (record: SavedRecord<PlayerRecord>) => {
      // Noted first, because the systems read the record too.
      record.data.standIn = { ...who.standIn };
      for (const system of this.systems) system.grow?.(player);
      return record;
    };
    const player: Player = new Player(realm, who, () => {
      const record = this.standInRecord(who.uid) ?? realm.transact(build);
      return record.view.standIn!.lv < who.standIn.lv ? realm.transact(() => grow(record)) : record;
    });
    this.standIns.set(who.uid, player);
  }

  private createRecord(name: string, who: Newcomer & Pick<PlayerRecord, 'account'>): SavedRecord<PlayerRecord> {
    const record = { ...who, day: dayOf(this.realm.now()) } as PlayerRecord;
    for (const system of this.systems) mixins(clone(system.start?.(record) ?? {}), record);
    return this.store.record(name, record);
  }

  private noteCreated(player: Player): void {
    for (const system of this.systems) system.created?.(player);
  }
}
