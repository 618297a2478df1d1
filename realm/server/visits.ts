import { ERoute } from '@/core/constants/serverRoutes';
import { mixins } from '@/core/data/objects';
import type { LoginData } from '@/net/loginData';
import { dayOf, isSameMonth, isSameWeek } from './days';
import { hourOf } from './life';
import type { Player } from './player';
import type { Realm } from './realm';
import type { System } from './system';

/** The number of players whose daily reset runs in one go. One can take 10 ms. */
const DAYS_AT_ONCE = 5;
/** Milliseconds between two such batches, in which the realm answers requests. */
const PAUSE = 20;

/** Begins the players' days, and calls the systems when a player logs in, is in the game and leaves. */
export class Visits {
  private today = '';
  /** Players whose daily reset is still to run. A request from one of them runs it first. */
  private late: Player[] = [];
  private timer: NodeJS.Timeout | undefined;
  /** The hour and the player's level at which `hourlyVisit` last ran, by uid. */
  private readonly hours = new Map<string, string>();

  constructor(
    private readonly realm: Realm,
    private readonly systems: readonly System[],
  ) {}

  /** If the date has changed, begins the new day for all players, a few at a time. */
  beginDay(): void {
    const today = dayOf(this.realm.now());
    if (today === this.today) return;
    this.today = today;
    this.late = [...this.realm.players.values()].filter((player) => this.isLate(player));
    this.renewSome();
  }

  /** Begins the day at once for all players who still wait for it. */
  renewAll(): void {
    while (this.late.length) this.renewSome();
  }

  /** Lets the next `beginDay` try again where a new day could not be saved. */
  retry(): void {
    if (!this.late.length) this.today = '';
  }

  /** Ends the timer of the players who still wait for their day. */
  stop(): void {
    clearTimeout(this.timer);
  }

  isLate({ view }: Player): boolean {
    return view.day < this.today;
  }

  /** Must be called in a transaction. */
  loginData(player: Player): LoginData {
    this.renew(player);
    this.noteVisit(player);
    const data = { ts: this.realm.now() } as LoginData;
    // The merge is deep because several systems may contribute to one member, such as `additional`.
    for (const system of this.systems) mixins(system.login?.(player) ?? {}, data);
    return data;
  }

  /** Called before each request of a player, and every few seconds while he is in the game. */
  visit(player: Player): void {
    if (this.isLate(player)) this.tryToRenew(player);
    this.realm.attempt(`The visit of ${player.uid}`, () => this.noteVisit(player));
    this.actAround(player);
  }

  /** Does what happens by the hour around a player, such as the deeds of a sect's stand-ins. A new level may open a mode. */
  actAround(player: Player): void {
    const hour = `${hourOf(this.realm.now())}.${player.view.userInfo.lv}`;
    if (this.hours.get(player.uid) === hour) return;
    this.hours.set(player.uid, hour);
    this.realm.attempt(`The hour of ${player.uid}`, () => {
      for (const system of this.systems) system.hourlyVisit?.(player);
    });
  }

  /** Called when one of the player's connections has ended. */
  noteLogout(player: Player): void {
    if (this.realm.isClosed || this.realm.isOnline(player.uid)) return;
    this.realm.attempt(`The logout of ${player.uid}`, () => {
      for (const system of this.systems) system.logout?.(player);
    });
  }

  private renewSome(): void {
    this.stop();
    for (const player of this.late.splice(0, DAYS_AT_ONCE)) this.tryToRenew(player);
    if (this.late.length) this.timer = setTimeout(() => this.renewSome(), PAUSE).unref();
  }

  private tryToRenew(player: Player): void {
    this.realm.attempt(`The new day of ${player.uid}`, () => this.renew(player));
  }

  /** Resets what is daily, weekly or monthly, unless that was done today. */
  private renew(player: Player): void {
    const today = dayOf(this.realm.now());
    const last = player.view.day;
    if (last >= today) return;
    player.data.day = today;
    const [isNewWeek, isNewMonth] = [!isSameWeek(last, today), !isSameMonth(last, today)];
    const renewed = {};
    for (const system of this.systems) mixins(system.newDay?.(player, isNewWeek, isNewMonth) ?? {}, renewed);
    player.push(ERoute.NOTIFY_REFRESH, renewed);
  }

  private noteVisit(player: Player): void {
    for (const system of this.systems) system.visit?.(player);
    if (player.view.visitDay === player.view.day) return;
    player.data.visitDay = player.view.day;
    for (const system of this.systems) system.dailyVisit?.(player);
  }
}
