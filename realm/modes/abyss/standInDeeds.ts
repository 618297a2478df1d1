/** How the stand-ins in the abyss explore and find teams. */
import { phaseAt, teamLimit } from '@/modes/abyss/shenYuanRules';
import { EShenYuanOpenState } from '@/modes/abyss/shenYuanTypes';
import { groupOf } from '../../server/gameServers';
import type { Hour } from '../../server/life';
import type { Player } from '../../server/player';
import type { Realm } from '../../server/realm';
import { timesAt } from './season';
import { type Abyss, charactersIn, DELVER_LEVEL, delverOf, earn, isLedByPlayer, tellTeam } from './teams';

const EXPLORING = 0.45;
/** What an outing earns at level 100. */
const SCORE = 150;
const HEARTS = 34;
/** A founded team gets its first applications within the hour; later somebody applies now and then. */
const APPLYING = 0.08;

export function explore(realm: Realm, abyss: Abyss, { ts, draw }: Hour): void {
  if (phaseAt(timesAt(ts), ts) !== EShenYuanOpenState.START) return;
  for (const team of Object.values(abyss.teams))
    for (const each of charactersIn(realm, team)) {
      const luck = draw();
      if (!each.standIn || luck > EXPLORING) continue;
      const strength = (each.standIn.lv / 100) * (0.5 + luck);
      delverOf(abyss, each).hearts += Math.round(HEARTS * strength);
      earn(each, { score: Math.round(SCORE * strength), hearts: 0 });
    }
}

const freeDelvers = (realm: Realm, abyss: Abyss): Player[] =>
  groupOf(abyss.id)
    .flatMap((sid) => realm.standInsOf(sid))
    .filter(({ uid, standIn }) => standIn!.lv >= DELVER_LEVEL && !abyss.teamOf[uid]);

/** Those without a team apply to the teams that players lead. */
export function apply(realm: Realm, abyss: Abyss, { ts, draw, isNow }: Hour): void {
  for (const team of Object.values(abyss.teams)) {
    const hasRoom = team.members.length + team.applications.length < teamLimit();
    if (!isLedByPlayer(realm, team) || !hasRoom) continue;
    const isNew = team.members.length === 1 && !team.applications.length;
    for (const each of freeDelvers(realm, abyss)) {
      if (team.applications.some(({ uid }) => uid === each.uid) || (!isNew && draw() > APPLYING)) continue;
      team.applications.push({ uid: each.uid, ts });
      if (isNow) tellTeam(realm, team, { sq: true });
    }
  }
}
