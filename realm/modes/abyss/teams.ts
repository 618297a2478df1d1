/** The teams of a season, and what their members have reached. */
import { ERankingType } from '@/core/constants/rankings';
import { ERoute } from '@/core/constants/serverRoutes';
import type { SymyAssist, SymyMember, SymyPush, SymyTeam } from '@/modes/abyss/shenYuanTypes';
import { briefOf } from '../../player/brief';
import { groupOf } from '../../server/gameServers';
import { isBehind, type LivingGroup, liveOn } from '../../server/life';
import type { Player } from '../../server/player';
import type { Realm } from '../../server/realm';
import { type OnServer, placeOf, setScore } from '../../social/rankings';
import { abyssDeeds } from './abyssDeeds';
import { abyssOf, changeAbyss } from './season';

export interface AbyssTeam {
  id: number;
  name: string;
  captain: string;
  /** The uids of all members, the captain's first. */
  members: string[];
  /** The latest last. */
  applications: { uid: string; ts: number }[];
  /** The events for which members have asked help, at most one for each. */
  assists: SymyAssist[];
}

/** What a stand-in has reached; players have it in their own records. */
export interface Delver {
  floor: number;
  hearts: number;
}

/** The abyss of a group of servers during a season. */
export interface Abyss extends LivingGroup {
  round: number;
  teams: Record<number, AbyssTeam>;
  /** The team of each character who has one. */
  teamOf: Record<string, number>;
  delvers: Record<string, Delver>;
}

declare module '../../server/system' {
  interface SharedRecords {
    /** By the id of the group's first server. */
    [name: `abyss-${number}`]: Abyss;
  }
}

const nameOn = (sid: number) => `abyss-${groupOf(sid)[0]!}` as const;

const empty = (): Abyss => ({ id: 0, livedHour: 0, round: 0, teams: {}, teamOf: {}, delvers: {} });
const NONE = empty();

/** The abyss as it was last saved. */
export const savedAbyss = ({ realm, sid }: OnServer): Readonly<Abyss> => realm.view(nameOn(sid), NONE);

/** The abyss to read, after its stand-ins have done what was due. */
export function livingAbyss(on: OnServer): Readonly<Abyss> {
  const { realm, sid } = on;
  if (savedAbyss(on).round && isBehind(realm, savedAbyss(on)))
    realm.transact(() => liveOn(realm, realm.record(nameOn(sid), empty()), abyssDeeds));
  return savedAbyss(on);
}

/** The abyss to change. */
export function changingAbyss(on: OnServer): Abyss {
  livingAbyss(on);
  return on.realm.record(nameOn(on.sid), empty());
}

export const resetAbyss = ({ realm, sid }: OnServer, fresh: Abyss): void =>
  void Object.assign(realm.record(nameOn(sid), empty()), fresh);

/** The player's team to read. */
export function teamOf(player: Player): Readonly<AbyssTeam> | undefined {
  const { teams, teamOf: ids } = livingAbyss(player);
  return teams[ids[player.uid] ?? 0];
}

/** The player's team to change. */
export function changingTeam(player: Player): AbyssTeam | undefined {
  const { teams, teamOf: ids } = changingAbyss(player);
  return teams[ids[player.uid] ?? 0];
}

export const charactersIn = (realm: Realm, { members }: Readonly<AbyssTeam>): Player[] =>
  members.flatMap((uid) => realm.character(uid) ?? []);

/** Sends news to the members whom real people play. */
export const tellTeam = (realm: Realm, team: Readonly<AbyssTeam>, push: SymyPush): void =>
  realm.pushTo(
    charactersIn(realm, team).filter(({ standIn }) => !standIn),
    ERoute.NOTIFY_SYMY,
    push,
  );

/** Notes a member's request for help, or its outcome, and sends it to the team. */
export function noteAssist(player: Player, assist: SymyAssist): void {
  const team = changingTeam(player);
  if (!team) return;
  const index = team.assists.findIndex(({ uid }) => uid === assist.uid);
  if (index < 0) team.assists.push(assist);
  else team.assists[index] = assist;
  tellTeam(player.realm, team, { assist });
}

/** Counts what a character has achieved, for both rankings. */
export function earn(player: Player, { score, hearts }: { score: number; hearts: number }): void {
  if (score) {
    setScore(player, ERankingType.SYMY_SELF, (before) => before + score);
    setScore(player, ERankingType.SYMY_TEAM, (before) => before + score);
  }
  if (!hearts) return;
  if (player.standIn) delverOf(changingAbyss(player), player).hearts += hearts;
  else changeAbyss(player).hearts += hearts;
}

export const delverOf = (abyss: Abyss, { uid }: Player): Delver => (abyss.delvers[uid] ??= { floor: 1, hearts: 0 });

// --- What clients are shown

export function memberOf(player: Player): SymyMember {
  const { standIn, uid } = player;
  const { floor, hearts } = standIn
    ? (savedAbyss(player).delvers[uid] ?? { floor: 1, hearts: 0 })
    : { floor: abyssOf(player).curFloor, hearts: abyssOf(player).hearts };
  return {
    userInfo: briefOf(player),
    num: hearts,
    score: placeOf(player, ERankingType.SYMY_SELF).score,
    curFloor: floor,
  };
}

export function describeTeam(realm: Realm, team: Readonly<AbyssTeam>): SymyTeam {
  const captain = realm.character(team.captain)!;
  const members = charactersIn(realm, team).map(memberOf);
  return {
    ...{ id: team.id, name: team.name, captain: team.captain, members },
    sid: captain.sid,
    rank: Math.max(0, placeOf(captain, ERankingType.SYMY_TEAM).rank),
    syzx: members.reduce((sum, { num = 0 }) => sum + num, 0),
    ce: members.reduce((sum, { userInfo }) => sum + (userInfo?.ce ?? 0), 0),
  };
}
