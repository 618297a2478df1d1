/** How the stand-ins of a player's team ask for help, and give it. */
import { getConfigByFilter } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';
import type { SymyEventRow } from '@/modes/abyss/shenYuanRows';
import { phaseAt } from '@/modes/abyss/shenYuanRules';
import { EShenYuanOpenState, ESymyEventType } from '@/modes/abyss/shenYuanTypes';
import { nameOf } from '../../player/brief';
import type { DrawFunction } from '@/core/math/random';
import type { Deed } from '../../server/life';
import type { Player } from '../../server/player';
import { enemyOfEvent, logForTeam, spoilsOf } from './events';
import { winRequest } from './requests';
import { timesAt } from './season';
import { type Abyss, type AbyssTeam, memberOf, tellTeam } from './teams';

/** The chances of an hour. A request is answered within half a day, if no player is faster. */
const ASKING = 0.25;
const HELPING = 0.2;
const COLLECTING = 0.3;
/** How often one of them beats something that the team's log mentions. */
const WINNING = 0.1;

const isStrong = (type: ESymyEventType) =>
  type === ESymyEventType.MEDIUM_MONSTER || type === ESymyEventType.SENIOR_MONSTER;

/** One of the stronger enemies on the stand-in's floor. */
function strongEnemy(who: Player, draw: DrawFunction): SymyEventRow | undefined {
  const { curFloor } = memberOf(who);
  const rows = getConfigByFilter(EXlsName.SYMY_EVENT, (row) => row.floor === curFloor && isStrong(row.eventType));
  return rows[Math.floor(draw() * rows.length)];
}

/** An enemy that has beaten the stand-in, but not without wounds. */
function ask(team: AbyssTeam, who: Player, ts: number, draw: DrawFunction): void {
  const row = strongEnemy(who, draw);
  if (!row) return;
  const data = enemyOfEvent(row, 0.1 + 0.5 * draw());
  const request = { uid: who.uid, name: nameOf(who), id: row.id, data, coldEndTs: ts };
  team.assists.push(request);
  tellTeam(who.realm, team, { assist: request });
}

/** Those without a player's team don't matter, since nobody sees their requests. */
export const helpEachOther: Deed<Abyss> = (realm, { teams }, { ts, draw }) => {
  if (phaseAt(timesAt(ts), ts) !== EShenYuanOpenState.START) return;
  for (const team of Object.values(teams)) {
    if (!team.members.some((uid) => realm.players.has(uid))) continue;
    const others = team.members.flatMap((uid) => (realm.players.has(uid) ? [] : (realm.character(uid) ?? [])));
    for (const request of team.assists.filter(({ winName }) => !winName)) {
      const helpers = others.filter(({ uid }) => uid !== request.uid);
      const helper = helpers[Math.floor(draw() * helpers.length)];
      if (helper && draw() < HELPING) winRequest(realm, team, request, helper);
    }
    for (const who of others) {
      const own = team.assists.find(({ uid }) => uid === who.uid);
      if (own?.winName && draw() < COLLECTING) team.assists = team.assists.filter((each) => each !== own);
      if (!own && draw() < ASKING) ask(team, who, ts, draw);
      const beaten = draw() < WINNING && strongEnemy(who, draw);
      if (beaten)
        logForTeam({ realm, members: team.members }, who, ELogId.ABYSS_TEAM_WON, beaten.id, spoilsOf(beaten.id));
    }
  }
};
