// What an attack does to a city, whoever leads it.
import { gxls } from '@/config/gxls';
import { citiesIn, groupOf, isInStage, stageFields } from '@/sect/war/alliance/cityGroups';
import { FIGHTS } from '@/sect/war/alliance/warPhases';
import { BEAST, EWMZBCityWarStage, type WmzbPush } from '@/sect/war/alliance/wmzbTypes';
import { briefOf, briefPowerOf } from '../../../player/brief';
import type { Player } from '../../../server/player';
import type { Realm } from '../../../server/realm';
import { setScore } from '../../../social/rankings';
import {
  additionOf,
  type AllianceWar,
  type City,
  cityView,
  residueOf,
  stateOf,
  tellWar,
  WMZB_PERSON,
} from './allianceWar';

const { Low, Medium, High } = EWMZBCityWarStage;

/** The stage whose round is being fought; none between two rounds. */
export const stageFought = (war: Readonly<AllianceWar>): EWMZBCityWarStage | undefined =>
  [Low, Medium, High][FIGHTS.findIndex((fight) => fight === stateOf(war))];

/** The cities that fight in a group, the given one included. */
export const groupWith = <Saved extends City>(
  cities: readonly Saved[],
  city: City,
  stage: EWMZBCityWarStage,
): Saved[] => (isInStage(city, stage) ? citiesIn(cities, stage, groupOf(city, stage)) : []);

export const isStanding = (city: Pick<City, 'guards'>): boolean => residueOf(city) > 0;

/** Wears the guards down, one after the other. Returns the harm done and how many were beaten. */
function wearDown(city: City, power: number): { harm: number; beaten: number } {
  const protection = 1 + additionOf(city);
  let [rest, beaten] = [power, 0];
  for (const guard of city.guards) {
    if (!guard.left) continue;
    const harm = Math.min(rest, guard.left * protection);
    rest -= harm;
    guard.left = rest > 0 ? 0 : Math.max(0, Math.round(guard.left - harm / protection));
    if (!guard.left) beaten += 1;
    if (rest <= 0) break;
  }
  return { harm: Math.round(power - rest), beaten };
}

/** The part of a player's power that gets through a city's walls. */
export const blowOf = (attacker: Player): number =>
  briefPowerOf(attacker) / (gxls.getter.getYyzcBaseConfig().wmzbWall ?? 1);

/** Counts harm for the attacker and for the sect. */
export function creditHarm(attacker: Player, own: City, stage: EWMZBCityWarStage, harm: number): void {
  const field = stageFields[stage].harm;
  own.roundHarms[field] = (own.roundHarms[field] ?? 0) + harm;
  own.harms = { ...own.harms, [attacker.uid]: (own.harms?.[attacker.uid] ?? 0) + harm };
  setScore(attacker, WMZB_PERSON, (before) => before + harm);
}

/** Lets a member attack a city. Returns how many guards were beaten. */
export function attack(
  war: AllianceWar,
  stage: EWMZBCityWarStage,
  attacker: Player,
  own: City,
  target: City,
  power = blowOf(attacker),
): number {
  const { harm, beaten } = wearDown(target, power);
  creditHarm(attacker, own, stage, harm);
  const assault = war.assaults.find(({ from, to }) => from === own.id && to === target.id);
  if (assault) assault.harm += harm;
  else war.assaults.push({ from: own.id, to: target.id, harm });
  return beaten;
}

/** Shows everybody who has attacked, and what is left of the cities. Others of `changed` have only new numbers. */
export function tellAttack(
  realm: Realm,
  war: AllianceWar,
  attacker: Player,
  hit: readonly City[],
  skill = 0,
  changed: readonly City[] = [],
  ownOf?: (player: Player) => WmzbPush,
): void {
  const { uid, name, clothes, gender, sid } = briefOf(attacker);
  const guardIds = hit.length ? hit.map(({ id }) => id) : [BEAST];
  tellWar(
    realm,
    war,
    {
      jmCityList: [...changed, ...hit].map((city) => cityView(realm, city)),
      specialFight: { uid: uid!, name, clothes, gender, sid, guardIds, ...(skill && { specialFight: skill }) },
    },
    ownOf,
  );
}
