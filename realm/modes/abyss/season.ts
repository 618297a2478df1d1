/** The players' state in the abyss, and the times of its season. */
import { gxls } from '@/config/gxls';
import { ENotifyRefresh, ERoute } from '@/core/constants/serverRoutes';
import { getDayStartTime } from '@/core/time/days';
import { nextUnitTs, regenerated, type Stock } from '@/core/time/regeneration';
import { inRound } from '@/core/time/rounds';
import '@/modes/trials/trialAccessor';
import { abyssSchedule, type AbyssTimes, floorOf, phaseAt, staminaGrowth } from '@/modes/abyss/shenYuanRules';
import type { EShenYuanOpenState, SymyEvent, SymyPush, SymyRecord } from '@/modes/abyss/shenYuanTypes';
import { calendarEvent, spanOf } from '../../server/calendar';
import { dayNumber } from '../../server/days';
import type { Player } from '../../server/player';

/** What lasts from season to season is beside `season`. */
export interface AbyssState {
  stamina: Stock;
  silverBox: number;
  goldBox: number;
  /** Absent or of an earlier round until something happens; read it with `abyssOf`. */
  season?: AbyssSeason;
}

/** What begins anew with each season. */
export interface AbyssSeason {
  round: number;
  curFloor: number;
  /** The formation's hit points; 0 for full. */
  hp: number;
  maxHp: number;
  liBao: { expiredTs: number }[];
  attrBag: Record<number, number>;
  event?: SymyEvent | null;
  eventCounts: Record<number, number>;
  createTeam: number;
  /** Score items earned. */
  hearts: number;
  /** Victories in a row. */
  wins: number;
  /** The day on which the player last helped others, and how often. */
  helps: { day: number; count: number };
}

declare module '../../server/system' {
  interface PlayerRecord {
    abyss: AbyssState;
  }
}

/** Without hooks; `abyss.system.ts` has the event with what happens then. */
const times = calendarEvent({ spanAt: abyssSchedule, crossServer: true });

const parameters = () => gxls.getter.getYyzcBaseConfig();

/** The running or next season. */
export function timesAt(ts: number): AbyssTimes {
  // The lookup counts the moment at which a season ends as a part of it.
  const times = gxls.getter.getSYMYOpenTs(ts + 1)!;
  return { ...times, startTs: times.startTeamTs };
}

export const phaseOf = ({ realm }: Player): EShenYuanOpenState => phaseAt(timesAt(realm.now()), realm.now());

const fresh = (): Omit<AbyssSeason, 'round'> => ({
  curFloor: 1,
  hp: 0,
  maxHp: 0,
  liBao: [],
  attrBag: {},
  eventCounts: {},
  createTeam: 0,
  hearts: 0,
  wins: 0,
  helps: { day: 0, count: 0 },
});

const roundOf = (player: Player) => spanOf(player, times).round;

/** The player's state in this season, to read. */
export const abyssOf = (player: Player): Readonly<AbyssSeason> =>
  inRound<AbyssSeason>(player.view.abyss.season, roundOf(player), fresh());

/** The player's state in this season, to change. Send the changes with `tellAbyss`. */
export const changeAbyss = (player: Player): AbyssSeason =>
  (player.data.abyss.season = inRound<AbyssSeason>(player.data.abyss.season, roundOf(player), fresh()));

export const staminaOf = ({ view, realm }: Player): Stock =>
  regenerated(view.abyss.stamina, staminaGrowth(), realm.now());

/** Adds to the stamina, or takes from it. */
export function addStamina(player: Player, num: number): void {
  const stock = staminaOf(player);
  player.data.abyss.stamina = { ...stock, count: stock.count + num };
}

export function helpsLeft(player: Player): number {
  const { day, count } = abyssOf(player).helps;
  const used = dayNumber(day) === dayNumber(getDayStartTime(player.realm.now())) ? count : 0;
  return Math.max(0, (parameters().symyHelpTime ?? 0) - used);
}

export function countHelp(player: Player): void {
  const state = changeAbyss(player);
  const day = getDayStartTime(player.realm.now());
  state.helps = { day, count: (dayNumber(state.helps.day) === dayNumber(day) ? state.helps.count : 0) + 1 };
}

/** The whole record as the client keeps it. */
export function abyssRecord(player: Player): SymyRecord {
  const { startTs, endTs } = timesAt(player.realm.now());
  const { event, liBao, attrBag, eventCounts, hp, maxHp, createTeam, ...season } = abyssOf(player);
  const { silverBox, goldBox } = player.view.abyss;
  const stamina = staminaOf(player);
  return {
    startTs,
    endTs,
    silverBox,
    goldBox,
    liBao,
    attrBag,
    eventCounts,
    hp,
    maxHp,
    createTeam,
    curFloor: floorOf(season),
    stamina: stamina.count,
    staminaRefreshTs: nextUnitTs(stamina, staminaGrowth()),
    event: event ?? { id: 0 },
    assistCount: helpsLeft(player),
  };
}

/** Sends members of the record that have changed. An event with the id 0 tells the client that the last one is over. */
export function tellAbyss(player: Player, ...keys: (keyof SymyRecord)[]): void {
  const record = abyssRecord(player);
  player.push(ERoute.NOTIFY_SYMY, {
    symy: Object.fromEntries(keys.map((key) => [key, record[key]])),
  } satisfies SymyPush);
}

/** Sends the whole record in place of the client's, as a season begins or ends. */
export function renewAbyss(player: Player): void {
  player.push(ERoute.NOTIFY_REFRESH, { [ENotifyRefresh.FU_BEN]: { symy: abyssRecord(player) } });
}
