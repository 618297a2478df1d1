import { rowsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';
import { HOUR_MS } from '@/core/time/days';
import type { SymyAssist } from '@/modes/abyss/shenYuanTypes';
import { nameOf } from '../../player/brief';
import type { Player } from '../../server/player';
import { enemyOfEvent, eventRow, logForTeam, logOwn, spoilsOf } from './events';
import { changeAbyss } from './season';
import type { AbyssTeam } from './teams';

/** The guardian that has beaten the test account, and what the mates ask help against. */
const GUARDIAN = 309;
const REQUESTS = [
  { id: 308, left: 0.35 },
  { id: 207, left: 0.6 },
];

/** Gives a test account an enemy with a tenth of its life left, spirits, and mates who need help. */
export function enrichEvents(player: Player, team: AbyssTeam): void {
  const { realm } = player;
  const coldEndTs = realm.now() - HOUR_MS;
  const state = changeAbyss(player);
  state.event = { id: GUARDIAN, data: enemyOfEvent(eventRow(GUARDIAN)!, 0.1), coldEndTs };
  state.attrBag = Object.fromEntries(rowsOf(EXlsName.SYMY_MO_LING).map(({ id }, index) => [id, (5 * index + 3) % 7]));

  const mates = team.members.flatMap((uid) => (uid === player.uid ? [] : (realm.character(uid) ?? [])));
  team.assists = mates.slice(0, REQUESTS.length).map((mate, index): SymyAssist => {
    const { id, left } = REQUESTS[index]!;
    return { uid: mate.uid, name: nameOf(mate), id, data: enemyOfEvent(eventRow(id)!, left), coldEndTs };
  });
  for (const [index, id] of [101, 103, 206, 209].entries()) {
    const goods = spoilsOf(id);
    logOwn(player, ELogId.ABYSS_WON, id, goods);
    logForTeam(
      { realm, members: team.members },
      mates[index % mates.length] ?? player,
      ELogId.ABYSS_TEAM_WON,
      id,
      goods,
    );
  }
}
