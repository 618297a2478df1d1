// The week's war in a group of servers: its cities, and what happens to them by the hour.
import { BASE_VALUE } from '@/core/constants/numbers';
import { ERankingType } from '@/core/constants/rankings';
import { ERoute } from '@/core/constants/serverRoutes';
import type { Span } from '@/core/time/timeSpans';
import { type TurnPhase, turnsOf } from '@/activities/tables/activityTurns';
import { cityLevelOf, levelByExperience } from '@/sect/war/alliance/cityLevels';
import { phasesFrom } from '@/sect/war/alliance/warPhases';
import '@/sect/war/alliance/warRows';
import { type CityInfo, EWMZBState, type WmzbData, type WmzbPush } from '@/sect/war/alliance/wmzbTypes';
import { briefOf } from '../../../player/brief';
import { dayNumber } from '../../../server/days';
import { groupOf } from '../../../server/gameServers';
import type { LivingGroup } from '../../../server/life';
import { isLinkOpen } from '../../../server/links';
import type { Player } from '../../../server/player';
import type { Realm } from '../../../server/realm';
import { SharedRound } from '../../../server/sharedRounds';
import { clearRanking } from '../../../social/rankings';
import { savedSect, sectIdOf } from '../../sectRecords';
import { sizeOf } from '../../sectViews';

export const KEY = 'wmzb';
export const LINK = 1088;

export const { WMZB_PERSON, WMZB_JM } = ERankingType;

/** A member on guard: the full guard, and what is left of it. */
export interface Guard {
  uid: string;
  ce: number;
  left: number;
}

/** A city as it is saved. Names and looks are read when it is sent. */
export interface City extends Pick<
  CityInfo,
  'lowGroupId' | 'mediumGroupId' | 'highGroupId' | 'mediumWar' | 'advancedWar'
> {
  id: number;
  /** All that the sect has donated in this war. The city's level follows from it. */
  exp: number;
  cityHp: number;
  roundHarms: NonNullable<CityInfo['roundHarms']>;
  /** In the order in which they defend. */
  guards: Guard[];
  /** What each member has done in the latest round, by uid. */
  harms?: Record<string, number>;
}

/** The harm that one sect has done to another in the present round. */
export interface Assault {
  from: number;
  to: number;
  harm: number;
}

export interface AllianceWar extends LivingGroup, Span {
  /** The place of the phase that was last begun; -1 before the first. */
  phase: number;
  cities: City[];
  assaults: Assault[];
}

declare module '../../../server/system' {
  interface Hooks {
    /** Returns fields of the war's record for the player. */
    allianceWarData(player: Player, war: Readonly<AllianceWar>): Partial<WmzbData>;
  }
  interface SharedRecords {
    [name: `allianceWar-${number}`]: AllianceWar;
  }
}

// --- The week

/** The war of a server's group. */
export const allianceWar = new SharedRound<AllianceWar, TurnPhase>({
  savedAt: (id) => [`allianceWar-${id}`],
  spanAt: turnsOf(KEY),
  crossServer: true,
  isOf: (war, { startTs }) => dayNumber(war.startTs) === dayNumber(startTs),
  begin(on, { startTs, endTs }) {
    for (const board of [WMZB_PERSON, WMZB_JM]) clearRanking(on, board);
    return { startTs, endTs, phase: -1, cities: [], assaults: [] };
  },
});

/** The city of a sect that has been dissolved falls out of the war. */
export function clearRuins(realm: Realm, war: AllianceWar): void {
  if (!war.cities.every(({ id }) => savedSect(realm, id)))
    war.cities = war.cities.filter(({ id }) => savedSect(realm, id));
}

export const warOf = (player: Pick<Player, 'realm' | 'sid'>): Readonly<AllianceWar> => allianceWar.read(player);

/** The war's record for a change. */
export function changeWar(player: Pick<Player, 'realm' | 'sid'>): AllianceWar {
  const war = allianceWar.change(player);
  clearRuins(player.realm, war);
  return war;
}

export const stateOf = ({ startTs, phase }: Readonly<AllianceWar>): EWMZBState =>
  phasesFrom(startTs)[phase]?.state ?? EWMZBState.NotOpen;

/** The city of the player's sect, if it takes part. */
export const cityOf = (player: Player, war = warOf(player)): Readonly<City> | undefined =>
  war.cities.find(({ id }) => id === sectIdOf(player));

// --- What clients are shown

export const levelOf = ({ exp }: Pick<City, 'exp'>): number => levelByExperience(exp);
export const additionOf = (city: Pick<City, 'exp'>): number => (cityLevelOf(levelOf(city))?.attr ?? 0) / BASE_VALUE;
export const residueOf = ({ guards }: Pick<City, 'guards'>): number => guards.reduce((sum, { left }) => sum + left, 0);

function championOf(realm: Realm, harms: Readonly<Record<string, number>>): CityInfo['maxHurtMember'] {
  const [best] = Object.entries(harms).sort(([, a], [, b]) => b - a);
  const member = best && realm.character(best[0]);
  if (!member) return undefined;
  const { uid, name, icon, headIconFrame } = briefOf(member);
  return { uid, name, icon, headIconFrame, harm: best[1] };
}

export function cityView(realm: Realm, city: Readonly<City>): CityInfo {
  const { exp: _exp, guards, harms = {}, ...fields } = city;
  const { name, icon, sid, ...sect } = savedSect(realm, city.id)!;
  const { mengZhu, mengZhuName } = sizeOf(realm, { name, icon, sid, ...sect });
  return {
    ...fields,
    name,
    icon,
    gid: sid,
    mengZhu,
    mengZhuName,
    maxHurtMember: championOf(realm, harms),
    cityLv: levelOf(city),
    cityAddition: additionOf(city),
    residueCityHp: residueOf(city),
    list: guards.flatMap(({ uid, ce, left }) => {
      const member = realm.character(uid);
      if (!member) return [];
      const { name: memberName, lv, clothes, gender, icon: head, headIconFrame } = briefOf(member);
      const looks = { clothes, gender, icon: head, headIconFrame };
      return [{ uid, sid: member.sid, name: memberName, lv, ...looks, ce, attackedGuard: left }];
    }),
  };
}

/** Sends a change of the war's record to a player. */
export const tellPlayer = (player: Player, infos: WmzbPush): void => player.push(ERoute.NOTIFY_WMZB, { infos });

/** Sends a change to everybody who follows the war, with what `ownOf` adds for a player. */
export function tellWar(
  realm: Realm,
  { id }: Pick<AllianceWar, 'id'>,
  infos: WmzbPush,
  ownOf?: (player: Player) => WmzbPush,
): void {
  for (const player of groupOf(id).flatMap((sid) => realm.playersOf(sid)))
    if (realm.isOnline(player.uid) && isLinkOpen(player, LINK)) tellPlayer(player, { ...infos, ...ownOf?.(player) });
}

/** The war's record as the player's client holds it. */
export function infoFor(player: Player): WmzbData {
  const war = warOf(player);
  const { realm, sid } = player;
  const { startTs, endTs, cities } = war;
  return Object.assign(
    {
      startTs,
      endTs,
      gids: groupOf(sid),
      myCityId: cityOf(player, war)?.id ?? 0,
      jmCityList: cities.filter(({ id }) => savedSect(realm, id)).map((city) => cityView(realm, city)),
    },
    ...realm.hooks('allianceWarData').map((read) => read(player, war)),
  );
}
