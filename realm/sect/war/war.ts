// The war of a server group: who holds what, and what each sect sees of it.
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { JM_WAR_COLUMN, JM_WAR_ROW, JM_WAR_SHIFT_LEFT_IDX } from '@/core/constants/numbers';
import { ERankingType } from '@/core/constants/rankings';
import { assign } from '@/core/data/objects';
import { addDays, DAY_MS } from '@/core/time/days';
import type { PhaseSpan } from '@/core/time/rounds';
import '@/sect/jmAccessor';
import { jmWarParserMapKey } from '@/sect/war/warRules';
import type { SectPush } from '@/sect/sectTypes';
import {
  EJmWarBuildingStatus,
  EJmWarGridType,
  EJmWarItemId,
  type WarBuilding,
  type WarWarn,
} from '@/sect/war/warTypes';
import type { Player } from '../../server/player';
import type { Realm } from '../../server/realm';
import { dayNumber } from '../../server/days';
import { SharedRound } from '../../server/sharedRounds';
import { clearRanking } from '../../social/rankings';
import { savedSect, sectIdOf } from '../sectRecords';
import { playersIn } from '../sects';
import { layoutOf } from './layout';
import type { Contender, Place, War, WarLand } from './warRecords';

const { BUILDING } = EJmWarGridType;
const { DESTROY, NORMAL, PREVIEW } = EJmWarBuildingStatus;

/** An attack by stand-ins on a sect with players. */
export interface Raid {
  from: number;
  to: number;
  key: string;
  /** The share of the guardian that was taken, or else the groups that were routed. */
  lost: number;
  isOnGuardian: boolean;
  /** Whether the tower has changed hands. */
  hasLost: boolean;
  ts: number;
}

// --- The war

export const typeAt = (key: string): EJmWarGridType | undefined =>
  gxls.getter.getByIdAndName(EXlsName.JIE_MENG_WAR, jmWarParserMapKey(key)[0])?.type;

const freePlace = (): Place => ({ jmId: 0, status: NORMAL, bossRate: 1, effects: [], guards: [] });

/** A war is a week, from reset to reset. */
function spanAt(now: number): PhaseSpan<'week'> {
  const { resetTs: startTs } = gxls.getter.getWarOpenTs(now);
  // In some countries, summer time begins at midnight, and the week then an hour later.
  const { resetTs: endTs } = gxls.getter.getWarOpenTs(addDays(startTs, 7));
  return { round: Math.round(startTs / (7 * DAY_MS)), phase: 'week', startTs, endTs };
}

/** The war of a server's group. */
export const sectWar = new SharedRound<War, 'week'>({
  savedAt: (id) => [`sectWar-${id}`],
  spanAt,
  crossServer: true,
  isOf: ({ weekTs }, { startTs }) => dayNumber(weekTs) === dayNumber(startTs),
  begin(on, { startTs: weekTs }) {
    clearRanking(on, ERankingType.WAR);
    const places = Object.fromEntries(layoutOf(weekTs).places.map((key) => [key, freePlace()]));
    return { weekTs, round: 1, places, sects: {}, isOver: false };
  },
});
export const warOf = (on: Pick<Player, 'realm' | 'sid'>): Readonly<War> => sectWar.read(on);
export const changeWar = (on: Pick<Player, 'realm' | 'sid'>): War => sectWar.change(on);

/** The player's sect in the war; nothing for a sect that doesn't take part. */
export const contenderOf = (player: Player): Readonly<Contender> | undefined => warOf(player).sects[sectIdOf(player)];

export const standingIn = ({ sects }: Readonly<War>): [sect: number, contender: Contender][] =>
  Object.entries(sects).flatMap(([sect, contender]) => (contender.outRound ? [] : [[Number(sect), contender]]));

// --- What a sect sees

const freshLand = (weekTs: number): WarLand => ({
  weekTs,
  opened: [],
  found: {},
  signs: [],
  moves: 0,
  baseJJCRNum: 0,
  towerJJCRNum: 0,
  trove: [],
  warns: [],
  fog: Array.from({ length: JM_WAR_COLUMN }, (_, col) => col),
});

export function landOf(realm: Realm, war: Pick<War, 'weekTs'>, sect: number): Readonly<WarLand> {
  const land = realm.view(`warLand-${sect}`) as Readonly<WarLand> | undefined;
  return land?.weekTs === war.weekTs ? land : freshLand(war.weekTs);
}

export function changeLand(realm: Realm, war: Pick<War, 'weekTs'>, sect: number): WarLand {
  const land = realm.record(`warLand-${sect}`, freshLand(war.weekTs));
  return land.weekTs === war.weekTs ? land : assign(land, freshLand(war.weekTs));
}

/** The bit of each row. They reach 2^42, beyond the 32-bit operators. */
const BITS = Array.from({ length: JM_WAR_ROW }, (_, row) => 2 ** (JM_WAR_SHIFT_LEFT_IDX + row));
export const isOnMap = (col: number, row: number): boolean =>
  Number.isInteger(col) && Number.isInteger(row) && Math.min(col, row) >= 0 && col < JM_WAR_COLUMN && row < JM_WAR_ROW;
export const isOpen = ({ fog }: Pick<WarLand, 'fog'>, col: number, row: number): boolean =>
  isOnMap(col, row) && Math.floor(fog[col]! / BITS[row]!) % 2 === 1;
export const isKeyOpen = (land: Pick<WarLand, 'fog'>, key: string): boolean => {
  const [, col, row] = jmWarParserMapKey(key);
  return isOpen(land, col, row);
};

const NEIGHBOURS = [
  [-1, 0],
  [1, 0],
  [0, -1],
  [0, 1],
] as const;

/** Whether a fogged tile lies next to open land, so that it can be opened. */
export const isReachable = (land: Pick<WarLand, 'fog'>, col: number, row: number): boolean =>
  isOnMap(col, row) && !isOpen(land, col, row) && NEIGHBOURS.some(([c, r]) => isOpen(land, col + c, row + r));

export function openTile(land: WarLand, col: number, row: number): void {
  if (isOnMap(col, row) && !isOpen(land, col, row)) land.fog[col]! += BITS[row]!;
}

const SIGHT = 3.2;

/** Opens the land around a base, and returns the columns that have changed. */
export function openAround(land: WarLand, key: string): number[] {
  const [, col, row] = jmWarParserMapKey(key);
  const before = [...land.fog];
  const reach = Math.floor(SIGHT);
  for (let c = col - reach; c <= col + reach; c++)
    for (let r = row - reach; r <= row + reach; r++) if (Math.hypot(c - col, r - row) <= SIGHT) openTile(land, c, r);
  return land.fog.filter((word, index) => word !== before[index]);
}

const { MJXZ, SZZX, YYZM, HYWC, TDTS } = EJmWarItemId;
/** Effects on a building that other sects can't see. */
const SECRET: readonly number[] = [MJXZ, SZZX];
const EFFECTS: readonly number[] = [...SECRET, YYZM, HYWC, TDTS];

export function buildingOf(realm: Realm, war: Readonly<War>, key: string, viewer: number): WarBuilding {
  const { jmId, status, bossRate, effects } = war.places[key]!;
  const { found, signs } = landOf(realm, war, viewer);
  const holder = jmId ? savedSect(realm, jmId) : undefined;
  return {
    id: key,
    jmId,
    jmName: holder?.name ?? '',
    sid: holder?.sid ?? 0,
    status,
    bossRate,
    isFound: !!jmId && found[key] === jmId,
    isSign: signs.includes(key),
    effects: jmId === viewer ? effects : effects.filter(({ id = 0 }) => !SECRET.includes(id)),
  };
}

/** Notes that a member has looked at who holds a building. */
export function scout(player: Player, key: string): void {
  const war = warOf(player);
  const sect = sectIdOf(player);
  const { jmId } = war.places[key] ?? { jmId: 0 };
  if (!jmId || jmId === sect || landOf(player.realm, war, sect).found[key] === jmId) return;
  changeLand(player.realm, war, sect).found[key] = jmId;
  tellSect(player.realm, sect, { buildings: [{ id: key, isFound: true }] });
}

// --- Changes

/** The members that somebody plays. A sect may have been dissolved during the war. */
export const playersOf = (realm: Realm, sect: number): Player[] =>
  playersIn(realm, savedSect(realm, sect) ?? { members: {} });

export const hasPlayers = (realm: Realm, sect: number): boolean => playersOf(realm, sect).length > 0;

export function tellSect(realm: Realm, sect: number, war: SectPush['war'] & {}): void {
  for (const player of playersOf(realm, sect)) player.notify({ jm: { war } });
}

/** Sends buildings and towers, as they are now, to all sects that take part. */
export function tellPlaces(realm: Realm, war: Readonly<War>, keys: readonly string[]): void {
  if (!keys.length) return;
  for (const sect of Object.keys(war.sects).map(Number)) {
    if (!hasPlayers(realm, sect)) continue;
    const buildings = keys.map((key) => {
      const building = buildingOf(realm, war, key, sect);
      const running = building.effects?.map(({ id }) => id);
      return { ...building, id: key, delEffects: EFFECTS.filter((id) => !running?.includes(id)) };
    });
    tellSect(realm, sect, { buildings });
  }
}

/** Frees a building or tower. Those who held it go home. */
export function vacate(war: War, key: string): void {
  const { status } = war.places[key]!;
  war.places[key] = { ...freePlace(), status };
}

/** Gives a sect a free building as its base. Its guardian comes along. */
export function settleIn(realm: Realm, war: War, sect: number, key: string): void {
  const contender = war.sects[sect]!;
  const { base } = contender;
  const { bossRate, effects } = war.places[base] ?? freePlace();
  if (base) vacate(war, base);
  assign(war.places[key]!, { jmId: sect, bossRate, effects, guards: [] });
  contender.base = key;
  delete contender.beatenBy;
  if (hasPlayers(realm, sect)) tellSect(realm, sect, { masks: openAround(changeLand(realm, war, sect), key) });
  tellPlaces(realm, war, base ? [base, key] : [key]);
  tellSect(realm, sect, { isDestroyWarn: isInDanger(war, sect) });
}

/** Whether the sect is out tonight unless it finds another base. */
export function isInDanger(war: Readonly<War>, sect: number): boolean {
  const contender = war.sects[sect];
  return !!contender && !contender.outRound && (!contender.base || isDoomed(war, contender.base));
}

/** Takes a sect's base. It has until nightfall to find another one. */
export function loseBase(realm: Realm, war: War, sect: number, by: number): void {
  const contender = war.sects[sect]!;
  const { base } = contender;
  if (!base) return;
  vacate(war, base);
  assign(contender, { base: '', beatenBy: by });
  tellPlaces(realm, war, [base]);
  tellSect(realm, sect, { isDestroyWarn: true });
}

/** Free buildings that survive the coming night. */
export const freeGates = ({ places }: Readonly<War>): string[] =>
  Object.keys(places).filter((key) => {
    const { jmId, status } = places[key]!;
    return !jmId && status === NORMAL && typeAt(key) === BUILDING;
  });

export const isDoomed = ({ places }: Readonly<War>, key: string): boolean => places[key]?.status === PREVIEW;
export const hasFallen = ({ places }: Readonly<War>, key: string): boolean => places[key]?.status === DESTROY;

/** Warns a sect's members that a building of theirs is under attack. */
export function warn(realm: Realm, war: Readonly<War>, sect: number, key: string, endTs: number): void {
  const land = changeLand(realm, war, sect);
  const entry: WarWarn = { id: key, endTs, type: typeAt(key) };
  land.warns = [...land.warns.filter((held) => held.id !== key && held.endTs! > realm.now()), entry];
  tellSect(realm, sect, { warns: [entry] });
}
