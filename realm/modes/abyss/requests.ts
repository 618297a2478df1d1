/** Requests for help against an enemy that its finder couldn't beat alone. */
import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { ELogId } from '@/core/constants/logIds';
import { assign } from '@/core/data/objects';
import type { SymyAssist, SymyEvent } from '@/modes/abyss/shenYuanTypes';
import { nameOf } from '../../player/brief';
import type { Player } from '../../server/player';
import type { Realm } from '../../server/realm';
import { sendMail } from '../../social/mail.system';
import { countHearts, finishEvent, logForTeam, logOwn, spoilsOf } from './events';
import { abyssOf, changeAbyss, tellAbyss } from './season';
import { type Abyss, type AbyssTeam, changingTeam, tellTeam } from './teams';

export const goodsOfRequest = ({ reward = [] }: SymyAssist): Goods[] =>
  reward.map(({ id = 0, num = 0 }): Goods => [Number(id), num]);

/** The team's request by this finder about this event, while nobody has won it. */
export const openRequestOf = (
  team: Readonly<AbyssTeam> | undefined,
  uid: string,
  event: number | undefined,
): SymyAssist | undefined => team?.assists.find((each) => each.uid === uid && each.id === event && !each.winName);

/** The finder's event to change, while it is the one that the request is about. */
export function requestedEvent(finder: Player, { id }: SymyAssist): SymyEvent | undefined {
  const { event } = abyssOf(finder);
  return event?.isSign && event.id === id ? changeAbyss(finder).event! : undefined;
}

/** The enemy has been beaten for its finder, whose event ends with it. The finder fetches the reward. */
export function winRequest(realm: Realm, team: AbyssTeam, request: SymyAssist, winner: Player): void {
  const { uid = '', id = 0 } = request;
  const finder = realm.players.get(uid);
  const goods = finder ? finishEvent(finder, id) : spoilsOf(id);
  request.winName = nameOf(winner);
  request.reward = gxls.getter.accIdNumByXlsGoods(goods);
  if (finder) {
    if (requestedEvent(finder, request)) changeAbyss(finder).event = null;
    tellAbyss(finder, 'event', 'eventCounts');
    if (finder !== winner) logOwn(finder, ELogId.ABYSS_HELPED, id, goods);
  }
  logForTeam({ realm, members: team.members }, winner, ELogId.ABYSS_TEAM_HELP, id, goods);
  tellTeam(realm, team, { assist: request });
}

/** Brings the team's request in line with its finder's own fight against the same enemy. */
export function followFinder(player: Player, event: SymyEvent, isBeaten: boolean): void {
  if (!event.isSign) return;
  const team = changingTeam(player);
  const request = openRequestOf(team, player.uid, event.id);
  if (!team || !request) return;
  if (!isBeaten) {
    assign(request, { data: event.data, coldEndTs: event.coldEndTs });
    return tellTeam(player.realm, team, { assist: request });
  }
  // Whoever still sees the request learns that it is gone when he tries to help.
  team.assists = team.assists.filter((each) => each !== request);
}

/** Pays for the enemies that others have beaten for the player, and removes these requests. */
export function collect(player: Player): Goods[] {
  const team = changingTeam(player);
  const won = team?.assists.find(({ uid, winName }) => uid === player.uid && winName);
  if (!team || !won) return [];
  team.assists = team.assists.filter((each) => each !== won);
  const goods = goodsOfRequest(won);
  countHearts(player, goods);
  return goods;
}

/** Ends all requests when a season ends, and sends what players haven't fetched. */
export function mailUncollected(realm: Realm, teams: Abyss['teams']): void {
  for (const team of Object.values(teams)) {
    for (const request of team.assists) {
      const finder = realm.players.get(request.uid ?? '');
      if (finder && request.winName)
        sendMail(finder, ELogId.MAIL_ABYSS_HELP, [request.winName], goodsOfRequest(request));
    }
    team.assists = [];
  }
}
