// What the members of each sect do for the war together, and whom the players of all sects expect to win.
import { rowsOf } from '@/config/lookups/tableRows';
import type { EPointKey } from '@/shell/points/pointKeys';
import { EXlsName } from '@/config/xlsName';
import { assign } from '@/core/data/objects';
import '@/sect/war/alliance/betweenFightsRows';
import { isFight } from '@/sect/war/alliance/warPhases';
import { type EPrepareWarType, EWMZBState, type WmzbData, type WmzbPush } from '@/sect/war/alliance/wmzbTypes';
import { donations } from '@/sect/war/alliance/donations/donationRules';
import { nameOf } from '../../../../player/brief';
import { groupOf } from '../../../../server/gameServers';
import { isLinkOpen } from '../../../../server/links';
import type { Player } from '../../../../server/player';
import type { Realm } from '../../../../server/realm';
import { playersIn } from '../../../sects';
import { type Sect, savedSect } from '../../../sectRecords';
import {
  additionOf,
  type AllianceWar,
  changeWar,
  type City,
  cityOf,
  levelOf,
  LINK,
  stateOf,
  warOf,
  tellPlayer,
} from '../allianceWar';

interface Effort {
  /** The common counts of the tasks. */
  point: Record<string, number>;
  /** By uid, how much the city has grown by a member's donations. */
  donors: Record<string, number>;
  /** By uid, the counts when a player joined during the war. */
  before?: Record<string, Record<string, number>>;
}

interface WarSides {
  /** The start of the war to which this belongs. */
  startTs: number;
  efforts: Record<number, Effort>;
  /** How many have guessed that a sect will be among the winners. */
  votes: Record<number, number>;
}

declare module '../../../../server/system' {
  interface SharedRecords {
    [name: `warSides-${number}`]: WarSides;
  }
}

type War = Readonly<AllianceWar>;

const NOTHING: Readonly<Effort> = { point: {}, donors: {} };

const savedSides = (realm: Realm, { id, startTs }: War): Readonly<WarSides> | undefined => {
  const saved = realm.view(`warSides-${id}`) as Readonly<WarSides> | undefined;
  return saved?.startTs === startTs ? saved : undefined;
};

function changeSides(realm: Realm, { id, startTs }: War): WarSides {
  const fresh = () => ({ startTs, efforts: {}, votes: {} });
  const sides = realm.record(`warSides-${id}`, fresh());
  return sides.startTs === startTs ? sides : assign(sides, fresh());
}

export const effortOf = (realm: Realm, war: War, sect: number): Readonly<Effort> =>
  savedSides(realm, war)?.efforts[sect] ?? NOTHING;

const changeEffort = (realm: Realm, war: War, sect: number): Effort =>
  (changeSides(realm, war).efforts[sect] ??= structuredClone(NOTHING));

export const votesFor = (realm: Realm, war: War, sect: number): number => savedSides(realm, war)?.votes[sect] ?? 0;

export function vote(realm: Realm, war: War, sects: readonly number[]): void {
  const { votes } = changeSides(realm, war);
  for (const id of sects) votes[id] = (votes[id] ?? 0) + 1;
}

/** Whether the sects can help their cities now. */
export const isHelpOpen = (war: War): boolean => stateOf(war) === EWMZBState.Prepare || isFight(stateOf(war));

/** Sends each member of a sect a change, if he is online and has unlocked the war. */
function tellSect(realm: Realm, sect: number, infosFor: (member: Player) => WmzbPush): void {
  const saved = savedSect(realm, sect);
  if (!saved) return;
  for (const player of playersIn(realm, saved))
    if (realm.isOnline(player.uid) && isLinkOpen(player, LINK)) tellPlayer(player, infosFor(player));
}

// --- The tasks

/** What the sect did before counts for the others only. */
export function noteNewcomer(player: Player, sect: Readonly<Sect>): void {
  const name = `warSides-${groupOf(player.sid)[0]!}` as const;
  const saved = player.realm.view(name) as Readonly<WarSides> | undefined;
  if (player.standIn || !saved?.efforts[sect.id]) return;
  const effort = player.realm.record(name).efforts[sect.id]!;
  effort.before = { ...effort.before, [player.uid]: { ...effort.point } };
}

/** What the sect has done since the player belongs to it. */
export function pointsFor({ realm, uid }: Player, war: War, sect: number): Record<string, number> {
  const { point, before } = effortOf(realm, war, sect);
  return Object.fromEntries(Object.entries(point).map(([key, num]) => [key, num - (before?.[uid]?.[key] ?? 0)]));
}

/** Counts something that members have done for all. */
export function countEffort(realm: Realm, war: War, sect: number, key: string, num: number): void {
  const { point } = changeEffort(realm, war, sect);
  point[key] = (point[key] ?? 0) + num;
}

export function countForCity(player: Player, key: EPointKey, value: number): void {
  if (!isLinkOpen(player, LINK) || !rowsOf(EXlsName.WMZB_TAST).some(({ point }) => point === key)) return;
  const { realm } = player;
  const war = warOf(player);
  const city = cityOf(player, war);
  if (!city || !isHelpOpen(war)) return;
  countEffort(realm, war, city.id, key, value);
  tellSect(realm, city.id, (member) => ({ point: { [key]: pointsFor(member, war, city.id)[key]! } }));
}

// --- Donations

/** The members who have donated, the most generous first. */
function donorsOf(realm: Realm, war: War, sect: number): { name: string; exp: number }[] {
  return Object.entries(effortOf(realm, war, sect).donors)
    .sort(([, a], [, b]) => b - a)
    .flatMap(([uid, exp]) => {
      const donor = realm.character(uid);
      return donor ? [{ name: nameOf(donor), exp }] : [];
    });
}

const donationsFor = (realm: Realm, war: War, sect: number) => {
  const prepareList = donorsOf(realm, war, sect);
  return { prepareList, prepareUsers: prepareList.map(({ name }) => name) };
};

export function effortData(player: Player, war: War): Partial<WmzbData> {
  const sect = cityOf(player, war)?.id;
  return sect ? { ...donationsFor(player.realm, war, sect), point: pointsFor(player, war, sect) } : {};
}

/** Lets the city grow by a member's donation. */
export function growBy(realm: Realm, war: AllianceWar, city: City, uid: string, type: EPrepareWarType): void {
  const { exp = 0 } = donations().find((each) => each.type === type) ?? {};
  city.exp += exp;
  const { donors } = changeEffort(realm, war, city.id);
  donors[uid] = (donors[uid] ?? 0) + exp;
}

/** Shows the members what their sect has done, and what has become of the city. */
export function tellEffort(realm: Realm, war: War, city: City): void {
  const grown = { id: city.id, cityLv: levelOf(city), cityAddition: additionOf(city) };
  const donated = donationsFor(realm, war, city.id);
  tellSect(realm, city.id, (member) => ({
    ...donated,
    point: pointsFor(member, war, city.id),
    jmCityList: [grown],
  }));
}

/** Lets the city grow by a player's donation, and tells the sect. */
export function donate(player: Player, type: EPrepareWarType): void {
  const { realm, uid } = player;
  const war = changeWar(player);
  const city = war.cities.find(({ id }) => id === cityOf(player, war)!.id)!;
  growBy(realm, war, city, uid, type);
  tellEffort(realm, war, city);
}
