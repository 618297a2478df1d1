import { mixins } from '@/core/data/objects';
import { ERoute } from '@/core/constants/serverRoutes';
import { dayOf, isSameMonth, isSameWeek } from './days';
import { hourOf } from './life';
import type { Player } from './player';
import type { Realm } from './realm';
import type { System } from './system';

/** The number of players whose daily reset runs in one go. One can take 10 ms. */
const DAYS_AT_ONCE = 5;
/** Milliseconds between two such batches, in which the realm answers requests. */
const PAUSE = 20;

/** Begins each player's day, and lets the systems act around whoever is in the game. */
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

  readonly isLate = ({ view }: Player): boolean => view.day < this.today;

  /** Begins a new day for all players, a few at a time. */
  beginDay(): void {
    const today = dayOf(this.realm.now());
    if (today === this.today) return;
    this.today = today;
    this.late = [...this.realm.players.values()].filter(this.isLate);
    this.renewSome();
  }

  /** Begins the new day for all players who still wait for it. */
  finish(): void {
    while (this.late.length) this.renewSome();
  }

  /** A new day that could not be saved is tried again. */
  retry(): void {
    if (!this.late.length) this.today = '';
  }

  stop(): void {
    clearTimeout(this.timer);
  }

  /** Called before each request of a player, and every few seconds while he is in the game. */
  visit(player: Player): void {
    if (this.isLate(player)) this.renewAlone(player);
    this.realm.attempt(`The visit of ${player.uid}`, () => this.note(player));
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

  private renewSome(): void {
    this.stop();
    for (const player of this.late.splice(0, DAYS_AT_ONCE)) this.renewAlone(player);
    if (this.late.length) this.timer = setTimeout(() => this.renewSome(), PAUSE).unref();
  }

  private renewAlone(player: Player): void {
    this.realm.attempt(`The new day of ${player.uid}`, () => this.renew(player));
  }

  /** Resets what is daily, weekly or monthly, unless that was done today. */
  renew(player: Player): void {
    const today = dayOf(this.realm.now());
    const last = player.view.day;
    if (last >= today) return;
    player.data.day = today;
    const [isNewWeek, isNewMonth] = [!isSameWeek(last, today), !isSameMonth(last, today)];
    const renewed = {};
    for (const system of this.systems) mixins(system.newDay?.(player, isNewWeek, isNewMonth) ?? {}, renewed);
    player.push(ERoute.NOTIFY_REFRESH, renewed);
  }

  note(player: Player): void {
    for (const system of this.systems) system.visit?.(player);
    if (player.view.visitDay === player.view.day) return;
    player.data.visitDay = player.view.day;
    for (const system of this.systems) system.dailyVisit?.(player);
  }
}
