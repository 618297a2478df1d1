// The stand-ins' part in the rounds: the cities wear each other down, with or without players.
import { citiesIn, groupsOf } from '@/sect/war/alliance/cityGroups';
import { type EWMZBCityWarStage, EWMZBSkillType } from '@/sect/war/alliance/wmzbTypes';
import { oneOf } from '@/core/math/random';
import { DAY_MS } from '@/core/time/days';
import type { Deed } from '../../../server/life';
import type { Player } from '../../../server/player';
import type { Realm } from '../../../server/realm';
import { savedSect } from '../../sectRecords';
import { playersIn } from '../../sects';
import { charactersIn } from '../../sectViews';
import { type AllianceWar, type City, residueOf } from './allianceWar';
import { attack, blowOf, isStanding, stageFought, tellAttack } from './fights';

/** The attacks of a city with players in an hour. At that pace most cities have fallen some hours before midnight. */
const ATTACKS_AN_HOUR = 3;
/** The attacks an hour of cities without players. They take turns in being eager, so that the strongest can lose. */
const REALM_ATTACKS = [2, 4, 3, 5, 3];
/** When a single city is left, the others storm it together, so that the beast comes for everybody. */
const STORM = 8;
/** One attack in so many is a strike, which everybody sees. */
const ATTACKS_PER_STRIKE = 30;

function attacksOf(realm: Realm, { startTs }: AllianceWar, { id }: City): number {
  if (playersIn(realm, savedSect(realm, id)!).length) return ATTACKS_AN_HOUR;
  return REALM_ATTACKS[(id + Math.floor(startTs / (7 * DAY_MS))) % REALM_ATTACKS.length]!;
}

/** Who leads the next attacks of a city. The groups of absent players fight on. */
const fightersOf = (realm: Realm, { id }: City, isNow: boolean): Player[] =>
  charactersIn(realm, savedSect(realm, id)!).filter(({ standIn, uid }) => standIn || !(isNow && realm.isOnline(uid)));

/** Attacks go where most guards stand, so that the cities of a group fall at about the same time. */
const targetOf = (group: readonly City[], own: City): City | undefined =>
  group.filter((city) => city !== own && isStanding(city)).sort((a, b) => residueOf(b) - residueOf(a))[0];

/** Lets a city strike back at another one. */
export function answer(realm: Realm, war: AllianceWar, stage: EWMZBCityWarStage, own: City, target: City): void {
  const attacker = oneOf(fightersOf(realm, own, true));
  if (!attacker || !isStanding(target)) return;
  attack(war, stage, attacker, own, target);
  tellAttack(realm, war, attacker, [target]);
}

export const storm: Deed<AllianceWar> = (realm, war, { isNow, draw }) => {
  const stage = stageFought(war);
  if (!stage) return;
  for (const id of groupsOf(war.cities, stage)) {
    const group = citiesIn(war.cities, stage, id);
    const hit = new Set<City>();
    let last: { attacker: Player; skill: number } | undefined;
    const zeal = group.filter(isStanding).length > 1 ? 1 : STORM;
    for (const own of group) {
      const fighters = fightersOf(realm, own, isNow);
      const attacks = attacksOf(realm, war, own) * zeal;
      for (let time = 0; time < attacks; time++) {
        const target = targetOf(group, own);
        const attacker = oneOf(fighters, draw);
        if (!target || !attacker) break;
        const isStrike = draw() < 1 / ATTACKS_PER_STRIKE;
        attack(war, stage, attacker, own, target, blowOf(attacker) * (isStrike ? 2 : 1));
        hit.add(target);
        if (!last?.skill) last = { attacker, skill: isStrike ? EWMZBSkillType.SingleSkill : 0 };
      }
    }
    if (isNow && last) tellAttack(realm, war, last.attacker, [...hit], last.skill);
  }
};
