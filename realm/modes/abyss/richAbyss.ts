import { gxls } from '@/config/gxls';
import { assign } from '@/core/data/objects';
import { HOUR_MS } from '@/core/time/days';
import { give } from '../../server/goods';
import type { Player } from '../../server/player';
import { enrichEvents } from './richEvents';
import { changeAbyss } from './season';
import { changingAbyss, delverOf, earn, found, freeTeamName, releaseMembers } from './teams';

/** The third floor, in the middle of a season. */
const STATE = { curFloor: 3, createTeam: 1, hearts: 612, wins: 4, eventCounts: { 109: 3, 209: 2 } };
const SCORE = 1480;
const HEARTS = 180;
/** What two mates have brought up. */
const MATES = [
  { hearts: 744, score: 1655 },
  { hearts: 236, score: 610 },
];

/** Gives a test account a team with an applicant, some chests, and a good part of the way behind it. */
export function enrich(player: Player): void {
  const { realm, uid, data } = player;
  const abyss = changingAbyss(player);
  if (!abyss.round) return;
  const [applicant, ...mates] = releaseMembers(realm, abyss, 1 + MATES.length);
  const id = realm.nextId('abyssTeam');
  const team = found(abyss, id, freeTeamName(abyss, id), [uid, ...mates.map((each) => each.uid)]);
  if (applicant) team.applications.push({ uid: applicant.uid, ts: realm.now() - 2 * HOUR_MS });
  mates.forEach((mate, index) => {
    delverOf(abyss, mate).hearts = MATES[index]!.hearts;
    earn(mate, { score: MATES[index]!.score, hearts: 0 });
  });
  assign(changeAbyss(player), structuredClone(STATE));
  assign(data.abyss, { silverBox: 3, goldBox: 1 });
  earn(player, { score: SCORE, hearts: 0 });
  give(player, [[gxls.getter.getYyzcBaseConfig().symySyzxId!, HEARTS]]);
  enrichEvents(player, team);
}
