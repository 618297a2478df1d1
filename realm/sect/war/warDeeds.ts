// What the sects do in the war by themselves: they gather, explore, raid and move, and in the night buildings fall.
import { gxls } from '@/config/gxls';
import { assign } from '@/core/data/objects';
import type { DrawFunction } from '@/core/math/random';
import { DAY_MS, MINUTE_MS } from '@/core/time/days';
import { ZMWarLastRound } from '@/sect/sectTypes';
import { jmWarParserMapKey, OPEN_GATES_FROM } from '@/sect/war/warRules';
import { EJmWarBuildingStatus, EJmWarGridType } from '@/sect/war/warTypes';
import type { Deed, Hour } from '../../server/life';
import type { Realm } from '../../server/realm';
import { savedSect, sectsAround } from '../sectRecords';
import { levelOf, standInsIn } from '../sects';
import { powerOf } from '../sectViews';
import { bandOf } from './bands';
import { endFor } from './endings';
import { isShielded } from './guardian';
import { writeRaid } from './reports';
import * as wars from './war';
import type { War } from './warRecords';

type WarDeed = Deed<War>;

/** The JIE_MENG_WAR row of the gates that fall in the first night. Those of the next row fall a night later. */
const FIRST_GATE = 301;
/**
 * Until the end of this round, a Wednesday, a stand-in leader finds a place for a sect of players, if need be with force.
 * It does so for one more day if one of them was in the war on that day. After that the sect has to act, or it falls in the
 * next night.
 */
const SHELTERED_UNTIL = 4;
const WARNING_MS = 30 * MINUTE_MS;
/** The share of its health that realm sects leave to the guardian of a sect with players, until the last nights. */
const LAST_GUARD = 0.1;

const distance = (a: string, b: string): number => {
  const [, col, row] = jmWarParserMapKey(a);
  const [, otherCol, otherRow] = jmWarParserMapKey(b);
  return Math.hypot(col - otherCol, row - otherRow);
};
/** Buildings of one ring fall in one night, the outermost first. */
const ringOf = (key: string): number => jmWarParserMapKey(key)[0];
const nearest = (from: string, keys: readonly string[]): string | undefined =>
  keys.toSorted((a, b) => distance(from, a) - distance(from, b))[0];

const nightHour = (): number => gxls.getter.getJmConfig().endTime[0][0];
const isAttackHour = ({ hour }: Hour): boolean => {
  const [[from], [to]] = gxls.getter.getJmConfig().ackTime;
  return hour >= from && hour < to;
};

/** Sects that players lead must have a certain size; those of the realm always come. */
export function mayJoin(realm: Realm, id: number): boolean {
  const sect = savedSect(realm, id)!;
  const [level, members] = gxls.getter.getJmConfig().warCondition;
  return !wars.hasPlayers(realm, id) || (levelOf(sect) >= level && Object.keys(sect.members).length >= members);
}

/** Gives new sects a free building. At the beginning that is all of them: the weakest live next to the players'. */
export const gather = (realm: Realm, war: War): void => {
  if (war.isOver || realm.now() < gxls.getter.getWarOpenTs(realm.now()).startTs) return;
  const newcomers = sectsAround(realm, war.id).filter((id) => !war.sects[id] && mayJoin(realm, id));
  if (!newcomers.length) return;
  const sects = newcomers
    .map((id) => ({ id, ce: powerOf(realm, savedSect(realm, id)!), isPlayed: wars.hasPlayers(realm, id) }))
    .sort((a, b) => Number(b.isPlayed) - Number(a.isPlayed) || a.ce - b.ce);
  let home = Object.values(war.sects).find(({ base }) => base)?.base;
  sects.forEach(({ id, ce, isPlayed }, place) => {
    const gates = wars.freeGates(war);
    const rim = gates.filter((key) => key.startsWith(gates[0]!.split('_')[0]!));
    const wanted = 3 * place;
    const gate = home
      ? rim.toSorted((a, b) => Math.abs(distance(home!, a) - wanted) - Math.abs(distance(home!, b) - wanted))[0]
      : rim[0];
    if (!gate) return;
    home ??= gate;
    war.sects[id] = { base: '', ce };
    wars.settleIn(realm, war, id, gate);
    if (isPlayed) wars.tellSect(realm, id, { groupId: war.id, isSettle: false });
  });
};

/** In the morning everybody sees what will fall. */
export const mark: WarDeed = (realm, war, { hour }) => {
  const night = war.round - 2;
  if (war.isOver || night < 0 || hour < gxls.getter.getJmConfig().ackTime[0][0] || hour >= nightHour()) return;
  const keys = Object.keys(war.places).filter(
    (key) => ringOf(key) === FIRST_GATE + night && war.places[key]!.status === EJmWarBuildingStatus.NORMAL,
  );
  for (const key of keys) war.places[key]!.status = EJmWarBuildingStatus.PREVIEW;
  if (!keys.length) return;
  wars.tellPlaces(realm, war, keys);
  for (const [id] of wars.standingIn(war)) wars.tellSect(realm, id, { isDestroyWarn: wars.isInDanger(war, id) });
};

const FRONTIER_PICKS = 3;

/** The stand-ins of a player's sect lift fog, mostly towards the middle, and mark what they find. */
export const explore: WarDeed = (realm, war, { hour, draw }) => {
  if (war.isOver || hour < 8 || hour > 22) return;
  for (const [id] of wars.standingIn(war)) {
    const sect = savedSect(realm, id);
    if (!sect || !wars.hasPlayers(realm, id)) continue;
    const tiles = standInsIn(realm, sect).filter(() => draw() < 0.25).length;
    if (!tiles) continue;
    const land = wars.changeLand(realm, war, id);
    const before = [...land.fog];
    for (let tile = 0; tile < tiles; tile++) openOne(land, draw);
    const masks = land.fog.filter((word, col) => word !== before[col]);
    if (masks.length) wars.tellSect(realm, id, { masks });
    if (hour % 6 === 0) markTarget(realm, war, id);
  }
};

function openOne(land: ReturnType<typeof wars.changeLand>, draw: DrawFunction): void {
  const reachable: { col: number; row: number; far: number }[] = [];
  land.fog.forEach((_, col) =>
    land.fog.forEach((_word, row) => {
      if (wars.isReachable(land, col, row)) reachable.push({ col, row, far: Math.hypot(col - 18, row - 18) });
    }),
  );
  const picks = Array.from({ length: FRONTIER_PICKS }, () => reachable[Math.floor(draw() * reachable.length)]);
  const best = picks.reduce((a, b) => (a && b && b.far < a.far ? b : a));
  if (best) wars.openTile(land, best.col, best.row);
}

const MOST_SIGNS = 3;

/** Names the weakest enemy that the sect can see as a target for everybody. Only players begin a fight with other players. */
function markTarget(realm: Realm, war: War, id: number): void {
  const land = wars.changeLand(realm, war, id);
  if (land.signs.length >= MOST_SIGNS) return;
  const targets = Object.entries(war.places)
    .filter(([key, { jmId }]) => jmId && jmId !== id && !land.signs.includes(key) && wars.isKeyOpen(land, key))
    .filter(([, { jmId }]) => !wars.hasPlayers(realm, jmId))
    .sort(([, a], [, b]) => (war.sects[a.jmId]?.ce ?? 0) - (war.sects[b.jmId]?.ce ?? 0));
  const [key] = targets[0] ?? [];
  if (!key) return;
  land.signs.push(key);
  wars.tellSect(realm, id, { buildings: [{ id: key, isSign: true }] });
}

const REACH = 11;
/** The chance that a sect attacks in an hour, and that in the last nights. */
const [RAIDS, LAST_RAIDS] = [0.4, 0.8];

/**
 * Sects of the realm take towers, and wear down each other's guardians and those of players. In the last nights they all
 * want the few gates that are left.
 */
export const raid: WarDeed = (realm, war, hour) => {
  if (war.isOver || !isAttackHour(hour)) return;
  const chance = war.round < OPEN_GATES_FROM ? RAIDS : LAST_RAIDS;
  for (const [id, { base, ce }] of wars.standingIn(war)) {
    if (!base || wars.hasPlayers(realm, id) || hour.draw() > chance) continue;
    const around = Object.keys(war.places).filter(
      (key) =>
        war.places[key]!.jmId !== id &&
        distance(base, key) <= REACH &&
        (wars.typeAt(key) === EJmWarGridType.TOWER || war.places[key]!.jmId > 0),
    );
    const gates = around.filter(
      (key) => war.round >= OPEN_GATES_FROM && wars.typeAt(key) === EJmWarGridType.BUILDING && !wars.isDoomed(war, key),
    );
    const targets = gates.length ? gates : around;
    const key = targets[Math.floor(hour.draw() * targets.length)];
    if (!key) continue;
    const holder = war.places[key]!.jmId;
    const strength = holder ? ce / (ce + (war.sects[holder]?.ce ?? 0) || 1) : 1;
    if (wars.typeAt(key) === EJmWarGridType.TOWER) raidTower(realm, war, { id, key, strength }, hour);
    else raidBase(realm, war, { id, key, strength }, hour);
  }
};

interface Attack {
  id: number;
  key: string;
  /** The attacker's part of both sides' power. */
  strength: number;
}

type RaidResult = Pick<wars.Raid, 'lost'> & Partial<Pick<wars.Raid, 'isOnGuardian' | 'hasLost'>>;

const holdsGroup = (war: War, key: string): boolean => war.places[key]!.guards.length > 0;

/** Tells players whose sect holds the place of an attack by stand-ins. */
export function report(
  realm: Realm,
  war: War,
  { id, key }: Pick<Attack, 'id' | 'key'>,
  { lost, isOnGuardian = false, hasLost = false }: RaidResult,
  { ts, isNow }: Hour,
): void {
  const to = war.places[key]!.jmId;
  if (!to || !wars.hasPlayers(realm, to)) return;
  if (isNow) wars.warn(realm, war, to, key, ts + WARNING_MS);
  writeRaid(realm, { from: id, to, key, lost, isOnGuardian, hasLost, ts });
}

function raidTower(realm: Realm, war: War, attack: Attack, hour: Hour): void {
  const { id, key, strength } = attack;
  const place = war.places[key]!;
  const isBeaten = hour.draw() < strength;
  const guards = isBeaten ? place.guards.slice(1) : place.guards;
  const hasLost = isBeaten && !guards.length;
  report(realm, war, attack, { lost: Number(isBeaten), hasLost }, hour);
  place.guards = guards;
  if (hasLost) assign(place, { jmId: id, effects: [] });
  if (hasLost) wars.tellPlaces(realm, war, [key]);
}

function raidBase(realm: Realm, war: War, attack: Attack, hour: Hour): void {
  const { id, key, strength } = attack;
  const place = war.places[key]!;
  // In the last nights nobody is spared who leaves the gate to its guardian.
  const isSpared = war.round < OPEN_GATES_FROM && wars.hasPlayers(realm, place.jmId);
  // A marked base isn't worth an attack, and a shielded one can't be attacked.
  if (isShielded(place, hour.ts) || wars.isDoomed(war, key)) return;
  if (war.round >= OPEN_GATES_FROM && holdsGroup(war, key)) {
    const isBeaten = hour.draw() < strength;
    report(realm, war, attack, { lost: Number(isBeaten) }, hour);
    if (isBeaten) place.guards = place.guards.slice(1);
    return;
  }
  const wished = (isSpared ? 0.05 : 0.3) * strength * (0.5 + hour.draw());
  const lost = Math.max(0, Math.min(wished, place.bossRate - (isSpared ? LAST_GUARD : 0)));
  report(realm, war, attack, { lost, isOnGuardian: true }, hour);
  place.bossRate -= lost;
  if (place.bossRate <= 0) wars.loseBase(realm, war, place.jmId, id);
  else wars.tellPlaces(realm, war, [key]);
}

/** Every ninth realm sect or so won't leave its home, and falls with it. Which ones changes from night to night. */
const isStubborn = (war: War, id: number): boolean => (id + 4 * war.round + Math.round(war.weekTs / DAY_MS)) % 9 === 0;

/** Whether a player of the sect has lifted fog or fought today. */
const isAtWar = (realm: Realm, id: number): boolean =>
  wars.playersOf(realm, id).some((player) => {
    const { supplies, health } = bandOf(player);
    return supplies > 0 || Object.keys(health).length > 0;
  });

/** Sects without a safe base look for one: those of the realm during the day, those of players in the last hour. */
export const flee: WarDeed = (realm, war, now) => {
  const { hour, draw } = now;
  if (war.isOver || hour < gxls.getter.getJmConfig().ackTime[0][0] || hour >= nightHour()) return;
  const hoursLeft = nightHour() - hour;
  for (const [id, { base, ce }] of wars.standingIn(war)) {
    if (base && !wars.isDoomed(war, base)) continue;
    const isPlayed = wars.hasPlayers(realm, id);
    if (isPlayed && (hoursLeft > 1 || war.round > SHELTERED_UNTIL + Number(isAtWar(realm, id)))) continue;
    if (!isPlayed && (draw() > 1 / hoursLeft || isStubborn(war, id))) continue;
    const free = wars.freeGates(war);
    // Only as far inwards as necessary, so that the middle stays for those who fight for it. Whoever is sheltered gets a
    // gate that falls in the next night, if need be somebody else's.
    const ring = isPlayed ? FIRST_GATE + war.round - 1 : free[0] && ringOf(free[0]);
    const outermost = free.filter((key) => ringOf(key) === ring);
    const gate = base ? nearest(base, outermost) : outermost[Math.floor(draw() * outermost.length)];
    if (gate) wars.settleIn(realm, war, id, gate);
    else if (isPlayed || draw() < 0.5) evict(realm, war, id, isPlayed ? Infinity : ce, now);
  }
};

/**
 * Takes a safe base of a weaker realm sect, or in the last nights one of players that no group holds. It is one that falls
 * early, so that the middle has to be fought for.
 */
function evict(realm: Realm, war: War, id: number, ce: number, hour: Hour): void {
  const [victim] = wars
    .standingIn(war)
    .filter(([other, { base }]) => other !== id && base && !wars.isDoomed(war, base))
    .filter(([other, { base, ce: defence }]) =>
      wars.hasPlayers(realm, other) ? war.round >= OPEN_GATES_FROM && !holdsGroup(war, base) : defence < ce,
    )
    .sort(([, a], [, b]) => ringOf(a.base) - ringOf(b.base) || a.ce - b.ce);
  if (!victim) return;
  const { base } = victim[1];
  const { bossRate } = war.places[base]!;
  report(realm, war, { id, key: base }, { lost: bossRate, isOnGuardian: true, hasLost: true }, hour);
  wars.loseBase(realm, war, victim[0], id);
  wars.settleIn(realm, war, id, base);
}

const HEALED = 0.2;

/** The marked buildings fall. A sect that has no other one by now is out. */
export const night: WarDeed = (realm, war, { hour }) => {
  if (war.isOver || hour !== nightHour()) return;
  const fallen = Object.keys(war.places).filter((key) => wars.isDoomed(war, key));
  const standing = wars.standingIn(war);
  const losers = standing.filter(([, { base }]) => !base || fallen.includes(base));
  const rank = standing.length - losers.length + 1;
  for (const key of fallen) {
    wars.vacate(war, key);
    war.places[key]!.status = EJmWarBuildingStatus.DESTROY;
  }
  for (const [id, contender] of losers) {
    contender.base = '';
    endFor(realm, war, id, rank);
  }
  for (const [, { base }] of wars.standingIn(war)) {
    const place = war.places[base]!;
    place.bossRate = Math.min(1, place.bossRate + HEALED);
  }
  if (war.round < ZMWarLastRound) war.round += 1;
  else {
    war.isOver = true;
    for (const [id] of wars.standingIn(war)) endFor(realm, war, id, 1);
  }
  wars.tellPlaces(
    realm,
    war,
    Object.keys(war.places).filter((key) => fallen.includes(key) || war.places[key]!.jmId),
  );
  for (const id of Object.keys(war.sects).map(Number))
    wars.tellSect(realm, id, { round: war.round, isDestroyWarn: false });
};
