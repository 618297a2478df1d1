// A player's own part in the sect war: supplies, points, the war bag and the wounds of the groups.
import type { GoodsItem } from '@/config/accessors/goodsAccessor';
import { gxls } from '@/config/gxls';
import { EStatusCode } from '@/core/constants/statusCode';
import { assign } from '@/core/data/objects';
import { getDayStartTime } from '@/core/time/days';
import '@/sect/jmAccessor';
import type { WarCardHp } from '@/sect/war/warTypes';
import { EPointKey } from '@/shell/points/pointKeys';
import { dayNumber } from '../../server/days';
import type { Player } from '../../server/player';
import { type Refusal, refuse } from '../../server/system';

export interface WarBand {
  /** The day on which the supplies and wounds count, and the reset with which the week of the war began. */
  dayTs: number;
  weekTs: number;
  /** Supplies used today. */
  supplies: number;
  /** Tiles that the player has freed from fog. */
  explored: number;
  /** Points that open boxes. */
  points: number;
  /** War items by id. They outlast the week, since they were paid for. */
  bag: Record<number, number>;
  /** Purchases of the week, by the good's id. */
  buys: Record<number, number>;
  /** The share of hit points left to wounded cards, by unique id. */
  health: Record<string, number>;
  /** How the war of a week has ended for the player's sect. It may be settled after the next week has begun. */
  outcome?: { weekTs: number; round: number; rank: number; by?: number };
}

declare module '../../server/system' {
  interface SharedRecords {
    /** By player; stand-ins have one too. */
    [name: `warBand-${string}`]: WarBand;
  }
}

const fresh = (): WarBand => ({
  dayTs: 0,
  weekTs: 0,
  supplies: 0,
  explored: 0,
  points: 0,
  bag: {},
  buys: {},
  health: {},
});

/** The band as it is today: supplies return and wounds heal at midnight. An hour that is made up for resets nothing. */
export function bandOf({ realm, uid }: Player): Readonly<WarBand> {
  const saved = realm.view(`warBand-${uid}`, fresh());
  const dayTs = getDayStartTime(realm.now());
  const weekTs = gxls.getter.getWarOpenTs(realm.now()).resetTs;
  return {
    ...saved,
    ...(dayNumber(saved.dayTs) < dayNumber(dayTs) && { dayTs, supplies: 0, health: {} }),
    ...(dayNumber(saved.weekTs) < dayNumber(weekTs) && { weekTs, explored: 0, points: 0, buys: {} }),
  };
}

/** The band for changing. */
export function changeBand(player: Player): WarBand {
  const band = player.realm.record(`warBand-${player.uid}`, fresh());
  return assign(band, structuredClone(bandOf(player)));
}

const listOf = (counts: Readonly<Record<number, number>>): GoodsItem[] =>
  Object.entries(counts).map(([id, num]) => ({ id: Number(id), num }));

/** The player's fields of the war's data set. */
export function playerWarOf(player: Player) {
  const { bag, supplies, points, buys } = bandOf(player);
  return { bag: listOf(bag), propNum: supplies, huFaVal: points, shopItemBuys: listOf(buys) };
}

export const suppliesUsed = (player: Player): number => bandOf(player).supplies;

/** Takes one of the day's supplies for a tile of fog. */
export function useSupply(player: Player): Refusal | undefined {
  if (suppliesUsed(player) >= gxls.getter.getJmConfig().warPropNum) return refuse(EStatusCode.NO_TIMES_LEFT);
  const band = changeBand(player);
  band.supplies += 1;
  band.explored += 1;
  player.notify({ jm: { war: { propNum: band.supplies } } });
  showExplored(player);
  return undefined;
}

/** Brings the point of the tasks in line with the tiles explored in this war. */
export function showExplored(player: Player): void {
  const { explored } = bandOf(player);
  const [point = 0] = gxls.getter.getPointIdsByKey(EPointKey.JMZZ_OPEN_NUM);
  if ((player.view.point[point] ?? 0) === explored) return;
  player.data.point[point] = explored;
  player.notify({ point: { forever: { keyValue: { [point]: explored } } } });
}

export function addPoints(player: Player, num: number): void {
  const band = changeBand(player);
  band.points += num;
  player.notify({ jm: { war: { huFaVal: band.points } } });
}

/** Adds to the war bag, or takes from it. */
export function changeBag(player: Player, id: number, num: number): void {
  const band = changeBand(player);
  band.bag[id] = (band.bag[id] ?? 0) + num;
  player.notify({ jm: { war: { bag: [{ id, num: band.bag[id] }] } } });
}

/** What is left of the cards that were wounded today. */
export const healthOf = (player: Player): WarCardHp[] =>
  Object.entries(bandOf(player).health).map(([uniqueId, hpPer]) => ({
    uniqueId,
    hpPer,
    curHp: 100 * hpPer,
    maxHp: 100,
  }));
