/** The teams of a season, and what their members have reached. */
import { rowsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { ERankingType } from '@/core/constants/rankings';
import { ERoute } from '@/core/constants/serverRoutes';
import { EStatusCode } from '@/core/constants/statusCode';
import { abyssSchedule, teamLimit } from '@/modes/abyss/shenYuanRules';
import {
  EShenYuanOpenState,
  type SymyAssist,
  type SymyMember,
  type SymyPush,
  type SymyTeam,
} from '@/modes/abyss/shenYuanTypes';
import { briefOf } from '../../player/brief';
import { profileOf } from '../../player/profile';
import { groupOf } from '../../server/gameServers';
import type { LivingGroup } from '../../server/life';
import type { Player } from '../../server/player';
import type { Realm } from '../../server/realm';
import { SharedRound } from '../../server/sharedRounds';
import { standInTeamName } from '../../server/standInNames';
import { clearRanking, type OnServer, placeOf, setScore, type Teams } from '../../social/rankings';
import { abyssOf, changeAbyss, phaseOf } from './season';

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

const NONE: Abyss = { id: 0, livedHour: 0, round: 0, teams: {}, teamOf: {}, delvers: {} };

/** From this level on, stand-ins have the cards for the abyss. */
export const DELVER_LEVEL = 30;
/** These wait for the first team of a player, counted from the strongest. */
const FREE_DELVERS = [2, 6, 10];

/** Forms the teams of the stand-ins. Each has strong and weak members, and some have room for a player. */
function seat({ realm, sid }: OnServer, round: number): Pick<Abyss, 'teams' | 'teamOf'> {
  const delvers = groupOf(sid)
    .flatMap((each) => realm.standInsOf(each))
    .filter(({ standIn }) => standIn!.lv >= DELVER_LEVEL)
    .sort((a, b) => b.standIn!.lv - a.standIn!.lv)
    .filter((_, index) => !FREE_DELVERS.includes(index));
  const teams = Math.ceil(delvers.length / teamLimit());
  const seated = { teams: {}, teamOf: {} };
  for (let number = 0; number < teams; number++) {
    const members = delvers.filter((_, index) => index % teams === number).map(({ uid }) => uid);
    found(seated, realm.nextId('abyssTeam'), standInTeamName(round * teams + number), members);
  }
  return seated;
}

export const abyssSeason = new SharedRound<Abyss, 'season' | 'rest'>({
  savedAt: (id) => [`abyss-${id}`],
  spanAt: abyssSchedule,
  crossServer: true,
  begin(on, { round }) {
    for (const board of [ERankingType.SYMY_SELF, ERankingType.SYMY_TEAM]) clearRanking(on, board);
    return { round, teams: {}, teamOf: {}, delvers: {}, ...(round && seat(on, round)) };
  },
});

/** The abyss as it was last saved. The rankings have the scores of that season. */
const savedAbyss = ({ realm, sid }: OnServer): Readonly<Abyss> => realm.view(nameOn(sid), NONE);

export const livingAbyss = (on: OnServer): Readonly<Abyss> => abyssSeason.read(on);
export const changingAbyss = (on: OnServer): Abyss => abyssSeason.change(on);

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

/** Whether a real person decides about the applications. */
export const isLedByPlayer = (realm: Realm, { captain }: Readonly<AbyssTeam>): boolean => realm.players.has(captain);

/** The stand-in who leaves a captain's full team for another player. Once the season has begun, nobody can leave. */
function replaceable(team: Readonly<AbyssTeam>, player: Player): string | undefined {
  const { realm, standIn } = player;
  if (standIn || !isLedByPlayer(realm, team) || phaseOf(player) !== EShenYuanOpenState.TEAM) return undefined;
  return team.members.findLast((uid) => !realm.players.has(uid));
}

export const isFullFor = (player: Player, team: Readonly<AbyssTeam>): boolean =>
  team.members.length >= teamLimit() && !replaceable(team, player);

/** Takes a member out of the team. His request for help ends. */
export function dropMember(abyss: Abyss, team: AbyssTeam, uid: string): void {
  team.members = team.members.filter((each) => each !== uid);
  team.assists = team.assists.filter((each) => each.uid !== uid);
  delete abyss.teamOf[uid];
}

/** Makes the character a member, or returns why that can't be. Its applications end. */
export function join(abyss: Abyss, team: AbyssTeam, player: Player): EStatusCode | undefined {
  const { uid, standIn } = player;
  if (abyss.teamOf[uid]) {
    withdraw(abyss, uid, team.id);
    return EStatusCode.ABYSS_APPLICANT_GONE;
  }
  if (team.members.length >= teamLimit()) {
    const leaver = replaceable(team, player);
    if (!leaver) return EStatusCode.ABYSS_TEAM_FULL;
    dropMember(abyss, team, leaver);
  }
  withdrawAll(player.realm, abyss, uid);
  tellTeam(player.realm, team, { members: true });
  team.members.push(uid);
  abyss.teamOf[uid] = team.id;
  if (!standIn) player.push(ERoute.NOTIFY_SYMY, { join: team.id } satisfies SymyPush);
  return undefined;
}

/** Takes an application back; false if there is none. */
export function withdraw(abyss: Pick<Abyss, 'teams'>, uid: string, id: number): boolean {
  const team = abyss.teams[id];
  const kept = team?.applications.filter((each) => each.uid !== uid) ?? [];
  if (!team || kept.length === team.applications.length) return false;
  team.applications = kept;
  return true;
}

/** Takes back all applications of a character who has found a team. Their captains are told. */
export function withdrawAll(realm: Realm, abyss: Abyss, uid: string): void {
  for (const team of Object.values(abyss.teams))
    if (withdraw(abyss, uid, team.id)) tellTeam(realm, team, { revoke: true });
}

/** A name that no team bears yet, counted from `number` on. */
export function freeTeamName({ teams }: Abyss, number: number): string {
  const taken = new Set(Object.values(teams).map(({ name }) => name));
  let at = number;
  while (taken.has(standInTeamName(at)) && at < number + taken.size) at++;
  return standInTeamName(at);
}

/** Founds a team with these members, of whom the first one leads. */
export function found(
  abyss: Pick<Abyss, 'teams' | 'teamOf'>,
  id: number,
  name: string,
  members: readonly string[],
): AbyssTeam {
  const team = { id, name, captain: members[0]!, members: [...members], applications: [], assists: [] };
  abyss.teams[id] = team;
  for (const uid of members) {
    for (const each of Object.keys(abyss.teams)) withdraw(abyss, uid, Number(each));
    abyss.teamOf[uid] = id;
  }
  return team;
}

/** Takes the strongest members out of teams in which nobody plays, so that they can join a player's. Captains stay. */
export function releaseMembers(realm: Realm, abyss: Abyss, num: number): Player[] {
  const teamOfStandIns = ({ uid }: Player) => {
    const team = abyss.teams[abyss.teamOf[uid] ?? 0];
    return team && team.captain !== uid && !team.members.some((each) => realm.players.has(each)) ? team : undefined;
  };
  const released = groupOf(abyss.id)
    .flatMap((sid) => realm.standInsOf(sid).toReversed())
    .filter(teamOfStandIns)
    .slice(0, num);
  for (const member of released) dropMember(abyss, teamOfStandIns(member)!, member.uid);
  return released;
}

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

export const delverOf = (abyss: Abyss, { uid }: Player): Delver => (abyss.delvers[uid] ??= { hearts: 0 });

// --- What clients are shown

/** Stand-ins climb as soon as they can afford it. */
function floorFor(earned: number): number {
  let left = earned;
  return rowsOf(EXlsName.SYMY_MAP).filter(({ condition1 = [] }) => (left -= condition1[0]?.[1] ?? 0) >= 0).length;
}

export function memberOf(player: Player): SymyMember {
  const isStandIn = !!player.standIn;
  const { hearts } = isStandIn ? (savedAbyss(player).delvers[player.uid] ?? { hearts: 0 }) : abyssOf(player);
  return {
    userInfo: briefOf(player),
    num: hearts,
    score: placeOf(player, ERankingType.SYMY_SELF).score,
    curFloor: isStandIn ? floorFor(hearts) : abyssOf(player).curFloor,
  };
}

export function describeTeam(realm: Realm, team: Readonly<AbyssTeam>): SymyTeam {
  const captain = realm.character(team.captain)!;
  const members = charactersIn(realm, team).map(memberOf);
  return {
    id: team.id,
    name: team.name,
    captain: team.captain,
    members,
    sid: captain.sid,
    rank: Math.max(0, placeOf(captain, ERankingType.SYMY_TEAM).rank),
    syzx: members.reduce((sum, { num = 0 }) => sum + num, 0),
    ce: members.reduce((sum, { userInfo }) => sum + (userInfo?.ce ?? 0), 0),
  };
}

/** A team's id in the ranking, which also names its group of servers. */
const idOf = (sid: number, id: number) => `${groupOf(sid)[0]}-${id}`;

function rankedTeam(realm: Realm, id: string): Readonly<AbyssTeam> | undefined {
  const [sid, team] = id.split('-').map(Number);
  return savedAbyss({ realm, sid: sid! }).teams[team!];
}

/** The ranking of the teams. */
export const abyssTeams: Teams = {
  idOf(player) {
    const id = savedAbyss(player).teamOf[player.uid];
    return id ? idOf(player.sid, id) : undefined;
  },
  membersOf(realm, id) {
    const team = rankedTeam(realm, id);
    return team ? charactersIn(realm, team) : [];
  },
  describe(realm, id) {
    const { name, captain } = rankedTeam(realm, id)!;
    return { userInfo: profileOf(realm.character(captain)!), data: { name } };
  },
};
