import { gxls } from '@/config/gxls';
import { ELogId } from '@/core/constants/logIds';
import { ERankingType } from '@/core/constants/rankings';
import { EStatusCode } from '@/core/constants/statusCode';
import { assign } from '@/core/data/objects';
import { ShenYuanProto } from '@/modes/abyss/shenYuanProto';
import { isFight } from '@/modes/abyss/explore/exploreRules';
import { floorOf, REWARDED_FLOOR, wayInto } from '@/modes/abyss/shenYuanRules';
import { EShenYuanOpenState } from '@/modes/abyss/shenYuanTypes';
import type { Occasion } from '../../server/calendar';
import { amountOf, give, pay } from '../../server/goods';
import type { Player } from '../../server/player';
import { refuse, system } from '../../server/system';
import { payByRank } from '../../social/rankings';
import { eventRow } from './events';
import { helpEachOther } from './helpDeeds';
import { mailUncollected } from './requests';
import { enrich } from './richAbyss';
import { abyssOf, abyssRecord, changeAbyss, phaseOf, renewAbyss, tellAbyss } from './season';
import { apply, explore } from './standInDeeds';
import { abyssSeason, abyssTeams, charactersIn, earn, livingAbyss, memberOf, teamOf } from './teams';

const { SYMY_SELF, SYMY_TEAM } = ERankingType;

/** A test account has its team from the beginning of a season. */
function prepare(player: Player): void {
  if (player.view.rich && !abyssOf(player).createTeam) enrich(player);
}

const onlineIn = ({ realm, sids }: Occasion): Player[] =>
  sids.flatMap((sid) => realm.playersOf(sid)).filter(({ uid }) => realm.isOnline(uid));

/** Wounds heal on a new floor and on a new day. */
const heal = (player: Player): void => void assign(changeAbyss(player), { hp: 0, maxHp: 0 });

export default system({
  start: () => ({ abyss: { stamina: { count: 0, lastTs: 0 }, silverBox: 0, goldBox: 0 } }),
  rankings: {
    [ERankingType.SYMY_SELF]: { crossServer: true, onRead: (player) => void livingAbyss(player) },
    [ERankingType.SYMY_TEAM]: { crossServer: true, onRead: (player) => void livingAbyss(player), teams: abyssTeams },
  },
  created: prepare,
  login(player) {
    prepare(player);
    return { fuBen: { symy: abyssRecord(player) } };
  },
  events: {
    abyss: abyssSeason.event({
      deeds: [explore, apply, helpEachOther],
      begin: {
        season(on) {
          for (const player of onlineIn(on)) {
            prepare(player);
            renewAbyss(player);
          }
        },
        rest: (on) => onlineIn(on).forEach(renewAbyss),
      },
      end: {
        season(on, { teams }) {
          payByRank(on, SYMY_SELF, ELogId.MAIL_SYMY_SELF);
          payByRank(on, SYMY_TEAM, ELogId.MAIL_SYMY_TEAM);
          mailUncollected(on.realm, teams);
        },
      },
    }),
  },
  hourlyVisit: (player) => void livingAbyss(player),

  newDay(player) {
    heal(player);
    return { refreshFuBen: { symy: abyssRecord(player) } };
  },

  routes: {
    [ShenYuanProto.GETMEMBERFLOOR](player) {
      const team = teamOf(player);
      return { members: team ? charactersIn(player.realm, team).map(memberOf) : [] };
    },

    [ShenYuanProto.CHANGE_FLOOR](player, { floor = 0 }) {
      if (phaseOf(player) !== EShenYuanOpenState.START) return refuse(EStatusCode.NOT_OPEN);
      if (!teamOf(player)) return refuse(EStatusCode.ABYSS_NO_TEAM);
      const { event, eventCounts } = abyssOf(player);
      // An enemy can be left behind, but what was found would be lost.
      if (event?.id && !isFight(eventRow(event.id)?.eventType)) return refuse(EStatusCode.ABYSS_EVENT_OPEN);
      if (floor !== floorOf(abyssOf(player)) + 1) return refuse(EStatusCode.INVALID_PARAM);
      const way = wayInto(floor, {
        held: (id) => amountOf(player, id),
        counted: (event) => eventCounts[event] ?? 0,
      });
      if (!way) return refuse(EStatusCode.CONDITION_NOT_MET);
      const refusal = pay(player, way.price);
      if (refusal) return refusal;
      heal(player);
      assign(changeAbyss(player), { curFloor: floor, event: null });
      tellAbyss(player, 'curFloor', 'event', 'hp', 'maxHp');
      const { symySyzxId = 0, symyEventReward = 0 } = gxls.getter.getYyzcBaseConfig();
      if (floor === REWARDED_FLOOR) {
        give(player, [[symySyzxId, symyEventReward]]);
        earn(player, { score: 0, hearts: symyEventReward });
      }
    },
  },
});
