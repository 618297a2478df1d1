import { gxls } from '@/config/gxls';
import { ELogId } from '@/core/constants/logIds';
import { ERankingType } from '@/core/constants/rankings';
import { EStatusCode } from '@/core/constants/statusCode';
import { assign } from '@/core/data/objects';
import { ShenYuanProto } from '@/modes/abyss/shenYuanProto';
import { abyssSchedule, floorOf, REWARDED_FLOOR, teamLimit, wayInto } from '@/modes/abyss/shenYuanRules';
import { EShenYuanOpenState } from '@/modes/abyss/shenYuanTypes';
import { calendarEvent, type Occasion } from '../../server/calendar';
import { amountOf, give, pay } from '../../server/goods';
import { hourOf } from '../../server/life';
import type { Player } from '../../server/player';
import { standInTeamName } from '../../server/standInNames';
import { refuse, system } from '../../server/system';
import { clearRanking, payByRank } from '../../social/rankings';
import { mailUncollected } from './requests';
import { enrich } from './richAbyss';
import { abyssOf, abyssRecord, changeAbyss, phaseOf, renewAbyss, tellAbyss } from './season';
import { DELVER_LEVEL } from './standInDeeds';
import {
  type Abyss,
  changingAbyss,
  charactersIn,
  earn,
  found,
  livingAbyss,
  memberOf,
  resetAbyss,
  teamOf,
} from './teams';

const { SYMY_SELF, SYMY_TEAM } = ERankingType;

/** These wait for a player's team, counted from the strongest. */
const FREE_DELVERS = [2, 6, 10];

/** Forms the teams of the stand-ins. Each has strong and weak members, and some have room for a player. */
function seat({ realm, sid, sids, span }: Occasion): void {
  const delvers = sids
    .flatMap((each) => realm.standInsOf(each))
    .filter(({ standIn }) => standIn!.lv >= DELVER_LEVEL)
    .sort((a, b) => b.standIn!.lv - a.standIn!.lv)
    .filter((_, index) => !FREE_DELVERS.includes(index));
  const teams = Math.ceil(delvers.length / teamLimit());
  const livedHour = hourOf(span.startTs);
  const abyss: Abyss = { id: sid, livedHour, round: span.round, teams: {}, teamOf: {}, delvers: {} };
  for (let number = 0; number < teams; number++) {
    const members = delvers.filter((_, index) => index % teams === number).map(({ uid }) => uid);
    found(abyss, realm.nextId('abyssTeam'), standInTeamName(span.round * teams + number), members);
  }
  resetAbyss({ realm, sid }, abyss);
}

const playersOn = ({ realm, sids }: Occasion): Player[] => sids.flatMap((sid) => realm.playersOf(sid));

const abyss = calendarEvent({
  spanAt: abyssSchedule,
  crossServer: true,
  begin: {
    season(on) {
      for (const board of [SYMY_SELF, SYMY_TEAM]) clearRanking(on, board);
      seat(on);
      for (const player of playersOn(on)) {
        if (player.view.rich) enrich(player);
        renewAbyss(player);
      }
    },
    rest(on) {
      for (const player of playersOn(on)) renewAbyss(player);
    },
  },
  end: {
    season(on) {
      livingAbyss(on, on.span.endTs);
      payByRank(on, SYMY_SELF, ELogId.MAIL_SYMY_SELF);
      payByRank(on, SYMY_TEAM, ELogId.MAIL_SYMY_TEAM);
      mailUncollected(on.realm, changingAbyss(on, on.span.endTs));
    },
  },
});

/** Wounds heal on a new floor and on a new day. */
const heal = (player: Player): void => void assign(changeAbyss(player), { hp: 0, maxHp: 0 });

export default system({
  start: () => ({ abyss: { stamina: { count: 0, lastTs: 0 }, silverBox: 0, goldBox: 0 } }),
  created: (player) => void (player.view.rich && enrich(player)),
  login: (player) => ({ fuBen: { symy: abyssRecord(player) } }),
  events: { abyss },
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
      const { eventCounts } = abyssOf(player);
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
