/** How the stand-ins in the abyss explore and find teams. */
import { phaseAt, teamLimit } from '@/modes/abyss/shenYuanRules';
import { EShenYuanOpenState } from '@/modes/abyss/shenYuanTypes';
import { groupOf } from '../../server/gameServers';
import type { Hour } from '../../server/life';
import type { Player } from '../../server/player';
import type { Realm } from '../../server/realm';
import { timesAt } from './season';
import {
  type Abyss,
  charactersIn,
  DELVER_LEVEL,
  delverOf,
  earn,
  isLedByPlayer,
  releaseMembers,
  tellTeam,
} from './teams';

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

/** Those who have neither a team nor an application. */
function freeDelvers(realm: Realm, abyss: Abyss): Player[] {
  const applicants = Object.values(abyss.teams).flatMap(({ applications }) => applications.map(({ uid }) => uid));
  return groupOf(abyss.id)
    .flatMap((sid) => realm.standInsOf(sid))
    .filter(({ uid, standIn }) => standIn!.lv >= DELVER_LEVEL && !abyss.teamOf[uid] && !applicants.includes(uid));
}

/**
 * Stand-ins apply to the teams that players lead, each to one of them. When too few are free, others leave their team for
 * it, so that each captain finds members.
 */
export function apply(realm: Realm, abyss: Abyss, { ts, draw, isNow }: Hour): void {
  for (const team of Object.values(abyss.teams)) {
    const room = teamLimit() - team.members.length - team.applications.length;
    if (!isLedByPlayer(realm, team) || room <= 0) continue;
    const isNew = team.members.length === 1 && !team.applications.length;
    const wanted = isNew ? room : Array.from({ length: room }, draw).filter((luck) => luck <= APPLYING).length;
    const free = freeDelvers(realm, abyss).slice(0, wanted);
    for (const each of [...free, ...releaseMembers(realm, abyss, wanted - free.length)]) {
      team.applications.push({ uid: each.uid, ts });
      if (isNow) tellTeam(realm, team, { sq: true });
    }
  }
}
