import type { Server } from 'socket.io';
import type { ERoute } from '@/core/constants/serverRoutes';
import { clone } from '@/core/data/objects';
import { addDays, DAY_MS, daysBetween } from '@/core/time/days';
import type { Prizes } from '../social/prizes';
import { Calendar } from './calendar';
import { Characters } from './characters';
import { Clock, type ClockTarget, LONGEST_MOVE, timeOf } from './clock';
import { reportFailure } from './failures';
import { gameServers, NEW_SERVER } from './gameServers';
import type { Browser } from './http';
import { reportLostRows } from './lostRows';
import { Outbox } from './outbox';
import type { Player } from './player';
import { Session } from './session';
import { StartError } from './startError';
import { Database, isDatabaseError, type Row, type Saves } from './storage/database';
import { fill } from './storage/fill';
import type { SavedRecord } from './storage/savedRecord';
import { Store } from './storage/store';
import { type Hooks, type Lists, type RealmRecord, Refusal, type SharedRecords, type System } from './system';
import { type TableOptions, Tables } from './tables';
import { Visits } from './visits';

export interface RealmOptions extends TableOptions {
  /** The socket server. It outlives the realm, so that a reloaded realm can take it over. */
  io: Server;
  /** The folder of the database, or an open database that outlives the realm. Without it, nothing is kept. */
  saves?: string | Saves;
  systems: System[];
  /** Set if these same systems have written all saved records, which then lack no fields. */
  isCurrent?: boolean;
  /** Takes the place of the real time. */
  now?(): number;
  /** Moves the clock forward at opening; its day is that of the newest server. */
  startAt?: ClockTarget;
}

/** The signatures of a system's handlers, by the section that lists them. */
interface Answers {
  entrance(realm: Realm, request: object): Player | Refusal;
  routes(player: Player, request: object): object | void;
  http(realm: Realm, request: object, origin: URL, browser: Browser): object;
}

const TICK = 10_000;
/** If the saved counters are lost, new ids start here, which is above all that are in use. */
const LOST_IDS = 1_000_000;

/** The entries of all systems, by section. Those of a later system replace earlier ones. */
function listsOf(systems: readonly System[]): Lists {
  const lists: Record<string, Record<string, unknown> | readonly unknown[]> = {};
  for (const [section, entries] of systems.flatMap((system) => Object.entries(system))) {
    if (Array.isArray(entries)) lists[section] = [...((lists[section] ?? []) as unknown[]), ...entries];
    else if (typeof entries === 'object') Object.assign((lists[section] ??= {}), entries);
  }
  return lists as object as Lists;
}

/** The local game server. It keeps the records, runs transactions and sends pushes. */
export class Realm {
  readonly characters: Characters;
  readonly visits: Visits;
  readonly clock: Clock;
  readonly calendar: Calendar;
  readonly prizes: ReadonlySet<Prizes>;
  /** What the systems list by key, such as `lists.battles`. */
  readonly lists: Lists;
  private readonly knownHooks = new Map<keyof Hooks, readonly unknown[]>();

  private readonly database: Saves;
  private readonly store: Store;
  private readonly values: SavedRecord<RealmRecord>;
  private readonly timer: NodeJS.Timeout;
  /** The pushes of the current transaction; undefined between transactions. */
  private outbox: Outbox | undefined;
  isClosed = false;
  private isSavesLossTold = false;

  /** Opens a realm. After a code change, pass the running one: it is closed first. */
  static async open(options: RealmOptions, earlier?: Realm): Promise<Realm> {
    const tables = await Tables.open(options);
    // Nothing is awaited below, so no request arrives between the two realms.
    earlier?.close();
    return new Realm(options, tables);
  }

  private constructor(
    private readonly options: RealmOptions,
    readonly tables: Tables,
  ) {
    const { saves = Database.inMemory() } = options;
    this.prizes = new Set(options.systems.flatMap(({ prizes = [] }) => prizes));
    this.lists = listsOf(options.systems);
    this.database = typeof saves === 'string' ? Database.open(saves) : saves;
    try {
      this.store = new Store(this.database, options.isCurrent);
      this.values = this.store.record('realm', {} as RealmRecord);
      this.clock = new Clock(this.store, options.now ?? (() => Date.now()), () => this.tick());
      this.calendar = new Calendar(this, options.systems);
      this.characters = new Characters(this, this.store, options.systems);
      this.visits = new Visits(this, options.systems);
      // Nobody is connected yet. After some weeks off, thousands of events are due.
      this.store.together(() => {
        this.clock.resume(this.calendar.reachedTs());
        this.transact(() => {
          this.loadRecords();
          // In the same time zone, a running phase keeps its times, even if a new version has moved it.
          if (this.clock.isElsewhere) this.calendar.resume();
        });
        // In another time zone, a phase that has begun may lie some hours ahead.
        this.clock.resume(this.calendar.reachedTs());
        this.keepPace();
        if (options.startAt) this.startAt(options.startAt);
        this.catchUp();
        this.visits.renewAll();
      });
    } catch (error) {
      this.closeDatabase();
      // The disk has had room for opening the database, but not for what the realm has made up for.
      throw isDatabaseError(error) ? new StartError(`Nothing can be saved: ${(error as Error).message}.`) : error;
    }
    options.io.on('connection', (socket) => new Session(this, socket));
    this.timer = setInterval(() => this.tick(), TICK).unref();
    if (!options.isCurrent) void reportLostRows(this, options.systems);
  }

  /**
   * The server's time in milliseconds. It stands still during a transaction. A hook of the calendar and an hour of a
   * group's life have their own time, even if the realm runs them later.
   */
  now(): number {
    return this.clock.now();
  }

  /** Moves the clock forward to `ts` for good. Whatever has become due happens right after the transaction. */
  moveClock(ts: number): void {
    this.transact(() => this.clock.moveTo(ts));
  }

  /** Notes how far the game's time is from the device's, so that it goes on from there after a restart. */
  private keepPace(): void {
    const lead = this.clock.newLead;
    if (lead === undefined) return;
    // A device without a battery for its clock starts in 1970, and is set right a moment later.
    if (!this.players.size) return this.attempt('Saving the clock', () => this.clock.begin());
    const goesOn = `so the game goes on from ${new Date(this.now()).toLocaleString()}`;
    if (lead > 0) console.warn(`The device's clock shows an earlier time than before, ${goesOn}.`);
    if (lead < 0)
      console.warn(
        `By the device's clock, the last game was half a year ago or more, ${goesOn}. ` +
          'If the clock is right, the game catches up when it is started on another day.',
      );
    this.attempt('Saving the clock', () => this.clock.saveLead());
  }

  private startAt(target: ClockTarget): void {
    this.clock.hold(() => {
      const ts = timeOf(target, this.now(), this.openTs(NEW_SERVER));
      if (Number.isNaN(ts))
        throw new StartError('--day takes a number, and --at a time such as 20:00 or 2030-01-31T20:00');
      if (ts - this.now() > LONGEST_MOVE)
        throw new StartError(`The clock moves ${LONGEST_MOVE / DAY_MS} days at most; that would be more.`);
      if (ts >= this.now()) this.moveClock(ts);
      else console.warn(`The clock only moves forward, so it stays at ${new Date(this.now()).toLocaleString()}.`);
    });
  }

  /** When a game server opened, which is always at midnight. */
  openTs(sid: number): number {
    return addDays(this.clock.firstDayTs, -(gameServers.find((server) => server.sid === sid)?.daysOpen ?? 0));
  }

  /** How many days a game server has been open; the day of its opening is the first. */
  openDay(sid: number): number {
    return daysBetween(this.openTs(sid), this.now()) + 1;
  }

  /** Reloads the tables if their source files have changed. Pages that still have the earlier ones log in again. */
  async refreshTables(): Promise<void> {
    if (!(await this.tables.refresh())) return;
    for (const socket of this.options.io.sockets.sockets.values()) this.tables.check(socket);
    void reportLostRows(this, this.options.systems);
  }

  /** The realm's few single values, such as its opening time. Anything that grows belongs in a named `record`. */
  get shared(): RealmRecord {
    return this.values.data;
  }

  /**
   * A shared record. Like `player.data`, it may be changed freely during a request. `first` creates a record that no
   * system declares in `records`, because there is one for each player, for instance.
   */
  record<Name extends keyof SharedRecords>(name: Name, first?: SharedRecords[Name]): SharedRecords[Name] {
    const record = first ? this.store.record(name, first) : this.store.records.get(name)!;
    return record.data as SharedRecords[Name];
  }

  /** A shared record for reading, at no cost. Never change anything through it. */
  view<Name extends keyof SharedRecords>(name: Name, absent?: SharedRecords[Name]): Readonly<SharedRecords[Name]> {
    return (this.store.records.get(name)?.view ?? absent) as SharedRecords[Name];
  }

  /** 1, 2, 3 and so on, counted for each kind. A number is never used twice. */
  nextId(kind = 'any'): number {
    const ids = this.record('ids');
    return (ids[kind] = (ids[kind] ?? ids.first ?? 0) + 1);
  }

  /** The characters of real accounts. To look up a uid that may be a stand-in's, use `character`. */
  get players(): ReadonlyMap<string, Player> {
    return this.characters.players;
  }

  /** A real player or a stand-in. */
  character(uid: string): Player | undefined {
    return this.players.get(uid) ?? this.characters.standIns.get(uid);
  }

  /** The real players of a game server. */
  playersOf(sid: number): Player[] {
    return [...this.players.values()].filter((player) => player.view.sid === sid && !player.isDeleted);
  }

  /** The stand-ins of a game server, the weakest first. */
  standInsOf(sid: number): Player[] {
    return [...this.characters.standIns.values()].filter((player) => player.sid === sid);
  }

  charactersOf(account: string): Player[] {
    return [...this.players.values()].filter((player) => player.view.account === account);
  }

  /** Sends one push to several players, such as a server, a sect or a team. Only those who are online get it. */
  pushTo(players: Iterable<Player>, route: ERoute, data: object): void {
    for (const player of players) player.push(route, data);
  }

  /** Clients see a network failure, so they reconnect by themselves. */
  close(): void {
    const { io } = this.options;
    this.isClosed = true;
    clearInterval(this.timer);
    this.visits.stop();
    io.removeAllListeners('connection');
    for (const socket of io.sockets.sockets.values()) socket.conn.close();
    this.closeDatabase();
  }

  private closeDatabase(): void {
    if (this.database !== this.options.saves) this.database.close();
  }

  /**
   * Runs the action as one transaction: its changes are saved together, and then its pushes are sent. If it returns a
   * refusal or throws, no record changes and nothing is sent. A call inside a transaction is part of that one.
   */
  transact<T>(action: () => T): T {
    return this.outbox ? action() : this.clock.hold(() => this.runTransaction(action));
  }

  private runTransaction<T>(action: () => T): T {
    const outbox = (this.outbox = new Outbox());
    try {
      const result = action();
      if (result instanceof Refusal) {
        this.rollback();
        return result;
      }
      this.store.commit();
      for (const [uid, pushes] of outbox.pushes)
        if (this.isOnline(uid)) for (const push of pushes) this.options.io.to(uid).emit('message', push);
      return result;
    } catch (error) {
      this.rollback();
      throw error;
    } finally {
      this.outbox = undefined;
    }
  }

  private rollback(): void {
    this.store.rollback();
    this.characters.dropUnsaved();
  }

  /** What the systems do when something happens, such as `onPoint`. */
  hooks<Name extends keyof Hooks>(name: Name): readonly Hooks[Name][] {
    let known = this.knownHooks.get(name);
    if (!known) this.knownHooks.set(name, (known = this.options.systems.flatMap((each): unknown => each[name] ?? [])));
    return known as readonly Hooks[Name][];
  }

  /** The handler of a route or an HTTP path, if a system has one. */
  find<K extends keyof Answers>(kind: K, name: string): Answers[K] | undefined {
    const handlers = (this.lists as object as Partial<Record<K, Record<string, Answers[K]>>>)[kind] ?? {};
    return Object.hasOwn(handlers, name) ? handlers[name] : undefined;
  }

  /** Whether the current transaction may have changed a record. */
  get mayHaveChanged(): boolean {
    return this.store.mayHaveChanged;
  }

  /** The rows that the current transaction has changed so far. */
  changes(): Row[] {
    return this.store.changes();
  }

  /** Queues a push, which is sent when the transaction commits. */
  post(uid: string, route: ERoute, data: object): void {
    this.transact(() => this.outbox!.add(uid, route, data));
  }

  isOnline(uid: string): boolean {
    return this.options.io.sockets.adapter.rooms.has(uid);
  }

  /** Loads the players, and gives all records the fields that were added to the systems after they were saved. */
  private loadRecords(): void {
    const { systems } = this.options;
    this.characters.load();
    // When the counters are lost, new ones begin far beyond them.
    this.store.record('ids', this.players.size ? { first: LOST_IDS } : {});
    this.store.record('calendar', {});
    for (const system of systems) fill(this.shared, system.shared?.(this));
    for (const system of systems)
      for (const [name, first] of Object.entries((system.records?.(this) ?? {}) as Record<string, object>))
        fill(this.store.record(name, clone(first)).data, Array.isArray(first) ? {} : first);
    if (!this.options.isCurrent) this.characters.complete();
  }

  /**
   * Does whatever has become due, before a request and on the timer. It commits on its own, so a refusal of the
   * request doesn't undo it. `visitor` is the player who is about to be served.
   */
  catchUp(visitor?: Player): void {
    this.calendar.catchUp();
    this.visits.beginDay();
    if (visitor) this.visits.visit(visitor);
  }

  /** The timer's callback. Tests call it after moving the clock. */
  tick(): void {
    const { isLost } = this.database;
    if (isLost && !this.isSavesLossTold)
      console.error(
        'The saves were deleted or replaced while the realm runs. It refuses all changes until it starts again.',
      );
    this.isSavesLossTold = isLost;
    if (isLost) return;
    this.keepPace();
    this.visits.retry();
    this.catchUp();
    for (const player of this.players.values())
      if (this.isOnline(player.uid) && !this.visits.isLate(player)) this.catchUp(player);
  }

  /** Runs a transaction whose failure is logged and must not keep the realm from serving requests. */
  attempt(what: string, action: () => void): void {
    try {
      this.transact(action);
    } catch (error) {
      reportFailure(what, error);
    }
  }
}
