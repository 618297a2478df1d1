// Attacks on gates and towers: first the groups that hold them, then a gate's guardian or a tower's watch.
import type { FightInfo } from '@/battle/sim/fightManager';
import type { FormationEntry } from '@/cards/formation/formationTypes';
import { gxls } from '@/config/gxls';
import { ERankingType } from '@/core/constants/rankings';
import { EStatusCode } from '@/core/constants/statusCode';
import { assign } from '@/core/data/objects';
import { MINUTE_MS } from '@/core/time/days';
import { EWarLog } from '@/sect/war/records/warLogs';
import { attackHoursAt } from '@/sect/war/warRules';
import { EJmWarGridType, EJmWarInvincibleType, EJmWarItemId } from '@/sect/war/warTypes';
import { type BattleKind, type FightRequest, monsterSideOf } from '../../battle/fight.system';
import { type Side, sideOf } from '../../cards/formation.system';
import { nameOf } from '../../player/brief';
import { parseRecord } from '../../server/json';
import type { Deed } from '../../server/life';
import type { Player } from '../../server/player';
import { Refusal, refuse } from '../../server/system';
import { setScore } from '../../social/rankings';
import { savedSect } from '../sectRecords';
import { playersIn } from '../sects';
import { addPoints, bandOf, changeBag, changeBand, healthOf } from './bands';
import { bonusAt, canFight, type Guard, stationsOf, teamOfGroup } from './groups';
import { hasEffect, hurtGuardian, isShielded, shield } from './guardian';
import { fightExt, placeTextOf, writeWarLog } from './reports';
import * as wars from './war';
import { report } from './warDeeds';
import { enterWar } from './warMap.system';
import type { Place, War } from './warRecords';

const { TDTS, HYWC } = EJmWarItemId;
/** Any team that is as strong as the attacker's level asks. */
const WATCH = 1003;
/** How long the defenders are warned. */
const WARNING_MS = 30 * MINUTE_MS;
const THORNS = 0.1;
const GUARDIAN_STAMINA = 20;
/** The share of its health that a guardian keeps when the shell of heaven saves it. */
const SAVED = 0.05;
/** The deeds of striking a whole guardian down. */
const GUARDIAN_SCORE = 200;

interface Target {
  key: string;
  group: number;
  /** The attacker's sect. */
  sect: number;
  war: Readonly<War>;
  place: Readonly<Place>;
}

/** The place and the group that a request names, if the attack is possible. */
function targetOf(player: Player, { ext }: Pick<FightRequest, 'ext'>): Target | Refusal {
  const { realm } = player;
  const { id, group } = parseRecord(ext);
  const key = String(id);
  const sect = enterWar(player);
  if (sect instanceof Refusal) return sect;
  const war = wars.warOf(player);
  const place = Object.hasOwn(war.places, key) ? war.places[key]! : undefined;
  if (!place || typeof group !== 'number') return refuse(EStatusCode.INVALID_PARAM);
  const { startTs } = attackHoursAt(realm.now());
  if (realm.now() < startTs || war.isOver) return refuse(EStatusCode.WAR_CLOSED);
  const isVisible = wars.isKeyOpen(wars.landOf(realm, war, sect), key);
  if (!place.jmId || place.jmId === sect || !isVisible) return refuse(EStatusCode.DATA_CHANGE);
  if (isShielded(place, realm.now())) return refuse(EStatusCode.WAR_JM_IN_INVINCIBLE);
  if (stationsOf(player, war).has(group)) return refuse(EStatusCode.WAR_GROUP_BUSY);
  return { key, group, sect, war, place };
}

/** The first group at the place that can still fight. */
function defenderOf({ realm }: Player, { guards }: Readonly<Place>): { guard: Guard; player: Player } | undefined {
  for (const guard of guards) {
    const player = realm.character(guard.uid);
    if (player && canFight(player, teamOfGroup(player, guard.group))) return { guard, player };
  }
  return undefined;
}

/** What is left of a player's cards, as battles take it. */
const carriedBy = (player: Player) =>
  Object.fromEntries(Object.entries(bandOf(player).health).map(([uniqueId, hpPer]) => [uniqueId, { hpPer }]));

const isGuardian = (key: string): boolean => wars.typeAt(key) === EJmWarGridType.BUILDING;

function enemyAt(player: Player, { key, place }: Target): Side {
  const defender = defenderOf(player, place);
  if (defender) {
    const attr = bonusAt(key, place.guards.length);
    return sideOf(defender.player, teamOfGroup(defender.player, defender.guard.group), {
      carried: carriedBy(defender.player),
      optionsOf: () => ({ attr }),
    });
  }
  const { lv } = player.view.userInfo;
  const team = isGuardian(key) ? gxls.getter.getJmConfig().funBossId : WATCH;
  const { role, cards } = monsterSideOf(gxls.getter.transformMonsterTeam(team, { roleLv: lv }));
  // The guardian's hit points are those of a whole sect, and would make its power a frightening figure.
  const ce = isGuardian(key) ? Math.round((role.ce ?? 0) / GUARDIAN_STAMINA) : role.ce;
  const shown = { ...role, lv, ce, name: savedSect(player.realm, place.jmId)?.name };
  return { role: shown, cards };
}

/** Notes what a battle has left of a player's cards, and tells the player. */
function wound(player: Player, team: readonly FormationEntry[], units: FightInfo['self'], extra = 0): void {
  const { health } = changeBand(player);
  for (const { uniqueId, position } of team) {
    const unit = units.find((each) => each.position === position);
    if (unit) health[uniqueId] = Math.max(0, Math.max(0, unit.hp) / unit.maxHp - extra);
  }
  if (!player.standIn) player.notify({ jm: { war: { cardHpMpList: healthOf(player) } } });
}

/** Takes the place from its sect. A tower is the attacker's at once, and a gate is free. */
function take(player: Player, { key, sect, place }: Target): void {
  const { realm } = player;
  const war = wars.changeWar(player);
  if (isGuardian(key)) return wars.loseBase(realm, war, place.jmId, sect);
  assign(war.places[key]!, { jmId: sect, guards: [], effects: [] });
  wars.tellPlaces(realm, war, [key]);
}

/** A shell of heaven in the bag of a member comes down at the last moment. */
function isSaved(player: Player, place: Place): boolean {
  const { realm } = player;
  const sect = savedSect(realm, place.jmId);
  const keeper = sect && playersIn(realm, sect).find((member) => (bandOf(member).bag[TDTS] ?? 0) > 0);
  if (!keeper) return false;
  changeBag(keeper, TDTS, -1);
  place.bossRate = SAVED;
  shield(place, realm.now(), EJmWarInvincibleType.ITEM);
  for (const member of playersIn(realm, sect)) writeWarLog(member, EWarLog.ITEM_FELL, [keeper.view.name, TDTS]);
  return true;
}

function strikeGuardian(player: Player, target: Target, { target: [beast] }: FightInfo) {
  const { realm } = player;
  const { key, place: held } = target;
  const holder = savedSect(realm, held.jmId)?.name ?? '';
  const place = wars.changeWar(player).places[key]!;
  const rate = hurtGuardian(place, beast ? 1 - Math.max(0, beast.hp) / beast.maxHp : 1, realm.now());
  const isDown = place.bossRate <= 0;
  const share = `${(100 * rate).toFixed(2)}%`;
  writeWarLog(player, rate ? EWarLog.STRUCK_GUARD : EWarLog.MISSED_GUARD, [holder, share]);
  const who = [savedSect(realm, target.sect)!.name, player.view.name];
  for (const member of wars.playersOf(realm, held.jmId))
    writeWarLog(member, rate ? EWarLog.GUARD_HURT : EWarLog.GUARD_UNHURT, [...who, share], fightExt(player));
  setScore(player, ERankingType.WAR, (score) => score + Math.round(GUARDIAN_SCORE * rate));
  if (isDown) addPoints(player, gxls.getter.getJmConfig().protectNum2);
  const isTaken = isDown && !isSaved(player, place);
  if (isTaken) take(player, target);
  else wars.tellPlaces(realm, wars.warOf(player), [key]);
  return { ext: { rate, isAllDead: isDown, isTaken } };
}

function beatGroup(player: Player, target: Target, { win, target: units }: FightInfo) {
  const { realm } = player;
  const { key, place } = target;
  const defender = defenderOf(player, place);
  const [own, other] = [savedSect(realm, target.sect)!.name, savedSect(realm, place.jmId)?.name ?? ''];
  const where = placeTextOf(key);
  if (defender) wound(defender.player, teamOfGroup(defender.player, defender.guard.group), units);
  if (win && defender) {
    const held = wars.changeWar(player).places[key]!;
    const { uid, group } = defender.guard;
    held.guards = held.guards.filter((guard) => guard.uid !== uid || guard.group !== group);
  }
  const isTaken = win && !isGuardian(key) && !defenderOf(player, wars.warOf(player).places[key]!);
  const enemy = defender ? fightExt(defender.player) : undefined;
  const log = isTaken ? EWarLog.TAKEN : win ? EWarLog.BEAT : EWarLog.BEATEN;
  writeWarLog(player, log, [other, defender ? nameOf(defender.player) : '', where], enemy);
  if (defender && !defender.player.standIn) {
    const outcome = isTaken ? EWarLog.PLACE_LOST : win ? EWarLog.ROUTED : EWarLog.HELD;
    const params = [own, player.view.name, defender.guard.group, where];
    writeWarLog(defender.player, outcome, params, fightExt(player));
    if (!win) addPoints(defender.player, gxls.getter.getJmConfig().protectNum1);
  }
  if (win) {
    const { protectNum2 } = gxls.getter.getJmConfig();
    addPoints(player, protectNum2);
    setScore(player, ERankingType.WAR, (score) => score + protectNum2);
  }
  if (isTaken) take(player, target);
  return { ext: { isAllDead: win, isTaken } };
}

const HELPERS_AN_HOUR = 2;
/** The share of a guardian's health that a stand-in takes, and the share that it leaves for a player's last blow. */
const [HELP, LEFT_OVER] = [0.02, 0.05];

/**
 * The stand-ins of a player's sect attack what the members have marked. A sign may have been set by a stand-in, or before
 * other players came there, and then it counts only against the realm's sects. Players' groups are left to the members.
 */
export const heedSigns: Deed<War> = (realm, war, now) => {
  const { ts, hour, draw } = now;
  const [[from], [to]] = gxls.getter.getJmConfig().ackTime;
  if (war.isOver || hour < from || hour >= to) return;
  for (const [id] of wars.standingIn(war)) {
    if (!wars.hasPlayers(realm, id)) continue;
    const { signs, foes } = wars.landOf(realm, war, id);
    const targets = signs.filter((key) => {
      const { jmId } = war.places[key]!;
      return jmId && jmId !== id && isGuardian(key) && (foes?.[key] === jmId || !wars.hasPlayers(realm, jmId));
    });
    const key = targets[Math.floor(draw() * targets.length)];
    if (!key) continue;
    const place = war.places[key]!;
    let lost = 0;
    for (let helper = 0; helper < HELPERS_AN_HOUR; helper++) {
      const [guard] = place.guards;
      if (guard && realm.players.has(guard.uid)) break;
      if (guard) place.guards = place.guards.slice(1);
      else if (!isShielded(place, ts)) lost += hurtGuardian(place, HELP * (0.5 + draw()), ts, LEFT_OVER);
    }
    if (lost) report(realm, war, { id, key }, { lost, isOnGuardian: true }, now);
    wars.tellPlaces(realm, war, [key]);
  }
};

export const warBattle: BattleKind<Target> = {
  isOneStep: true,
  meet(player, request) {
    const target = targetOf(player, request);
    if (target instanceof Refusal) return target;
    const team = [...teamOfGroup(player, target.group)];
    return {
      enemy: enemyAt(player, target),
      isPvp: !!defenderOf(player, target.place),
      team,
      own: { carried: carriedBy(player) },
      terms: target,
    };
  },
  settle(player, { result, team }, target) {
    const { realm } = player;
    const { key, place, war } = target;
    wound(player, team, result.self, hasEffect(place, HYWC, realm.now()) ? THORNS : 0);
    if (wars.hasPlayers(realm, place.jmId)) wars.warn(realm, war, place.jmId, key, realm.now() + WARNING_MS);
    return isGuardian(key) && !defenderOf(player, place)
      ? strikeGuardian(player, target, result)
      : beatGroup(player, target, result);
  },
};
