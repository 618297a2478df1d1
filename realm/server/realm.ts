import { readFileSync } from 'node:fs';
import type { Server } from 'socket.io';
import { loadArchive } from '@/config/archive';
import { ERoute } from '@/core/constants/serverRoutes';
import { mixins } from '@/core/data/objects';
import type { LoginData } from '@/net/loginData';
import { buildContent, type Content } from '../../tools/content';
import { Player } from './player';
import { Session } from './session';
import { type SavedRecord, Store } from './store';
import { type Newcomer, type PlayerRecord, type RealmRecord, Refusal, type SharedRecords, type System } from './system';

export interface RealmOptions {
  /** Outlives the realm, so that another one can take its place. */
  io: Server;
  /** The folder of the saved records. */
  saves: string;
  systems: System[];
  /** The tables that are in force; built from content/ unless given. */
  content?(): Promise<Content>;
  now?(): number;
}

/** The functions of a system that answer requests, by where they stand in it. */
interface Answers {
  entrance(realm: Realm, request: object): Player | Refusal;
  routes(player: Player, request: object): object | void;
  http(realm: Realm, request: object, origin: URL): object;
}

const PLAYER = 'player-';

/** The local game server: who plays, what is saved, and what is sent to whom. */
export class Realm {
  readonly players = new Map<string, Player>();

  private readonly store: Store;
  private readonly values: SavedRecord<RealmRecord>;
  private readonly records = new Map<string, SavedRecord<object>>();
  private readonly daily: NodeJS.Timeout;
  /** Pushes of the request under way; they leave once it has succeeded. */
  private outbox: { uid: string; route: ERoute; data: object }[] = [];
  /** Characters that the request under way has made. */
  private newcomers: Player[] = [];

  /** Opens in the place of an earlier one, if there is any. */
  static async open(options: RealmOptions, earlier?: Realm): Promise<Realm> {
    const digest = await loadTables(options);
    // From here on nothing waits, so the records are as the earlier realm left them.
    earlier?.close();
    return new Realm(options, digest);
  }

  private constructor(
    private readonly options: RealmOptions,
    /** Of the configuration archive that clients are to load. */
    public configDigest: string,
  ) {
    this.store = new Store(options.saves);
    this.values = this.store.load('realm') ?? this.store.create('realm', {} as RealmRecord);
    for (const name of this.store.names()) {
      const record = name.startsWith(PLAYER) && this.store.load<PlayerRecord>(name);
      if (record) this.admit(record);
    }
    this.transact(() => this.fillGaps());
    options.io.on('connection', (socket) => new Session(this, socket));
    this.daily = setInterval(() => this.greetNewDay(), 10_000).unref();
  }

  /** The server's time in milliseconds. */
  now(): number {
    return this.options.now?.() ?? Date.now();
  }

  /** Brings the tables up to date with the files they are made from. */
  async readConfig(): Promise<void> {
    this.configDigest = await loadTables(this.options, this.configDigest);
  }

  /** What all players share; saved like a player's record. */
  get shared(): RealmRecord {
    return this.values.data;
  }

  /** A shared record. Like `player.data`, it may be changed freely during a request. */
  record<Name extends keyof SharedRecords>(name: Name): SharedRecords[Name] {
    return this.records.get(name)!.data as SharedRecords[Name];
  }

  /** A shared record for reading, at no cost. Never change anything through it. */
  view<Name extends keyof SharedRecords>(name: Name): Readonly<SharedRecords[Name]> {
    return this.records.get(name)!.view as SharedRecords[Name];
  }

  /** 1, 2, 3 and so on, counted for each kind. A number is never used twice. */
  nextId(kind = 'any'): number {
    const ids = this.record('ids');
    return (ids[kind] = (ids[kind] ?? 0) + 1);
  }

  /** The characters of a game server. */
  playersOf(sid: number): Player[] {
    return [...this.players.values()].filter((player) => player.view.sid === sid);
  }

  /** Sends one push to several players, such as a server, a sect or a team. Only those who are online get it. */
  pushTo(players: Iterable<Player>, route: ERoute, data: object): void {
    for (const player of players) player.push(route, data);
  }

  /** To the clients it looks like a network failure, so they reconnect by themselves. */
  close(): void {
    const { io } = this.options;
    clearInterval(this.daily);
    io.removeAllListeners('connection');
    for (const socket of io.sockets.sockets.values()) socket.conn.close();
  }

  /** Does a thing as a whole: when it is refused or fails, no record changes and no push leaves. */
  transact<T>(action: () => T): T {
    try {
      const result = action();
      if (result instanceof Refusal) {
        this.rollback();
        return result;
      }
      this.store.commit();
      for (const { uid, ...push } of this.outbox) this.options.io.to(uid).emit('message', push);
      return result;
    } catch (error) {
      this.rollback();
      throw error;
    } finally {
      this.outbox = [];
      this.newcomers = [];
    }
  }

  private rollback(): void {
    this.store.rollback();
    for (const { uid } of this.newcomers) this.players.delete(uid);
  }

  /** What answers a route or an HTTP path, if a system does. */
  find<K extends keyof Answers>(kind: K, name: string): Answers[K] | undefined {
    const owner = this.options.systems.find((system) => Object.hasOwn(system[kind] ?? {}, name));
    return (owner?.[kind] as Record<string, Answers[K]> | undefined)?.[name];
  }

  /** Whether the request under way has changed anything so far. */
  hasChanges(): boolean {
    return this.store.hasChanges();
  }

  post(uid: string, route: ERoute, data: object): void {
    this.outbox.push({ uid, route, data });
  }

  isOnline(uid: string): boolean {
    return this.options.io.sockets.adapter.rooms.has(uid);
  }

  charactersOf(account: string): Player[] {
    return [...this.players.values()].filter((player) => player.data.account === account);
  }

  createCharacter(account: string, sid: number, who: Pick<Newcomer, 'name' | 'gender' | 'rich'>): Player {
    const uidOf = (number: number) => `${sid}${String(number).padStart(4, '0')}`;
    let number = 1;
    while (this.players.has(uidOf(number))) number++;
    const uid = uidOf(number);
    const record = { uid, account, sid, ...who, createTs: this.now(), day: dayOf(this.now()) } as PlayerRecord;
    Object.assign(record, ...this.options.systems.map((system) => system.start?.(record)));
    const player = this.admit(this.store.create(PLAYER + uid, record));
    this.newcomers.push(player);
    return player;
  }

  loginData(player: Player): LoginData {
    this.renew(player);
    const data = { ts: this.now() } as LoginData;
    // Merged in depth, since several systems may have their part of one member, such as `additional`.
    for (const system of this.options.systems) mixins(system.login?.(player) ?? {}, data);
    return data;
  }

  private admit(record: SavedRecord<PlayerRecord>): Player {
    const player = new Player(this, record);
    this.players.set(player.uid, player);
    return player;
  }

  /** Gives records from before a system existed that system's part. */
  private openRecords(first: Partial<SharedRecords> = {}): void {
    for (const [name, value] of Object.entries(first)) {
      const record = this.store.load<object>(name) ?? this.store.create(name, value);
      this.records.set(name, record);
    }
  }

  private fillGaps(): void {
    this.openRecords({ ids: {} });
    for (const system of this.options.systems) fill(this.shared, system.shared?.(this));
    for (const system of this.options.systems) this.openRecords(system.records?.(this));
    for (const system of this.options.systems) {
      for (const { data } of this.players.values()) fill(data, system.start?.(data));
    }
  }

  private greetNewDay(): void {
    for (const player of this.players.values()) {
      if (!this.isOnline(player.uid)) continue;
      try {
        this.transact(() => {
          const renewed = this.renew(player);
          if (renewed) player.push(ERoute.NOTIFY_REFRESH, renewed);
        });
      } catch (error) {
        console.error(`The new day of ${player.uid} failed:`, error);
      }
    }
  }

  /** Renews what is daily or weekly, if the player hasn't been here today. */
  private renew(player: Player): object | undefined {
    const today = dayOf(this.now());
    const last = player.data.day;
    if (last === today) return undefined;
    player.data.day = today;
    const isNewWeek = mondayOf(last) !== mondayOf(today);
    return Object.assign({}, ...this.options.systems.map((system) => system.newDay?.(player, isNewWeek)));
  }
}

/** Fills `gxls`, unless it holds that version already; gives the archive's digest. */
async function loadTables({ content = buildContent }: RealmOptions, known?: string): Promise<string> {
  const { digest, archive } = await content();
  if (digest !== known) loadArchive(readFileSync(archive));
  return digest;
}

function fill(record: object, parts: object = {}): void {
  Object.assign(record, { ...parts, ...record });
}

/** A local day, such as "2026-12-26". */
function dayOf(ts: number): string {
  const date = new Date(ts);
  return [date.getFullYear(), date.getMonth() + 1, date.getDate()]
    .map((part) => String(part).padStart(2, '0'))
    .join('-');
}

function mondayOf(day: string): number {
  const date = new Date(`${day}T00:00`);
  return date.setDate(date.getDate() - ((date.getDay() + 6) % 7));
}
