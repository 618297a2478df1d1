import { ERoute } from '@/core/constants/serverRoutes';
import { EStatusCode } from '@/core/constants/statusCode';
import { EditMaxLen } from '@/core/constants/texts';
import { ShenYuanProto } from '@/modes/abyss/shenYuanProto';
import { foundingCost, LINK, teamLimit } from '@/modes/abyss/shenYuanRules';
import { EShenYuanOpenState, type SymyPush } from '@/modes/abyss/shenYuanTypes';
import { briefOf } from '../../player/brief';
import { isCount, pay } from '../../server/goods';
import { isLinkOpen } from '../../server/links';
import { flawOfName } from '../../server/names';
import type { Player } from '../../server/player';
import { spellingsOf } from '../../server/standInNames';
import { refuse, system } from '../../server/system';
import { abyssOf, changeAbyss, phaseOf, tellAbyss } from './season';
import {
  type Abyss,
  abyssSeason,
  changingAbyss,
  changingTeam,
  charactersIn,
  describeTeam,
  dropMember,
  found,
  isFullFor,
  isLedByPlayer,
  join,
  livingAbyss,
  teamOf,
  tellTeam,
  withdraw,
  withdrawAll,
} from './teams';

const { END, TEAM } = EShenYuanOpenState;

/** The most teams on a page, and in the answer to a search. */
const MOST_TEAMS = 50;

/** Why the player can't belong to a team now. */
function obstacleOf(player: Player): EStatusCode | undefined {
  if (!isLinkOpen(player, LINK) || phaseOf(player) === END) return EStatusCode.NOT_OPEN;
  return teamOf(player) && EStatusCode.ABYSS_HAS_TEAM;
}

/** Why a team can't take the name, which is trimmed. */
const flawOfTeamName = (abyss: Readonly<Abyss>, name: string): EStatusCode | undefined =>
  flawOfName(name, {
    longest: EditMaxLen.TEAM_NAME,
    others: Object.values(abyss.teams).map((team) => team.name),
    taken: EStatusCode.ABYSS_NAME_TAKEN,
  });

/** The player's team to change, if the player leads it. */
const ownTeam = (player: Player) => {
  const team = changingTeam(player);
  return team?.captain === player.uid ? team : undefined;
};

export default system({
  /** The team goes on without him if it has other members. If he has led it, another one does, a player if there is one. */
  onDeleted(player) {
    const { realm, uid } = player;
    if (!abyssSeason.savedOf(player)) return;
    const abyss = changingAbyss(player);
    withdrawAll(realm, abyss, uid);
    const team = changingTeam(player);
    if (!team) return;
    dropMember(abyss, team, uid);
    const { members } = team;
    if (!members.length) {
      delete abyss.teams[team.id];
      return;
    }
    if (team.captain === uid) team.captain = members.find((each) => realm.players.has(each)) ?? members[0]!;
    const { captain } = team;
    team.members = [captain, ...members.filter((each) => each !== captain)];
    // A stand-in answers none, but takes in at once whoever applies anew.
    if (!isLedByPlayer(realm, team)) team.applications = [];
    tellTeam(realm, team, { members: true, sq: true });
  },

  routes: {
    [ShenYuanProto.GETTEAMINFO](player, { id }) {
      const team = id ? livingAbyss(player).teams[id] : teamOf(player);
      if (!team) return id ? refuse(EStatusCode.ABYSS_TEAM_GONE) : {};
      return { team: describeTeam(player.realm, team) };
    },

    [ShenYuanProto.CREATETEAM](player, { name = '' }) {
      const abyss = livingAbyss(player);
      const flaw = obstacleOf(player) ?? flawOfTeamName(abyss, name.trim());
      if (flaw) return refuse(flaw);
      const creation = abyssOf(player).createTeam + 1;
      const { id, num } = foundingCost(creation);
      const refusal = pay(player, [[id, num]]);
      if (refusal) return refusal;
      changeAbyss(player).createTeam = creation;
      tellAbyss(player, 'createTeam');
      withdrawAll(player.realm, changingAbyss(player), player.uid);
      const team = found(changingAbyss(player), player.realm.nextId('abyssTeam'), name.trim(), [player.uid]);
      return { team: describeTeam(player.realm, team) };
    },

    /** Lists teams with free places first, and then the strongest. */
    [ShenYuanProto.GETTEAMLIST](player, { page = 1, pageSize = 10 }) {
      if (!isCount(page) || !isCount(pageSize, MOST_TEAMS)) return refuse(EStatusCode.INVALID_PARAM);
      const { realm, uid } = player;
      const all = Object.values(livingAbyss(player).teams);
      const isFull = ({ members = [] }: { members?: unknown[] }) => Number(members.length >= teamLimit());
      const teams = all.map((team) => describeTeam(realm, team)).sort((a, b) => isFull(a) - isFull(b) || b.ce! - a.ce!);
      const applied = all.filter(({ applications }) => applications.some((each) => each.uid === uid));
      return { teams: teams.slice((page - 1) * pageSize, page * pageSize), mySqList: applied.map(({ id }) => id) };
    },

    [ShenYuanProto.SEARCH](player, { text = '' }) {
      const wanted = text.trim().toLowerCase();
      if (!wanted) return refuse(EStatusCode.INVALID_PARAM);
      const found = Object.values(livingAbyss(player).teams)
        .filter(
          ({ id, name }) =>
            String(id) === wanted || spellingsOf(name).some((each) => each.toLowerCase().includes(wanted)),
        )
        .sort((a, b) => Number(String(b.id) === wanted) - Number(String(a.id) === wanted));
      return { teams: found.slice(0, MOST_TEAMS).map((team) => describeTeam(player.realm, team)) };
    },

    /** A team that a stand-in leads takes the player in at once. */
    [ShenYuanProto.APPLY](player, { id = 0 }) {
      const { realm, uid } = player;
      const obstacle = obstacleOf(player);
      if (obstacle) return refuse(obstacle);
      const abyss = changingAbyss(player);
      const team = abyss.teams[id];
      if (!team) return refuse(EStatusCode.ABYSS_TEAM_GONE);
      if (!isLedByPlayer(realm, team)) {
        const flaw = join(abyss, team, player);
        return flaw ? refuse(flaw) : {};
      }
      if (isFullFor(player, team)) return refuse(EStatusCode.ABYSS_TEAM_FULL);
      if (!team.applications.some((each) => each.uid === uid)) team.applications.push({ uid, ts: realm.now() });
      realm.players.get(team.captain)!.push(ERoute.NOTIFY_SYMY, { sq: true } satisfies SymyPush);
      return {};
    },

    [ShenYuanProto.REVOKE](player, { id = 0 }) {
      const abyss = changingAbyss(player);
      if (withdraw(abyss, player.uid, id)) tellTeam(player.realm, abyss.teams[id]!, { revoke: true });
      return {};
    },

    [ShenYuanProto.GETSQLIST](player) {
      const { realm, uid } = player;
      const team = teamOf(player);
      if (team?.captain !== uid) return {};
      const applicants = team.applications.flatMap((each) => {
        const applicant = realm.character(each.uid);
        return applicant ? [{ userInfo: briefOf(applicant), ts: each.ts }] : [];
      });
      return { sqList: applicants };
    },

    /** An applicant who can't join any more leaves the list, so that is no refusal. */
    [ShenYuanProto.HANDLESQ](player, { uid }) {
      const team = ownTeam(player);
      if (!team) return refuse(EStatusCode.ABYSS_NO_TEAM);
      if (!uid) {
        team.applications = [];
        return {};
      }
      const applicant = player.realm.character(uid);
      if (!applicant || !team.applications.some((each) => each.uid === uid))
        return { rc: EStatusCode.ABYSS_APPLICANT_GONE };
      const flaw = join(changingAbyss(player), team, applicant) ?? 0;
      return { rc: flaw === EStatusCode.ABYSS_TEAM_FULL ? EStatusCode.ABYSS_OWN_TEAM_FULL : flaw };
    },

    /** The team of a captain who leaves ends. */
    [ShenYuanProto.LEAVE](player) {
      const { realm, uid } = player;
      const team = changingTeam(player);
      if (!team) return refuse(EStatusCode.ABYSS_NO_TEAM);
      if (phaseOf(player) !== TEAM) return refuse(EStatusCode.ABYSS_TEAM_BOUND);
      const abyss = changingAbyss(player);
      const isOver = team.captain === uid;
      const leavers = isOver ? [...team.members] : [uid];
      for (const each of leavers) dropMember(abyss, team, each);
      if (!isOver) {
        tellTeam(realm, team, { members: true });
        return {};
      }
      delete abyss.teams[team.id];
      const others = charactersIn(realm, { ...team, members: leavers }).filter((each) => each !== player);
      for (const each of others)
        if (!each.standIn) each.push(ERoute.NOTIFY_SYMY, { dismiss: team.id } satisfies SymyPush);
      return {};
    },
  },
});
