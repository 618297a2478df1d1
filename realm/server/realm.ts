import { existsSync, readFileSync } from 'node:fs';
import type { Server, Socket } from 'socket.io';
import { loadArchive } from '@/config/archive';
import { ERoute } from '@/core/constants/serverRoutes';
import { EStatusCode } from '@/core/constants/statusCode';
import { clone, mixins } from '@/core/data/objects';
import { addDays, DAY_MS, daysBetween } from '@/core/time/days';
import type { LoginData } from '@/net/loginData';
import { buildContent, type Content } from '../../tools/content';
import type { Prizes } from '../social/prizes';
import { Calendar } from './calendar';
import { Clock, type ClockTarget, LONGEST_MOVE, timeOf } from './clock';
import { Database, isDatabaseError, type Row, type Saves } from './storage/database';
import { dayOf, isSameMonth, isSameWeek } from './days';
import { reportFailure } from './failures';
import { fill } from './storage/fill';
import { gameServers, NEW_SERVER } from './gameServers';
import type { Browser } from './http';
import { hourOf } from './life';
import { reportLostRows } from './lostRows';
import { Outbox } from './outbox';
import { Player } from './player';
import { Session } from './session';
import { type StandInIdentity, standInLevel, standInsOf } from './standIns';
import { StartError } from './startError';
import type { SavedRecord } from './storage/savedRecord';
import { Store } from './storage/store';
import {
  type Hooks,
  type Lists,
  type Newcomer,
  type PlayerRecord,
  type RealmRecord,
  Refusal,
  type SharedRecords,
  type System,
} from './system';

export interface RealmOptions {
  /** The socket server. It outlives the realm, so that a reloaded realm can take it over. */
  io: Server;
  /** The folder of the database, or an open database that outlives the realm. Without it, nothing is kept. */
  saves?: string | Saves;
  systems: System[];
  /** Provides the tables. By default they are built from content/. */
  content?(): Promise<Content>;
  /** Loads the archive's tables into `gxls`. */
  load?(archive: string): void;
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

const PLAYER = 'player-';
const STAND_IN = 'standIn-';
const TICK = 10_000;
/** The number of players whose daily reset runs in one go. One can take 10 ms. */
const DAYS_AT_ONCE = 5;
/** Milliseconds between two such batches, in which the realm answers requests. */
const PAUSE = 20;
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

/** The local game server. It owns the players and the shared records, runs transactions and sends pushes. */
export class Realm {
  /** The characters of real accounts. To look up a uid that may be a stand-in's, use `character`. */
  readonly players = new Map<string, Player>();
  readonly clock: Clock;
  readonly calendar: Calendar;
  readonly prizes: ReadonlySet<Prizes>;
  /** What the systems list by key, such as `lists.battles`. */
  readonly lists: Lists;
  private readonly knownHooks = new Map<keyof Hooks, readonly unknown[]>();

  private readonly standIns = new Map<string, Player>();
  /** The day for which the stand-ins' levels hold. */
  private standInDays = 0;
  private readonly database: Saves;
  private readonly store: Store;
  private readonly values: SavedRecord<RealmRecord>;
  private readonly timer: NodeJS.Timeout;
  private today = '';
  /** Players whose daily reset is still to run. A request from one of them runs it first. */
  private late: Player[] = [];
  private lateTimer: NodeJS.Timeout | undefined;
  /** The pushes of the current transaction; undefined between transactions. */
  private outbox: Outbox | undefined;
  /** The hour and the player's level at which `hourlyVisit` last ran, by uid. */
  private readonly visits = new Map<string, string>();
  isClosed = false;
  private isSavesLossTold = false;
  /** Set while the tables are older than their source files. */
  private keepsTables = false;

  /** Opens a realm. After a code change, pass the running one: it is closed first. */
  static async open(options: RealmOptions, earlier?: Realm): Promise<Realm> {
    const content = await contentOf(options);
    loadTables(options, content);
    // Nothing is awaited below, so no request arrives between the two realms.
    earlier?.close();
    return new Realm(options, content);
  }

  private constructor(
    private readonly options: RealmOptions,
    private content: Content,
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
        while (this.late.length) this.beginDays();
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

  /** The digest of the configuration archive that clients must load. */
  get configDigest(): string {
    return this.content.digest;
  }

  /** Reloads the tables if their source files have changed, unless one of them no longer loads: people are playing. */
  async readConfig(): Promise<void> {
    const content = await contentOf(this.options);
    const earlier = this.content;
    const isBroken = !!content.leftOut?.some((file) => !earlier.leftOut?.includes(file)) && existsSync(earlier.archive);
    if (isBroken && !this.keepsTables)
      console.warn('The realm goes on with its earlier tables until these files load again.');
    this.keepsTables = isBroken;
    if (isBroken || content.digest === earlier.digest) return;
    loadTables(this.options, content);
    this.content = content;
    for (const socket of this.options.io.sockets.sockets.values()) this.checkTables(socket);
    void reportLostRows(this, this.options.systems);
  }

  /** Asks a page that has other tables to log in again. It would show prices and rewards that no longer hold. */
  checkTables(socket: Socket): void {
    const { tables } = socket.handshake.query;
    if (!tables || tables === this.configDigest) return;
    socket.emit('message', { route: ERoute.NOTIFY_SYS, data: { code: EStatusCode.VERSION_UPDATE } });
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

  /** A real player or a stand-in. */
  character(uid: string): Player | undefined {
    return this.players.get(uid) ?? this.standIns.get(uid);
  }

  /** Whether a stand-in's record exists and has grown to its present level, so that reading it costs nothing. */
  isBuilt(uid: string): boolean {
    const lv = this.lastViewOf(uid)?.standIn!.lv ?? 0;
    return lv >= this.standIns.get(uid)!.standIn!.lv;
  }

  /** A stand-in's record as it was when somebody last read it, if anybody has. */
  lastViewOf(uid: string): Readonly<PlayerRecord> | undefined {
    return (this.store.records.get(STAND_IN + uid) as SavedRecord<PlayerRecord> | undefined)?.view;
  }

  /** The stand-ins of a game server, the weakest first. */
  standInsOf(sid: number): Player[] {
    return [...this.standIns.values()].filter((player) => player.sid === sid);
  }

  /** The real players of a game server. */
  playersOf(sid: number): Player[] {
    return [...this.players.values()].filter((player) => player.view.sid === sid && !player.isDeleted);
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
    clearTimeout(this.lateTimer);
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
    for (const uid of this.players.keys()) if (!this.store.records.has(PLAYER + uid)) this.players.delete(uid);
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

  charactersOf(account: string): Player[] {
    return [...this.players.values()].filter((player) => player.view.account === account);
  }

  createCharacter(account: string, sid: number, who: Pick<Newcomer, 'name' | 'gender' | 'rich'>): Player {
    const uid = `${sid}${String(this.nextId(`uid-${sid}`)).padStart(4, '0')}`;
    // A server's calendar starts before its first character exists, so that nobody is paid for phases before their time.
    this.calendar.follow(sid);
    this.calendar.catchUp();
    const record = this.createRecord(PLAYER + uid, { uid, account, sid, ...who, createTs: this.now() });
    return this.complete(this.admit(record));
  }

  private createRecord(name: string, who: Newcomer & Pick<PlayerRecord, 'account'>): SavedRecord<PlayerRecord> {
    const record = { ...who, day: dayOf(this.now()) } as PlayerRecord;
    for (const system of this.options.systems) mixins(clone(system.start?.(record) ?? {}), record);
    return this.store.record(name, record);
  }

  private complete(player: Player): Player {
    for (const system of this.options.systems) system.created?.(player);
    return player;
  }

  /** A stand-in costs nothing until its `data` or `view` is read. */
  private addStandIn(who: StandInIdentity): void {
    const name = STAND_IN + who.uid;
    const build = () => {
      const standIn = { ...who.standIn };
      const origin = { account: '', rich: false, createTs: this.openTs(who.sid) };
      const record = this.createRecord(name, { ...who, standIn, ...origin });
      this.complete(player);
      return record;
    };
    const saved = () => this.store.records.get(name) as SavedRecord<PlayerRecord> | undefined;
    const grow = (record: SavedRecord<PlayerRecord>) => {
      // Noted first, because the systems read the record too.
      record.data.standIn = { ...who.standIn };
      for (const system of this.options.systems) system.grow?.(player);
      return record;
    };
    const player: Player = new Player(this, who, () => {
      const record = saved() ?? this.transact(build);
      return record.view.standIn!.lv < who.standIn.lv ? this.transact(() => grow(record)) : record;
    });
    this.standIns.set(who.uid, player);
  }

  /** Gives the stand-ins the levels of the day. Their records follow when they are next read. */
  ageStandIns(): void {
    const days = daysBetween(this.clock.firstDayTs, this.now());
    if (days === this.standInDays) return;
    this.standInDays = days;
    for (const { sid, standIn } of this.standIns.values()) standIn!.lv = standInLevel(sid, standIn!.index, days);
  }

  /** Called when one of the player's connections has ended. */
  noteLogout(player: Player): void {
    if (this.isClosed || this.isOnline(player.uid)) return;
    this.attempt(`The logout of ${player.uid}`, () => {
      for (const system of this.options.systems) system.logout?.(player);
    });
  }

  loginData(player: Player): LoginData {
    this.renew(player);
    this.noteVisit(player);
    const data = { ts: this.now() } as LoginData;
    // The merge is deep because several systems may contribute to one member, such as `additional`.
    for (const system of this.options.systems) mixins(system.login?.(player) ?? {}, data);
    return data;
  }

  private admit(record: SavedRecord<PlayerRecord>): Player {
    const player = new Player(this, record.view, () => record);
    this.calendar.follow(player.sid);
    this.players.set(player.uid, player);
    return player;
  }

  /** Loads the players, and gives all records the fields that were added to the systems after they were saved. */
  private loadRecords(): void {
    const { systems } = this.options;
    for (const [name, record] of this.store.records)
      if (name.startsWith(PLAYER)) this.admit(record as SavedRecord<PlayerRecord>);
    for (const { sid } of gameServers)
      for (const who of standInsOf(sid)) this.addStandIn({ ...who, standIn: { ...who.standIn } });
    // When the counters are lost, new ones begin far beyond them.
    this.store.record('ids', this.players.size ? { first: LOST_IDS } : {});
    this.store.record('calendar', {});
    for (const system of systems) fill(this.shared, system.shared?.(this));
    for (const system of systems)
      for (const [name, first] of Object.entries((system.records?.(this) ?? {}) as Record<string, object>))
        fill(this.store.record(name, clone(first)).data, Array.isArray(first) ? {} : first);
    if (this.options.isCurrent) return;
    const savedStandIns = [...this.standIns.values()].filter(({ uid }) => this.store.records.has(STAND_IN + uid));
    for (const { data } of [...this.players.values(), ...savedStandIns])
      for (const system of systems) fill(data, system.start?.(data));
  }

  /**
   * Does whatever has become due, before a request and on the timer. It commits on its own, so a refusal of the
   * request doesn't undo it. `visitor` is the player who is about to be served.
   */
  catchUp(visitor?: Player): void {
    this.calendar.catchUp();
    const today = dayOf(this.now());
    if (today !== this.today) {
      this.today = today;
      this.late = [...this.players.values()].filter((player) => this.isLate(player));
      this.beginDays();
    }
    if (!visitor) return;
    if (this.isLate(visitor)) this.beginDay(visitor);
    this.attempt(`The visit of ${visitor.uid}`, () => this.noteVisit(visitor));
    this.catchUpAround(visitor);
  }

  private readonly isLate = ({ view }: Player) => view.day < this.today;

  private beginDay(player: Player): void {
    this.attempt(`The new day of ${player.uid}`, () => this.renew(player));
  }

  private beginDays(): void {
    clearTimeout(this.lateTimer);
    for (const player of this.late.splice(0, DAYS_AT_ONCE)) this.beginDay(player);
    if (this.late.length) this.lateTimer = setTimeout(() => this.beginDays(), PAUSE).unref();
  }

  /** Does what happens by the hour around a player, such as the deeds of a sect's stand-ins. A new level may open a mode. */
  catchUpAround(player: Player): void {
    const visit = `${hourOf(this.now())}.${player.view.userInfo.lv}`;
    if (this.visits.get(player.uid) === visit) return;
    this.visits.set(player.uid, visit);
    this.attempt(`The hour of ${player.uid}`, () => {
      for (const system of this.options.systems) system.hourlyVisit?.(player);
    });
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
    // A new day that could not be saved is tried again.
    if (!this.late.length) this.today = '';
    this.catchUp();
    for (const player of this.players.values())
      if (this.isOnline(player.uid) && !this.isLate(player)) this.catchUp(player);
  }

  /** Runs a transaction whose failure is logged and must not keep the realm from serving requests. */
  private attempt(what: string, action: () => void): void {
    try {
      this.transact(action);
    } catch (error) {
      reportFailure(what, error);
    }
  }

  /** Resets what is daily, weekly or monthly, unless that was done today. */
  private renew(player: Player): void {
    const today = dayOf(this.now());
    const last = player.view.day;
    if (last >= today) return;
    player.data.day = today;
    const [isNewWeek, isNewMonth] = [!isSameWeek(last, today), !isSameMonth(last, today)];
    const renewed = {};
    for (const system of this.options.systems) mixins(system.newDay?.(player, isNewWeek, isNewMonth) ?? {}, renewed);
    player.push(ERoute.NOTIFY_REFRESH, renewed);
  }

  private noteVisit(player: Player): void {
    for (const system of this.options.systems) system.visit?.(player);
    if (player.view.visitDay === player.view.day) return;
    player.data.visitDay = player.view.day;
    for (const system of this.options.systems) system.dailyVisit?.(player);
  }
}

const contentOf = ({ content = buildContent }: RealmOptions): Promise<Content> => content();

/** Loads the tables into `gxls`. */
function loadTables(
  { load = (archive) => loadArchive(readFileSync(archive)) }: RealmOptions,
  { archive }: Content,
): void {
  load(archive);
}
