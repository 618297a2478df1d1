// From round to round: who takes part, the groups, the guards, and the points that a round brings.
import { gxls } from '@/config/gxls';
import { byPlace, citiesIn, groupsOf, stageFields, stageOf } from '@/sect/war/alliance/cityGroups';
import { pointsOfPlace } from '@/sect/war/alliance/roundPoints';
import { FIGHTS, isFight, phaseAt, phasesFrom } from '@/sect/war/alliance/warPhases';
import { EIsUpgrade, EPhaseStatus, EWMZBCityWarStage, EWMZBState } from '@/sect/war/alliance/wmzbTypes';
import { briefPowerOf } from '../../../player/brief';
import type { Deed } from '../../../server/life';
import type { Realm } from '../../../server/realm';
import { payByRank, setScore } from '../../../social/rankings';
import { savedSect, type Sect, sectsAround } from '../../sectRecords';
import { charactersIn, powerOf } from '../../sectViews';
import { type AllianceWar, type City, stateOf, tellWar, WMZB_JM, WMZB_PERSON } from './allianceWar';

const { Low, Medium, High } = EWMZBCityWarStage;
const { Review, Prepare } = EWMZBState;

/** All sects of a group of servers with their power, the strongest first. */
export const sectsByPower = (realm: Realm, sid: number): { sect: Readonly<Sect>; ce: number }[] =>
  sectsAround(realm, sid)
    .flatMap((id) => savedSect(realm, id) ?? [])
    .map((sect) => ({ sect, ce: powerOf(realm, sect) }))
    .sort((a, b) => b.ce - a.ce);

/** Puts the members on guard, the strongest last. */
function muster(realm: Realm, city: City): void {
  const members = charactersIn(realm, savedSect(realm, city.id)!);
  city.guards = members
    .map((member) => ({ uid: member.uid, ce: briefPowerOf(member) }))
    .filter(({ ce }) => ce > 0)
    .sort((a, b) => a.ce - b.ce)
    .map((guard) => ({ ...guard, left: guard.ce }));
  city.cityHp = city.guards.reduce((sum, { ce }) => sum + ce, 0);
}

/** Deals the cities out so that the groups are equally strong: 1, 2, 3, 3, 2, 1 … */
function drawGroups(cities: readonly City[], stage: EWMZBCityWarStage): void {
  const [groups] = gxls.getter.getYyzcBaseConfig().wmzbRiseCill![stage - 1]!;
  const { group, risen } = stageFields[stage];
  cities.forEach((city, index) => {
    const place = index % (2 * groups);
    city[group] = 1 + Math.min(place, 2 * groups - 1 - place);
    if (risen) city[risen] = EIsUpgrade.YES;
  });
}

/** During the review the strongest sects enter. Later ones wait for the next war. */
function enter(realm: Realm, war: AllianceWar): void {
  const { wmzbEnterCillTime = 0 } = gxls.getter.getYyzcBaseConfig();
  war.cities = sectsByPower(realm, war.id)
    .slice(0, wmzbEnterCillTime)
    .map(({ sect: { id } }) => ({ id, exp: 0, cityHp: 0, roundHarms: {}, guards: [] }));
  drawGroups(war.cities, Low);
}

/** Lets a sect in after the roll has closed, into the smallest group of each stage that has begun. */
export function enterLate(realm: Realm, war: AllianceWar, id: number): void {
  const city: City = { id, exp: 0, cityHp: 0, roundHarms: {}, guards: [] };
  const latest = stageOf(war.cities);
  for (const stage of [Low, Medium, High].filter((each) => each <= latest)) {
    const sizeOf = (group: number) => citiesIn(war.cities, stage, group).length;
    const { group, risen } = stageFields[stage];
    city[group] = groupsOf(war.cities, stage).sort((a, b) => sizeOf(a) - sizeOf(b) || a - b)[0] ?? 1;
    if (risen) city[risen] = EIsUpgrade.YES;
  }
  muster(realm, city);
  war.cities.push(city);
}

/** Pays the points of a round, and lets the best of each group rise. */
function endRound(realm: Realm, war: AllianceWar, stage: EWMZBCityWarStage): void {
  const [, , rising] = gxls.getter.getYyzcBaseConfig().wmzbRiseCill![stage - 1]!;
  const risen: City[] = [];
  const tables = groupsOf(war.cities, stage).map((group) => byPlace(citiesIn(war.cities, stage, group), stage));
  for (const cities of tables)
    cities.forEach(({ id }, index) => {
      const [member] = charactersIn(realm, savedSect(realm, id)!);
      if (member) setScore(member, WMZB_JM, (before) => before + pointsOfPlace(stage, index + 1));
    });
  for (let place = 0; place < rising; place++) risen.push(...tables.flatMap((cities) => cities[place] ?? []));
  if (stage < High) drawGroups(risen, stage + 1);
}

const endings: Partial<Record<EWMZBState, EPhaseStatus>> = {
  [Review]: EPhaseStatus.REVIEW_OVER,
  [EWMZBState.Fight1]: EPhaseStatus.LOW_FIGHT_OVER,
  [EWMZBState.Fight2]: EPhaseStatus.MEDIUM_FIGHT_OVER,
};

/** Pays players and sects by their ranks. */
function payRanks(realm: Realm, { id: sid }: AllianceWar): void {
  const [person, sect] = gxls.getter.getYyzcBaseConfig().wmzbMail![0]!;
  payByRank({ realm, sid }, WMZB_PERSON, person);
  payByRank({ realm, sid }, WMZB_JM, sect);
}

function beginPhase(realm: Realm, war: AllianceWar, state: EWMZBState, isNow: boolean): void {
  const ended = phasesFrom(war.startTs)[war.phase - 1]?.state;
  const stage = [Low, Medium, High][FIGHTS.findIndex((fight) => fight === ended)];
  if (stage) endRound(realm, war, stage);
  if (isFight(state)) {
    war.assaults = [];
    for (const city of war.cities) city.harms = {};
  }
  if (state === EWMZBState.Award) payRanks(realm, war);
  if (!isNow) return;
  if (ended && endings[ended]) tellWar(realm, war, { phaseStatus: endings[ended] });
  if (stage) tellWar(realm, war, { phaseStatus: EPhaseStatus.ADD_JF_OVER });
}

export const beginPhases: Deed<AllianceWar> = (realm, war, { ts, isNow }) => {
  const phases = phasesFrom(war.startTs);
  const present = phases.indexOf(phaseAt(phases, ts)!);
  while (war.phase < present) {
    war.phase += 1;
    beginPhase(realm, war, phases[war.phase]!.state, isNow);
  }
};

/** Until a round begins, the guards follow the sects. */
export const musterAll: Deed<AllianceWar> = (realm, war) => {
  const state = stateOf(war);
  if (state === Review) enter(realm, war);
  if (state === Review || state === Prepare) for (const city of war.cities) muster(realm, city);
};
