import { gxls } from '@/config/gxls';
import { ERankingType } from '@/core/constants/rankings';
import { standInTeamName } from '../../server/standInNames';
import { groupOf } from '../../server/gameServers';
import { give } from '../../server/goods';
import type { Player } from '../../server/player';
import { setScore } from '../../social/rankings';
import { changeAbyss } from './season';
import { DELVER_LEVEL } from './standInDeeds';
import { changingAbyss, found } from './teams';

/** The third floor, in the middle of a season. */
const STATE = { curFloor: 3, createTeam: 1, hearts: 612, wins: 4, eventCounts: { 109: 3, 209: 2 } };
const SCORE = 1480;
const HEARTS = 180;

/** Gives a test account a team with an applicant, some chests, and a good part of the way behind it. */
export function enrich(player: Player): void {
  const { realm, uid, sid, data } = player;
  const abyss = changingAbyss(player);
  if (!abyss.round) return;
  const [applicant, ...mates] = groupOf(sid)
    .flatMap((each) => realm.standInsOf(each))
    .filter((each) => each.standIn!.lv >= DELVER_LEVEL && !abyss.teamOf[each.uid]);
  const id = realm.nextId('abyssTeam');
  const team = found(abyss, id, standInTeamName(id), [uid, ...mates.map((each) => each.uid)]);
  if (applicant) team.applications.push({ uid: applicant.uid, ts: realm.now() - 600_000 });
  Object.assign(changeAbyss(player), structuredClone(STATE));
  Object.assign(data.abyss, { silverBox: 3, goldBox: 1 });
  for (const board of [ERankingType.SYMY_SELF, ERankingType.SYMY_TEAM]) setScore(player, board, SCORE);
  give(player, [[gxls.getter.getYyzcBaseConfig().symySyzxId!, HEARTS]]);
}
